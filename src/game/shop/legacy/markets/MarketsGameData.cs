namespace Hexhold.Shopping;

/// <summary>All markets, as the backend's title data holds them.</summary>
public sealed class MarketsGameData
{
    public List<MarketsCampaignData> campaigns = [];

    public MarketsCampaignData? GetCampaign(int id) => campaigns.Find(campaign => campaign.ID == id);
}
