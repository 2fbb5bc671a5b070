using static Hexhold.Journeys.ShopSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Journeys;

/// <summary>
/// A player at one sitting. He does what the tasks ask for, and turns to something else while that has to wait. He acts
/// with the mouse alone, watches no video, buys no goods and spends no crystals.
/// </summary>
internal sealed partial class Ruler(Chronicle chronicle)
{
    private const float GlanceSeconds = 15;

    /// <summary>He leaves once there has been nothing to do for so many glances.</summary>
    private const int MostIdleGlances = 14;

    private int _idleGlances;

    public static bool HasClimbedTheLadder =>
        TaskRecord
            .tasks.Select(record => record.task!.category!)
            .Where(step => step.isSortedPool)
            .All(step => step.isFinalized || step.IsCleared);

    private static User Purse => GameManager.User;

    /// <summary>Those of the ladder come first.</summary>
    private static List<TaskObject> RunningTasks =>
        [.. Slots.OfType<TaskObject>().Where(task => task.isRunning).OrderByDescending(IsOfLadder)];

    public void Arrive()
    {
        Collect();
        Note($"is back with {Standing()}");
    }

    /// <summary>One deed, or a short wait, from the map and back to it. False once he has lost patience.</summary>
    public bool DoSomething()
    {
        // The tasks take a moment to notice the last deed.
        WaitSeconds(1.1f);
        _lacking.Clear();
        var hasActed =
            TryTakeRewards()
            || TrySupplyAProject()
            || RunningTasks.Exists(TryWorkOn)
            || TryHire()
            || TryImproveGear()
            || TryFetchWhatLacks()
            || TryTrainTroops()
            || TryFight();
        _idleGlances = hasActed ? 0 : _idleGlances + 1;
        if (_idleGlances == 1)
            Note("waits");
        if (!hasActed)
            WaitSeconds(GlanceSeconds);
        return _idleGlances < MostIdleGlances;
    }

    /// <summary>Gives the workshops their work for the hours until he is back.</summary>
    public void PrepareToLeave()
    {
        Collect();
        Refine(IsScarce);
        Note($"leaves with {Standing()}");
    }

    private string Standing() =>
        $"{WorldStatic.LiberatedHexsCount} hexes, hero {Leader.hero.level}, {Purse.money} coins, {Purse.crystals} crystals, "
        + $"{Holding(ItemIds.BuildParts)} parts. "
        + $"Tasks: {string.Join("; ", RunningTasks.Select(task => task.id))}. Lacks: {string.Join(", ", _lacking.Select(NameOf))}. "
        + $"Stores: {string.Join(", ", WorldStatic.GetGlobalStore().Concat(WorldStatic.GetGlobalFort()).Select(item => $"{item.amount} {NameOf(item.baseID)}"))}.";

    private static bool IsOfLadder(TaskObject task) => task.category!.isSortedPool;

    private static string NameOf(int itemID) => DataManager.GetItemBase(itemID)!.name;

    private void Note(string deed) => chronicle.Diary.Add($"{Clock.UtcNow:ddd HH:mm:ss} {deed}");

    private bool TryTakeRewards()
    {
        if (!Tasks.HasRewardToTake)
            return false;
        Note(
            $"takes the rewards of {string.Join(", ", Slots.Where(task => task is { isRewarding: true }).Select(task => task!.id))}"
        );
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
