/*
 * Fades its icon out and back for as long as it is enabled, in unscaled time; the tween loops
 * without end, so OnDisable has to kill what OnEnable started.
 */
namespace Hexhold.Campaigns;

/// <summary>Pulses while a board shows cached rows.</summary>
public sealed class RatingNoConnection : Component
{
    private const float FadeSeconds = 0.5f;

    internal Image _noConnection = null!;

    private Tween? _tweener;

    protected override void OnEnable()
    {
        _noConnection.Alpha = 1;
        _tweener = _noConnection
            .TweenAlpha(0, FadeSeconds)
            .SetEase(Ease.InCirc)
            .SetLoops(-1, LoopType.Yoyo)
            .SetUnscaled();
    }

    protected override void OnDisable() => _tweener?.Kill();
}
