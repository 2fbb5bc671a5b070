namespace Hexhold.UI;

/// <summary>Fades in a bright overlay sprite while its owner is in focus, and hides it once it has faded out.</summary>
public sealed class SpriteShineOverlayDecorator : Component
{
    public enum ToggleTypes
    {
        Nothing,
        SpriteOnly,
        WholeObject,
    }

    public const float NO_SHINE = 0f;
    public const float DEFAULT_SHINE = 0.5f;
    private const float TWEEN_DURATION = 0.5f;

    public SpriteShineOverlayDecorator? childDecorator;
    internal ToggleTypes _toggleType = ToggleTypes.SpriteOnly;

    private Tween<float>? _tween;
    private bool _isFocused;

    private SpriteRenderer rend => field ??= Object.Require<SpriteRenderer>();

    private float Shine
    {
        get => rend.Color.A;
        set => rend.Color = rend.Color.WithAlpha(value);
    }

    protected override void OnCreate()
    {
        Shine = NO_SHINE;
        // An overlay that was built hidden is created only by its first focus, which must show.
        Toggle(_isFocused);
    }

    public void Focus(float targetShine = DEFAULT_SHINE)
    {
        childDecorator.OrNull()?.Focus();
        _isFocused = true;
        Toggle(true);
        TweenTo(targetShine);
    }

    public void UnFocus(float targetShine = NO_SHINE)
    {
        childDecorator.OrNull()?.UnFocus();
        _isFocused = false;
        TweenTo(targetShine);
    }

    public void Toggle(bool enabled)
    {
        if (_toggleType == ToggleTypes.WholeObject)
            Object.SetActive(enabled);
        else if (_toggleType == ToggleTypes.SpriteOnly)
            rend.Enabled = enabled;
    }

    private void TweenTo(float shine)
    {
        _tween ??= KeptTween.Of(this, () => Shine, value => Shine = value).OnComplete(HideIfDark);
        _tween.Run(Shine, shine, TWEEN_DURATION);
    }

    private void HideIfDark()
    {
        if (Shine == NO_SHINE)
            Toggle(false);
    }
}
