#pragma warning disable RS0030 // The one caller of the bus.
namespace Hexhold.App;

/// <summary>
/// One event of the <see cref="EventDispatcher"/>, for listeners who only want to know that it happened. Each area
/// declares its events as a <see cref="GameEvent"/> that says what they carry.
/// </summary>
public abstract class EventChannel(EventName name)
{
    public void Subscribe(Action handler) => EventDispatcher.Subscribe(name, handler);

    public void Unsubscribe(Action handler) => EventDispatcher.Unsubscribe(name, handler);

    public override string ToString() => name.ToString();

    private protected void Deliver(params object?[] args) => EventDispatcher.SendEvent(name, args);

    private protected void Add(Delegate handler, Action<object[]> call) =>
        EventDispatcher.Subscribe(new EventMessage(name, null, call) { Handler = handler });

    private protected void Remove(Delegate handler) => EventDispatcher.Unsubscribe(name, handler);
}
