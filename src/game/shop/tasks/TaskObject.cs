using System.Globalization;

namespace Hexhold.Shopping;

/// <summary>One daily task. The design data holds its definition, and a copy joined with a saved record runs.</summary>
public abstract class TaskObject : WeightedObject
{
    /// <summary>Its first reward opens one more slot.</summary>
    public bool addSlot;
    public bool canReuseTask;
    public bool canReplaceTask;

    /// <summary>Translated only for the tasks that the game data lists; the description then replaces the title.</summary>
    public string taskName = "";
    public string taskDescription = "";
    public Item? _reward;

    private Item? _currentReward;
    private int _isReady_frameNumber = -1;
    private bool _isReady_cachedValue;
    private bool _hasCooldown;
    private bool _isSubscribed;

    public TaskProgressData progressData { get; private set; } = null!;
    public CategoryObject? category { get; private set; }

    public TaskState state => progressData.state;
    public bool isWaiting => state == TaskState.Waiting;
    public bool isRunning => state == TaskState.Running;
    public bool isRewarding => state == TaskState.Rewarding;
    public bool isFinalized => state == TaskState.Finalized;
    public bool isCompleted => isFinalized || (isWaiting && progressData.usageCount > 0);
    public bool isCooling => _hasCooldown && isCompleted && progressData.GetStateAge() < Const.TaskCooldown;
    public bool isActive => isRunning || isRewarding || isCooling;
    public bool isGenerated => progressData.isGeneratedTask;
    public bool isVirtualSlot => progressData.slot == Const.VirtualSlot;
    public Item? reward => isRunning || isRewarding ? _currentReward : null;

    /// <summary>The picture on the task's card.</summary>
    public abstract Sprite? Icon { get; }

    public override float weight
    {
        get => progressData.weight;
        protected set => progressData.weight = value;
    }

    /// <summary>Whether the task may start; the answer holds for the frame.</summary>
    public bool IsReadyToRun()
    {
        if (!isWaiting)
            return false;
        if (_isReady_frameNumber != Time.Frame)
            (_isReady_frameNumber, _isReady_cachedValue) = (Time.Frame, _IsReadyToAppear());
        return _isReady_cachedValue;
    }

    public override void CheckConfig()
    {
        base.CheckConfig();
        Item.IsNullOrEmpty(_reward).GameDesignException($"Missing Reward in {this}");
        (condition is null).GameDesignException($"Condition not set for {this}");
    }

    /// <summary>A copy that runs on the record, or on a new one; null when the record is another task's.</summary>
    public TaskObject? CloneUsingProgress(
        TaskProgressData? progress,
        CategoryObject category,
        Action? onProgressBecameDirty
    )
    {
        var copy = (TaskObject)MemberwiseClone();
        (copy.category, copy.isClone) = (category, true);
        return copy.TryCreateOrUseProgress(progress, category.isSortedPool, onProgressBecameDirty) ? copy : null;
    }

    public bool TryCreateOrUseProgress(TaskProgressData? data, bool isSortedPool, Action? onProgressBecameDirty)
    {
        if (data is not null && !Owns(data.id))
            return false;
        _hasCooldown = !isSortedPool;
        progressData = data ?? new TaskProgressData(id, weightDefault, this, onProgressBecameDirty);
        if (data is null)
            return true;

        data.OnProgressLoaded(this, onProgressBecameDirty);
        weight = MathF.Max(weight, weightDefault);
        if (isRunning || isRewarding)
            FillReward();
        _OnProgressLoaded();
        SetListening(isRunning);
        return true;
    }

    public void Run()
    {
        Demand(IsReadyToRun(), "ready to run");
        SetNextState();
        _OnEnterRun();
        SetListening(true);
        FillReward();
    }

    /// <summary>Moves on to the reward once the count is reached.</summary>
    public void UpdateRunning()
    {
        Demand(isRunning, "running");
        if (!_CanReward())
            return;
        _OnExitRun();
        SetNextState();
    }

    public virtual void Complete()
    {
        Demand(isRewarding, "rewarding");
        SetNextState();
    }

    /// <summary>Goes back to waiting, without a reward.</summary>
    public void Cancel()
    {
        _OnExitRun();
        _currentReward = null;
        progressData.SetNotReadyState();
        weight = weightDefault;
    }

    /// <summary>For a copy that is no longer used.</summary>
    public void Release() => SetListening(false);

    public void SetVirtualSlot() => progressData.slot = Const.VirtualSlot;

    public string GetTitle()
    {
        var key = _GetTitleKey();
        var format = DataManager.GetTask(id)?.taskDescription ?? (Texts.Has(key) ? Texts.Get(key) : "");
        return format.Length == 0
            ? Const.BadKeyPrefix + key
            : string.Format(CultureInfo.InvariantCulture, format, _GetTitleValues());
    }

    public virtual UIProgressData GetRunningProgress()
    {
        Demand(isRunning, "running");
        var (current, target) = (progressData.currentValue, progressData.targetValue);
        return new(Maths.Clamp01(Numerals.Share(current, target)), Numerals.Pair(current, target));
    }

    public virtual UIProgressData GetCooldownProgress()
    {
        Demand(isCompleted, "completed");
        var age = MathF.Min(progressData.GetStateAge(), Const.TaskCooldown);
        return new(age / Const.TaskCooldown, Helper.ConvertDateTo_HHMMSS(Const.TaskCooldown - age));
    }

    protected override string Describe() => $"Task(id={id}, asset={id})";

    protected abstract string _GetTitleKey();

    protected abstract object[] _GetTitleValues();

    /// <summary>Brings a saved record up to date with the design and the world.</summary>
    protected abstract void _OnProgressLoaded();

    /// <summary>Sets the count and its target.</summary>
    protected abstract void _OnEnterRun();

    /// <summary>Starts hearing of the deeds that count, which it does only while it runs.</summary>
    protected abstract void Subscribe();

    protected abstract void Unsubscribe();

    protected virtual void _OnExitRun() => SetListening(false);

    protected virtual bool _IsReadyToAppear() => condition!.IsTrue(this);

    protected virtual bool _CanReward() => progressData.currentValue >= progressData.targetValue;

    protected virtual Item? _GenerateReward() => _reward;

    /// <summary>For the kinds that measure the world: nothing that happens later takes progress away.</summary>
    protected void RaiseCountTo(int value) => progressData.currentValue = Math.Max(progressData.currentValue, value);

    private void SetListening(bool listens)
    {
        if (listens == _isSubscribed)
            return;
        _isSubscribed = listens;
        if (listens)
            Subscribe();
        else
            Unsubscribe();
    }

    private void SetNextState()
    {
        progressData.SetNextState(canReuseTask);
        _currentReward = reward;
    }

    private void FillReward()
    {
        _currentReward = _GenerateReward();
        progressData.reward = _currentReward?.data;
    }

    private void Demand(bool holds, string expected)
    {
        if (!holds)
            throw new InvalidOperationException($"{this} is not {expected}: its state is {state}");
    }
}
