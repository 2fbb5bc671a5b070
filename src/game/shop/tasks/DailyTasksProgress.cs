/*
 * Holds the task and category records, and the figures that the manager and the chest work on.
 */
namespace Hexhold.Shopping;

/// <summary>The state of the daily tasks, as saved.</summary>
public sealed class DailyTasksProgress
{
    public List<TaskProgressData> tasks = new(256);
    public List<CategoryProgressData> categories = new(32);
    public JsonDateTime taskReplacementDT;
    /// <summary>
    /// The manager's slot arrays have MaxSlots entries, so this must not exceed 3.
    /// </summary>
    public int numSlots = Const.MinSlots;

    /// <summary>The midnight that began the chest's day.</summary>
    public JsonDateTime chestTimerStartDT;
    public int numCompletedChestTasks;
    public bool isChestRewardTaken;

    /// <summary>
    /// The copy's lists are empty, not shared. A new plain field must be copied here too, or each
    /// load resets it to its default.
    /// </summary>
    public DailyTasksProgress CloneWithNewLists() =>
        new()
        {
            taskReplacementDT = taskReplacementDT,
            numSlots = numSlots,
            chestTimerStartDT = chestTimerStartDT,
            numCompletedChestTasks = numCompletedChestTasks,
            isChestRewardTaken = isChestRewardTaken,
        };
}
