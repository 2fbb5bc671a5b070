/*
 * Decides what the ruler builds, raises and supplies. Each Try method looks for a candidate,
 * checks that it can be paid for, and returns true only after carrying out one order with the
 * mouse. A refusal can leave a trace: CanPay adds what is short to _lacking, from which
 * TryFetchWhatLacks later works.
 */
using static Hexhold.Journeys.ConquestSteps;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

// Buildings on the map and in the town.
internal sealed partial class Ruler
{
    /// <summary>He keeps his troops this far ahead of the computer's level, which grows with his land.</summary>
    private const int TroopLead = 1;

    private static readonly BuildType[] TrainingGrounds = [BuildType.Barracks, BuildType.Archery];

    private static IEnumerable<Hex> Land => WorldStatic.GetHexes(MapLayers.World).Where(hex => hex.IsBelongToHuman());

    private static int DistanceFromHome(Vector2Int cell) => HexTools.Distance(MapLayers.Home, cell);

    /// <summary>The nearest free hex that suits, but not hills or barrens if another will do: mines and furnaces need those.</summary>
    private static Hex? SiteFor(BuildType type) =>
        Land.Where(hex => hex.buildMap is null && DataManager.CheckBuildByHex(type, hex.data.type))
            .MinBy(hex => (hex.data.type is HexType.Mountains or HexType.Ground, DistanceFromHome(hex.position)));

    /// <summary>
    /// Founds one building of a type at most. The price is checked after the site, so goods are
    /// noted as lacking only when there is somewhere to build.
    /// </summary>
    private bool TryFound(BuildType type)
    {
        if (Land.Any(hex => hex.buildType == type) || SiteFor(type) is not { } site)
            return false;
        if (!CanBuild(DataManager.GetBuildBase(type)!.GetBuildByLevel(1)))
            return false;
        Note($"founds a {type} at {site.position}");
        LookAt(site.position);
        PlaceProject(type, site.position);
        return true;
    }

    private bool TryUpgrade(BuildType type)
    {
        // MaxBy gives null when he owns no such building, and the pattern below rejects that too.
        // Lower copies of the building are not considered.
        var hex = Land.Where(hex => hex.buildType == type).MaxBy(hex => hex.buildMap!.level);
        if (hex is not { CanBeUpgraded: true } || !CanBuild(hex.NextLevel))
            return false;
        Note($"upgrades the {type} to {hex.NextLevel!.level}");
        LookAt(hex.position);
        OrderUpgrade(hex.position);
        return true;
    }

    private bool TryImproveInTown(BuildType type)
    {
        var hex = WorldStatic.GetTownHex(type)!;
        // The Forge must also have an idle, empty anvil before it is raised.
        if (hex.IsUnfinished || (type == BuildType.Forge && !IsAnvilFree) || !CanBuild(hex.NextLevel))
            return false;
        Note($"raises the {type} to {hex.NextLevel!.level}");
        GoToTown();
        OrderInTown(type);
        // Back to the map, where the other deeds look for their hexes.
        GoToMap();
        return true;
    }

    /// <summary>Only with what no task is waiting for.</summary>
    private bool TryTrainTroops()
    {
        // If this came to 2.4, the limit would be 3.4: a level 3 building is raised to 4, and one
        // at level 4 waits for more land. Level 0 is passed over.
        var computer = DataManager.battleTilemap.layerData.generatorConst.ai_lvl_step * WorldStatic.LiberatedHexsCount;
        return _lacking.Count == 0
            && TrainingGrounds.Any(type =>
                WorldStatic.GetTownBuild(type)!.level is > 0 and var level
                && level < computer + TroopLead
                && TryImproveInTown(type)
            );
    }

    private bool TrySupplyAProject()
    {
        // One unit in hand is enough, since a project can be filled by several deliveries. If he
        // holds none, CanPay notes the item as lacking.
        bool CanHelp(Hex site) =>
            site.buildMap!.GetProjectResources()
                .Exists(cost => !site.ReadyItem(cost.baseID, cost.amount) && CanPay(cost.baseID, 1));

        if (Land.FirstOrDefault(hex => hex.WaitsForDelivery && CanHelp(hex)) is not { } project)
            return false;
        Note($"supplies the {project.buildType}");
        SendGoods(MapLayers.Home, project.position);
        return true;
    }

    /// <summary>
    /// The price comes before the builders, so shortages are noted even while no builder is ready.
    /// </summary>
    private bool CanBuild(BuildLevel? level) =>
        level is not null && CanPay(level.constructionResources) && Purse.buildersReady;
}
