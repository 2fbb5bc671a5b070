namespace Hexhold.Shopping;

/// <summary>One market, as the backend describes it.</summary>
public sealed class MarketData
{
    public int id;
    public List<MarketItem> items = [];
}
