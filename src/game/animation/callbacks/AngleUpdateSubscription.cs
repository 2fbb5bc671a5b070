namespace Hexhold.Animation;

/// <summary>Subscribers to an angle in degrees.</summary>
public sealed class AngleUpdateSubscription() : CallbackList<AngleUpdateDelegate>(16)
{
    public void Invoke(float angle) => Notify(static (callback, value) => callback(value), angle);
}
