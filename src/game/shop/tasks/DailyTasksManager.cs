/*
 * Waits for both the progress result and the world scene, then joins a working copy of the task
 * pool to the progress and seats the active tasks in slots. From then on a timer calls UpdateState
 * about every two seconds, which turns the chest's day, updates the tasks and fills the free
 * slots. The slots are remembered before such a pass and compared after it, and the differences go
 * out through taskInSlotChanged. Until progress is in use, updates, replacements and rewards do
 * nothing, since there is no work pool yet.
 */
namespace Hexhold.Shopping;

/// <summary>Runs the daily tasks: keeps the open slots filled, pays rewards and replaces tasks.</summary>
public sealed class DailyTasksManager
{
    public const string NAME = nameof(DailyTasksManager);

    private readonly DailyTasksProgressHandler _progressHandler;
    private readonly PoolObject _sourcePool = null!;
    private readonly TaskObject?[] _slotTasks = new TaskObject?[Const.MaxSlots];
    private readonly TaskObject?[] _tempSlotTasks = new TaskObject?[Const.MaxSlots];
    private readonly TaskState[] _tempSlotStates = new TaskState[Const.MaxSlots];
    private IncrementalTimer _managerUpdateTimer = new(Const.ManagerUpdateInterval);
    private PoolObject? _workPool;
    private ProgressLoadResult? _progressLoadResult;
    private bool _isProgressLoaded;
    private bool _worldSceneLoaded;

    public DailyTasksManager(UserDataService userData)
    {
        _progressHandler = userData.DailyTasks;
        try
        {
            DataManager.dailyTaskSettings.CheckConfig();
        }
        catch (GameDesignException exception)
        {
            Log.Exception(exception);
            Log.Error($"[{NAME}] Init failed");
            // Returning here leaves the chest null and both subscriptions unmade, so
            // _worldSceneLoaded stays false and progress is never used.
            return;
        }

        _sourcePool = DataManager.dailyTaskSettings.pool!;
        // The chest subscribes in its constructor, before other code can hold this manager, so it
        // hears of a slot change ahead of other listeners.
        chestController = new DailyChestController(this, _progressHandler);
        Streams.EveryUpdate.Subscribe(_ => Tick());
        WorldEvents.WorldSceneLoaded.Subscribe(WorldSceneLoaded);
    }

    public delegate void TaskInSlotChangedDelegate(TaskObject? task, int slot);

    /// <summary>A slot has another task, or its task another state.</summary>
    public event TaskInSlotChangedDelegate? taskInSlotChanged;

    /// <summary>Null when the design of the tasks is faulty, which leaves the manager idle for good.</summary>
    public DailyChestController? chestController { get; }

    /// <summary>Whether a task's reward or the chest waits to be taken.</summary>
    public bool HasRewardToTake =>
        _isProgressLoaded
        && (Array.Exists(_slotTasks, static task => task is { isRewarding: true }) || chestController!.CanTakeReward());

    private DailyTasksProgress Progress => _progressHandler.progress;

    /// <summary>Elsewhere every building's level reads 0, and a task could start for what is built already.</summary>
    private static bool IsWorldReady => WorldStatic.instance is { isInitialized: true };

    public void OnPlayFabConnected(ProgressLoadResult result)
    {
        _progressLoadResult = result;
        TryUseProgress();
    }

    public void UpdateState()
    {
        // The chest's day turns first, so that a task finished at that moment counts for the new day.
        chestController?.UpdateState();
        UpdateTasks();
    }

    public void ForceUpdateState()
    {
        _managerUpdateTimer.Reset();
        UpdateState();
    }

    public void GetCurrentTasks(TaskObject?[] target)
    {
        // The array needs room for MaxSlots tasks, or CopyTo throws; entries beyond them end up
        // null.
        Array.Clear(target);
        _slotTasks.CopyTo(target, 0);
    }

    public bool CanReplaceTasks() =>
        _isProgressLoaded
        && (ServerTime.now - Progress.taskReplacementDT.ToDateTime()).TotalSeconds >= Const.TaskReplaceCooldown;

    /// <summary>Gives up a running task and returns the one that takes its slot.</summary>
    public TaskObject? ReplaceTask(TaskObject? task, int slot)
    {
        if (!_isProgressLoaded)
            return null;
        if (task is not { isRunning: true, canReplaceTask: true } || !CanReplaceTasks())
            throw new InvalidOperationException($"{task} cannot be replaced");

        task.Cancel();
        _managerUpdateTimer.Reset();
        // Taken after Cancel, so that giving up the task is not itself announced, while changes
        // that the pool's update makes in the slots are.
        RememberSlots();
        _workPool!.UpdateTasks();
        AnnounceChangedSlots();

        // The task leaves its slot only after the draw, which could otherwise bring it straight back.
        RunInSlot(_workPool.SelectNewTask(), slot);
        task.SetVirtualSlot();
        Progress.taskReplacementDT = ServerTime.now;
        SetProgressDirty();

        // A ladder task may arrive finished, and the chest must hear of that.
        if (_slotTasks[slot] is { isRewarding: true } finished)
            chestController!.OnTaskInSlotChanged(finished, slot);
        return _slotTasks[slot];
    }

    public void TakeTaskReward(TaskObject? task)
    {
        if (!_isProgressLoaded)
            return;
        if (task is not { isRewarding: true })
            throw new InvalidOperationException($"{task} has no reward to take");

        // The reward must be sent before Complete, because the task returns none once its state
        // has left Rewarding.
        if (!Item.IsNullOrEmpty(task.reward))
            ShopEvents.RewardItem.Send(DataManager.CreateItem(task.reward));
        task.Complete();
        // Complete has already raised usageCount, so 1 means the first reward; a reusable task
        // that is rewarded again reads 2 and opens no slot.
        if (task.addSlot && task.progressData.usageCount == 1)
            _progressHandler.AddSlot();
        SetProgressDirty();
    }

    /// <summary>
    /// A slot is free when it is empty, when its task was rewarded and is not cooling, or when its
    /// task waits and was never rewarded. With a cooldown, a task rewarded 1,799 seconds ago still
    /// holds the slot, and at 1,800 it gives way. Tasks of a sorted pool have no cooldown and give
    /// way at the next update.
    /// </summary>
    private static bool CanSelectNewTask(TaskObject? task) =>
        task is null or { isCompleted: true, isCooling: false } or { isWaiting: true, isCompleted: false };

    private void Tick()
    {
        if (_managerUpdateTimer.IsTriggered(Time.UnscaledDelta))
            UpdateState();
    }

    private void WorldSceneLoaded()
    {
        _worldSceneLoaded = true;
        TryUseProgress();
    }

    private void TryUseProgress()
    {
        // The two events may come in either order, so both lead here. Once progress is in use,
        // only a result that used the server's progress rebuilds the tasks.
        if (
            _worldSceneLoaded
            && _progressLoadResult is { } result
            && (result.isServerProgressUsed || !_isProgressLoaded)
        )
            UseProgress();
    }

    private void UseProgress()
    {
        Array.Clear(_slotTasks);
        var loaded = Progress;
        DataCloner.ValidateProgress(_sourcePool, loaded);
        var fresh = loaded.CloneWithNewLists();

        // While this is false, SetProgressDirty ignores the changes that joining tasks to records
        // makes.
        _isProgressLoaded = false;
        // The old copies must stop listening, or they would go on counting deeds beside the new
        // ones.
        foreach (var task in _workPool?.Tasks ?? [])
            task.Release();
        _workPool = DataCloner.ClonePool(_sourcePool, loaded, fresh, SetProgressDirty);
        // Must come before the seating, which reads its tasks from the handler's progress.
        _progressHandler.SetNewProgress(fresh);
        _isProgressLoaded = true;

        SelectActiveTasksFromProgress();
        ForceUpdateState();
    }

    private void SetProgressDirty()
    {
        if (_isProgressLoaded)
            _progressHandler.SetDirty();
    }

    /// <summary>Puts the active tasks back where they were, and those whose slot is gone into the empty ones.</summary>
    private void SelectActiveTasksFromProgress()
    {
        var tasks = Progress.tasks.ConvertAll(record => record.task!);
        // Seat takes each task off this list, so none lands in two slots. With two slots open, a
        // task saved in slot 1 returns there, and an empty slot 0 takes a leftover: one with a
        // reward first, then a running one, then a cooling one.
        var active = tasks.FindAll(task => task.isActive);
        for (var slot = 0; slot < Progress.numSlots; slot++)
            Seat(active.Find(task => task.progressData.slot == slot), slot);
        for (var slot = 0; slot < Progress.numSlots; slot++)
            if (_slotTasks[slot] is null)
                Seat(
                    active.Find(task => task.isRewarding)
                        ?? active.Find(task => task.isRunning)
                        ?? active.FirstOrDefault(),
                    slot
                );
        foreach (var task in tasks.Except(_slotTasks))
            task!.SetVirtualSlot();

        void Seat(TaskObject? task, int slot)
        {
            if (task is null)
                return;
            active.Remove(task);

            // One that finished out of sight has not been counted by the chest yet.
            var isNews = task.isVirtualSlot;
            // A reusable task that is cooling is also waiting, so without mayStart: false it could
            // run again before its cooldown ends.
            RunInSlot(task, slot, mayStart: false);
            if (isNews)
                taskInSlotChanged?.Invoke(task, slot);
        }
    }

    private void UpdateTasks()
    {
        if (!_isProgressLoaded)
            return;
        RememberSlots();
        if (IsWorldReady)
        {
            _workPool!.UpdateTasks();
            for (var slot = 0; slot < Progress.numSlots; slot++)
                if (CanSelectNewTask(_slotTasks[slot]))
                    SelectAndRunNewTask(slot);
        }
        else
        {
            // Without a ready world no task is drawn, but a running one can still move on to its
            // reward.
            foreach (var task in _slotTasks)
                if (task is { isRunning: true })
                    task.UpdateRunning();
        }
        AnnounceChangedSlots();
    }

    private void RememberSlots()
    {
        for (var slot = 0; slot < Const.MaxSlots; slot++)
            (_tempSlotTasks[slot], _tempSlotStates[slot]) = (_slotTasks[slot], StateOf(slot));
    }

    private void AnnounceChangedSlots()
    {
        // The state alone would not do: one running task in place of another leaves it the same.
        for (var slot = 0; slot < Const.MaxSlots; slot++)
            if (_slotTasks[slot] != _tempSlotTasks[slot] || StateOf(slot) != _tempSlotStates[slot])
                taskInSlotChanged?.Invoke(_slotTasks[slot], slot);
    }

    private TaskState StateOf(int slot) => _slotTasks[slot]?.state ?? TaskState.None;

    private void SelectAndRunNewTask(int slot)
    {
        // The old task leaves its slot before the draw, so unlike in ReplaceTask it may be drawn
        // again.
        _slotTasks[slot]?.SetVirtualSlot();
        RunInSlot(_workPool!.SelectNewTask(), slot);
    }

    private void RunInSlot(TaskObject? task, int slot, bool mayStart = true)
    {
        _slotTasks[slot] = task;
        task?.progressData.slot = slot;
        // A task that is not ready stays in the slot waiting; if it was never rewarded, the next
        // update draws again.
        if (mayStart && task?.IsReadyToRun() == true)
            task.Run();
    }
}
