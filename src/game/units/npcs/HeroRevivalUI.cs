/*
 * Follows the Cooldown handed over by Init and shows its remaining share as a radial fill. Update
 * scales the dial in when a fresh cooldown begins and out when it ends; until Init has run it does
 * nothing.
 */
namespace Hexhold.Units;

/// <summary>A dial over a lair that runs down until its creature returns.</summary>
public sealed partial class HeroRevivalUI : Component
{
    private const float ShowAboveShare = 0.9f;

    internal float _scaleTime = 0.5f;
    internal Ease _showEase = Ease.OutBack;
    internal Ease _hideEase = Ease.InBack;
    private Image _fillImage = null!;
    private Cooldown? _cooldown;
    private Vector3 _fullScale;
    private Tween? _scaling;
    private bool _isShown;

    public void Init(Vector2 position, Color color, Cooldown cooldown)
    {
        Object.Position = position.ToVector3();
        _fillImage.Color = color;
        _cooldown = cooldown;
        // Read before the scale is set to zero, or the dial would have no size to grow back to.
        _fullScale = Object.LocalScale;
        Object.LocalScale = Vector3.Zero;
    }

    protected override void Update()
    {
        if (_cooldown is null)
            return;

        var left = _cooldown.GetRemainTime() / _cooldown.GetCooldownTime();
        _fillImage.FillAmount = left;
        // Keeps the present state: once hidden at 0, the dial stays so until the cooldown
        // restarts. With 20 seconds in all, it appears while more than 18 are left.
        if (_isShown ? left > 0 : left <= ShowAboveShare)
            return;

        _isShown = !_isShown;
        _scaling?.Kill();
        _scaling = Object
            .TweenScale(_isShown ? _fullScale : Vector3.Zero, _scaleTime)
            .SetEase(_isShown ? _showEase : _hideEase);
    }
}
