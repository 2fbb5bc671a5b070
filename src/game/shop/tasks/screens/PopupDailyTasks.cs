/*
 * Runs the daily tasks popup: a view for each slot plus the chest view, kept in step with
 * DailyTasksManager by polling. Build lays out the window and sets the two view fields, then Init,
 * called by Open, fetches the manager and fills the slots. After that Update refreshes on a timer,
 * while ReplaceTask and TakeTaskReward act on the manager at once. _taskViews and _tasks share one
 * index, the slot number.
 */
namespace Hexhold.Shopping;

/// <summary>The three slots of tasks and the daily chest.</summary>
public sealed class PopupDailyTasks : PopupBase
{
    public static readonly Template<PopupDailyTasks> Template = new(Build);

    private readonly DailyTaskView[] _taskViews = new DailyTaskView[Const.MaxSlots];
    private readonly TaskObject?[] _tasks = new TaskObject?[Const.MaxSlots];
    private SceneObject _taskViewsRoot = null!;
    private DailyChestView _chestView = null!;
    private DailyTasksManager _manager = null!;
    private IncrementalTimer _popupUpdateTimer = new(Const.PopupUpdateInterval);
    private bool _isInitialized;

    public bool canReplaceTasks => _manager.CanReplaceTasks();

    /// <summary>Shows the screen, unless the tasks could not be started.</summary>
    public static void Open()
    {
        if (CoreManager.Instance.DailyTasksManager.chestController is not null)
            PopupManager.ShowPopup<PopupDailyTasks>().Init();
    }

    public void Init()
    {
        // A second call does nothing, so the slot views are created just once.
        if (_isInitialized)
            return;
        _manager = CoreManager.Instance.DailyTasksManager;
        for (var slot = 0; slot < _taskViews.Length; slot++)
        {
            _taskViews[slot] = DailyTaskView.Template.Instantiate(_taskViewsRoot);
            _taskViews[slot].Object.Name = $"Slot{slot}";
            _taskViews[slot].Init(null, this);
        }

        // The first slot, which is all that a newcomer has, stands in the middle.
        _taskViews[1].Object.SetAsFirstSibling();
        UpdateTaskViews();
        _chestView.Init(_manager.chestController!);
        _isInitialized = true;
    }

    /// <summary>
    /// Needs a view that holds a task, since the slot is read from its progress data. The new task
    /// goes into both _tasks and the view, and then all views are updated, not just this one.
    /// </summary>
    public void ReplaceTask(DailyTaskView view)
    {
        var slot = view.Task!.progressData.slot;
        view.Init(_tasks[slot] = _manager.ReplaceTask(view.Task, slot), this);
        Array.ForEach(_taskViews, static other => other.UpdateState());
    }

    public void TakeTaskReward(DailyTaskView view)
    {
        _manager.TakeTaskReward(view.Task);
        view.UpdateState();

        // The tick stays for a moment, so that a double click cannot reach the next task's button.
        _popupUpdateTimer.Reset();
    }

    /// <summary>
    /// The chest view gets the key first; the base class handles it only if TryContinue returns
    /// false.
    /// </summary>
    protected internal override bool Escape() => _chestView.TryContinue() || base.Escape();

    protected override void Update()
    {
        // Before Init the manager is null; the short circuit also keeps the timer from being
        // advanced until then.
        if (!_isInitialized || !_popupUpdateTimer.IsTriggered(Time.UnscaledDelta))
            return;
        UpdateTaskViews();
        _chestView.UpdateView();
    }

    private static PopupDailyTasks Build()
    {
        var (popup, root, body) = PopupWindow.Framed<PopupDailyTasks>("Popup.DailyTasks.Title", 1560, 970);
        popup._taskViewsRoot = body.AddRow("Slots", 22, DailyTaskView.Height).Anchor(Align.Top);
        popup._chestView = DailyChestView.AddTo(body, root);
        return popup;
    }

    private void UpdateTaskViews()
    {
        _manager.ForceUpdateState();
        _manager.GetCurrentTasks(_tasks);
        for (var slot = 0; slot < _taskViews.Length; slot++)
        {
            // An unchanged task, or a slot still empty, only has its state updated; a different
            // task binds the view anew.
            if (_tasks[slot] == _taskViews[slot].Task)
                _taskViews[slot].UpdateState();
            else
                _taskViews[slot].Init(_tasks[slot], this);
        }
    }
}
