namespace Hexhold.Animation;

/// <summary>An animator's callbacks as streams. It has one slot for each, so only the latest subscriber is served.</summary>
public static class ReactiveAtlasAnimator
{
    /// <summary>Each subscription shoots once, tells how the shot ended and completes.</summary>
    public static Observable<ProjectileOnCompleteActionInfo> OnProjectileAttackAsObservable(
        this AtlasAnimator animator
    ) =>
        Observable.Create<ProjectileOnCompleteActionInfo>(observer =>
        {
            animator.SetProjectileOnCompleteAction(info =>
            {
                observer.OnNext(info);
                observer.OnCompleted();
            });
            animator.PlayAttackOnce();
            return Disposable.Empty;
        });

    public static Observable<AnimationStateChange> OnAnimationStateChangeAsObservable(this AtlasAnimator animator) =>
        Observable.Create<AnimationStateChange>(observer =>
        {
            animator.SetOnAnimationStateChangedAction((previous, current) => observer.OnNext(new(previous, current)));
            return Disposable.Empty;
        });
}
