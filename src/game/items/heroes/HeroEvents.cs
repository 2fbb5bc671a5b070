/*
 * Shared event objects for heroes and equipment, each built from one EventName entry and typed by
 * what it carries. Senders and listeners meet at the same static field: PopupHeroInventory
 * subscribes its drawing methods to some of these and sends others itself.
 */
namespace Hexhold.Items;

/// <summary>Heroes and what they wear.</summary>
public static class HeroEvents
{
    public static readonly GameEvent<Hero, Item> EquipItem = new(EventName.EquipItem);
    public static readonly GameEvent<Item> EquipItemSell = new(EventName.EquipItemSell);
    /// <summary>
    /// PopupHeroInventory.DrawHero sends None and then Head, both with a null item, so listeners
    /// must accept a missing item.
    /// </summary>
    public static readonly GameEvent<SlotType, Item?> EquipSlotSelect = new(EventName.EquipSlotSelect);
    public static readonly GameEvent<Hero?> EquipUpdate = new(EventName.EquipUpdate);
    public static readonly GameEvent<Hero> HeroLevelChanged = new(EventName.HeroLevelChanged);
    public static readonly GameEvent HeroPowerUpdate = new(EventName.HeroPowerUpdate);
    public static readonly GameEvent<Squad> InventoryHeroPurchased = new(EventName.InventoryHeroPurchased);
    public static readonly GameEvent<Animator?> InventorySelectHeroLeft = new(EventName.InventorySelectHeroLeft);
    public static readonly GameEvent<Animator?> InventorySelectHeroRight = new(EventName.InventorySelectHeroRight);
    public static readonly GameEvent<Hero, Item> UnequipItem = new(EventName.UnequipItem);
}
