namespace Hexhold.Animation;

/// <summary>Subscribers to a charge between 0 and 1.</summary>
public sealed class ChargeUpdateSubscription() : CallbackList<ChargeUpdateDelegate>(16)
{
    public void Invoke(float charge) => Notify(static (callback, value) => callback(value), charge);
}
