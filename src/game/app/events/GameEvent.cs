/*
 * Gives the untyped event bus typed events: Send packs its values into an argument array, and
 * Subscribe wraps the handler in a lambda that casts them back by position. Everything sent under
 * one event name must therefore match the types its listeners expect, or the cast throws during
 * delivery.
 */
namespace Hexhold.App;

/// <summary>An event that carries nothing.</summary>
public sealed class GameEvent(EventName name) : EventChannel(name)
{
    public void Send() => Deliver();
}

/// <summary>An event with what it carries.</summary>
public sealed class GameEvent<T>(EventName name) : EventChannel(name)
{
    /// <summary>
    /// The value travels as a single argument even when T is itself an array.
    /// </summary>
    public void Send(T value) => Deliver(value);

    /// <summary>
    /// The bus calls the wrapper but also stores the handler itself, because Unsubscribe compares
    /// against that and the owning component is found through its target.
    /// </summary>
    public void Subscribe(Action<T> handler) => Add(handler, args => handler((T)args[0]));

    public void Unsubscribe(Action<T> handler) => Remove(handler);
}

/// <inheritdoc cref="GameEvent{T}"/>
public sealed class GameEvent<T1, T2>(EventName name) : EventChannel(name)
{
    public void Send(T1 first, T2 second) => Deliver(first, second);

    public void Subscribe(Action<T1, T2> handler) => Add(handler, args => handler((T1)args[0], (T2)args[1]));

    public void Unsubscribe(Action<T1, T2> handler) => Remove(handler);
}

/// <inheritdoc cref="GameEvent{T}"/>
public sealed class GameEvent<T1, T2, T3>(EventName name) : EventChannel(name)
{
    public void Send(T1 first, T2 second, T3 third) => Deliver(first, second, third);

    public void Subscribe(Action<T1, T2, T3> handler) =>
        Add(handler, args => handler((T1)args[0], (T2)args[1], (T3)args[2]));

    public void Unsubscribe(Action<T1, T2, T3> handler) => Remove(handler);
}

/// <inheritdoc cref="GameEvent{T}"/>
public sealed class GameEvent<T1, T2, T3, T4>(EventName name) : EventChannel(name)
{
    public void Send(T1 first, T2 second, T3 third, T4 fourth) => Deliver(first, second, third, fourth);

    public void Subscribe(Action<T1, T2, T3, T4> handler) =>
        Add(handler, args => handler((T1)args[0], (T2)args[1], (T3)args[2], (T4)args[3]));

    public void Unsubscribe(Action<T1, T2, T3, T4> handler) => Remove(handler);
}
