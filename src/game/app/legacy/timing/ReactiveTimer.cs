/*
 * Adds up game time on a chosen frame stream and signals when the sum reaches the period. Step
 * reads updateTime afresh, so a new period applies from the next step. The subscription runs until
 * Dispose, even while the timer is stopped.
 */
namespace Hexhold.App;

/// <summary>A restartable timer in game time. Time beyond the period is dropped, not carried over.</summary>
public sealed class ReactiveTimer : IDisposable
{
    private readonly Signal<Nothing> _onTimerUpdate = new();
    private readonly IDisposable _timerSubscription;
    private float _previousTimeSec;
    private float _currentTimeSec;

    public ReactiveTimer(
        TimeSpan updateTime,
        bool stopped = false,
        FrameCountType frameCountType = FrameCountType.Update
    )
    {
        this.updateTime = updateTime;
        Reset(stopped);
        var frames = frameCountType switch
        {
            FrameCountType.FixedUpdate => Streams.EveryFixedUpdate,
            FrameCountType.EndOfFrame => Streams.EveryEndOfFrame,
            _ => Streams.EveryUpdate,
        };
        _timerSubscription = frames.Subscribe(_ => Step());
    }

    public TimeSpan updateTime { get; set; }
    public bool isStopped { get; set; }
    public Observable<Nothing> onTimerUpdate => _onTimerUpdate;

    public void Reset(bool stop = false)
    {
        isStopped = stop;
        // A fresh clock reading keeps time before the reset out of the next sum.
        _previousTimeSec = Time.Now;
        _currentTimeSec = 0;
    }

    public void Dispose()
    {
        // The frame stream is cut first, so no later step signals through a disposed subject.
        _timerSubscription.Dispose();
        _onTimerUpdate.Dispose();
    }

    private void Step()
    {
        if (isStopped)
            return;
        _currentTimeSec += Time.Now - _previousTimeSec;
        _previousTimeSec = Time.Now;
        // With a period of 1 s and steps of 0.4 s, the sums are 0.4, 0.8 and 1.2; the third
        // signals once.
        if (_currentTimeSec < updateTime.TotalSeconds)
            return;
        _currentTimeSec = 0;
        _onTimerUpdate.OnNext(default);
    }
}
