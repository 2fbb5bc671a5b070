namespace Hexhold.Campaigns;

/// <summary>The description of a campaign.</summary>
public sealed class CampaignDataBase
{
    public int ID;
    public string name = "";
    public string desc = "";
}
