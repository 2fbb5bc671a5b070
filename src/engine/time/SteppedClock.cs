namespace Hexhold.Engine;

/// <summary>A calendar clock that moves only with the frames and when told to.</summary>
public sealed class SteppedClock(DateTime startUtc) : TimeProvider
{
    private DateTime _start = startUtc;

    /// <summary>Jumps forwards or backwards.</summary>
    public void Skip(TimeSpan span) => _start += span;

    public override DateTimeOffset GetUtcNow() =>
        new(_start.AddSeconds(Time.PreciseReal - Time.Slept).Ticks, TimeSpan.Zero);
}
