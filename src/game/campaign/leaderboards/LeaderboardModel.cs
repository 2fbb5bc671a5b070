namespace Hexhold.Campaigns;

/// <summary>The rows of one leaderboard, and their copy on disk for when the backend is silent.</summary>
public sealed class LeaderboardModel(string hash)
{
    private const int CompressionLevel = 5;

    /// <summary>Far more than a hundred rows take; a damaged file could ask for gigabytes.</summary>
    private const int LargestFile = 1 << 20;

    /// <summary>The name of its file.</summary>
    public string Hash { get; } = hash;

    /// <summary>The best first; null until it is filled.</summary>
    public List<RatedPlayerModel>? Value { get; set; }

    /// <summary>A damaged file counts as none.</summary>
    public void Load()
    {
        try
        {
            if (FilePrefs.GetBytesSafe(Hash) is { } stored)
                Value = BinaryForms.ReadRatedPlayers(Compressor.Decompress(stored, LargestFile));
        }
        catch (Exception e) when (FilePrefs.IsUnreadable(e))
        {
            Log.Warning($"[Leaderboards] The cached rows are unreadable: {e.Message}");
        }
    }

    public void Save()
    {
        if (Value is not null)
            FilePrefs.TryCache(Hash, BlowFish.Encrypt(Compressor.Compress(BinaryForms.Write(Value), CompressionLevel)));
    }

    /// <summary>Puts a player above the first row with a lower score. The place given here counts from 1.</summary>
    public void Insert(RatedPlayerModel player)
    {
        var rows = Value ??= [];
        var index = rows.FindIndex(row => row.Scores < player.Scores) is >= 0 and var found ? found : rows.Count;
        for (var i = index; i < rows.Count; i++)
            rows[i].Position++;
        player.Position = index + 1;
        rows.Insert(index, player);
    }

    /// <summary>Moves the player's row to where a score belongs. It passes no row of the same score.</summary>
    public void CorrectMe(int scores)
    {
        if (Value is not { } rows || rows.FindIndex(row => row.IsMe && row.Scores != scores) is not (>= 0 and var from))
            return;
        var me = rows[from];
        var step = scores > me.Scores ? -1 : 1;
        var to = from;
        while (to + step >= 0 && to + step < rows.Count && rows[to + step].Scores.CompareTo(scores) == step)
            to += step;

        (me.Scores, me.Position) = (scores, rows[to].Position);
        for (var i = from; i != to; i += step)
            (rows[i] = rows[i + step]).Position -= step;
        rows[to] = me;
    }
}
