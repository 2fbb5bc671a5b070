namespace Hexhold.Shopping;

/// <summary>Holds the daily tasks' progress once a login has settled whose it is.</summary>
public sealed class DailyTasksManager(UserDataService userData)
{
    /// <summary>Null before the first login.</summary>
    public DailyTasksProgress? Progress { get; private set; }

    public void OnPlayFabConnected(ProgressLoadResult result)
    {
        if (Progress is null || result.isServerProgressUsed)
            Progress = userData.DailyTasks.progress;
    }
}
