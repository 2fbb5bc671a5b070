namespace Hexhold.Items;

/// <summary>A store of items over the list that its owner saves. It checks no capacity: callers do.</summary>
public sealed class ContainerItems
{
    /// <summary>The total amount, as far as the store's own operations have changed it.</summary>
    public int storeAmount;
    private int _storeMax;
    public readonly List<Item> store = [];

    /// <summary>Only the capacity buffs among them count.</summary>
    public List<ItemParam>? buffs;
    public readonly List<ItemData> storeData;

    public ContainerItems(List<ItemData>? savedItems)
    {
        storeData = savedItems ?? [];
        foreach (var data in storeData)
            if (DataManager.CreateItem(data) is { } item)
                store.Add(item);
        storeAmount = store.TotalAmount();
    }

    /// <summary>Reads the capacity with its buffs; sets the base capacity.</summary>
    public int storeMax
    {
        get => (int)GetStoreMaxWithBuff(_storeMax);
        set => _storeMax = value;
    }

    public float GetStoreMaxWithBuff(float capacity)
    {
        if (buffs is null)
            return capacity;
        var total = capacity;
        foreach (var buff in buffs)
            if (buff.paramType == ParamType.StoreCapacity)
                total += MathF.Truncate(buff.isPercent ? buff.valueFloat * capacity / 100 : buff.valueFloat);
        return total;
    }

    public List<Item> GetStore() => store;

    public List<ItemData> GetStoreData() => storeData;

    public List<ItemDataView> GetItemDataView() => ItemLists.Summarize(store);

    public Item? GetItem(int itemBaseID) => store.WithBaseID(itemBaseID);

    /// <summary>The amount of the first entry of a base id, 0 when there is none.</summary>
    public int GetAmount(int itemBaseID) => GetItem(itemBaseID)?.amount ?? 0;

    /// <summary>Merges by base id; the item's own id, rareness and parameters are not kept.</summary>
    public Item? PutItem(Item itemAdd) => PutItem(itemAdd.baseID, itemAdd.amount);

    public Item? PutItem(int itemBaseID, int amount)
    {
        if (GetItem(itemBaseID) is not { } entry)
            return DataManager.CreateItem(itemBaseID, amount) is { } created ? Append(created) : null;
        entry.amount += amount;
        storeAmount += amount;
        if (ItemIds.IsCurrency(itemBaseID))
            ShopEvents.MoneyChanged.Send();
        return entry;
    }

    /// <summary>Adds a copy of the item, with its parameters, as an entry of its own.</summary>
    public Item PutSingleItem(Item itemAdd) => Append(DataManager.CreateItem(itemAdd));

    public Item? TakeSingleItem(int itemID) =>
        store.Find(item => item.ID == itemID) is { } entry ? Remove(entry) : null;

    /// <summary>Takes up to an amount and returns what was taken; null when the store has no such entry.</summary>
    public Item? TakeItem(int itemBaseID, int amount, bool removeEmptyItem = true)
    {
        if (GetItem(itemBaseID) is not { } entry)
            return null;
        if (removeEmptyItem && amount >= entry.amount)
            return Remove(entry);
        var taken = DataManager.CreateItem(entry);
        taken.amount = Math.Min(amount, entry.amount);
        entry.amount -= taken.amount;
        storeAmount -= taken.amount;
        return taken;
    }

    public void Clear()
    {
        storeAmount = 0;
        store.Clear();
        storeData.Clear();
    }

    /// <summary>Adds the item itself, id included, as an entry of its own.</summary>
    internal Item Append(Item item)
    {
        store.Add(item);
        storeData.Add(item.data);
        storeAmount += item.amount;
        return item;
    }

    private Item Remove(Item entry)
    {
        store.Remove(entry);
        storeData.Remove(entry.data);
        storeAmount -= entry.amount;
        return entry;
    }
}
