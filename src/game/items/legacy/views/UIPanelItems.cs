/*
 * Keeps a fixed list of slot pictures and shows those that the current hero's definition allows.
 * Init sets the hero and fills the row, and each InventoryUpdate event runs SetItems to fill it
 * again.
 */
namespace Hexhold.Items;

/// <summary>A row with a picture for each slot that a hero has.</summary>
public sealed class UIPanelItems : Component
{
    private List<SlotSetting> _listSlotSetting = [];

    private Hero? _hero;

    public static UIPanelItems AddTo(RectObject parent)
    {
        static SlotSetting Slot(SlotType slot, string icon) => new(slot, Sprites.Get(icon), Sprites.Get("ui/glow"));
        List<SlotSetting> slots =
        [
            Slot(SlotType.Head, "icons/item_32"),
            Slot(SlotType.Neck, "icons/item_62"),
            Slot(SlotType.Chest, "icons/item_42"),
            Slot(SlotType.Feet, "icons/item_52"),
            Slot(SlotType.RightHand, "icons/item_12"),
            Slot(SlotType.LeftHand, "icons/item_22"),
        ];
        return parent.AddRow("Slots", 6, UIItem.Size).Add(new UIPanelItems { _listSlotSetting = slots });
    }

    public void Init(Hero hero)
    {
        _hero = hero;
        SetItems();
    }

    public void SetItems()
    {
        // Filtering the settings rather than the hero's slots keeps the row in the order of the
        // list in AddTo, head first and left hand last. Before Init the hero is null, the
        // comparison with true fails and the row stays empty.
        var settings = _listSlotSetting.Where(setting =>
            setting.slotType != SlotType.None && _hero?.heroBase.slots.Contains(setting.slotType) == true
        );
        UIItem.Template.Refill(
            Object,
            settings,
            (item, setting) => UIItemHero.Template.Instantiate(item.Object).SetData(setting.icon, setting.iconShine)
        );
    }

    protected override void OnCreate() => InventoryEvents.InventoryUpdate.Subscribe(SetItems);

    public sealed record SlotSetting(SlotType slotType, Sprite icon, Sprite iconShine);
}
