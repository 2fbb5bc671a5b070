/*
 * Moves a popup between a point below the screen and the place where it stood when the strategy
 * was constructed.
 */
namespace Hexhold.UI;

/// <summary>Slides up from below the screen, and back.</summary>
public sealed class MoveDownStrategy(RectObject rectTransform) : IPopupAnimatorStrategy
{
    internal const float Duration = 0.5f;

    private readonly Vector3 _startLocalPosition = BelowScreen(rectTransform, 100f);
    private readonly Vector3 _endLocalPosition = rectTransform.LocalPosition;
    private Tween? _opening;

    public void Hide() => rectTransform.LocalPosition = _startLocalPosition;

    public void Show(Action onOpened) =>
        _opening = rectTransform
            .TweenLocalPosition(_endLocalPosition, Duration)
            .SetEase(Ease.OutBack)
            .SetUnscaled()
            .OnComplete(onOpened);

    public void Close(Action onClosed)
    {
        // An early close would otherwise leave two tweens pulling the position in opposite
        // directions.
        _opening?.Kill();
        rectTransform
            .TweenLocalPosition(_startLocalPosition, Duration)
            .SetEase(Ease.InBack)
            .SetUnscaled()
            .OnComplete(onClosed);
    }

    /// <summary>
    /// Keeps x and works from a centred origin. A rect 400 high on a screen 1080 high with a margin
    /// of 100 gets y = -(200 + 540 + 100) = -840. FacebookStrategy uses it too, with a wider
    /// margin.
    /// </summary>
    internal static Vector3 BelowScreen(RectObject rect, float margin) =>
        new(rect.LocalPosition.X, -(rect.Size.Y / 2f + Screen.Height / 2f + margin), 0f);
}
