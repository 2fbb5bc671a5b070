/*
 * Drives an award button from the timer of one item. OnTimerComplete picks the item up, UpdateItem
 * reads its timer again on inventory updates, and LateUpdate writes the time left. OnStartWait and
 * OnReady set the animator's flags, whose states call Look. Until an item has been picked up, a
 * click does nothing.
 */
namespace Hexhold.Items;

/// <summary>The button of an award that ripens: grey while its timer runs, and pulsing once it is ready.</summary>
public sealed class SupportTimerView : Component
{
    public static readonly Template<SupportTimerView> Template = new(Build);

    private Label _labelTime = null!;
    private Image _icon = null!;
    private SceneObject _shine = null!;
    private Animator _animator = null!;
    private Item? _item;
    private ItemParam? _param;
    private Countdown _timeLeft;

    public bool isReady { get; private set; }

    /// <summary>
    /// Negative time reads as zero, which matters because TimerManager can step a timer slightly
    /// below 0.
    /// </summary>
    public static string ConvertToTimer(float seconds) => Helper.ConvertDateTo_HHMMSS(MathF.Max(seconds, 0));

    public void OnTimerComplete(Item item)
    {
        // The event also brings items that are no awards; only one with a Reward parameter is
        // taken.
        if (item.GetParam(ParamType.Reward) is null)
            return;
        _item = item;
        OnReady();
    }

    public void OnReady()
    {
        // The opposite flag is lowered first, so that "timer" and "ready" are not both raised.
        _animator.SetBool("timer", false);
        _animator.SetBool("ready", true);
        isReady = true;
    }

    public void OnStartWait()
    {
        _animator.SetBool("ready", false);
        _animator.SetBool("timer", true);
        isReady = false;
    }

    public void UpdateItem()
    {
        _animator.SetBool("isLoad", _item is not null);
        // Read anew in case the item's parameter was replaced. A value of 12 waits and 0 is ready;
        // without a timer, the flags and isReady stay as they were.
        _param = _item?.GetParam(ParamType.Timer);
        if (_param is { value: > 0 })
            OnStartWait();
        else if (_param is not null)
            OnReady();
    }

    public void OnClick()
    {
        if (_item is not null)
            PopupManager.ShowPopup<PopupBattleSupport>().Init(_item);
    }

    protected override void OnCreate()
    {
        InventoryEvents.TimerItemComplete.Subscribe(OnTimerComplete);
        InventoryEvents.InventoryUpdate.Subscribe(UpdateItem);
    }

    protected override void LateUpdate()
    {
        if (_param is not null && _timeLeft.Changed(_param.valueFloat))
            _labelTime.Text = ConvertToTimer(_param.valueFloat);
    }

    private static SupportTimerView Build()
    {
        var root = new RectObject("Support").Sized(200, 200);
        var view = root.Add(new SupportTimerView { _shine = root.AddShine(240).At(0, 14) });
        view._icon = root.AddRoundButton("Award", "icons/crate", view.OnClick, 132).At(0, 14).Icon;
        view._labelTime = root.AddValue("Time", "", TextStyle.Light, 180).At(0, -74);
        view._animator = root.Add(new Animator { Unscaled = true })
            .AddState("Waiting", () => view.Look(isRipe: false))
            .AddState("Ready", () => view.Look(isRipe: true))
            .OnBool("timer", "Waiting")
            .OnBool("ready", "Ready")
            .OnBool("isLoad", whenFalse: "Waiting");
        view.Look(isRipe: false);
        return view;
    }

    private Tween? Look(bool isRipe)
    {
        _shine.SetActive(isRipe);
        (_icon.Material, _icon.Object.LocalScale) = (isRipe ? null : Material.Grey, Vector3.One);
        // The scale was just reset to one, so a broken-off pulse leaves no trace. When ripe, the
        // icon grows to 1.15 in half a second and shrinks back, without end.
        return isRipe ? _icon.Object.TweenScale(1.15f, 0.5f).SetLoops(-1, LoopType.Yoyo) : null;
    }
}
