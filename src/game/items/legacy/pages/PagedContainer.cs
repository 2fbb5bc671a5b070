namespace Hexhold.Items;

/// <summary>A list of items, and the pages that remember how the player arranged them.</summary>
public abstract partial class PagedContainer
{
    public bool isLoadFromSave = true;

    /// <summary>The page that the screen shows.</summary>
    public FilterType currentFilter;

    /// <summary>Empty until <see cref="Init"/> or <see cref="TrySetData"/>.</summary>
    public readonly Dictionary<FilterType, MapFilterItems> mapFilterItems = [];
    public List<Item> listItems = [];

    /// <summary>Lays the items of the list out on fresh pages.</summary>
    public void Init()
    {
        foreach (var page in Enum.GetValues<FilterType>())
            mapFilterItems[page] = new MapFilterItems { filterType = page };
        InitContainer();
        foreach (var item in listItems)
            AddItemToMapFilter(item, AnyCell);
    }

    public void InitContainer()
    {
        foreach (var item in listItems)
        {
            DataManager.ReserveItemID(item.data);
            AnnounceTimer(item);

            // The plain amount of a save counts, under a fresh mask.
            item.data.SetAmount(item.data.amount);
        }
        CheckBaseObjects();
    }

    /// <summary>Takes over a saved inventory; without one, lays out what the list holds and answers false.</summary>
    public bool TrySetData(GameDataContainer? data)
    {
        isLoadFromSave = true;
        if (data is null)
        {
            Init();
            return false;
        }
        listItems = [.. data.listItems.Select(DataManager.CreateItem).OfType<Item>()];
        Init();
        foreach (var page in data.mapFilters)
        {
            mapFilterItems[page.filterType] = page;
            for (var cell = 0; cell < page.list.Length; cell++)
                if (GetItem(page.list[cell]) is null)
                    page.list[cell] = MapFilterItems.Empty;
        }
        return true;
    }

    /// <summary>Replaces the items by copies of another container's, with ids and parameters of their own.</summary>
    public void SetCopy(PagedContainer source)
    {
        listItems = source.listItems.ConvertAll(original =>
        {
            var copy = DataManager.CreateItem(original.baseObj);
            copy.amount = original.amount;
            copy.data.listParams = original.data.CloneListParams();
            return copy;
        });
        Init();
    }

    /// <summary>Drops the items and leaves the pages as they are.</summary>
    public void Clear()
    {
        listItems = [];
        InitContainer();
    }

    public void ClearAll()
    {
        foreach (var page in mapFilterItems.Values)
            Array.Clear(page.list);
        listItems.Clear();
        CheckBaseObjects();
    }

    /// <summary>Brings whatever the container keeps beside its list into step with the list.</summary>
    public virtual void CheckBaseObjects() { }

    public abstract Item? GetItem(int itemID);

    public Item? GetItemBySlot(SlotType slot) => listItems.Find(item => item.slot == slot);

    public Item? GetItemByBaseID(BaseItem baseItem, RarenessType rareness) => GetItemByBaseID((int)baseItem, rareness);

    public Item? GetItemByBaseID(int baseID, RarenessType rareness) =>
        listItems.Find(item =>
            item.baseID == baseID && (rareness == RarenessType.Any || item.rarenessType == rareness)
        );

    public Item? GetItemByParam(ParamType paramType) => listItems.Find(item => item.GetParam(paramType) != null);

    /// <summary>Adds to the list but to no page, and returns the item that holds the amount afterwards.</summary>
    public Item? AddItem(Item? item, bool isStack)
    {
        if (item is null)
            return null;
        AnnounceTimer(item);
        if (isStack && AddToPile(item) is { } pile)
            return pile;
        listItems.Add(item);
        OnAdded(item);
        return item;
    }

    /// <summary>Leaves the item's id in its cells, where it then reads as no item.</summary>
    public void RemoveItem(Item? item)
    {
        if (item is null)
            return;
        listItems.Remove(item);
        OnRemoved(item);
    }

    public void RemoveItemAmount(Item? item, int amount, bool removeIfZero)
    {
        if (item is null)
            return;
        item.amount -= amount;
        if (removeIfZero && item.amount < 1)
            RemoveItem(item);
    }

    public int GetAmountNewItems() => listItems.Count(item => item.isNew && CountsAsNews(item.baseID));

    public void CheckTimers() => listItems.ForEach(item => item.CheckTimer());

    protected abstract bool CountsAsNews(int baseID);

    /// <summary>The last chance to change an item's id: the pages are about to refer to it.</summary>
    protected virtual void Identify(Item item) { }

    protected virtual void OnAdded(Item item) { }

    protected virtual void OnRemoved(Item item) { }

    private static void AnnounceTimer(Item item)
    {
        if (item.GetParam(ParamType.Timer) != null)
            InventoryEvents.AddItemToTimer.Send(item);
    }

    private Item? AddToPile(Item item)
    {
        var pile = item.itemInfo.pile > 1 ? GetItemByBaseID(item.baseID, item.rarenessType) : null;
        pile?.amount += item.amount;
        return pile;
    }
}
