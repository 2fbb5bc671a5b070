/*
 * Shows one equipment slot, with either the item in its frame or a faded placeholder. A click
 * changes nothing directly: it sends EquipSlotSelect, which the subscribed slots hear, so the
 * chosen one marks itself and the rest drop their mark. If the chosen slot was already marked and
 * holds an item, it opens PopupItemInfo. Init must come before any click or event, since the
 * handlers read _equipType.
 */
namespace Hexhold.Items;

/// <summary>One slot of a hero. The first click selects it, and another opens what it holds.</summary>
public sealed class UIHeroInventoryEquipSlot : Component
{
    public const float Size = 116;

    public static readonly Template<UIHeroInventoryEquipSlot> Template = new(Build);

    private Image _rareShine = null!;
    private SceneObject _bgSelect = null!;
    private Image _iconEmpty = null!;
    private Image _iconItem = null!;
    private Label _caption = null!;
    private UIEquipType _equipType = null!;
    private Item? _item;
    /// <summary>
    /// Holds the state from before the event being handled, which tells a first click from a
    /// repeated one.
    /// </summary>
    private bool _selected;

    public void Init(UIEquipType equipType, Item? item, bool isSelected)
    {
        (_equipType, _item) = (equipType, item);
        Object.Name = equipType.slotType.ToString();
        _caption.Text = ItemKit.SlotName(equipType.slotType);
        // Reads the pictures from _equipType, so that field has to be set first.
        ShowSelected(isSelected);
        _iconEmpty.Enabled = item is null;
        _rareShine.Enabled = _iconItem.Enabled = item is not null;
        if (item is not null)
            (_rareShine.Sprite, _iconItem.Sprite) = (ItemKit.FrameOf(item.rarenessType), item.itemInfo.icon);

        HeroEvents.EquipSlotSelect.Subscribe(EquipSlotSelect);
        // Only the right hand slot gets a tutorial name; if Mark returns null, the pointer setting
        // is skipped.
        if (equipType.slotType == SlotType.RightHand)
            TutorMarkedUIObject
                .Mark(
                    this,
                    "Tutorial.Inventory.WeaponSlot",
                    $"TutorMarkedUIObject not found in children of EquipSlot={equipType.slotType}"
                )
                ?.SendPointerEvents = true;
    }

    public void SelectEquipSlot() => HeroEvents.EquipSlotSelect.Send(_equipType.slotType, _item);

    public void EquipSlotSelect(SlotType slot, Item? item)
    {
        var isSelected = slot == _equipType.slotType;
        // Tested before ShowSelected overwrites _selected. The first click finds it false and only
        // marks the slot; the second finds it true and opens the item. A current squad must exist
        // by then, and its isActive flag decides whether the popup may offer the equip button.
        if (isSelected && _selected && _item is not null)
            PopupManager
                .ShowPopup<PopupItemInfo>()
                .Init(_item, PopupHeroInventory.GetCurrentSquad()!.data.isActive, putInArsenal: false);
        ShowSelected(isSelected);
    }

    private void ShowSelected(bool isSelected)
    {
        _selected = isSelected;
        _bgSelect.SetActive(isSelected);
        _iconEmpty.Sprite = isSelected ? _equipType.iconSelect : _equipType.iconUnselect;
    }

    private static UIHeroInventoryEquipSlot Build()
    {
        var root = new RectObject("Slot").Sized(Size, Size);
        root.AddImage("Back", "ui/cell_dark").Stretch();
        var slot = root.Add(
            new UIHeroInventoryEquipSlot
            {
                _iconEmpty = root.AddIcon("Empty", null, 76).Tinted(Color.White.WithAlpha(0.4f)),
                _rareShine = root.AddImage("Rareness", "ui/cell_0").Stretch(),
                _iconItem = root.AddIcon("Icon", null, 90).At(0, 2),
                _bgSelect = root.AddImage("Selection", "ui/cell_selected").Stretch(-10).Object,
                _caption = root.AddValue("Caption", "", TextStyle.LightSmall with { Size = 23 }, 150).At(0, -80),
            }
        );
        slot._iconEmpty.Material = Material.Grey;
        root.Clickable(slot.SelectEquipSlot);
        AlertMark.AddTo(root, slot.CanBeFilled);
        TutorMarkedUIObject.AddTo(root);
        return slot;
    }

    /// <summary>
    /// Serves as the alert mark's condition. With no current squad, or one that is not active, the
    /// pattern fails and CanFillSlot is not asked.
    /// </summary>
    private bool CanBeFilled() =>
        PopupHeroInventory.GetCurrentSquad().OrNull() is { data.isActive: true } squad
        && WorldStatic.CanFillSlot(squad.hero, _equipType.slotType);
}
