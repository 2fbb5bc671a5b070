/*
 * Equips the leader, hires a companion and fills a hero's army. TryImproveGear is the cycle for
 * gear: take the finished piece off the anvil, put on what is better, and only then forge the next
 * wish. Wishes compares recipes with what the leader wears and may name the piece that unlocks a
 * recipe instead of the item itself. Leader and Companion are the first two hero squads, and gear
 * is chosen for the leader alone.
 */
using static Hexhold.Journeys.HeroSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

// The forge, the hero's gear and army, and his companion.
internal sealed partial class Ruler
{
    /// <summary>The size of the realm at which the tasks speak of a second hero.</summary>
    private const int HexesForACompanion = 24;

    private static readonly SlotType[] MainSlots = [SlotType.RightHand, SlotType.Chest];

    public static bool HasASecondHero => Companion.data.isActive;

    public static bool WearsTheSecondTier => MainSlots.All(slot => TierWorn(slot) >= 2);

    private static Squad Leader => Purse.heroSquads[0];

    private static Squad Companion => Purse.heroSquads[1];

    private static Hex Anvil => WorldStatic.GetTownHex(BuildType.Forge)!;

    /// <summary>
    /// A finished piece still lying in the forge blocks it as much as work in progress does.
    /// </summary>
    private static bool IsAnvilFree => Anvil is { buildStatus: BuildStatus.Idle, buildMap.storeAmount: 0 };

    /// <summary>
    /// An empty slot counts as tier 0, so any tiered piece improves on it.
    /// </summary>
    private static int TierWorn(SlotType slot) => Leader.hero.GetItemBySlot(slot)?.itemInfo.tier ?? 0;

    private static bool Fits(ItemBase item) => item.GetTemplateSet(Leader.hero.heroBase.heroType) is not null;

    private bool TryHire()
    {
        // The price is checked last, so money is not noted as lacking before the realm is large
        // enough to hire.
        var offer = Companion.hero.heroBase.info;
        if (
            HasASecondHero
            || WorldStatic.LiberatedHexsCount < HexesForACompanion
            || !CanPay(offer.moneyBaseId, offer.buyPrice)
        )
            return false;
        Note($"hires {offer.name}");
        var screen = OpenHeroScreen();
        Click("Portraits/Left");
        Click("Side/Hire");
        Click("PopupHeroInventoryPurchaseHero/Buy");
        Dismiss(screen);
        return true;
    }

    /// <summary>
    /// Does nothing if the hero is already current. The button carries his index among the squads,
    /// so the leader is Hero0.
    /// </summary>
    private static void Choose(Squad hero)
    {
        if (User.CurrentHero == hero)
            return;
        Click("HeroButton/Current");
        Click($"HeroButton/Hero{Purse.heroSquads.IndexOf(hero)}");
        WaitForCamera();
    }

    /// <summary>
    /// The order matters: a piece left on the anvil blocks forging, and a better one not yet worn
    /// would be wished for again. With several wishes, those he cannot pay for add their shortages
    /// to _lacking and the next is tried.
    /// </summary>
    private bool TryImproveGear() =>
        TryEmptyTheAnvil() || TryEquip() || (_lacking.Count == 0 && Wishes().Any(TryForge));

    /// <summary>For each slot the best that the forge can make, or else the piece that opens its recipe.</summary>
    private static IEnumerable<ItemBase> Wishes() =>
        Purse
            .GetAvailableRecipes()
            .Where(item =>
                Fits(item) && item.info.tier == Anvil.buildMap!.level && item.info.tier > TierWorn(item.info.slot)
            )
            .OrderByDescending(item => MainSlots.Contains(item.info.slot))
            .Select(item =>
                item.recipe.unlockItem is var key && Purse.GetCraftedItemCount(key.baseID) < key.GetAmount()
                    ? DataManager.GetItemBaseObject(key.baseID)!
                    : item
            );

    private bool TryForge(ItemBase item)
    {
        // A busy anvil ends the attempt before the price is looked at, so nothing is noted as
        // lacking for work that could not start.
        if (!IsAnvilFree || !CanPay(item.recipe.inputItems))
            return false;
        Note($"forges {item.info.name}");
        var forge = OpenForge();
        Craft(item);
        Dismiss(forge);
        return true;
    }

    private static bool TryEmptyTheAnvil()
    {
        if (Anvil.buildMap!.storeAmount == 0)
            return false;
        var forge = OpenForge();
        Click("Anvil1/Take");
        Click("PopupCraftComplete");
        Dismiss(forge);
        return true;
    }

    private bool TryEquip()
    {
        // Only a strictly higher tier counts, so two pieces of equal tier are not swapped back and
        // forth.
        if (Arsenal.Find(item => Fits(item.baseObj) && item.itemInfo.tier > TierWorn(item.slot)) is not { } better)
            return false;
        Note($"puts on {better.itemInfo.name}");
        // The comparison was made with the leader's slots, so he must be the current hero before
        // the screen opens.
        Choose(Leader);
        var screen = OpenHeroScreen();
        Equip(better.baseID);
        Dismiss(screen);
        return true;
    }

    /// <summary>Chooses a hero and fills his army.</summary>
    private static void Muster(Squad hero)
    {
        Choose(hero);
        // Room and waiting warriors are both counted in squads, the unit that one press of Plus
        // adds.
        var room =
            (int)hero.hero.GetHeroParamValue(ParamType.SquadsMax)
            - hero.units.Sum(unit => unit.amount / hero.SquadSize);
        var waiting = WorldStatic.GetUnitsInForts().ConvertAll(warriors => warriors / hero.SquadSize);
        // Also returns on an empty list, for which Max below would throw.
        if (room <= 0 || waiting.Sum() == 0)
            return;
        var army = OpenArmy();
        for (; room > 0 && waiting.Max() > 0; room--)
        {
            // Takes from the largest group, and from the first on a tie. With room for 3 and 2 and
            // 1 squads waiting, it presses the first kind twice, then the second.
            var kind = waiting.IndexOf(waiting.Max());
            Click($"{DataManager.ArmyKinds[kind]}/Plus");
            // The list is a snapshot taken before the screen opened, so each press has to be
            // counted off by hand.
            waiting[kind]--;
        }
        Dismiss(army);
    }
}
