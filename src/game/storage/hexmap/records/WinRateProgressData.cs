namespace Hexhold.Storage;

/// <summary>The player's wins and defeats, as saved.</summary>
public struct WinRateProgressData(ushort wins, ushort fails, ushort lastResults)
{
    public ushort wins = wins;
    public ushort fails = fails;

    /// <summary>The last sixteen results, the newest in the lowest bit.</summary>
    public ushort lastResults = lastResults;
}
