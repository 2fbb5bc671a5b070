namespace Hexhold.Campaigns;

/// <summary>One level of a campaign's hero.</summary>
public sealed class LevelObject
{
    public int levelNumber;
    public int exp;
    public List<Item> awards = [];
}
