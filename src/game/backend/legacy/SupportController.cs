/*
 * Keeps the support reward's countdown in step with the backend. A login, a return to the
 * foreground or a finished count runs TaskCheck, and if no timer exists, TaskStart follows. Both
 * tasks end in OnAnswered, which sets the count and signals waiting or ready, or in OnFailed,
 * which schedules a repeat.
 */
using Hexhold.CallbackTasks;
using RemainTask = Hexhold.CallbackTasks.Task<long>;
using RetryTask = Hexhold.CallbackTasks.Task;

namespace Hexhold.Backend;

/// <summary>Tracks the wait for the support reward, and starts one when none is running. The backend grants the reward.</summary>
public sealed class SupportController : ServerItemControllerBase
{
    private const float RetrySeconds = 10;

    private readonly Signal<bool> _onConnectionChanged = new();
    private readonly Signal _onStartWait = new();
    private readonly Signal _onReady = new();
    private readonly RetryTask _retry;
    private readonly IDisposable _logins;

    /// <summary>The request that failed last, until it is repeated or another one is answered.</summary>
    private RemainTask? _failed;
    private bool _isRetryPending;
    private bool _isDisposed;

    public SupportController()
    {
        TaskStart = new RemainTask(AskToStart).Subscribe(OnAnswered, OnFailed);
        TaskCheck = new RemainTask(AskForRemain).Subscribe(OnAnswered, OnFailed);
        _retry = new RetryTask(_ => Retry());
        _logins = PlayFabWrapper
            .EstablishedLoginType.Where(type => type != LoginType.Nothing)
            .Subscribe(_ => CheckItem());
    }

    /// <summary>Tells after each request whether the backend answered.</summary>
    public Observable<bool> OnConnectionChanged => _onConnectionChanged;

    public Observable<Nothing> OnStartWait => _onStartWait;
    public Observable<Nothing> OnReady => _onReady;

    public override void Dispose()
    {
        base.Dispose();
        (_isDisposed, _failed) = (true, null);
        Disposable.Dispose(_logins, _onConnectionChanged, _onStartWait, _onReady);
    }

    private static void AskToStart(TaskListener<long> listener) =>
        PlayFabWrapper.StartWaitReward(
            remain =>
            {
                // A start that yields no timer counts as a failure, so it is retried like a lost
                // connection.
                if (remain == PlayFabWrapper.NoTimer)
                    listener.Error();
                else
                    listener.Success(remain);
            },
            listener.Error
        );

    private void AskForRemain(TaskListener<long> listener) =>
        PlayFabWrapper.CheckReward(
            remain =>
            {
                // With no timer the check gives no answer of its own, and the start task reports
                // instead. An answer that arrives after disposal must not start a new wait on the
                // backend.
                if (remain != PlayFabWrapper.NoTimer)
                    listener.Success(remain);
                else if (!_isDisposed)
                    StartWaitItem();
            },
            listener.Error
        );

    private void OnAnswered(RemainTask task, long remain)
    {
        _failed = null;
        ReadyOrWait(remain);
    }

    private void ReadyOrWait(long remain)
    {
        // Stored before the signals, so listeners read the new count. A remain of 90 signals
        // OnStartWait; 0 or less signals OnReady.
        ItemRemain.Value = remain;
        _onConnectionChanged.OnNext(true);
        (remain > 0 ? _onStartWait : _onReady).OnNext();
    }

    private void OnFailed(RemainTask task)
    {
        _failed = task;
        // One retry is scheduled at a time, and the latest failure wins. If a check fails at 0
        // seconds and a start at 4, the single retry at 10 seconds repeats the start.
        if (!_isRetryPending)
            _retry.Run(RetrySeconds);
        _isRetryPending = true;
        _onConnectionChanged.OnNext(false);
    }

    private void Retry()
    {
        // Both fields are reset before the task runs, because it may fail at once and set them
        // again. The task is null if another request was answered meanwhile or the controller was
        // disposed.
        var task = _failed;
        (_failed, _isRetryPending) = (null, false);
        task?.Run();
    }
}
