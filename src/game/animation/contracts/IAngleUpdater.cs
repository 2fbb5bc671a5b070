namespace Hexhold.Animation;

/// <summary>A source of angle changes. The first list hears of them before the second.</summary>
public interface IAngleUpdater
{
    AngleUpdateSubscription AngleUpdate_subscription1 { get; }
    AngleUpdateSubscription AngleUpdate_subscription2 { get; }
    float engineAngle { get; }
}
