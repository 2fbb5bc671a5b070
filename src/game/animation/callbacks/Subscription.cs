namespace Hexhold.Animation;

/// <summary>Subscribers to something that happened.</summary>
public sealed class Subscription() : CallbackList<Action>(8)
{
    public void Invoke() => Notify(static (callback, _) => callback(), 0);

    /// <summary>Tells everyone a last time and forgets them.</summary>
    public void InvokeAndClear()
    {
        Invoke();
        Clear();
    }
}

/// <summary>Subscribers to a value.</summary>
public sealed class Subscription<T>() : CallbackList<Action<T>>(8)
{
    public void Invoke(T argument) => Notify(static (callback, value) => callback(value), argument);
}
