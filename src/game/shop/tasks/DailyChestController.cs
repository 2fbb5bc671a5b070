/*
 * Counts finished tasks towards a chest and starts over when the server's date changes. A task is
 * counted when the manager's slot event, or a direct call from ReplaceTask, shows it waiting for
 * its reward. The count, the taken flag and the day live in the progress record behind the
 * handler, so each change to them is followed by SetDirty.
 */
using System.Globalization;

namespace Hexhold.Shopping;

/// <summary>The chest that ten finished tasks open, once in each of the server's days.</summary>
public sealed class DailyChestController
{
    /// <summary>The preference from which the next day's reminder is planned.</summary>
    public const string ConsumeDateKey = "DailyTaskChestConsumeDate";

    private readonly DailyTasksProgressHandler _progressHandler;
    private float _secondsPassedToday;

    public DailyChestController(DailyTasksManager manager, DailyTasksProgressHandler handler)
    {
        _progressHandler = handler;
        manager.taskInSlotChanged += OnTaskInSlotChanged;
    }

    private DailyTasksProgress Progress => _progressHandler.progress;

    public void UpdateState()
    {
        if (!ServerTime.isSet)
            return;
        var now = ServerTime.now;
        _secondsPassedToday = (float)now.TimeOfDay.TotalSeconds;
        // The stored midnight stands for the whole day, so two times on one date match, and any
        // other date, even an earlier one, empties the chest.
        if (Progress.chestTimerStartDT.ticks == now.Date.Ticks)
            return;
        Progress.numCompletedChestTasks = 0;
        Progress.isChestRewardTaken = false;
        Progress.chestTimerStartDT = now.Date;
        _progressHandler.SetDirty();
    }

    public void OnTaskInSlotChanged(TaskObject? task, int slot)
    {
        UpdateState();
        // The tenth task makes CanTakeReward true, so the count stops at 10 until the next day.
        if (task is not { isRewarding: true } || IsRewardTaken() || CanTakeReward())
            return;
        Progress.numCompletedChestTasks++;
        _progressHandler.SetDirty();
    }

    public UIProgressData GetTimerProgress()
    {
        // At 18:00, 64,800 seconds have passed, so 21,600 are left and the share is 0.25. The time
        // is that of the last UpdateState.
        var left = TimeSpan.SecondsPerDay - _secondsPassedToday;
        return new(left / TimeSpan.SecondsPerDay, Helper.ConvertDateTo_HHMMSS(left));
    }

    public UIProgressData GetTasksProgress() =>
        new(
            Numerals.Share(Progress.numCompletedChestTasks, Const.MaxChestTasks),
            Numerals.Pair(Progress.numCompletedChestTasks, Const.MaxChestTasks)
        );

    public bool CanTakeReward() => !IsRewardTaken() && Progress.numCompletedChestTasks >= Const.MaxChestTasks;

    public bool IsRewardTaken() => Progress.isChestRewardTaken;

    public void TakeReward(Item reward)
    {
        if (!CanTakeReward())
        {
            Log.Warning("Can't take reward.");
            return;
        }
        ShopEvents.RewardItem.Send(DataManager.CreateItem(reward));
        Prefs.SetString(ConsumeDateKey, Clock.Now.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture));
        Prefs.Save();
        Progress.isChestRewardTaken = true;
        _progressHandler.SetDirty();
    }
}
