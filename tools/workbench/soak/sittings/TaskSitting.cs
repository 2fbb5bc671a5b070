/*
 * Takes two task rewards and the chest, with deeds borrowed from RealmSitting in between to make
 * progress. Fortune must come before Quarry, because it lays the site that is hurried. Each reward
 * is taken in the act, and the popup is closed only in the aftermath.
 */
using static Hexhold.Journeys.ShopSteps;
using static Hexhold.Workbench.Hands;

namespace Hexhold.Workbench;

/// <summary>The first tasks of the ladder, their rewards, and the day's chest.</summary>
internal sealed class TaskSitting : Sitting
{
    public override IReadOnlyList<Deed> Deeds { get; } =
    [
        NewGame,
        RealmSitting.Fortune,
        RealmSitting.Quarry,
        new("take goods for a task", TakeReward, CloseQuests),
        RealmSitting.Victory,
        new("take coins and a slot for a task", TakeReward, CloseQuests),
        new("earn the chest", EarnChest),
        new("open the chest", OpenChest, CloseQuests),
    ];

    private static void TakeReward()
    {
        OpenQuests();
        Click("Slots/Take");
    }

    private static void CloseQuests() => Journeys.MapSteps.Dismiss(WaitFor<PopupDailyTasks>());

    private static void EarnChest()
    {
        // The count is set straight to its limit, so the chest can be opened without that many
        // tasks being done.
        TaskRecord.numCompletedChestTasks = Shopping.Const.MaxChestTasks;
        CoreManager.Instance.UserData.DailyTasks.SetDirty();
    }

    private static void OpenChest()
    {
        OpenQuests();
        Click("Chest/Open");
        Click("Acquired/Continue");
    }
}
