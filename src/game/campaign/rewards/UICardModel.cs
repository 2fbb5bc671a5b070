namespace Hexhold.Campaigns;

/// <summary>What a loot card holds: an item, or the offer of a video.</summary>
public sealed class UICardModel(Item? item, bool isAds)
{
    public Item? item { get; } = item;
    public bool isAds { get; } = isAds;
    public bool isOpen { get; set; }
}
