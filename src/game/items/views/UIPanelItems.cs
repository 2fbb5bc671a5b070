/*
 * Fills a row with the slot pictures that suit one hero. Init stores the hero and calls SetItems,
 * which also runs on each InventoryUpdate event and rebuilds the row from the stored hero. The
 * pictures follow the order of the configured settings, not that of the hero's slots.
 */
namespace Hexhold.Items;

/// <summary>A row with a picture for each slot that a hero has.</summary>
public sealed class UIPanelItems : Component
{
    internal Template<UIItem> _prefItem = null!;
    internal Template<UIItemHero> _prefItemHero = null!;
    internal SceneObject _rootItems = null!;
    internal List<SlotSetting> _listSlotSetting = [];

    private Hero? _hero;

    public void Init(Hero hero)
    {
        _hero = hero;
        SetItems();
    }

    public void SetItems()
    {
        // Before Init the hero is null, so the comparison with true fails for each setting and an
        // early inventory event refills the row with nothing.
        var settings = _listSlotSetting.Where(setting =>
            setting.slotType != SlotType.None && _hero?.heroBase.slots.Contains(setting.slotType) == true
        );
        _prefItem.Refill(
            _rootItems,
            settings,
            (item, setting) => _prefItemHero.Instantiate(item.Object).SetData(setting.icon, setting.iconShine)
        );
    }

    protected override void OnCreate() => EventDispatcher.Subscribe(EventName.InventoryUpdate, SetItems);

    public sealed record SlotSetting(SlotType slotType, Sprite icon, Sprite iconShine);
}
