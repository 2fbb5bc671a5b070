namespace Hexhold.Rating;

/// <summary>One division of a league, and the opponents met in it.</summary>
public sealed class RatingLeague
{
    public int leagueNumber;
    public int divisionNumber;
    public int ratingPointsForLeague;
    public string leagueNameKey = "";
    public Sprite? leagueIcon;
    public Color leagueTextColor = Color.White;
    public Color divisionTextColor = Color.White;

    /// <summary>The average level of the computer's buildings.</summary>
    public float midLevelsBuilding;

    public List<BuildType> exceptionNotToConstructOnLevelList = [];
    public List<Item> seasonRewards = [];
    public List<HeroPreset> heroPresets = [];
}
