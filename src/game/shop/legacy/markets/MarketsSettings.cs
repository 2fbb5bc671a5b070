namespace Hexhold.Shopping;

/// <summary>The markets that ship with the game.</summary>
public sealed class MarketsSettings
{
    /// <summary>The backend's markets are ignored.</summary>
    public bool getLocalData;
    public List<MarketsCampaign> campaigns = [];

    /// <summary>The game ships no market text of its own.</summary>
    public string GetMarketJson() => "";

    /// <summary>A group's items as offers, which share the items' parameters.</summary>
    public List<MarketItem> GetListMarketItems(ContainerFilterObject container) =>
        container.listItems.ConvertAll(item => new MarketItem
        {
            id = item.baseID,
            amount = item.amount,
            rarenessType = item.rarenessType,
            listParams = item.data.listParams,
        });
}
