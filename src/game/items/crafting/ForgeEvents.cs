/*
 * Declares the events through which parts of the forge talk to each other, as shared static
 * fields. Each is bound to the EventName entry of the same name, and its type arguments fix what a
 * raiser passes and a listener receives.
 */
namespace Hexhold.Items;

/// <summary>The town's anvils.</summary>
public static class ForgeEvents
{
    /// <summary>
    /// The hex may be null, so listeners must cope with having no anvil.
    /// </summary>
    public static readonly GameEvent<Hex?> CraftBegin = new(EventName.CraftBegin);
    public static readonly GameEvent CraftChanged = new(EventName.CraftChanged);
    public static readonly GameEvent<Item> CraftComplete = new(EventName.CraftComplete);

    /// <summary>The anvil that was clicked, if any, and what to forge.</summary>
    public static readonly GameEvent<Hex?, ItemBase> CraftCreate = new(EventName.CraftCreate);
    /// <summary>
    /// The item may be null, while a rareness is passed every time.
    /// </summary>
    public static readonly GameEvent<Item?, RarenessType> CraftItemRareSet = new(EventName.CraftItemRareSet);

    /// <summary>The item, and whether it is unlocked.</summary>
    public static readonly GameEvent<ItemBase?, bool> CraftItemSet = new(EventName.CraftItemSet);
    public static readonly GameEvent<Item> CraftItemTake = new(EventName.CraftItemTake);
    /// <summary>
    /// Carries nothing, unlike CraftItemTake, so a listener that needs the item has to get it
    /// elsewhere.
    /// </summary>
    public static readonly GameEvent CraftItemTaked = new(EventName.CraftItemTaked);
    public static readonly GameEvent CraftRecipesListHide = new(EventName.CraftRecipesListHide);
    public static readonly GameEvent<Hex> CraftRecipesListShow = new(EventName.CraftRecipesListShow);
    public static readonly GameEvent<SlotType> CraftTabSelect = new(EventName.CraftTabSelect);
    public static readonly GameEvent DisassembleChanged = new(EventName.DisassembleChanged);
    /// <summary>
    /// Names only the hex; in ForgeAnvilBuy the hex travels inside the offer.
    /// </summary>
    public static readonly GameEvent<Hex> ForgeAnvilAdd = new(EventName.ForgeAnvilAdd);
    public static readonly GameEvent ForgeAnvilBought = new(EventName.ForgeAnvilBought);

    /// <summary>The offer, and what it is paid with.</summary>
    public static readonly GameEvent<ForgeAnvil, BaseItem> ForgeAnvilBuy = new(EventName.ForgeAnvilBuy);
}
