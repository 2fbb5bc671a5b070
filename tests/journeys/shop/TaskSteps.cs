/*
 * Carries out a running task by whatever deed its kind calls for. Pursue repeats that deed until
 * the task stops running, and leaves the reward for the caller to take. A single try need not
 * finish the task: BuildSomewhere may only win a site, and the next try then builds on it. Each
 * helper starts from the map and must end there for the next try.
 */
using static Hexhold.Journeys.ConquestSteps;
using static Hexhold.Journeys.MapSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>Doing with the mouse what a task asks for. The goods that it takes must be in store.</summary>
public static class TaskSteps
{
    private const float LongestRatingFight = 600;

    /// <summary>
    /// Static, so a hex that was lost once is passed over by later tasks too, for as long as the
    /// process runs.
    /// </summary>
    private static readonly HashSet<Vector2Int> Lost = [];

    /// <summary>Works on a running task from the map until its reward waits.</summary>
    public static void Pursue(TaskObject task)
    {
        for (var tries = 0; task.isRunning; tries++)
        {
            Assert.True(tries < 12, $"{task} does not come to an end.");
            switch (task)
            {
                case CreateBuildingHexMapTask { Building.type: var type }:
                    BuildSomewhere(type);
                    break;
                case UpgradeBuildingHexMapTask { Building.type: var type }:
                    UpgradeOnMap(type);
                    break;
                case UpdateBuildingTask inTown:
                    ImproveInTown(inTown.Building.type);
                    break;
                case CraftItemTask { _item: { } item }:
                    Forge(item);
                    break;
                case RatingFightsTask:
                    RatingSteps.PlayAFight(() => ArmyBot.Play(LongestRatingFight));
                    break;
                default:
                    Conquer(BuildType.MineIron);
                    break;
            }
            // The task may notice the deed a little late. Without this wait the loop could do the
            // deed once more for nothing.
            TryWaitUntil(() => !task.isRunning, 2.1f);
        }
    }

    /// <summary>Fights for the nearest hex, by preference one on which a building can stand.</summary>
    private static void Conquer(BuildType wanted)
    {
        // False sorts before true, so a suitable hex comes first even if an unsuitable one is
        // nearer; distance from home decides only among equals. First throws once no hex is left
        // to try.
        var target = WorldStatic
            .GetHexes(MapLayers.World)
            .Where(hex => !hex.IsBelongToHuman() && !hex.data.isImpassable && !Lost.Contains(hex.position))
            .OrderBy(hex => !Suits(hex, wanted))
            .ThenBy(hex => Vector3.Distance(hex.Position, HexAt(MapLayers.Home).Position))
            .First()
            .position;
        if (!Fight(target))
            Lost.Add(target);
    }

    private static bool Suits(Hex hex, BuildType type) => DataManager.CheckBuildByHex(type, hex.data.type);

    private static void BuildSomewhere(BuildType type)
    {
        var site = WorldStatic
            .GetHexes(MapLayers.World)
            .Find(hex => hex.IsBelongToHuman() && hex.buildMap is null && Suits(hex, type));
        // Only the land is won here. Building waits for the next try, which looks for a site
        // afresh and so also copes with a lost fight.
        if (site is null)
        {
            Conquer(type);
            return;
        }
        LookAt(site.position);
        Build(type, site.position);
    }

    private static void UpgradeOnMap(BuildType type)
    {
        // The highest building is still the highest after its upgrade, so repeated tries raise the
        // same one. At least one of the type must stand already.
        var hex = WorldStatic
            .GetHexes(MapLayers.World)
            .Where(hex => hex.buildType == type)
            .MaxBy(hex => hex.buildMap!.level)!;
        LookAt(hex.position);
        OrderUpgrade(hex.position);
        // An upgrade that is still a project needs its goods brought from home, or AwaitWork would
        // run out of time.
        if (hex.buildStatus == BuildStatus.Project)
            DragGoods(MapLayers.Home, hex.position);
        AwaitWork(hex);
    }

    private static void ImproveInTown(BuildType type)
    {
        var hex = WorldStatic.GetTownHex(type)!;
        GoToTown();
        OrderInTown(type);
        AwaitWork(hex);
        GoToMap();
    }

    private static void AwaitWork(Hex hex) =>
        WaitUntil(() => !hex.buildMap!.buildData.IsUnfinished, $"the {hex.buildType}", 300);

    private static void Forge(ItemBase item)
    {
        var forge = HeroSteps.OpenForge();
        HeroSteps.Craft(item);
        WaitUntil(() => IsShown("Anvil1/Take"), $"the {item.info.name}", item.recipe.time + 5);
        Click("Anvil1/Take");
        Dismiss(forge);
    }
}
