namespace Hexhold.Shopping;

/// <summary>The state of the daily tasks, as saved.</summary>
public sealed class DailyTasksProgress
{
    public JsonDateTime taskReplacementDT;
    public int numSlots;
    public JsonDateTime chestTimerStartDT;
    public int numCompletedChestTasks;
    public bool isChestRewardTaken;
}
