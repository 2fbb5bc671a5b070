namespace Hexhold.CallbackTasks;

/// <summary>A task whose success carries a result and whose failure carries an error value.</summary>
public sealed class Task<T, U> : AbstractTask
{
    public Task(Action<TaskListener<T, U>> action)
    {
        ArgumentNullException.ThrowIfNull(action);
        var listener = new TaskListener<T, U>(
            result => InvokeSuccess<Action<Task<T, U>, T>>(callback => callback(this, result)),
            error => InvokeError<Action<Task<T, U>, U>>(callback => callback(this, error))
        );
        taskStarter = () => action(listener);
    }

    public Task<T, U> Subscribe(Action<Task<T, U>, T>? onSuccess, Action<Task<T, U>, U>? onError = null)
    {
        AddCallbacks(onSuccess, onError);
        return this;
    }
}
