namespace Hexhold.CallbackTasks;

/// <summary>Keeps a task's callbacks and delivers to them; each variant knows what type they are.</summary>
public abstract class AbstractTask : ITask
{
    protected Action taskStarter = null!;

    private readonly List<Delegate> successCallbacks = [];
    private readonly List<Delegate> errorCallbacks = [];
    private bool unsubscribeOnSuccess;
    private bool unsubscribeOnError;
    private bool isBusy;

    public ITask Run(float pause = 0)
    {
        if (pause == 0)
            taskStarter();
        else
            Wait(pause).Subscribe(_ => taskStarter());
        return this;
    }

    public ITask Unsubscribe()
    {
        unsubscribeOnSuccess = unsubscribeOnError = isBusy;
        if (!isBusy)
        {
            successCallbacks.Clear();
            errorCallbacks.Clear();
        }
        return this;
    }

    public ITask UnsubscribeOnSuccess()
    {
        unsubscribeOnSuccess = true;
        return this;
    }

    public ITask UnsubscribeOnError()
    {
        unsubscribeOnError = true;
        return this;
    }

    protected void AddCallbacks(Delegate? success, Delegate? error)
    {
        if (success != null)
            successCallbacks.Add(success);
        if (error != null)
            errorCallbacks.Add(error);
    }

    protected void InvokeSuccess<TCallback>(Action<TCallback> call) =>
        Deliver(successCallbacks, call, in unsubscribeOnSuccess);

    protected void InvokeError<TCallback>(Action<TCallback> call) =>
        Deliver(errorCallbacks, call, in unsubscribeOnError);

    private static Observable<Nothing> Wait(float seconds) => Streams.Timer(seconds);

    /// <summary>Calls those who are subscribed now. They may set the flag, so it is read afterwards.</summary>
    private void Deliver<TCallback>(List<Delegate> callbacks, Action<TCallback> call, in bool unsubscribe)
    {
        // A callback may run the task again, and so deliver from inside a delivery.
        var wasBusy = isBusy;
        isBusy = true;
        try
        {
            foreach (var callback in callbacks.Cast<TCallback>().ToArray())
                call(callback);
        }
        finally
        {
            isBusy = wasBusy;
            if (unsubscribe)
                Unsubscribe();
        }
    }
}
