namespace Hexhold.Items;

/// <summary>Turns the touches of inventory cells into moves of items, from its creation until it is disposed of.</summary>
public sealed class InventoryEngine : IDisposable
{
    private const string DragFail = "Tutorial.Inventory.Item.DragFail";

    private UIInventoryCell? _cellDrag;
    private UIInventoryCell? _cellOver;
    private UIInventoryCell? _cellSelected;
    private bool _hasChangedContainer;

    public InventoryEngine()
    {
        InventoryEvents.InventoryState.Subscribe(SetInventoryState);
        InventoryEvents.InventoryItemSelected.Subscribe(InventoryItemSelected);
        InventoryEvents.InventoryItemDragBegin.Subscribe(InventoryItemDragBegin);
        InventoryEvents.InventoryItemOver.Subscribe(InventoryItemOver);
        InventoryEvents.InventoryItemOut.Subscribe(InventoryItemOut);
        InventoryEvents.PopupShowItemInfo.Subscribe(PopupShowItemInfo);
        InventoryEvents.InventoryItemDragEnd.Subscribe(InventoryItemDragEnd);
    }

    /// <summary>Outlives engines and screens.</summary>
    public static InventoryState state { get; private set; }

    // Kept apart from the start cell, which shows another place once the page is turned.
    public Item? dragItem { get; private set; }
    public ContainerItems_Old? dragContainer { get; private set; }
    public int dragIndex { get; private set; }

    public static FilterType GetFilterType(PanelType panelType) =>
        (panelType, state) switch
        {
            (PanelType.Hero, _) or (PanelType.Bag, InventoryState.Hero or InventoryState.Disassemble) =>
                FilterType.Equipment,
            (PanelType.Abilities, _) or (PanelType.Bag, InventoryState.Abilities) => FilterType.Abilities,
            (PanelType.Bag, InventoryState.Craft) => FilterType.Craft,
            _ => FilterType.None,
        };

    public static void ShowItemInfo(Item item)
    {
        if (item.CheckBaseType(BaseItem.AnyMaterial))
            PopupManager.ShowPopup<PopupInfoMaterial>().Init(item);
        else if (item.CheckBaseType(BaseItem.AnyAbility))
            PopupManager.ShowPopup<PopupBuyOneAbility>().Init(item, true);
        else
            PopupManager.ShowPopup<PopupInfoItem_Old>().Init(item, true);
    }

    public void Dispose()
    {
        InventoryEvents.InventoryState.Unsubscribe(SetInventoryState);
        InventoryEvents.InventoryItemSelected.Unsubscribe(InventoryItemSelected);
        InventoryEvents.InventoryItemDragBegin.Unsubscribe(InventoryItemDragBegin);
        InventoryEvents.InventoryItemOver.Unsubscribe(InventoryItemOver);
        InventoryEvents.InventoryItemOut.Unsubscribe(InventoryItemOut);
        InventoryEvents.PopupShowItemInfo.Unsubscribe(PopupShowItemInfo);
        InventoryEvents.InventoryItemDragEnd.Unsubscribe(InventoryItemDragEnd);
    }

    /// <summary>Whether the item that is being dragged may be dropped on the cell.</summary>
    public bool Accepts(UIInventoryCell cell) =>
        dragItem is not null
        && dragContainer is not null
        && cell is { slotType: not SlotType.Close, containerItemsOld: { } container }
        && (cell.index != dragIndex || container != dragContainer)
        && PagedContainer.CheckItemByFilter(dragItem, container.currentFilter);

    public void SetInventoryState(InventoryState next)
    {
        state = next;
        InventoryEvents.InventoryUpdate.Send();
    }

    public void PopupShowItemInfo(Item item) => ShowItemInfo(item);

    public void InventoryItemSelected(UIInventoryCell cell, UICellReady frame)
    {
        cell.item?.isNew = false;
        if (cell == _cellSelected)
            cell.ShowItemInfo();
        _cellSelected = cell;
    }

    public void InventoryItemDragBegin(UIInventoryCell cell)
    {
        _cellDrag = cell;
        (_cellSelected, _cellOver, dragItem) = (null, null, null);
        if (cell.IsEmpty)
            return;
        (dragItem, dragContainer, dragIndex) = (cell.item, cell.containerItemsOld, cell.index);
        Tutor.SendCustomMessage("Tutorial.Inventory.Item.DragBegin");
    }

    public void InventoryItemOver(UIInventoryCell cell) => _cellOver = cell;

    public void InventoryItemOut(UIInventoryCell cell)
    {
        if (cell == _cellOver)
            _cellOver = null;
    }

    public void InventoryItemDragEnd()
    {
        if (_cellOver is not { } target || !Accepts(target))
        {
            DragEnd(flyItem: dragItem is not null);
            return;
        }
        var isOccupied = !target.IsEmpty;

        // What is taken off a hero's slot swaps with nothing, or the slot would get whatever lay there.
        if (!isOccupied || _cellDrag!.slotType == SlotType.None)
            DropOn(target);
        DragEnd(flyItem: isOccupied);
    }

    /// <summary>With <paramref name="flyItem"/>, whatever now belongs in the start cell flies into it.</summary>
    public void DragEnd(bool flyItem)
    {
        InventoryEvents.InventoryUpdate.Send();

        // Once the page is turned the cell shows another place, and piles that have merged leave it empty.
        if (flyItem && _cellDrag is { IsEmpty: false } && _cellDrag.index == dragIndex)
            InventoryEvents.InventoryFlyToCell.Send(_cellDrag);
        if (!_hasChangedContainer)
            Tutor.SendCustomMessage(DragFail);

        // A cell reports no exit once the button is up, and a drag is not the first of two taps.
        (_cellOver, _cellSelected, dragItem, _hasChangedContainer) = (null, null, null, false);
    }

    public void MoveItem(Item item, ContainerItems_Old from, ContainerItems_Old to, int index)
    {
        if (from == to)
        {
            to.MoveItem(item, index);
            Tutor.SendCustomMessage(DragFail);
            return;
        }
        from.RemoveItemFromFilters(item);
        var holder = to.AddItemToFilters(item, to.currentFilter, index);
        _hasChangedContainer = dragItem is not null;
        InventoryEvents.InventoryItemMoved.Send(from, item, to, holder);
        Tutor.SendCustomMessage("Tutorial.Inventory.Item.DragSuccess");
    }

    private void DropOn(UIInventoryCell target)
    {
        var (container, index) = (target.containerItemsOld!, target.index);
        if (!Item.IsNullOrEmpty(target.item))
            MoveItem(target.item, container, dragContainer!, dragIndex);
        MoveItem(dragItem!, dragContainer!, container, index);
        if (state == InventoryState.Craft)
            ForgeEvents.CraftChanged.Send();
        else if (state == InventoryState.Disassemble)
            ForgeEvents.DisassembleChanged.Send();
    }
}
