namespace Hexhold.Storage;

/// <summary>The player's wins and defeats, and the last sixteen results.</summary>
public sealed class WinRate(ushort wins = 0, ushort fails = 0, ushort lastResults = 0)
{
    /// <summary>Takes wins from the low half of a number and defeats from its high half.</summary>
    public WinRate(uint packed, ushort lastResults)
        : this((ushort)packed, (ushort)(packed >> 16), lastResults) { }

    public WinRate(WinRateProgressData record)
        : this(record.wins, record.fails, record.lastResults) { }

    public ushort Wins { get; private set; } = wins;
    public ushort Fails { get; private set; } = fails;
    public ShiftingBitArray16 LastResults { get; } = new(lastResults);

    /// <summary>The share of all battles that were won.</summary>
    public float Relatively => Wins == 0 ? 0 : (float)Wins / (Wins + Fails);

    public void Add(bool victory)
    {
        if (victory)
            Wins++;
        else
            Fails++;
        LastResults.Add(victory);
    }

    /// <summary>The share of the last sixteen battles that were won.</summary>
    public float GetWinRate() => (float)BitOperations.PopCount(LastResults.ToUInt16()) / ShiftingBitArray16.Length;

    public WinRateProgressData GetProgress() => new(Wins, Fails, LastResults.ToUInt16());
}
