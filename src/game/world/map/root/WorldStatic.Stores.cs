namespace Hexhold.WorldMap;

// The global stores of goods, warriors and equipment. These need a loaded world.
public abstract partial class WorldStatic
{
    public static List<Item> GetGlobalStore() => GetGlobalStoreContainer().store;

    public static ContainerItems GetGlobalStoreContainer() => RequireTownBuild(BuildType.Store).storeContainer;

    public static Item? GetItemInGlobalStore(int itemBaseID) => GetGlobalStoreContainer().GetItem(itemBaseID);

    public static Item? TakeGlobalItem(int itemBaseID, int amount) =>
        RequireTownBuild(BuildType.Store).TakeItem(itemBaseID, amount);

    /// <summary>The town Store's capacity, scaled by the Town's percentage, and that of every Store on the map.</summary>
    public static float GetGlobalStoreMax()
    {
        var home = GetHexMap(MapLayers.World)?.GetHex(MapLayers.Home)?.buildMap;
        var percent = home?.buildData.buildLevel.GetParamValue(ParamType.StoreCapacity) ?? 0;
        var capacity =
            percent * RequireTownBuild(BuildType.Store).buildData.GetParamValue(ParamType.StoreCapacity) / 100;
        foreach (var store in GetHexMapBuilds(BuildType.Store))
            capacity +=
                !store.buildData.IsUnfinished ? store.storeMax
                : store.level > 1 ? store.PreviousLevelCapacity
                : 0;
        return capacity;
    }

    public static List<Item> GetGlobalFort() => GetGlobalFortContainer().store;

    public static ContainerItems GetGlobalFortContainer() => RequireTownBuild(BuildType.Fort).storeContainer;

    /// <summary>The equipment for a slot that fits a hero; for no slot, the Arsenal's own live list.</summary>
    public static List<Item> GetArsenalStore(SlotType slotType = SlotType.None, Hero? hero = null)
    {
        var all = GetArsenalContainer().store;
        return slotType == SlotType.None
            ? all
            : all.FindAll(item =>
                item.slot == slotType
                && (hero is null || item.baseObj.GetTemplateSet(hero.heroBase.heroType) is not null)
            );
    }

    /// <summary>Whether the hero's slot is empty although the arsenal holds something for it.</summary>
    public static bool CanFillSlot(Hero hero, SlotType slotType) =>
        hero.GetItemBySlot(slotType) is null && GetArsenalStore(slotType, hero).Count > 0;

    public static ContainerItems GetArsenalContainer() => RequireTownBuild(BuildType.Arsenal).storeContainer;

    public static Item GetGlobalMoney() => GameManager.User.GetItemMoney();

    /// <summary>The level-1 swordsmen, archers and cavalry waiting in recruiting houses.</summary>
    public static List<int> GetUnitsInRecruitingHouses() =>
        CountUnits(
            GetHexMapBuilds(BuildType.RecruitingHouse)
                .SelectMany(house => house.store)
                .Where(item => item.baseID is ItemIds.Pikeman or ItemIds.Archer or ItemIds.Cavalry)
        );

    /// <summary>The swordsmen, archers and cavalry of every level in all forts.</summary>
    public static List<int> GetUnitsInForts() =>
        CountUnits(
            GetTownBuilds(BuildType.Fort).Concat(GetHexMapBuilds(BuildType.Fort)).SelectMany(fort => fort.store)
        );

    public static int GetAvaliableUnit(Squad squad, WarriorType warriorType)
    {
        var band = Array.IndexOf(DataManager.ArmyKinds, warriorType);
        return band < 0
            ? 0
            : Math.Min(squad.GetUnit(warriorType).amount, GetUnitsInRecruitingHouses()[band] / squad.SquadSize);
    }

    private static List<int> CountUnits(IEnumerable<Item> items)
    {
        List<int> counts = [0, 0, 0];
        foreach (var item in items)
            if (ItemIds.UnitBand(item.baseID) is >= 0 and var band)
                counts[band] += item.amount;
        return counts;
    }

    private static BuildMap RequireTownBuild(BuildType buildType) =>
        GetTownBuild(buildType) ?? throw new InvalidOperationException($"No town with a {buildType} is loaded");
}
