namespace Hexhold.BattleCore;

/// <summary>The battle's pointer as streams, all silenced by one flag while the battle is paused or over.</summary>
public sealed class ReactiveInput : Component
{
    public const bool MULTI_TOUCH_SUPPORT = true;

    public ReactiveInput()
    {
        everyUpdate = Streams.EveryLateUpdate.Where(_ => isActiveInput && IsActiveAndEnabled);
        onDownScreenPosition = PointerWhen(() => Input.MouseDown).Where(PassesFilter);
        onHoldScreenPosition = PointerWhen(() => Input.MouseHeld);
        onUpScreenPosition = PointerWhen(() => Input.MouseUp);
        onDownWorldPosition = onDownScreenPosition.Select(ToWorld);
        onHoldWorldPosition = onHoldScreenPosition.Select(ToWorld);
        onUpWorldPosition = onUpScreenPosition.Select(ToWorld);
    }

    /// <summary>Converts screen to world positions; the main camera unless the scene sets another.</summary>
    public Camera? additionalCamera { get; set; }

    public Observable<Nothing> everyUpdate { get; }
    public Observable<Vector3> onDownScreenPosition { get; }
    public Observable<Vector3> onHoldScreenPosition { get; }
    public Observable<Vector3> onUpScreenPosition { get; }
    public Observable<Vector3> onDownWorldPosition { get; }
    public Observable<Vector3> onHoldWorldPosition { get; }
    public Observable<Vector3> onUpWorldPosition { get; }

    public bool isActiveInput { get; set; } = true;

    /// <summary>Decides where a press may start. Holding and releasing are never filtered.</summary>
    public IRaycastFilter? raycastFilter { get; set; }

    protected override void OnCreate()
    {
        MultiTouchInput.enabled = MULTI_TOUCH_SUPPORT;
        Log.Info($"Input active: {isActiveInput}");
    }

    private Observable<Vector3> PointerWhen(Func<bool> isDue) =>
        everyUpdate.Where(_ => isDue()).Select(_ => new Vector3(Input.MousePosition.X, Input.MousePosition.Y, 0f));

    private bool PassesFilter(Vector3 position) => raycastFilter?.Accepts(position.XY, Camera.Main) ?? true;

    private Vector3 ToWorld(Vector3 position) => (additionalCamera ?? Camera.Main)!.ScreenToWorldPoint(position);
}
