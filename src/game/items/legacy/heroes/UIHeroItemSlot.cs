/*
 * Draws one equipment slot and remembers the item in it. AddTo builds the pictures and leaves the
 * slot empty; SetUpSlot fills it and TurnSlotOff empties it. Both go through Hold, so the item and
 * its pictures change together. Selection is kept apart from the item and consists of a frame and
 * a choice between two backs.
 */
namespace Hexhold.Items;

/// <summary>One slot of a hero, which is empty or filled, and selected or not.</summary>
public sealed class UIHeroItemSlot : Component
{
    private Image _selectedBG = null!;
    private Image _iconBG = null!;
    private Image _selectedIconBG = null!;
    private Image _qualityShineBG = null!;
    private Image _itemIcon = null!;
    private SlotType _slotType;
    private Item? _item;

    public static UIHeroItemSlot AddTo(RectObject parent, SlotType slotType)
    {
        var root = parent.AddRect($"{slotType}").Sized(116, 116);
        var slot = root.Add(
            new UIHeroItemSlot
            {
                _slotType = slotType,
                _iconBG = root.AddImage("Back", "ui/cell_dark").Stretch(),
                _selectedIconBG = root.AddImage("SelectedBack", "ui/cell_empty").Stretch(),
                _qualityShineBG = root.AddImage("Shine", "ui/glow").Stretch(),
                _itemIcon = root.AddIcon("Icon", null, 90),
                _selectedBG = root.AddImage("Selection", "ui/cell_selected").Stretch(-10).Hidden(),
            }
        );
        // Only the frame is created hidden, so this call is what turns off the icon, the shine and
        // the selected back of a new slot.
        slot.TurnSlotOff();
        return slot;
    }

    public SlotType GetSlotType() => _slotType;

    public bool SlotHasItem() => _item is not null;

    public void SetUpSlot(Item item)
    {
        (_itemIcon.Sprite, _qualityShineBG.Color) = (item.itemInfo.icon, ItemKit.LightOf(item.rarenessType));
        Hold(item);
        // A slot that was selected loses its selection when it is filled, so a caller who wants it
        // selected calls SelectSlot afterwards.
        DeselectSlot();
    }

    public void SelectSlot() => SetSelected(true);

    public void DeselectSlot() => SetSelected(false);

    /// <summary>Empties the slot; a frame of selection stays.</summary>
    public void TurnSlotOff()
    {
        Hold(null);
        // Changes the back alone, as SetSelected would take the frame away too.
        SetBack(isSelected: false);
    }

    /// <summary>
    /// Null means empty. SlotHasItem reads the field set here, so changing it elsewhere would leave
    /// the pictures out of step.
    /// </summary>
    private void Hold(Item? item)
    {
        _item = item;
        _itemIcon.Object.SetActive(item is not null);
        _qualityShineBG.Object.SetActive(item is not null);
    }

    private void SetSelected(bool isSelected)
    {
        _selectedBG.Object.SetActive(isSelected);
        SetBack(isSelected);
    }

    private void SetBack(bool isSelected)
    {
        _selectedIconBG.Object.SetActive(isSelected);
        _iconBG.Object.SetActive(!isSelected);
    }
}
