namespace Hexhold.Animation;

/// <summary>A source of a charge between 0 and 1.</summary>
public interface IChargeUpdater
{
    float chargeValue { get; set; }
    ChargeUpdateSubscription ChargeUpdate_subscription { get; }
}
