namespace Hexhold.App;

/// <summary>One listener of the <see cref="EventDispatcher"/>.</summary>
public sealed class EventMessage(EventName eventName, Action? callBack, Action<object[]>? callBackArgs)
{
    public readonly EventName eventName = eventName;
    public readonly Action? callBack = callBack;
    public readonly Action<object[]>? callBackArgs = callBackArgs;

    internal bool IsOrphaned => IsGone(callBack?.Target) || IsGone(callBackArgs?.Target);

    private static bool IsGone(object? target) => target != null && Helper.IsNullOrDestroyed(target);
}
