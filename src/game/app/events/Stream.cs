namespace Hexhold.App.QorinTools;

/// <summary>An event stream whose listeners join and leave only between sends.</summary>
public class Stream<T>
{
    private readonly HashSet<Action<T>> actions = [];
    private readonly HashSet<Action<T>> actionsToAdd = [];
    private readonly HashSet<Action<T>> actionsToRemove = [];

    /// <summary>Listens from the next send on, until the handle is disposed.</summary>
    public IDisposable Listen(Action<T> action)
    {
        actionsToAdd.Add(action);
        return Disposable.Create(() => RemoveAction(action));
    }

    public void RemoveAction(Action<T> action) => actionsToRemove.Add(action);

    public void Send(T value)
    {
        actions.UnionWith(actionsToAdd);
        actionsToAdd.Clear();
        actions.ExceptWith(actionsToRemove);
        actionsToRemove.Clear();
        foreach (var action in actions.ToArray())
            action(value);
    }
}

/// <summary>A stream of events that carry no value.</summary>
public sealed class Stream : Stream<Nothing>
{
    public void Send() => Send(default);
}
