using static Hexhold.Journeys.ShopSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>
/// A player at one sitting. He does what the tasks ask for, and turns to something else while that has to wait. He acts
/// with the mouse alone, watches no video, buys no goods and spends no crystals.
/// </summary>
internal sealed partial class Ruler(Chronicle chronicle)
{
    private const float GlanceSeconds = 20;

    /// <summary>He leaves once there has been nothing to do for so many glances.</summary>
    private const int MostIdleGlances = 6;

    private int _idleGlances;

    public static bool HasClimbedTheLadder =>
        TaskRecord.tasks.TrueForAll(record => !IsOfLadder(record.task!) || !record.task!.isActive)
        && TaskRecord.tasks.Exists(record => record.task is { isFinalized: true, category.name: var step } && step == LastStep);

    private static string LastStep => DataManager.dailyTaskSettings.pool!.sortedPool[^1].name;

    private static User Purse => GameManager.User;

    /// <summary>Those of the ladder come first.</summary>
    private static List<TaskObject> RunningTasks =>
        [.. Slots.OfType<TaskObject>().Where(task => task.isRunning).OrderByDescending(IsOfLadder)];

    /// <summary>One deed, or a short wait, from the map and back to it. False once he has lost patience.</summary>
    public bool DoSomething()
    {
        // The tasks take a moment to notice the last deed.
        WaitSeconds(1.1f);
        _lacking.Clear();
        bool hasActed =
            TryTakeRewards()
            || TryMakeTheRounds()
            || TrySupplyAProject()
            || RunningTasks.Exists(TryWorkOn)
            || TryHire()
            || TryImproveGear()
            || TryFetchWhatLacks()
            || TryTrainTroops()
            || TryFight();
        _idleGlances = hasActed ? 0 : _idleGlances + 1;
        if (!hasActed)
        {
            Note($"waits. {this}");
            WaitSeconds(GlanceSeconds);
        }
        return _idleGlances < MostIdleGlances;
    }

    public override string ToString() =>
        $"{WorldStatic.LiberatedHexsCount} hexes, hero {HeroSteps.CurrentHero.level}, {Purse.money} coins, {Purse.crystals} crystals, "
        + $"{Holding(ItemIds.BuildParts)} parts. "
        + $"Tasks: {string.Join("; ", RunningTasks.Select(task => task.id))}. Lacks: {string.Join(", ", _lacking.Select(NameOf))}. "
        + $"Stores: {string.Join(", ", WorldStatic.GetGlobalStore().Concat(WorldStatic.GetGlobalFort()).Select(item => $"{item.amount} {NameOf(item.baseID)}"))}.";

    private static bool IsOfLadder(TaskObject task) => task.category!.isSortedPool;

    private static string NameOf(int itemID) => DataManager.GetItemBase(itemID)!.name;

    /// <summary>The log's last lines are shown when the journey fails.</summary>
    private static void Note(string deed)
    {
        Log.Info($"The ruler {deed}");
        if (Environment.GetEnvironmentVariable("DIARY") != null) Console.WriteLine($"{Clock.UtcNow:dd HH:mm:ss} {deed}"); // DIARY
    }

    private static bool TryTakeRewards()
    {
        if (!Tasks.HasRewardToTake)
            return false;
        Note($"takes the rewards of {string.Join(", ", Slots.Where(task => task is { isRewarding: true }).Select(task => task!.id))}");
        TakeRewards();
        if (Tasks.chestController!.CanTakeReward())
        {
            var quests = OpenQuests();
            Click("Chest/Open");
            Click("Acquired/Continue");
            MapSteps.Dismiss(quests);
        }
        return true;
    }

    /// <summary>Starts the work that a task asks for, if it can be paid. Battles have their own turn.</summary>
    private bool TryWorkOn(TaskObject task) =>
        task switch
        {
            CreateBuildingHexMapTask { Building.type: var type } => TryFound(type),
            UpgradeBuildingHexMapTask { Building.type: var type } => TryUpgrade(type),
            UpdateBuildingTask { Building.type: var type } => TryImproveInTown(type),
            CraftItemTask { _item: { } item } => TryForge(item),
            _ => false,
        };
}
