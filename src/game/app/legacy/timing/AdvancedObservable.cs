namespace Hexhold.App;

/// <summary>Periodic streams.</summary>
public static class AdvancedObservable
{
    /// <summary>Counts 0, 1, 2…, the first without delay: in real time, or else on the fixed step.</summary>
    public static Observable<long> EveryTime(TimeSpan time, bool ignoreTimeScale = false)
    {
        var timeBase = ignoreTimeScale ? TimeBase.Real : TimeBase.Fixed;
        return Streams
            .Timer(0, timeBase)
            .Concat(Streams.Interval((float)time.TotalSeconds, timeBase))
            .Select((_, count) => (long)count);
    }

    public static Observable<long> EverySecond(bool ignoreTimeScale = false) =>
        EveryTime(TimeSpan.FromSeconds(1), ignoreTimeScale);

    /// <summary>Sums fixed steps and emits the sum each time it reaches the interval.</summary>
    public static Observable<TimeSpan> EveryTimeWhileFixedStep(TimeSpan timeInterval)
    {
        var step = TimeSpan.FromMilliseconds(Math.Round(Time.FixedDelta * 1000.0));
        return Streams
            .EveryFixedUpdate.Scan(TimeSpan.Zero, (sum, _) => sum >= timeInterval ? step : sum + step)
            .Where(sum => sum >= timeInterval);
    }
}
