namespace Hexhold.CallbackTasks;

/// <summary>How the work of a <see cref="Task{T, U}"/> reports its outcome.</summary>
public readonly struct TaskListener<T, U>(Action<T> onSuccess, Action<U> onError)
{
    public void Success(T result) => onSuccess(result);

    public void Error(U error) => onError(error);
}
