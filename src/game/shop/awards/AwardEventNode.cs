namespace Hexhold.Shopping;

/// <summary>A feat that is awarded once: what it takes, the key of the text that describes it, and what it wins.</summary>
public sealed class AwardEventNode
{
    public int awardId { get; init; }
    public AwardEventType type { get; init; }
    public string awardTextKey { get; init; } = "";
    public int heroLevel { get; init; }
    public BuildType buildingType { get; init; }
    public int buildingLevel { get; init; }
    public int friendsCount { get; init; }
    public int ratingGameNumber { get; init; }
    public int leagueNumber { get; init; }
    public List<Item> award { get; init; } = [];
    public bool isComplete { get; set; }
}
