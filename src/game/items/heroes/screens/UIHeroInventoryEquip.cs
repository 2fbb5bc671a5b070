/*
 * Lays a hero's slots out in a grid and refills them from the slot list of his heroBase. Init must
 * supply the slot pictures before SetHero, because UpdateItems looks up each slot type there. The
 * selected slot is remembered from the EquipSlotSelect event, so that a refill can mark it again.
 */
namespace Hexhold.Items;

/// <summary>The slots of what a hero wears.</summary>
public sealed class UIHeroInventoryEquip : Component
{
    private readonly Template<UIHeroInventoryEquipSlot> _prefSlot = UIHeroInventoryEquipSlot.Template;
    private SceneObject _rootSlots = null!;
    private List<UIEquipType> _listSlotTypes = [];
    private Hero _hero = null!;
    private SlotType _selected;

    /// <summary>Two columns, to the left and right of the figure.</summary>
    public static UIHeroInventoryEquip AddTo(RectObject stage)
    {
        var root = stage.AddRect("Slots").Stretch(26, 40, 26, 0);
        var cell = new Vector2(UIHeroInventoryEquipSlot.Size);
        // The gap takes all the width that two cells leave: a root 600 wide gives 600 - 232 = 368.
        root.Add(
            new GridLayout
            {
                CellSize = cell,
                Columns = 2,
                Spacing = new(root.Size.X - 2 * cell.X, 66),
            }
        );
        return root.Add(new UIHeroInventoryEquip { _rootSlots = root });
    }

    public void Init(List<UIEquipType> listSlotTypes) => _listSlotTypes = listSlotTypes;

    public void SetHero(Hero hero)
    {
        _hero = hero;
        UpdateItems();
    }

    /// <summary>
    /// First throws if a slot type of the hero has no entry in _listSlotTypes.
    /// </summary>
    public void UpdateItems() =>
        _prefSlot.Refill(
            _rootSlots,
            _hero.heroBase.slots,
            (slot, type) =>
                slot.Init(
                    _listSlotTypes.First(entry => entry.slotType == type),
                    _hero.GetItemBySlot(type),
                    isSelected: type == _selected
                )
        );

    protected override void OnCreate() => HeroEvents.EquipSlotSelect.Subscribe(EquipSlotSelect);

    private void EquipSlotSelect(SlotType slot, Item? item) => _selected = slot;
}
