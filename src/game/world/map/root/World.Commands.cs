/*
 * Turns build, demolish and old-market requests, which arrive through the events that OnCreate
 * subscribes, into changes to hexes, stores and the player's money. Village buffs live on the
 * neighbouring buildings and are worked out from nothing by BuildStatusChanged, which Init and
 * TimeMachineEnd also call. BuildDestroy empties the hex's store into the global one, then either
 * cancels a project or demolishes a standing building.
 */
namespace Hexhold.WorldMap;

// Building, demolishing and trading, and the buffs that villages give.
public sealed partial class World
{
    /// <summary>
    /// With a BuyCost of 7, ten items cost 70 to buy and bring in 7 * 10 * 0.5 = 35 when sold.
    /// </summary>
    private const float SellShare = 0.5f;

    /// <summary>Works out the village buffs anew and, once the world runs, saves the map.</summary>
    public void BuildStatusChanged()
    {
        var built = GetHexes(MapLayers.World).FindAll(hex => hex.IsBelongToHuman() && hex.buildMap is not null);
        // The lists are all emptied before a village adds to one: clearing and adding in a single
        // pass would wipe buffs that an earlier village had just given.
        foreach (var hex in built)
            hex.buildMap!.buffs = [];
        foreach (var village in built)
            if (village.buildMap is { buildData: { type: BuildType.Village } data } && ServingLevel(data) is { } level)
                foreach (var neighbour in _hexMaps[MapLayers.World].GetHexsByRadius(village.position, 1))
                    neighbour.buildMap?.buffs?.AddRange(level.listParams);
        // Waits until the villages have all added their share, so a building between two of them
        // is updated with both.
        foreach (var hex in built)
            hex.buildMap!.UpdateBuffs();
        if (isInitialized)
            SaveAllHexes();
    }

    /// <summary>
    /// The level whose buffs a village gives now. One being raised from level 2 to 3 still serves
    /// as level 2; one being built for the first time, or destroyed, gives none.
    /// </summary>
    private static BuildLevel? ServingLevel(BuildData village)
    {
        if (village.status == BuildStatus.Destroy || village is { level: 1, IsUnfinished: true })
            return null;
        return village.IsUnfinished ? village.buildBase.GetBuildByLevel(village.level - 1) : village.buildLevel;
    }

    // On the map a project waits for its goods. The town is paid at once, before anything else can take the coins.
    private void SetBuildOnHex(Hex hex, BuildType type, int level)
    {
        var isInTown = hex.indexMap == MapLayers.Town;
        if (
            isInTown
            && DataManager.GetBuildingLevel(type, level) is { } next
            && !GameManager.User.CanPay(next.constructionResources)
        )
            return;
        hex.SetProject(type, level);
        if (isInTown)
            hex.UpdateTime(timeGame);
    }

    // What recruiting houses make follows the level of the town's training buildings.
    private void TownBuildUpgrade()
    {
        foreach (var house in GetHexMapBuilds(BuildType.RecruitingHouse))
            house.SetItemProduce();
    }

    private void BuildDestroy(Hex hex)
    {
        // A building already destroyed is turned away here, so a repeated request cannot pay the
        // refund twice.
        if (hex.buildMap is not { status: not BuildStatus.Destroy } building)
            return;
        Evacuate(hex.storeContainer);
        if (building.status == BuildStatus.Project)
            CancelProject(hex, building);
        else
            Demolish(building);
        HexEvents.HexUnselect.Send();
        HexEvents.HexStoreChanged.Send(hex);
        hex.Save();
    }

    /// <summary>
    /// A project for level 3 falls back to the working level 2 building, while a level 1 project
    /// has nothing beneath it and ends as Destroy. No demolition refund is paid on either path.
    /// </summary>
    private void CancelProject(Hex hex, BuildMap building)
    {
        var data = building.buildData;
        if (data.level > 1 && data.buildBase.GetBuildByLevel(data.level - 1) is { } previous)
        {
            data.buildLevel = previous;
            building.status = data.buildBase.WorkingStatus;
            hex.SetData(hex.data);
            if (hex.indexMap == MapLayers.World)
                hex.Draw();
        }
        else
        {
            building.status = BuildStatus.Destroy;
        }
        // Comes after the status and level are set, because ServingLevel reads both when a village
        // is involved.
        BuildStatusChanged();
        if (building.status == BuildStatus.Produce)
            building.SetItemProduce();
    }

    private static void Demolish(BuildMap building)
    {
        Evacuate(building.storeContainer);
        foreach (var refund in DataManager.GetItemsAfterDestroyBuild(building.buildData.buildLevel))
            GlobalStoreController.PutItem(refund.baseID, refund.amount);
        building.status = BuildStatus.Destroy;
    }

    private static void Evacuate(ContainerItems store)
    {
        GlobalStoreController.PutItems(store);
        store.Clear();
    }

    // Only the old market trades by these two. The shop and the stores go through GameManager.Trade.
    private void BuyItems(List<Item> goods)
    {
        // The unit price loses its fraction before it is multiplied: four items at 2.5 cost 4 * 2
        // = 8. SellItems rounds down only after multiplying, so the same four bring in 5.
        var price = goods.Sum(item => item.amount * (int)BuyCost(item));
        // The home hex is looked up before TryPay, so no money is taken when there is nowhere to
        // put the goods.
        if (GetRootHex() is not { } home || !GameManager.User.TryPay(BaseItem.Money, price))
            return;
        home.PutItems(goods);
        InventoryEvents.InventoryUpdate.Send();
    }

    private void SellItems(List<Item> items)
    {
        var proceeds = 0;
        // Pays for the amount that TakeItem hands over, not the amount asked for; an item that
        // yields null adds nothing.
        foreach (var item in items)
            if (GetRootHex()?.TakeItem(item.baseID, item.amount) is { } sold)
                proceeds += (int)(BuyCost(item) * sold.amount * SellShare);
        GameManager.User.money += proceeds;
        InventoryEvents.InventoryUpdate.Send();
    }

    private static float BuyCost(Item item) => item.baseObj.GetParamValue(ParamType.BuyCost, RarenessType.None);
}
