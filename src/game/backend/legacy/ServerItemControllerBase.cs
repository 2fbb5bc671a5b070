/*
 * Counts ItemRemain down once a second and asks the backend again when the count runs out. A
 * derived class supplies the two tasks and writes their answers into ItemRemain, which sets the
 * countdown going.
 */
using RemainTask = Hexhold.CallbackTasks.Task<long>;

namespace Hexhold.Backend;

/// <summary>Counts down a wait that the backend keeps, and asks again at zero and on returning to the foreground.</summary>
public abstract class ServerItemControllerBase : IDisposable
{
    private readonly Signal<ServerItemRemain> _remainSubject = new();
    private readonly IDisposable _ticks;

    protected ServerItemControllerBase()
    {
        _ticks = Streams.Interval(1, TimeBase.Real).Subscribe(_ => Tick());
        Application.Paused += OnPause;
    }

    /// <summary>Fires at each step of the count.</summary>
    public Observable<ServerItemRemain> RemainObservable => _remainSubject;

    public ServerItemRemain ItemRemain { get; } = new();

    /// <summary>
    /// Set in the derived constructor. Without TaskStart, StartWaitItem does nothing; without
    /// TaskCheck, CheckItem logs an error.
    /// </summary>
    protected RemainTask? TaskStart { get; init; }
    protected RemainTask? TaskCheck { get; init; }

    public void CheckItem()
    {
        if (TaskCheck is null)
            Log.Error("Task check is null in the " + GetType());
        else
            TaskCheck.Run();
    }

    public void StartWaitItem() => TaskStart?.Run();

    public virtual void Dispose()
    {
        // The event outlives the controller and would otherwise keep it alive and checking.
        Application.Paused -= OnPause;
        _ticks.Dispose();
        _remainSubject.Dispose();
        TaskStart?.Unsubscribe();
        TaskCheck?.Unsubscribe();
    }

    private void OnPause(bool isPaused)
    {
        if (!isPaused)
            CheckItem();
    }

    private void Tick()
    {
        // Stops the check from repeating each second. From 2, one tick emits 1, the next emits 0
        // and checks, and later ticks end here until a new wait is set.
        if (ItemRemain.Value == 0)
            return;
        ItemRemain.Value--;
        EmitAll();
    }

    private void EmitAll()
    {
        _remainSubject.OnNext(ItemRemain);
        if (ItemRemain.Value == 0)
            CheckItem();
    }
}
