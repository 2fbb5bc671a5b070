namespace Hexhold.Items;

/// <summary>The hero's inventory: it keeps the ids of its items unique, and reports changes of equipment.</summary>
public sealed class ContainerFilterObject : PagedContainer
{
    private const int HeroEquipmentIds = 200;

    public readonly Dictionary<int, Item> items = [];

    public override Item? GetItem(int itemID) => items.GetValueOrDefault(itemID);

    /// <summary>Indexes the list anew; of the items that share an id, the first keeps it.</summary>
    public override void CheckBaseObjects()
    {
        items.Clear();
        listItems.ForEach(item => DataManager.ReserveItemID(item.data));
        listItems.ForEach(Enter);
    }

    protected override bool CountsAsNews(int baseID) =>
        baseID
            is <= (int)ItemGroup.Materials
                or (> (int)BaseItem.HeroObject and <= (int)BaseItem.HeroObject + HeroEquipmentIds);

    protected override void Identify(Item item)
    {
        if (item.data.baseID == 0)
            item.data.baseID = item.baseID;
        if (item.ID == 0 || items.ContainsKey(item.ID))
            item.data.ID = ++DataManager.lastItemID;
    }

    protected override void OnAdded(Item item)
    {
        Enter(item);
        Report(ButtonIds.Hero_AddItem);
    }

    protected override void OnRemoved(Item item)
    {
        // A stranger with the id of a held item must not take that one out of the index.
        if (GetItem(item.ID) == item)
            items.Remove(item.ID);
        Report(ButtonIds.Hero_RemoveItem);
    }

    private void Enter(Item item)
    {
        while (!items.TryAdd(item.ID, item))
            item.data.ID = ++DataManager.lastItemID;
    }

    private void Report(ButtonIds click)
    {
        if (currentFilter == FilterType.Equipment)
            AppEventCenter.Invoke<IUIEventHandler>(handler => handler.ButtonClickEvent(click));
    }
}
