namespace Hexhold.Storage;

/// <summary>The saved form of an inventory with pages.</summary>
public sealed class GameDataContainer
{
    public List<ItemData> listItems = [];
    public List<MapFilterItems> mapFilters = [];

    public GameDataContainer() { }

    /// <summary>Shares the items' state and the pages with the container.</summary>
    public GameDataContainer(PagedContainer? container)
    {
        if (container is null)
            return;
        listItems = container.listItems.ConvertAll(item => item.data);
        mapFilters = [.. container.mapFilterItems.Values];
    }
}
