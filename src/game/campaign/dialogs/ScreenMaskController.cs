namespace Hexhold.Campaigns;

/// <summary>The veil behind a dialog, which fades in real time and takes clicks while it can be seen.</summary>
public sealed class ScreenMaskController : Component
{
    public float DefaultTweenDuration = 0.2f;

    internal Image _maskGraphic = null!;

    private float _origAlpha;
    private Tween? _alphaTweener;

    public bool raycastTarget
    {
        get => _maskGraphic.RaycastTarget;
        set => _maskGraphic.RaycastTarget = value;
    }

    private float Alpha
    {
        get => _maskGraphic.Color.A;
        set => _maskGraphic.Color = _maskGraphic.Color.WithAlpha(value);
    }

    /// <summary>A negative duration is the default one. A fade that turns back takes only its share of the time.</summary>
    public void TweenMaskStateTo(bool visible, float duration = -1)
    {
        raycastTarget |= visible;
        if (duration < 0)
            duration = DefaultTweenDuration;
        if (_alphaTweener is { IsPlaying: true })
            duration *= visible ? 1 - Alpha / _origAlpha : Alpha / _origAlpha;
        _alphaTweener?.Kill();
        _alphaTweener = Tween
            .Value(Alpha, visible ? _origAlpha : 0, duration, alpha => Alpha = alpha)
            .SetEase(Ease.Linear)
            .SetUnscaled()
            .BindTo(this)
            .OnComplete(() => raycastTarget = Alpha > 0);
    }

    protected override void OnCreate() => (_origAlpha, Alpha, raycastTarget) = (Alpha, 0, false);
}
