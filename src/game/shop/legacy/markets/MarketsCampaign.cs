namespace Hexhold.Shopping;

/// <summary>The design of one campaign's markets.</summary>
public sealed class MarketsCampaign
{
    public string desc = "";
    public int ID;
    public List<MarketObject> markets = [];
}
