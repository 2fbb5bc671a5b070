namespace Hexhold.Animation;

/// <summary>A source of per-frame time.</summary>
public interface IAnimationUpdater
{
    AnimationUpdateSubscription AnimationUpdate_subscription { get; }
}
