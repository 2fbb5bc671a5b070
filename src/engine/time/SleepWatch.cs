namespace Hexhold.Engine;

/// <summary>
/// Notices by the calendar that no frame ran for a long while, as on a sleeping computer or in a stopped process, and
/// tells the game of it as a pause that has just ended. A stopwatch would not do: it sleeps with the computer.
/// </summary>
public sealed class SleepWatch
{
    private const double LongestGapSeconds = 5;

    private DateTime _lastFrame = Clock.UtcNow;

    /// <summary>Call it before each frame. When it answers true, the time since the last frame is accounted for.</summary>
    public bool CatchUp()
    {
        var now = Clock.UtcNow;
        var gap = (now - _lastFrame).TotalSeconds;
        _lastFrame = now;
        if (gap <= LongestGapSeconds)
            return false;

        var (wasPaused, wasFocused) = (Application.IsPaused, Application.IsFocused);
        Application.SetFocused(false);
        Application.SetPaused(true);
        Time.PassAsleep(gap);
        Application.SetFocused(wasFocused);
        Application.SetPaused(wasPaused);
        return true;
    }
}
