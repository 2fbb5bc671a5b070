namespace Hexhold.Journeys;

/// <summary>What the player of a long game remembers from one sitting to the next.</summary>
internal sealed class Chronicle
{
    private const int LinesShown = 20;

    public DateTime Began;
    public int Sittings;
    public TimeSpan Played;
    public int Battles;

    /// <summary>How often a hex, a mission or the rating has beaten him.</summary>
    public Dictionary<string, int> Defeats = [];

    /// <summary>The day on which each milestone was reached; the first is 1.</summary>
    public Dictionary<string, int> Days = [];

    /// <summary>Every deed with its time, to tell how a game that failed came to be stuck.</summary>
    public List<string> Diary = [];

    public string LastPages() => string.Join('\n', ["The diary ends:", .. Diary.TakeLast(LinesShown)]);
}
