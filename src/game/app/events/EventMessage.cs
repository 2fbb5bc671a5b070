namespace Hexhold.App;

/// <summary>One listener of the <see cref="EventDispatcher"/>.</summary>
public sealed class EventMessage(EventName eventName, Action? callBack, Action<object[]>? callBackArgs)
{
    public readonly EventName eventName = eventName;
    public readonly Action? callBack = callBack;
    public readonly Action<object[]>? callBackArgs = callBackArgs;

    /// <summary>What a <see cref="GameEvent{T}"/> was given, which <see cref="callBackArgs"/> only calls.</summary>
    internal Delegate? Handler { get; init; }

    /// <summary>The object or component with whose end the listener ends.</summary>
    internal Entity? Owner => (Handler ?? callBack ?? (Delegate?)callBackArgs)?.Target as Entity;

    internal bool Calls(Delegate handler) =>
        handler.Equals(callBack) || handler.Equals(callBackArgs) || handler.Equals(Handler);
}
