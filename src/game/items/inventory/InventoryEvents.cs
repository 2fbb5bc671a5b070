namespace Hexhold.Items;

/// <summary>The grids that show items, and what is done to their cells.</summary>
public static class InventoryEvents
{
    public static readonly GameEvent<Item> AddItemToTimer = new(EventName.AddItemToTimer);
    public static readonly GameEvent<FilterType> InventoryBagTabSelect = new(EventName.InventoryBagTabSelect);
    public static readonly GameEvent<FilterType[]> InventoryBagTabs = new(EventName.InventoryBagTabs);
    public static readonly GameEvent<UIInventoryCell?> InventoryFlyToCell = new(EventName.InventoryFlyToCell);
    public static readonly GameEvent<UIInventoryCell> InventoryItemDragBegin = new(EventName.InventoryItemDragBegin);
    public static readonly GameEvent<UIInventoryCell> InventoryItemDragEnd = new(EventName.InventoryItemDragEnd);
    public static readonly GameEvent<UIInventoryCell> InventoryItemDragEndSound = new(
        EventName.InventoryItemDragEndSound
    );

    /// <summary>From where, what, to where, and the entry that holds it now.</summary>
    public static readonly GameEvent<ContainerItems_Old, Item, ContainerItems_Old, Item> InventoryItemMoved = new(
        EventName.InventoryItemMoved
    );
    public static readonly GameEvent<UIInventoryCell> InventoryItemOut = new(EventName.InventoryItemOut);
    public static readonly GameEvent<UIInventoryCell> InventoryItemOver = new(EventName.InventoryItemOver);
    public static readonly GameEvent<UIInventoryCell?> InventoryItemSelect = new(EventName.InventoryItemSelect);
    public static readonly GameEvent<UIInventoryCell, UICellReady> InventoryItemSelected = new(
        EventName.InventoryItemSelected
    );
    public static readonly GameEvent<int> InventoryPageSelect = new(EventName.InventoryPageSelect);
    public static readonly GameEvent<int> InventoryPageSelected = new(EventName.InventoryPageSelected);
    public static readonly GameEvent InventoryShow = new(EventName.InventoryShow);
    public static readonly GameEvent<InventoryState> InventoryState = new(EventName.InventoryState);
    public static readonly GameEvent InventoryUpdate = new(EventName.InventoryUpdate);

    /// <summary>The item, and where its flight begins and ends.</summary>
    public static readonly GameEvent<Item, Vector3, Vector3> ItemFlyToPoint = new(EventName.ItemFlyToPoint);
    public static readonly GameEvent<Item> PopupShowItemInfo = new(EventName.PopupShowItemInfo);
    public static readonly GameEvent<Item> RemoveItemFromTimer = new(EventName.RemoveItemFromTimer);

    /// <summary>How many items are new.</summary>
    public static readonly GameEvent<int> StateNewItemChanged = new(EventName.StateNewItemChanged);
    public static readonly GameEvent<Item> TimerItemComplete = new(EventName.TimerItemComplete);
}
