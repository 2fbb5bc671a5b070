namespace Hexhold.Shopping;

/// <summary>The markets of one campaign, as the backend describes them.</summary>
public sealed class MarketsCampaignData
{
    public int ID;
    public List<MarketData> markets = [];

    public MarketData? GetMarket(int id) => markets.Find(market => market.id == id);
}
