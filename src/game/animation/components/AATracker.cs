/*
 * Runs a repeating cycle of timed commands over several tracks. Initialize merges the tracks'
 * events into one sorted queue, and each AnimationUpdate fires those that have come due, wrapping
 * at the end of the cycle. Events advance their track to their own moment, and FinishFrame then
 * hands over the rest of the frame's time.
 */
namespace Hexhold.Animation;

/// <summary>A looping timeline whose events start, pause and stop the components on its tracks.</summary>
public sealed class AATracker : AABase
{
    public float PlayTime;
    public List<Track> Tracks = [];

    private List<TrackEvent> _eventQueue = [];
    private int _maxQueueIdx;

    /// <summary>The next event to fire; beyond the last when the whole cycle has fired.</summary>
    private int _lastQueueIdx;

    public override bool Initialize(AtlasAnimator root)
    {
        base.Initialize(root);
        ResetComponent();
        if (Tracks.Count == 0)
            return RaiseError("No tracks found.");
        Duration = AATime.ToInt(PlayTime);
        // AnimationUpdate takes a remainder by Duration, so it must be positive.
        if (Duration <= 0)
            return RaiseError("Play Time not defined.");
        BuildEventQueue();
        return true;
    }

    public void BuildEventQueue()
    {
        foreach (var track in Tracks)
        foreach (var trackEvent in track.Events)
        {
            track.Tracker = this;
            trackEvent.Track = track;
        }
        _eventQueue = [.. Tracks.SelectMany(track => track.Events).OrderBy(e => e.Time).ThenBy(e => e.Track.goLevel)];
        _maxQueueIdx = _eventQueue.Count - 1;
    }

    public override bool Play()
    {
        if (!base.Play())
            return false;
        // Start commands go first, so that events at time 0 choose by the states these leave
        // behind.
        foreach (var track in Tracks)
            track.ApplyCommandOnStart();
        _lastQueueIdx = 0;
        AnimationUpdate();
        return true;
    }

    public override void AnimationUpdate()
    {
        if (isError)
            return;
        var low = LastTime % Duration;
        var high = low + DeltaTime;
        while (_maxQueueIdx >= 0)
        {
            for (; _lastQueueIdx <= _maxQueueIdx && _eventQueue[_lastQueueIdx].Time <= high; _lastQueueIdx++)
                _eventQueue[_lastQueueIdx].ApplyCommand(low);
            if (_lastQueueIdx <= _maxQueueIdx || high < Duration)
                break;
            // Wraps into the next cycle. With Duration 1000, low 950 and high 1050 become -50 and
            // 50, and a track last advanced at 980 moves to -20, so an event at 30 still gives it
            // a delta of 50.
            _lastQueueIdx = 0;
            low -= Duration;
            high -= Duration;
            foreach (var track in Tracks)
                track.lastEventTime -= Duration;
        }
        foreach (var track in Tracks)
            track.FinishFrame(high, DeltaTime);
    }
}
