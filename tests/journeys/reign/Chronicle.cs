namespace Hexhold.Journeys;

/// <summary>What the player of a long game remembers from one sitting to the next.</summary>
internal sealed class Chronicle
{
    public DateTime Began;
    public int Sittings;
    public TimeSpan Played;
    public int Battles;

    /// <summary>How often a hex, a mission or the rating has beaten him.</summary>
    public Dictionary<string, int> Defeats = [];

    /// <summary>The day on which each milestone was reached; the first is 1.</summary>
    public Dictionary<string, int> Days = [];

    /// <summary>Where he stood when he last left, for the report of a game that got stuck.</summary>
    public string LastState = "";
}
