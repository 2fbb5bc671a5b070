namespace Hexhold.Campaigns;

/// <summary>The definition of a campaign.</summary>
public sealed class CampaignBaseObject
{
    public int ID;
    public string label = "";
    public string name = "";
    public string desc = "";
    public string cutSceneName = "";
    public Sprite? _tileMapHex;
    public Sprite? _tileMapTerritory;
    public Sprite? _tileMapBuilds;

    /// <summary>What buying the campaign costs.</summary>
    public List<Item> purchaseResources = [];
}
