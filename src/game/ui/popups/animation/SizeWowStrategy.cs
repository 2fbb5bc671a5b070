/*
 * Scales a popup between half and full size while fading it, on real time.
 */
namespace Hexhold.UI;

/// <summary>Pops in with a slight overshoot.</summary>
public sealed class SizeWowStrategy(AlphaGroup canvasGroup, RectObject rectTransform) : IPopupAnimatorStrategy
{
    private static readonly Vector3 Small = new(0.5f);
    private Tween? _opening;

    public void Hide()
    {
        canvasGroup.Alpha = 0f;
        rectTransform.LocalScale = Small;
    }

    /// <summary>
    /// Does not reset the alpha, so the fade starts from zero only if Hide ran before.
    /// </summary>
    public void Show(Action onOpened)
    {
        rectTransform.LocalScale = Small;
        canvasGroup.TweenAlpha(1f, 0.2f).SetUnscaled();
        _opening = rectTransform.TweenScale(Vector3.One, 0.3f).SetEase(Ease.OutBack).SetUnscaled().OnComplete(onOpened);
    }

    public void Close(Action onClosed)
    {
        // Stops an opening still in progress, so that it does not fight the closing scale.
        _opening?.Kill();
        // Fades only to half, so the popup is still partly visible when the scaling ends and the
        // callback runs.
        canvasGroup.TweenAlpha(0.5f, 0.1f).SetDelay(0.1f).SetUnscaled();
        rectTransform.TweenScale(Small, 0.2f).SetEase(Ease.Linear).SetUnscaled().OnComplete(onClosed);
    }
}
