/*
 * Keeps one task's record and reports its changes through a callback. TaskObject writes most
 * values through properties that call back only when the value differs, and moves the state with
 * SetNextState or SetNotReadyState, which also stamp the server time from which cooldowns are
 * measured. The task and the callback are not saved, so OnProgressLoaded has to join them to a
 * loaded record before its changes can be reported.
 */
namespace Hexhold.Shopping;

/// <summary>The saved state of one task.</summary>
public sealed class TaskProgressData
{
    [Saved]
    private int _id;

    [Saved]
    private int _slot;

    [Saved]
    private int _currentValue;

    [Saved]
    private int _targetValue;

    [Saved]
    private TaskState _state;

    [Saved]
    private JsonDateTime _stateDT;

    [Saved]
    internal bool _isGeneratedTask;

    [Saved]
    private float _weight;

    [Saved]
    private int _usageCount;

    [Saved]
    private ItemData? _reward;

    private Action? _onBecameDirty;

    /// <summary>
    /// The other fields keep their defaults, so a new record is Waiting and names slot 0 until its
    /// task is seated or given the virtual slot.
    /// </summary>
    public TaskProgressData(int id, float weight, TaskObject? task, Action? onBecameDirty)
    {
        (_id, _weight) = (id, weight);
        OnProgressLoaded(task, onBecameDirty);
    }

    public TaskObject? task { get; private set; }
    public int id => _id;
    public TaskState state => _state;

    /// <summary>A further instance of a task that the record holds already.</summary>
    public bool isGeneratedTask => _isGeneratedTask;

    /// <summary>How often its reward was taken.</summary>
    public int usageCount => _usageCount;

    public int slot
    {
        get => _slot;
        set => Change(ref _slot, value);
    }

    public int currentValue
    {
        get => _currentValue;
        set => Change(ref _currentValue, value);
    }

    public int targetValue
    {
        get => _targetValue;
        set => Change(ref _targetValue, value);
    }

    public ItemData? reward
    {
        get => _reward;
        set => Change(ref _reward, value);
    }

    /// <summary>Not worth a save of its own.</summary>
    public float weight
    {
        get => _weight;
        set => _weight = value;
    }

    public void OnProgressLoaded(TaskObject? task, Action? onBecameDirty) =>
        (this.task, _onBecameDirty) = (task, onBecameDirty);

    public void SetDirty() => _onBecameDirty?.Invoke();

    public void SetNotReadyState() => SetStateInternal(TaskState.Waiting);

    public void SetNextState(bool canReuseTask)
    {
        switch (_state)
        {
            case TaskState.Waiting or TaskState.Running:
                // Relies on the numbers of TaskState: Waiting, 0, becomes Running, 1, and Running
                // becomes Rewarding, 2.
                SetStateInternal(_state + 1);
                break;
            case TaskState.Rewarding:
                _usageCount++;
                reward = null;
                SetStateInternal(canReuseTask ? TaskState.Waiting : TaskState.Finalized);
                break;
            default:
                throw new NotImplementedException($"No state follows {_state}");
        }
    }

    /// <summary>Seconds since the state last changed, by the server's clock.</summary>
    public float GetStateAge() => MathF.Max(0, (float)(ServerTime.now - _stateDT.ToDateTime()).TotalSeconds);

    /// <summary>After the clock was set back, a cooldown would stand still until it had caught up.</summary>
    public void ClampStateTime()
    {
        if (_stateDT.ticks > ServerTime.now.Ticks)
            _stateDT = ServerTime.now;
    }

    private void SetStateInternal(TaskState next)
    {
        // Setting the same state again keeps the old time, so it does not restart a cooldown.
        if (next == _state)
            return;
        (_state, _stateDT) = (next, ServerTime.now);
        SetDirty();
    }

    private void Change<T>(ref T target, T value)
    {
        // RaiseCountTo(2) on a count of 3 assigns 3 again, which ends here and marks nothing
        // dirty.
        if (EqualityComparer<T>.Default.Equals(target, value))
            return;
        target = value;
        SetDirty();
    }
}
