/*
 * Checks the building data in two groups: the world's buildings with their levels, and the plots
 * of the starting town. Breaches joins the findings: undefined types, then world buildings, then
 * the town as a whole, then its single plots. The two groups follow opposite rules on cost, as
 * world buildings must never need building parts, while the upgrades of town plots must. Demand
 * turns each condition that fails into a message.
 */
namespace Hexhold.Workbench;

/// <summary>Buildings and the starting town keep the rules that the map and its screens take for granted.</summary>
internal sealed class BuildingRulesCheck : DesignCheck
{
    // Catching up takes a frame for every cycle, so a store must not hold too many of them.
    private const int MostCyclesInStore = 480;

    // A store that fills sooner makes collecting a chore, and time away worthless.
    private const int LeastSecondsToFill = 3600;
    /// <summary>
    /// For the Town, StoreCapacity is a percentage, whereas for a producer it is an amount of
    /// goods.
    /// </summary>
    private const int FullCapacityPercent = 100;

    /// <summary>
    /// WorldBreaches compares this list in both directions: these types must be idle, and other
    /// world buildings must not be.
    /// </summary>
    private static readonly BuildType[] WithoutProduct =
    [
        BuildType.Town,
        BuildType.Store,
        BuildType.Fort,
        BuildType.Village,
    ];
    /// <summary>
    /// The town needs exactly one plot of each, with levels up to ItemIds.MaxUnitLevel.
    /// </summary>
    private static readonly BuildType[] Battle =
    [
        BuildType.Barracks,
        BuildType.Archery,
        BuildType.Stable,
        BuildType.Tower,
        BuildType.Trebushet,
        BuildType.House,
        BuildType.Castle,
    ];
    /// <summary>
    /// These need a level that matches the highest one of the Town.
    /// </summary>
    private static readonly BuildType[] GrowWithTown = [BuildType.Store, BuildType.Fort, BuildType.Castle];

    /// <summary>
    /// Both comparisons rely on the numeric order of BuildType: world buildings run from Town to
    /// Fort, and town plots come before Town. A new type must be placed in the enum accordingly, or
    /// these rules pass it by.
    /// </summary>
    protected override IEnumerable<string> Breaches() =>
        [
            .. Enum.GetValues<BuildType>()
                .Where(type =>
                    type is >= BuildType.Town and <= BuildType.Fort && DataManager.GetBuildBase(type) is null
                )
                .Select(type => $"{type} is not defined"),
            .. WorldBuildings.SelectMany(WorldBreaches),
            .. WorldBuildings.SelectMany(building =>
                building.levels.SelectMany(level => WorldLevelBreaches(building, level))
            ),
            .. TownBreaches(),
            .. StartHexes(MapLayers.Town)
                .Select(hex => hex.buildData!)
                .Where(plot => plot.type < BuildType.Town)
                .SelectMany(PlotBreaches),
        ];

    private static IEnumerable<string> WorldBreaches(BuildBase building) =>
        Demand(
            building.type,
            (building.group is BuildingGroup.Management or BuildingGroup.Economics, "is under no tab of the list"),
            (building.type == BuildType.Town || DataManager.GetHexsByBuild(building.type).Count > 0, "fits no terrain"),
            (
                WithoutProduct.Contains(building.type) == (building.WorkingStatus == BuildStatus.Idle),
                "only the Town, Store, Fort and Village may stand idle"
            )
        );

    private static IEnumerable<string> WorldLevelBreaches(BuildBase building, BuildLevel level)
    {
        var capacity = level.GetParamValue(ParamType.StoreCapacity);
        // A level without this parameter makes one batch for each cycle.
        var batches = level.GetParam(ParamType.ProduceAmount)?.EffectiveValue ?? 1;
        var produces = building.WorkingStatus == BuildStatus.Produce;
        // The Village comes first because it produces nothing and would otherwise fall to 3, the
        // reach of the other idle buildings.
        var reach =
            building.type == BuildType.Village ? 1
            : produces ? 0
            : 3;
        // A store of 100 with a recipe of 5 in 2 batches holds 100 / (5 * 2) = 10 cycles. At 360
        // seconds each it fills in 3600, which just passes; at 359 it would be 3590 and fail.
        // Levels without products meet both of these demands, as there is nothing to test.
        return Demand(
            level.name,
            (produces == (level.listProduceItems.Count > 0), "must have a product exactly if it produces"),
            (
                level.listProduceItems.TrueForAll(product =>
                    product.recipe.time > 0
                    && capacity / (product.recipe.amount * batches) is >= 1 and <= MostCyclesInStore
                ),
                $"must hold 1 to {MostCyclesInStore} cycles of each product"
            ),
            (
                level.listProduceItems.TrueForAll(product =>
                    capacity / (product.recipe.amount * batches) * product.recipe.time >= LeastSecondsToFill
                ),
                "must take an hour or more to fill"
            ),
            (
                level.GetParamValue(ParamType.RadiusInfluence) == reach,
                $"its reach must be {reach}, which the map can draw"
            ),
            (
                building.type != BuildType.Town || capacity == FullCapacityPercent,
                "must leave the Store's capacity at 100 percent"
            ),
            (
                !level.constructionResources.Exists(cost => cost.baseID is ItemIds.BuildParts or ItemIds.Crystal),
                "costs something that no caravan can bring"
            )
        );
    }

    private static IEnumerable<string> TownBreaches()
    {
        var plots = StartHexes(MapLayers.Town);
        // Hexes without building data count for no type.
        int Count(BuildType type) => plots.Count(hex => hex.buildData?.type == type);
        // Takes the last entry as the highest level, so the Town's levels must be listed in
        // ascending order.
        var townLevels = DataManager.GetBuildBase(BuildType.Town)!.levels[^1].level;
        // A missing plot and a second one are both breaches for these types.
        BuildType[] single =
        [
            .. Battle,
            .. AbilityStock.All.Select(stock => stock.Home),
            BuildType.Store,
            BuildType.Fort,
            BuildType.Arsenal,
            BuildType.Market,
        ];
        // The numbers in "level 15" and "eight anvils" are plain words, while the conditions use
        // MaxUnitLevel and MaxAnvils, so a change to either constant needs a change to its
        // message. Each anvil is a Forge plot of its own, which is why the Forge is counted here
        // and is not among the single types.
        return Demand(
            "the town",
            [
                .. single.Select(type => (Count(type) == 1, $"needs one {type}")),
                .. Battle.Select(type =>
                    (
                        DataManager.GetBuildingLevel(type, ItemIds.MaxUnitLevel) is not null,
                        $"the computer's {type} runs to level 15"
                    )
                ),
                .. GrowWithTown.Select(type =>
                    (
                        DataManager.GetBuildingLevel(type, townLevels) is not null,
                        $"its {type} needs a level for each of the Town's"
                    )
                ),
                .. AbilityStock.All.Select(stock =>
                    (
                        DataManager.GetBuildingLevel(stock.Home, 1)?.GetItemBaseProduce()?.ID == stock.FreeItem,
                        $"its {stock.Home} must make item {stock.FreeItem}"
                    )
                ),
                (Count(BuildType.Forge) == ForgeSettings.MaxAnvils, "needs eight anvils"),
                (plots.DistinctBy(hex => hex.position).Count() == plots.Count, "has two plots on one cell"),
                (
                    plots.Exists(hex => hex.position == new Vector2Int(16, 16)),
                    "needs a plot at (16, 16), where the camera rests"
                ),
                (
                    plots.Exists(hex => hex.buildData is { type: BuildType.Barracks, level: > 0 }),
                    "must start with Barracks"
                ),
                (
                    DataManager.GetBuildingLevel(BuildType.Forge, 1)?.constructionTime == 0,
                    "a bought anvil must be ready at once"
                ),
            ]
        );
    }

    /// <summary>
    /// A plot at level 0 is locked, so it needs an Unlock parameter to say when it opens. A missing
    /// first level is a breach as well, since the pattern does not match null.
    /// </summary>
    private static IEnumerable<string> PlotBreaches(BuildData plot)
    {
        // The Castle is exempt from the rule on upgrade costs: its empty list satisfies
        // TrueForAll. Level 1 is left out for other types because it must cost nothing.
        var upgrades = plot.type == BuildType.Castle ? [] : plot.buildBase.levels.FindAll(level => level.level > 1);
        return Demand(
            plot.type,
            (
                plot.buildBase.GetBuildByLevel(1) is { constructionResources.Count: 0 },
                "its first level must be free, as unlocking checks no means"
            ),
            (
                plot.level > 0 || plot.buildBase.listParams.OfType(ParamType.Unlock) is not null,
                "is locked and has no threshold"
            ),
            (
                upgrades.TrueForAll(level =>
                    level.GetItemInConstruction(ItemIds.BuildParts) is not null
                    && level.GetItemInConstruction(ItemIds.Crystal) is null
                ),
                "each upgrade must cost building parts, and none crystals"
            )
        );
    }
}
