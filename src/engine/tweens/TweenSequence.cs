namespace Hexhold.Engine;

/// <summary>Tweens and callbacks on one time line, played as one tween.</summary>
public sealed class TweenSequence : Tween
{
    private readonly List<Entry> _entries = [];
    private float _lastStart;
    private int _loop;

    internal TweenSequence()
        : base(0) { }

    /// <summary>Adds a tween after everything so far.</summary>
    public TweenSequence Append(Tween tween) => Insert(_lastStart = Duration, tween);

    /// <summary>Adds a tween that starts with the last appended one.</summary>
    public TweenSequence Join(Tween tween) => Insert(_lastStart, tween);

    /// <summary>Adds a tween at a time. From now on only the sequence drives it.</summary>
    public TweenSequence Insert(float at, Tween tween)
    {
        tween.Keep().Pause();
        if (tween.Options.Loops < 0)
            throw new ArgumentException(
                "An endless tween cannot stand in a sequence; loop the sequence.",
                nameof(tween)
            );
        var start = at + tween.Options.Delay;
        Duration = MathF.Max(Duration, start + tween.TotalDuration);
        _entries.Insert(_entries.FindLastIndex(entry => entry.Start <= start) + 1, new Entry(start, tween));
        return this;
    }

    public TweenSequence AppendInterval(float seconds)
    {
        _lastStart = Duration;
        Duration += seconds;
        return this;
    }

    public TweenSequence AppendCallback(Action action) => InsertCallback(_lastStart = Duration, action);

    public TweenSequence InsertCallback(float at, Action action) => Insert(at, Delay(0, action));

    private protected override void Apply(float time, int loop, bool withCallbacks)
    {
        if (loop > _loop && Options.LoopType != LoopType.Yoyo)
        {
            Show(Duration, withCallbacks);
            Show(-1, withCallbacks: false);
        }
        _loop = loop;
        Show(
            time > 0 && Duration > 0 ? Options.Evaluate(time / Duration, Ease.Linear) * Duration : time,
            withCallbacks
        );
    }

    private void Show(float time, bool withCallbacks)
    {
        // Entries ahead are undone last to first, so that the earliest start value of a property remains.
        for (var i = _entries.Count - 1; i >= 0 && _entries[i].Start > time + 1e-6f; i--)
        {
            if (_entries[i].IsReached)
                _entries[i].Tween.Rewind();
            _entries[i].IsReached = false;
        }
        for (var i = 0; i < _entries.Count && _entries[i].Start <= time + 1e-6f && IsAlive; i++)
        {
            var (entry, local) = (_entries[i], time - _entries[i].Start);
            entry.IsReached = true;
            if (!entry.Tween.IsComplete || local < entry.Tween.TotalDuration - 1e-6f)
                entry.Tween.Seek(local, withCallbacks);
        }
    }

    private sealed record Entry(float Start, Tween Tween)
    {
        public bool IsReached { get; set; }
    }
}
