/*
 * Shows one slot of the popup, either empty or with a task. Init binds the task and must come
 * first, as the other methods use the task and popup it stores. UpdateState is made for repeated
 * calls: SwitchView redraws texts, groups and colours only when the task's state has changed,
 * while UpdateView refreshes the bar and the replace button each time. Clicks are checked here and
 * then passed to the popup.
 */
namespace Hexhold.Shopping;

/// <summary>The card of one slot: its task, how far that has come and what it pays.</summary>
public sealed partial class DailyTaskView : Component
{
    private const string LK_TASK_PROGRESS = "Popup.DailyTasks.TaskProgress";
    private const string LK_TASK_COOLING = "Popup.DailyTasks.NextTaskStartsIn";

    private static readonly Color _colorRunningTask = Color.White;
    private static readonly Color _colorRewardingTask = Color.Hex("#dcffb4");
    private static readonly Color _colorFinalizedTask = Color.Hex("#e0dad2");

    private SceneObject _disabledSlotRoot = null!;
    private SceneObject _enabledSlotRoot = null!;
    private Image _taskBackground = null!;
    private Image _imageTask = null!;
    private Label _textTaskTitle = null!;
    private SceneObject _groupRunningTask = null!;
    private SceneObject _groupRewardingTask = null!;
    private SceneObject _groupFinalizedTask = null!;
    private SceneObject _groupReward = null!;
    private UIInventoryCell _cellReward = null!;
    private Label _textReward = null!;
    private SceneObject _groupProgressBar = null!;
    private Label _textProgressHeader = null!;
    private UIProgressBar_Old _uiProgressBar = null!;
    private SceneObject _buttonReplaceTask = null!;
    private Sounds.SoundPlayer _rewardSound = null!;
    private TaskState _prevTaskState;
    private PopupDailyTasks _popup = null!;

    public TaskObject? Task { get; private set; }
    public bool canReplaceTask => Task is { isRunning: true, canReplaceTask: true } && _popup.canReplaceTasks;

    /// <summary>
    /// Setting _prevTaskState back to None makes UpdateState fill the whole card, even when the new
    /// task is in the same state as the one before.
    /// </summary>
    public void Init(TaskObject? task, PopupDailyTasks popup)
    {
        (Task, _popup, _prevTaskState) = (task, popup, TaskState.None);
        _disabledSlotRoot.SetActive(task is null);
        _enabledSlotRoot.SetActive(task is not null);
        UpdateState();
    }

    public void UpdateState()
    {
        if (Task is not { } task)
            return;
        if (task.state != _prevTaskState)
            SwitchView(task);
        UpdateView(task);
    }

    public void ClickOnReplaceTask()
    {
        // Checked again at the click, since the button only reflects the last UpdateState.
        if (canReplaceTask)
            _popup.ReplaceTask(this);
    }

    public void ClickOnTakeReward()
    {
        if (Task is not { isRewarding: true })
            return;
        _rewardSound.Play();
        _popup.TakeTaskReward(this);
    }

    private void SwitchView(TaskObject task)
    {
        // Only running, rewarding and completed tasks have a look of their own, so a task must be
        // started before it is given to a card.
        if (task is { isRunning: false, isRewarding: false, isCompleted: false })
            throw new InvalidOperationException($"{task} cannot be shown in the state {task.state}");
        // Stored after the check, so a refused state is not taken as shown and throws again at the
        // next update.
        _prevTaskState = task.state;

        // A task that comes round again may ask for another item.
        (_textTaskTitle.Text, _imageTask.Sprite) = (task.GetTitle(), task.Icon);
        _groupRunningTask.SetActive(task.isRunning);
        _groupRewardingTask.SetActive(task.isRewarding);
        _groupFinalizedTask.SetActive(task.isCompleted);
        _taskBackground.Color =
            task.isRunning ? _colorRunningTask
            : task.isRewarding ? _colorRewardingTask
            : _colorFinalizedTask;
        // A completed task that is not cooling shows no bar. The header key set below then stays
        // out of sight with the group, as it does for a rewarding task.
        _groupProgressBar.SetActive(task.isRunning || task.isCooling);
        _textProgressHeader.Key = task.isRunning ? LK_TASK_PROGRESS : LK_TASK_COOLING;
        // Hiding the group does not skip the two lines below, which still run without a reward;
        // hence the null check on the name.
        _groupReward.SetActive(!Item.IsNullOrEmpty(task.reward));
        _cellReward.SetData(task.reward, null);
        _textReward.Text = task.reward?.itemInfo.name;
    }

    private void UpdateView(TaskObject task)
    {
        // Set on every update and not in SwitchView, because canReplaceTask also depends on the
        // popup, whose answer is not tied to this task's state.
        _buttonReplaceTask.SetActive(canReplaceTask);
        if (task.isRunning)
            _uiProgressBar.SetData(task.GetRunningProgress());
        else if (task.isCompleted)
            _uiProgressBar.SetData(task.GetCooldownProgress());
    }
}
