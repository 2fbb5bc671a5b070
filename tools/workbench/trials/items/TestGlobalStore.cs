namespace Hexhold.Workbench;

/// <summary>A store of items that stands in for the player's.</summary>
internal sealed class TestGlobalStore : Component
{
    private const int FirstId = 1000;

    public List<Item> items = [];

    public void AddItem(Item item) => items.Add(item);

    public void RemoveItem(Item item) => items.Remove(item);

    /// <summary>Does nothing: this store keeps whole items, not amounts.</summary>
    public void AddItem(int baseID, int amount) { }

    /// <inheritdoc cref="AddItem(int, int)"/>
    public void RemoveItem(int baseID, int amount) { }

    /// <summary>Items that were put in by hand get ids of their own first.</summary>
    public List<Item> GetList()
    {
        if (items is [{ data.ID: < FirstId }, ..])
            items.ForEach(item => item.data.ID = FirstId + ++DataManager.lastItemID);
        return items;
    }

    public List<Item> GetListByType(SlotType slotType) => items.FindAll(item => item.itemInfo.slot == slotType);
}
