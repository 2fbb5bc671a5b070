namespace Hexhold.Services;

/// <summary>The settings of the local ladder: how long its seasons are, and what a fight is worth.</summary>
internal static class RatingRules
{
    public const int MinutesToAcceptResult = 10;
    public const int MinutesBetweenSeasons = 15;
    public static readonly TimeSpan SeasonLength = TimeSpan.FromDays(7);

    /// <summary>A finished season is reported until the next one is this near.</summary>
    public static readonly TimeSpan Announcement = TimeSpan.FromMinutes(3);

    private const int Win = 25;
    private const int Loss = 15;
    private const int LeadPerPoint = 20;

    /// <summary>Keeps a win above a loss and every change well below a division, whatever opponent is claimed.</summary>
    private const int MostLead = 200;

    public static int ScoreAfter(int score, int opponentScore, bool isVictory)
    {
        var odds = Math.Clamp(opponentScore - score, -MostLead, MostLead) / LeadPerPoint;
        return isVictory ? score + Win + odds : Math.Max(0, score - (Loss - odds));
    }
}
