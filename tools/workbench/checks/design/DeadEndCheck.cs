namespace Hexhold.Workbench;

/// <summary>
/// Proves that the economy has no dead end. It works out, for every good, the smallest realm that can produce it, and
/// demands that each building can be paid for and fed as soon as it unlocks, and every other cost some day.
/// </summary>
internal sealed class DeadEndCheck : DesignCheck
{
    private const int Never = int.MaxValue;

    // Goods by base id, with the number of hexes from which on they can be had without limit.
    private readonly Dictionary<int, int> _supply = [];
    private Dictionary<Vector2Int, int> _conquests = [];
    private int _firstRealm;

    protected override IEnumerable<string> Breaches()
    {
        _conquests = ConquestsToReach();
        _firstRealm = _conquests.Count(cell => cell.Value == 0);
        FindSupplies();
        var leastSpoils = LeastSpoils();
        var partsNeeded = StartHexes(MapLayers.Town)
            .Select(hex => hex.buildData!.buildBase)
            .Distinct()
            .SelectMany(building => building.levels)
            .Sum(level => level.GetItemInConstruction(ItemIds.BuildParts)?.amount ?? 0);
        var crystalsNeeded = Data
            .heroes.Where(hero => hero.info.moneyBaseId == ItemIds.Crystal)
            .Sum(hero => hero.info.buyPrice);
        return
        [
            .. WorldBuildings.Where(building => building.type != BuildType.Town).SelectMany(ReadyWhenUnlocked),
            .. Data
                .builds.SelectMany(building => building.levels)
                .SelectMany(level => Lacking(level.name, level.constructionResources, Never - 1)),
            .. Data.items.SelectMany(item =>
                Lacking($"the recipe of item {item.ID}", item.recipe.inputItems, Never - 1)
            ),
            .. Demand(
                "the spoils of the whole world",
                (
                    leastSpoils.GetValueOrDefault(ItemIds.BuildParts) >= partsNeeded,
                    $"bring {leastSpoils.GetValueOrDefault(ItemIds.BuildParts)} building parts at worst, and the town needs {partsNeeded}"
                ),
                (
                    leastSpoils.GetValueOrDefault(ItemIds.Crystal) >= crystalsNeeded,
                    $"bring too few crystals, without advertisements, for the heroes' {crystalsNeeded}"
                )
            ),
        ];
    }

    private static bool StartingStockPays(List<Item> costs)
    {
        var stock = Data
            .userDefault.bag.Concat(StartHexes(MapLayers.Town).SelectMany(hex => hex.buildData!.store))
            .ToList();
        return costs.TrueForAll(cost =>
            stock.Exists(item => item.baseID == cost.baseID && item.GetAmount() >= cost.amount)
        );
    }

    /// <summary>Only the sheet of a building that converts goods has the button that changes its product.</summary>
    private static IEnumerable<ItemBase> Choosable(BuildLevel level) =>
        level.GetItemBaseProduce() is { recipe.inputItems.Count: > 0 }
            ? level.listProduceItems
            : level.listProduceItems.Take(1);

    private int SupplyOf(List<Item> goods) =>
        goods.Select(item => _supply.GetValueOrDefault(item.baseID, Never)).DefaultIfEmpty(0).Max();

    /// <summary>The smallest realm that has unlocked a building and holds ground for it.</summary>
    private int SiteFrom(BuildBase building)
    {
        var fitting = _conquests.Where(cell =>
            cell.Key != MapLayers.Home
            && DataManager.CheckBuildByHex(building.type, Data.worldTilemap.tilemap[cell.Key].hexType)
        );
        return Math.Max(
            (int)building.GetParamValue(ParamType.Unlock),
            fitting.Select(cell => _firstRealm + cell.Value).DefaultIfEmpty(Never).Min()
        );
    }

    private void FindSupplies()
    {
        var producers = WorldBuildings
            .Where(building => building.WorkingStatus == BuildStatus.Produce)
            .Select(building => (site: SiteFrom(building), level: building.levels[0]))
            .ToList();
        for (var improved = true; improved; )
        {
            improved = false;
            foreach (var (site, level) in producers)
            {
                var built = Math.Max(
                    site,
                    StartingStockPays(level.constructionResources) ? 0 : SupplyOf(level.constructionResources)
                );
                foreach (var product in Choosable(level))
                {
                    var from = Math.Max(built, SupplyOf(product.recipe.inputItems));
                    improved |= Offer(product.ID, from);

                    // Whatever can be made can be sold.
                    if (product.info.group == ItemGroup.Materials)
                        improved |= Offer(ItemIds.Money, from);
                }
            }
        }

        // Parts are only won; whether there are enough of them is counted apart.
        Offer(ItemIds.BuildParts, _firstRealm);
    }

    private bool Offer(int baseID, int realm)
    {
        if (realm >= _supply.GetValueOrDefault(baseID, Never))
            return false;
        _supply[baseID] = realm;
        return true;
    }

    private IEnumerable<string> ReadyWhenUnlocked(BuildBase building)
    {
        var realm = Math.Max(_firstRealm, (int)building.GetParamValue(ParamType.Unlock));
        var level = building.levels[0];
        return
        [
            .. Demand(
                building.type,
                (SiteFrom(building) <= realm, $"unlocks with {realm} hexes, and has no ground to stand on by then")
            ),
            .. Lacking(
                level.name,
                [.. level.constructionResources, .. level.GetItemBaseProduce()?.recipe.inputItems ?? []],
                realm
            ),
        ];
    }

    private IEnumerable<string> Lacking(string subject, List<Item> goods, int realm) =>
        goods
            .Where(item => SupplyOf([item]) > realm)
            .Select(item => $"{subject}: needs item {item.baseID}, which cannot be produced in time");

    // What conquering everything, nearest hexes first, pays at the lowest rolls and without the bonus rewards.
    private Dictionary<int, int> LeastSpoils()
    {
        var spoils = new Dictionary<int, int>();
        var realm = _firstRealm;
        foreach (
            var cell in _conquests
                .Where(entry => entry.Value > 0)
                .OrderBy(entry => entry.Value)
                .Select(entry => entry.Key)
        )
        {
            if (
                Data.battleTilemap.GenerateBattleData(
                    new BattleGeneratorInput { hexPosition = cell, numPlayerHexes = realm++ }
                )
                is not { } battle
            )
                continue;

            foreach (var reward in battle.GetLeastRewards().SkipLast(1))
                spoils[reward.baseID] = spoils.GetValueOrDefault(reward.baseID) + reward.amount;
        }
        return spoils;
    }
}
