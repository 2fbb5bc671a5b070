namespace Hexhold.WorldMap;

/// <summary>The player's stock: warriors lie in the town's Fort, all other goods in its Store.</summary>
public static class GlobalStoreController
{
    public static Dictionary<BuildType, GlobalStore> listGlobalStores = [];

    public static Item? PutItem(int itemBaseID, int amount) => PutItem(HomeOf(itemBaseID), itemBaseID, amount);

    public static Item? TakeItem(int itemBaseID, int amount) => TakeItem(HomeOf(itemBaseID), itemBaseID, amount);

    public static Item? GetItem(int itemBaseID) => GetItem(HomeOf(itemBaseID), itemBaseID);

    public static Item? PutItem(BuildType buildType, int itemBaseID, int amount) =>
        WorldStatic.GetTownBuild(buildType)?.storeContainer.PutItem(itemBaseID, amount);

    public static Item? TakeItem(BuildType buildType, int itemBaseID, int amount) =>
        WorldStatic.GetTownBuild(buildType)?.TakeItem(itemBaseID, amount);

    public static Item? GetItem(BuildType buildType, int itemBaseID) =>
        WorldStatic.GetTownBuild(buildType)?.storeContainer.GetItem(itemBaseID);

    /// <summary>Adds everything in a container to the stock. The container itself is not emptied.</summary>
    public static void PutItems(ContainerItems store)
    {
        foreach (var item in store.store)
        {
            if (item.baseID == ItemIds.Money)
                GameManager.User.money += item.amount;
            else
                PutItem(item.baseID, item.amount);
        }
    }

    /// <summary>Takes in what arrives from the map: money for the purse, and warriors under their level-1 id.</summary>
    public static void Deposit(int itemBaseID, int amount)
    {
        if (amount <= 0)
            return;
        if (itemBaseID == ItemIds.Money)
            GameManager.User.money += amount;
        else
            PutItem(
                DataManager.ConvertUnitToLevelOne(itemBaseID) is > 0 and var recruit ? recruit : itemBaseID,
                amount
            );
    }

    /// <summary>Saves the two town buildings that hold the stock.</summary>
    public static void Save()
    {
        WorldStatic.GetTownHex(BuildType.Store)?.Save();
        WorldStatic.GetTownHex(BuildType.Fort)?.Save();
    }

    /// <summary>Tells the screens of a change that no caravan made, as a change at the Town, which shows the stock.</summary>
    public static void Announce()
    {
        if (WorldStatic.GetHexMap(MapLayers.World)?.GetHex(MapLayers.Home) is { } town)
            HexEvents.HexStoreChanged.Send(town);
    }

    /// <summary>Hands out up to an amount of goods; money only if the player has all of it.</summary>
    public static Item? Withdraw(int itemBaseID, int amount) =>
        itemBaseID == ItemIds.Money ? GameManager.User.TakeMoney(amount) : TakeItem(itemBaseID, amount);

    /// <summary>What the buildings of a type hold and can hold. One under upgrade counts with its previous level.</summary>
    public static (int amount, float capacity) GetGlobalStoreAmountMax(BuildType buildType)
    {
        var amount = 0;
        float capacity = 0;
        for (var layer = 0; layer < WorldStatic.GetCountMaps(); layer++)
        {
            foreach (var hex in WorldStatic.GetHexes(layer))
            {
                if (hex.buildType != buildType || hex.buildMap is not { } building)
                    continue;
                var serves = !building.buildData.IsUnfinished && building.status != BuildStatus.Destroy;
                if (!serves && building.level <= 1)
                    continue;
                capacity += serves ? building.storeMax : building.PreviousLevelCapacity;
                amount += building.storeAmount;
            }
        }
        return (amount, capacity);
    }

    /// <summary>One row per kind of goods in the buildings of a type.</summary>
    public static List<ItemDataView> GetGlobalStore(BuildType buildType) =>
        ItemLists.Summarize(HexesOf(buildType).SelectMany(hex => hex.buildMap?.store ?? []));

    public static void Init2()
    {
        listGlobalStores = [];
        foreach (var buildType in (ReadOnlySpan<BuildType>)[BuildType.Store, BuildType.Fort])
        {
            var store = listGlobalStores[buildType] = new GlobalStore(buildType);
            store.hexs.AddRange(HexesOf(buildType));
            store.Init();
        }
    }

    private static BuildType HomeOf(int itemBaseID) => ItemIds.IsUnit(itemBaseID) ? BuildType.Fort : BuildType.Store;

    private static IEnumerable<Hex> HexesOf(BuildType buildType) =>
        WorldStatic
            .GetHexes(MapLayers.World)
            .Concat(WorldStatic.GetHexes(MapLayers.Town))
            .Where(hex => hex.buildType == buildType);
}
