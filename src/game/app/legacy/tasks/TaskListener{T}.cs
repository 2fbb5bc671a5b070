namespace Hexhold.CallbackTasks;

/// <summary>How the work of a <see cref="Task{T}"/> reports its outcome.</summary>
public readonly struct TaskListener<T>(Action<T> onSuccess, Action onError)
{
    public void Success(T result) => onSuccess(result);

    public void Error() => onError();
}
