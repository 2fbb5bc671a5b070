/*
 * Binds an action to the callback lists of the base class. The constructor only prepares the
 * starter, and one listener serves all runs. Subscribe before Run, since work that reports at once
 * reaches only existing callbacks.
 */
namespace Hexhold.CallbackTasks;

/// <summary>A task whose outcome carries nothing.</summary>
public sealed class Task : AbstractTask
{
    public Task(Action<TaskListener> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        var listener = new TaskListener(
            () => InvokeSuccess<Action<Task>>(callback => callback(this)),
            () => InvokeError<Action<Task>>(callback => callback(this))
        );
        taskStarter = () => action(listener);
    }

    public Task Subscribe(Action<Task>? onSuccess, Action<Task>? onError = null)
    {
        AddCallbacks(onSuccess, onError);
        return this;
    }
}
