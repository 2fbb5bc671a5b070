namespace Hexhold.Engine;

/// <summary>A tween of one value, reached through a getter and a setter.</summary>
public sealed class Tween<T> : Tween
{
    private readonly Func<T> _get;
    private readonly Action<T> _set;
    private readonly Func<T, Vector4> _pack;
    private readonly Func<Vector4, T> _unpack;
    private T _start = default!;
    private T _end;
    private bool _hasStart;

    internal Tween(Func<T> get, Action<T> set, T end, float duration, Func<T, Vector4> pack, Func<Vector4, T> unpack)
        : base(duration) => (_get, _set, _end, _pack, _unpack) = (get, set, end, pack, unpack);

    /// <summary>Runs from the given value, and jumps there now.</summary>
    public Tween<T> From(T start)
    {
        _set(start);
        return ChangeStart(start);
    }

    /// <summary>Replaces both ends, and with a duration of 0 or more that too. Progress is forgotten.</summary>
    public Tween<T> ChangeValues(T start, T end, float duration = -1) => ChangeStart(start).ChangeEnd(end, duration);

    /// <summary>Replaces the start value. Progress is forgotten.</summary>
    public Tween<T> ChangeStart(T start)
    {
        (_start, _hasStart) = (start, true);
        Forget();
        return this;
    }

    /// <summary>Replaces the end value, and with a duration of 0 or more that too. Progress is forgotten.</summary>
    public Tween<T> ChangeEnd(T end, float duration = -1, bool fromCurrent = false)
    {
        _end = end;
        if (duration >= 0)
            Duration = duration;
        Forget();
        return fromCurrent ? ChangeStart(_get()) : this;
    }

    private protected override void Prepare()
    {
        if (!_hasStart)
            _start = _get();
    }

    private protected override void Apply(float time, int loop, bool withCallbacks)
    {
        var share = Options.Evaluate(
            time < 0 ? 0
                : Duration > 0 ? time / Duration
                : 1,
            Ease.OutQuad
        );
        if (Options.LoopType == LoopType.Incremental)
            share += loop;
        var value = Vector4.Lerp(_pack(_start), _pack(_end), share);
        // The end is set as given: large integers do not survive the way through floats.
        _set(share == 1 ? _end : _unpack(value));
    }
}
