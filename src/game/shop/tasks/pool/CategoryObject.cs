namespace Hexhold.Shopping;

/// <summary>Tasks that open together: a step of the ladder, or a family of the random pool.</summary>
public sealed class CategoryObject : WeightedObject
{
    public string name = "";
    public List<TaskObject> tasks = [];

    private readonly List<TaskObject> _tempTaskList = [];
    private bool _conditionIsTrue;

    public CategoryProgressData progressData { get; private set; } = null!;
    public bool isSortedPool { get; private init; }

    /// <summary>The category before this one in its list of the work pool.</summary>
    public CategoryObject? previous { get; internal set; }

    /// <summary>The tasks that were ready, running or rewarding at the last update, less those handed out since.</summary>
    public int numSelectableTasks { get; private set; }
    public bool isFinalized { get; private set; }

    /// <summary>It has opened, and its last update left nothing to do in it.</summary>
    public bool IsCleared => _conditionIsTrue && numSelectableTasks == 0;

    public override float weight
    {
        get => progressData.weight;
        protected set => progressData.weight = value;
    }

    public override void CheckConfig()
    {
        base.CheckConfig();
        (tasks.Count == 0).GameDesignException($"No tasks in {this}");
        tasks.ForEach(task => task.CheckConfig());
    }

    /// <summary>A copy without tasks that runs on the record, or on a new one; null when the record is another's.</summary>
    public CategoryObject? CloneUsingProgress(CategoryProgressData? progress, bool isSortedPool)
    {
        var copy = new CategoryObject
        {
            id = id,
            name = name,
            weightDefault = weightDefault,
            weightGrowth = weightGrowth,
            condition = condition,
            isSortedPool = isSortedPool,
            isClone = true,
        };
        return copy.TryCreateOrUseProgress(progress) ? copy : null;
    }

    public bool TryCreateOrUseProgress(CategoryProgressData? data)
    {
        if (data is not null && !Owns(data.id))
            return false;
        progressData = data ?? new CategoryProgressData { id = id };
        weight = MathF.Max(weight, weightDefault);
        return true;
    }

    /// <summary>Once its condition has held, it stays open until all its tasks are finalized.</summary>
    public bool IsOpen() => !isFinalized && (_conditionIsTrue = _conditionIsTrue || (condition?.IsTrue(this) ?? true));

    public void UpdateTasks()
    {
        if (!IsOpen())
            return;
        numSelectableTasks = 0;
        foreach (var task in tasks)
        {
            if (task.isFinalized || (task.isWaiting && !task.IsReadyToRun()))
                continue;
            numSelectableTasks++;
            if (task.isRunning)
                task.UpdateRunning();
            else if (task.isWaiting && isSortedPool)
            {
                // It counts from now on, whether or not a slot is free to show it.
                task.Run();
                task.SetVirtualSlot();
            }
        }
        isFinalized = tasks.TrueForAll(static task => task.isFinalized);
    }

    /// <summary>A task for a free slot: one that is done, else one under way, else a new one of the random pool.</summary>
    public TaskObject? SelectNewTask()
    {
        if (numSelectableTasks < 1 || !IsOpen())
            return null;
        var selected =
            tasks.Find(static task => task is { isVirtualSlot: true, isRewarding: true })
            ?? tasks.Find(static task => task is { isVirtualSlot: true, isRunning: true })
            ?? (isSortedPool ? null : SelectRandomReadyTask());
        if (selected is not null)
            numSelectableTasks--;
        return selected;
    }

    public TaskObject? SelectRandomReadyTask()
    {
        _tempTaskList.Clear();
        foreach (var task in tasks)
            if (task.isVirtualSlot && task.IsReadyToRun())
                _tempTaskList.Add(task);
        return Draw(_tempTaskList, Rng.Value);
    }

    protected override string Describe() => $"Category('{name}', id={id}, asset={name})";
}
