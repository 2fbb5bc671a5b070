/*
 * Scales an object between its original and its hidden scale. _isVisible flips when a command
 * starts, not when the scaling ends, so a hide given during a show is obeyed at once, from the
 * scale reached so far. SetScale changes scale and flag together, for jumps without animation.
 */
namespace Hexhold.UI;

/// <summary>Shows (positive) and hides (negative) its object by scaling it. Repeating a command does nothing.</summary>
public sealed class ShowHideScaleShaker : VectorShaker
{
    public enum ScaleAction
    {
        SetScaleAsHidden,
        SetOriginalScale,
        DoNotChange,
    }

    internal ScaleAction _scaleWhenEnabled;
    internal Vector3 _scaleWhenHidden;
    internal bool _multiplyOriginalScale;
    internal EaseParameters _showEase = new();
    internal EaseParameters _hideEase = new();

    private bool _isVisible;

    protected override Vector3 Current
    {
        get => Object.LocalScale;
        set => Object.LocalScale = value;
    }

    /// <summary>
    /// With an origin of 2 and a hidden scale of 0.5, this is 1 when multiplying and 0.5 otherwise.
    /// </summary>
    private Vector3 HiddenScale => _multiplyOriginalScale ? _scaleWhenHidden * Origin : _scaleWhenHidden;

    protected override void OnEnable() => SetScale(_scaleWhenEnabled);

    /// <summary>
    /// Pauses instead of calling Stop, which would set the scale back to Origin.
    /// </summary>
    protected override void OnDisable() => Pause();

    public override void ShakePositive()
    {
        // Returns before the base call, so a repeated command does not reach the chained shaker
        // either.
        if (_isVisible)
            return;
        _isVisible = true;
        base.ShakePositive();
        Move(Current, Origin, _showEase);
    }

    public override void ShakeNegative()
    {
        if (!_isVisible)
            return;
        _isVisible = false;
        base.ShakeNegative();
        Move(Current, HiddenScale, _hideEase);
    }

    public void ShowImmediately()
    {
        Stop();
        SetScale(ScaleAction.SetOriginalScale);
    }

    public void HideImmediately()
    {
        // Must come first: Stop writes Origin into the scale and would undo the hidden one.
        Stop();
        SetScale(ScaleAction.SetScaleAsHidden);
    }

    public void SetScale(ScaleAction action) =>
        (Current, _isVisible) = action switch
        {
            ScaleAction.SetScaleAsHidden => (HiddenScale, false),
            ScaleAction.SetOriginalScale => (Origin, true),
            ScaleAction.DoNotChange => (Current, Current.LengthSquared() > 0f),
            _ => throw new ArgumentOutOfRangeException(nameof(action), action, "Not implemented"),
        };
}
