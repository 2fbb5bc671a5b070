namespace Hexhold.Rating;

/// <summary>The set-up of one rating fight.</summary>
public sealed class RatingFightObject
{
    public int startFood;
    public int rating;
    public List<(BuildType type, int level)> buildLevelsAI = [];
    public List<(BuildType type, int level)> buildLevelsNeutral = [];

    /// <summary>The computer's buildings whose level follows the league.</summary>
    public List<BuildType> changeLevelForBuildings = [];
}
