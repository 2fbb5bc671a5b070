namespace Hexhold.CallbackTasks;

/// <summary>How the work of a <see cref="Task"/> reports its outcome.</summary>
public readonly struct TaskListener(Action onSuccess, Action onError)
{
    public void Success() => onSuccess();

    public void Error() => onError();
}
