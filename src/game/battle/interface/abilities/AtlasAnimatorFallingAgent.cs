namespace Hexhold.BattleInterface;

/// <summary>Drops a unit from the sky.</summary>
public sealed class AtlasAnimatorFallingAgent : Component
{
    internal AudioClip? _fallSound;
    internal float _fallAltitude = 9f;
    internal EaseParameters _fallEase = new(0.5f, Ease.InQuad);

    /// <summary>
    /// The fall starts on subscribing and is not stopped by unsubscribing; the stream tells of the landing.
    /// </summary>
    public Observable<Nothing> Fall(AtlasAnimator animator) =>
        Observable.Create<Nothing>(observer =>
        {
            void SetAltitude(float altitude) => animator.logicalPosition = animator.logicalPosition.WithZ(altitude);

            SetAltitude(_fallAltitude);
            Tween
                .Value(_fallAltitude, 0f, _fallEase.duration, SetAltitude)
                .SetEase(_fallEase)
                .BindTo(animator)
                .OnComplete(() =>
                {
                    observer.OnNext(default);
                    observer.OnCompleted();
                    SoundManager.PlaySound(SoundTypes.MoveSFX, _fallSound);
                });
            return Disposable.Empty;
        });
}
