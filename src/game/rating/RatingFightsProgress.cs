namespace Hexhold.Rating;

/// <summary>The player's standing in rating fights, as saved.</summary>
public sealed record RatingFightsProgress
{
    public SafeInt32 Score;
    public SafeInt32 SeasonNumber;
    public SafeInt32 LeagueReached;
    public SafeInt32 DivisionReached;
    public SafeInt32 RewardIsGivenForSeason;
    public SafeInt32 WinLoseRatio;
}
