/*
 * Plays the whole life of a toast as one sequence on real time: 0.5 s in, 2 s at rest, 0.5 s out,
 * about 3 s in all. Both positions are read on construction, so the object must already stand at
 * its resting place.
 */
namespace Hexhold.UI;

/// <summary>A toast: slides in, waits, slides out and destroys its popup.</summary>
public sealed class FacebookStrategy(RectObject rectTransform) : IPopupAnimatorStrategy
{
    private const float StayTime = 2f;

    private readonly Vector3 _startLocalPosition = MoveDownStrategy.BelowScreen(rectTransform, 300f);
    private readonly Vector3 _endLocalPosition = rectTransform.LocalPosition;

    public void Hide() => rectTransform.LocalPosition = _startLocalPosition;

    /// <summary>
    /// The callback runs once the slide in has ended, before the wait.
    /// </summary>
    public void Show(Action onOpened) =>
        Tween
            .Sequence()
            .Append(
                rectTransform.TweenLocalPosition(_endLocalPosition, MoveDownStrategy.Duration).SetEase(Ease.OutBack)
            )
            .AppendCallback(onOpened)
            .AppendInterval(StayTime)
            .Append(
                rectTransform.TweenLocalPosition(_startLocalPosition, MoveDownStrategy.Duration).SetEase(Ease.InBack)
            )
            .SetUnscaled()
            .BindTo(rectTransform)
            .OnComplete(() => rectTransform.Destroy());

    /// <summary>
    /// Show already ends by destroying the object, so a popup with this strategy must not be closed
    /// through its animator.
    /// </summary>
    public void Close(Action onClosed) => throw new NotSupportedException("A toast leaves by itself.");
}
