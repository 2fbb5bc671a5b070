/*
 * Fades and scales a popup between 1.2 times its size and its normal size, on real time.
 */
namespace Hexhold.UI;

/// <summary>Zooms in from slightly larger.</summary>
public sealed class FullScreenStrategy(AlphaGroup canvasGroup, RectObject rectTransform) : IPopupAnimatorStrategy
{
    private const float EXPAND_SCALE = 1.2f;

    private readonly Vector3 _expandedSize = new(EXPAND_SCALE);
    private Tween? _opening;

    public void Hide()
    {
        canvasGroup.Alpha = 0f;
        rectTransform.LocalScale = Vector3.Zero;
    }

    public void Show(Action onOpened)
    {
        canvasGroup.Alpha = 0f;
        // Hide leaves the scale at zero, so the larger start size has to be set before the tween
        // to one.
        rectTransform.LocalScale = _expandedSize;
        canvasGroup.TweenAlpha(1f, 0.2f).SetUnscaled();
        _opening = rectTransform.TweenScale(Vector3.One, 0.3f).SetUnscaled().OnComplete(onOpened);
    }

    public void Close(Action onClosed)
    {
        // Stops an opening still in progress, or two tweens would drive the scale at once.
        _opening?.Kill();
        // The 0.1 s delay makes the fade end together with the 0.2 s scaling, when the callback
        // runs.
        canvasGroup.TweenAlpha(0f, 0.1f).SetDelay(0.1f).SetUnscaled();
        rectTransform.TweenScale(_expandedSize, 0.2f).SetUnscaled().OnComplete(onClosed);
    }
}
