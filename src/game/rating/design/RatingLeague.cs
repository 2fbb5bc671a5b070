namespace Hexhold.Rating;

/// <summary>One division of a league, and the opponents met in it. Both numbers count down: 1.1 is the best.</summary>
public sealed class RatingLeague
{
    public RatingLeagueBaseObject leagueBase = null!;
    public int leagueNumber;
    public int divisionNumber;
    public int ratingPointsForLeague;

    /// <summary>The average level of the computer's buildings.</summary>
    public float midLevelsBuilding;
    public List<BuildType> exceptionNotToConstructOnLevelList = [];

    /// <summary>For reaching the division, once a season.</summary>
    public List<Item> leagueRewards = [];
    public List<Item> seasonRewards = [];
    public List<HeroPreset> heroPresets = [];

    public string leagueName => Texts.Get(leagueBase.leagueNameKey);
    public bool isTop => leagueNumber == 1 && divisionNumber == 1;

    public override string ToString() => $"{leagueNumber}.{divisionNumber}";
}
