namespace Hexhold.Items;

/// <summary>The square that shows one item in a grid. It turns touches into events and moves nothing itself.</summary>
public sealed partial class UIInventoryCell : Component
{
    private const int NotDragged = -1;

    public int index;
    public PanelType panelType;
    public SlotType slotType;
    public Image icon = null!;
    public Image iconRecipe = null!;
    public Label labelAmount = null!;
    public Item? item;
    public ItemInfo? infoData;
    public CellSelectType selectType;

    /// <summary>The store whose page the cell shows; set by the bag panel for the drag engine.</summary>
    public ContainerItems_Old? containerItemsOld;

    /// <summary>Whether the mark of a new item says what kind it is.</summary>
    internal bool _groupLabelNew;

    internal Image _imageSlot = null!;
    private Image _colorItem = null!;
    private Label _labelNew = null!;
    private Image _imagePlus = null!;
    private bool _isDrag;
    private int _indexDrag = NotDragged;
    private Item? _itemBase;
    private RarenessType _rarenessType;

    public bool isClickDisabledByTutorial { get; set; }

    public bool isDragDisabledByTutorial { get; set; }

    public bool IsEmpty => Item.IsNullOrEmpty(item);

    public void SetData(Item? item, Sprite? backRecipe)
    {
        this.item = item;
        infoData = item?.itemInfo ?? infoData;
        _labelNew.Object.SetActive(item is { isNew: true });
        if (item is { isNew: true } && _groupLabelNew)
        {
            _labelNew.Key = item.itemInfo.group switch
            {
                ItemGroup.Equipment => "ItemLabel.NewEquipment",
                ItemGroup.Avatars or ItemGroup.Frames => "ItemLabel.NewAppearance",
                _ => _labelNew.Key,
            };
        }
        Paint(
            item?.itemInfo.icon,
            item?.rarenessType,
            item is null or { amount: 1, itemInfo.pile: 0 } ? "" : $"{item.amount}"
        );
        icon.Object.SetActive(index != _indexDrag);
    }

    /// <summary>Shows a recipe, inside a background picture if there is one.</summary>
    public void SetDataRecipe(ItemInfo? infoData, Sprite? backRecipe)
    {
        var isFramed = infoData is not null && backRecipe is not null;
        Paint(
            isFramed ? backRecipe : infoData?.icon,
            isFramed || infoData is null ? null : item?.rarenessType,
            infoData is not null && item?.amount > 1 ? $"{item.amount}" : ""
        );
        (iconRecipe.Enabled, iconRecipe.Sprite) = (isFramed, infoData?.icon);
    }

    /// <summary>Shows how much of a needed material the player holds.</summary>
    public void SetDataMaterial(Item? item, Item? itemBase, RarenessType rarenessType)
    {
        (this.item, _itemBase, _rarenessType) = (item, itemBase, rarenessType);
        var held = item?.amount ?? 0;
        Paint(
            itemBase?.itemInfo.icon,
            itemBase is null ? null : rarenessType,
            itemBase is null ? "" : $"{held}/{itemBase.amount}"
        );
        _imagePlus.Enabled = held < itemBase?.amount;
        labelAmount.Color = GameSettings.GetCellColorText(_imagePlus.Enabled ? 1 : 0);
    }

    public void SetDataDisassemble(ItemInfo infoData, RarenessType rarenessType)
    {
        (item, this.infoData) = (null, infoData);
        icon.Object.SetActive(true);
        Paint(infoData.icon, rarenessType, labelAmount.Text);
    }

    public void SetDataInfo(ItemInfo infoData, int amount) =>
        (icon.Enabled, icon.Sprite, labelAmount.Text) = (true, infoData.icon, $"{amount}");

    public void OnClick()
    {
        if (!isClickDisabledByTutorial && !_isDrag)
            InventoryEvents.InventoryItemSelect.Send(this);
    }

    public void OnDragBegin()
    {
        if (isDragDisabledByTutorial)
            return;
        SetDragged(true);
        InventoryEvents.InventoryItemDragBegin.Send(this);
    }

    public void OnDragEnd()
    {
        if (isDragDisabledByTutorial)
            return;
        SetDragged(false);
        InventoryEvents.InventoryItemDragEndSound.Send(this);
        InventoryEvents.InventoryItemDragEnd.Send(this);
    }

    public void OnMouseEnter() => SendWhilePressed(InventoryEvents.InventoryItemOver);

    public void OnMouseExit() => SendWhilePressed(InventoryEvents.InventoryItemOut);

    public void ShowItemInfo()
    {
        if (item is not null && !_isDrag)
            InventoryEvents.PopupShowItemInfo.Send(item);
    }

    public void SelectRare()
    {
        ForgeEvents.CraftItemRareSet.Send(_itemBase, _rarenessType);
        Tutor.SendCustomMessage("Tutorial.Craft.MaterialSelected");
    }

    private void Paint(Sprite? picture, RarenessType? rareness, string amount)
    {
        (icon.Sprite, icon.Enabled, _imageSlot.Enabled) = (picture, picture is not null, rareness is null);
        (_colorItem.Sprite, _colorItem.Enabled) = (
            ItemKit.FrameOf(rareness ?? RarenessType.None),
            rareness is not null
        );
        iconRecipe.Enabled = false;
        labelAmount.Text = amount;
    }

    private void SetDragged(bool isDragged)
    {
        (_isDrag, _indexDrag) = (isDragged, isDragged ? index : NotDragged);
        icon.Object.SetActive(!isDragged);
    }

    private void SendWhilePressed(GameEvent<UIInventoryCell> touch)
    {
        if (Input.MouseHeld)
            touch.Send(this);
    }
}
