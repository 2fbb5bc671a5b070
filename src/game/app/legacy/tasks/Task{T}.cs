/*
 * Passes a result from the work to the success callbacks. The result is not kept, so later
 * subscribers miss it.
 */
namespace Hexhold.CallbackTasks;

/// <summary>A task whose success carries a result.</summary>
public sealed class Task<T> : AbstractTask
{
    public Task(Action<TaskListener<T>> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        // The delegate types named here must equal those Subscribe accepts, because delivery casts
        // the stored callbacks to them.
        var listener = new TaskListener<T>(
            result => InvokeSuccess<Action<Task<T>, T>>(callback => callback(this, result)),
            () => InvokeError<Action<Task<T>>>(callback => callback(this))
        );
        taskStarter = () => action(listener);
    }

    public Task<T> Subscribe(Action<Task<T>, T>? onSuccess, Action<Task<T>>? onError = null)
    {
        AddCallbacks(onSuccess, onError);
        return this;
    }
}
