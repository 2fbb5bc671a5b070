namespace Hexhold.Engine;

/// <summary>The calendar clock, which a host may replace to move time.</summary>
public static class Clock
{
    /// <summary>The system's clock, unless a test or the workbench has put in its own.</summary>
    public static TimeProvider Source { get; set; } = TimeProvider.System;

    public static DateTime UtcNow => Source.GetUtcNow().UtcDateTime;

    /// <summary>The local time.</summary>
    public static DateTime Now => Source.GetUtcNow().LocalDateTime;
}
