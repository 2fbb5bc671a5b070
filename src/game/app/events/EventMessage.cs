namespace Hexhold.App;

/// <summary>One listener of the <see cref="EventDispatcher"/>.</summary>
public sealed class EventMessage(EventName eventName, Action? callBack, Action<object[]>? callBackArgs)
{
    public readonly EventName eventName = eventName;
    public readonly Action? callBack = callBack;
    public readonly Action<object[]>? callBackArgs = callBackArgs;

    /// <summary>The object or component with whose end the listener ends.</summary>
    internal Entity? Owner => (callBack?.Target ?? callBackArgs?.Target) as Entity;
}
