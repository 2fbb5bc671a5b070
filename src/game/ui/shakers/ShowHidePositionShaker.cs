/*
 * Slides an object between its origin and an offset from it, and tells listeners when a slide
 * starts and ends. The two commands record their direction in _isShowing, which OnArrived reads to
 * choose the end event. Listeners come in two sets: the event fields, which need _useEvents, and
 * the callbacks from SetCallbacks, which do not.
 */
namespace Hexhold.UI;

/// <summary>
/// Shows its object by sliding it to an offset (positive), and hides it by sliding it back (negative).
/// </summary>
public sealed class ShowHidePositionShaker : VectorShaker
{
    internal Vector3 _localOffset;
    internal EaseParameters _showEase = new();
    internal EaseParameters _hideEase = new();

    /// <summary>Switches on the four show and hide events below.</summary>
    internal bool _useEvents;
    internal Action? _onShowStart;
    internal Action? _onShowEnd;
    internal Action? _onHideStart;
    internal Action? _onHideEnd;
    internal Action? _onEnable;
    internal Action? _onDisable;

    private (Action? ShowStart, Action? ShowEnd, Action? HideStart, Action? HideEnd) _callbacks;
    private bool _isShowing;

    protected override Vector3 Current
    {
        get => Object.LocalPosition;
        set => Object.LocalPosition = value;
    }

    protected override void OnEnable() => _onEnable?.Invoke();

    protected override void OnDisable()
    {
        // Puts the object back at Origin before _onDisable runs. A slide cut off here announces no
        // end.
        Stop();
        _onDisable?.Invoke();
    }

    public override void ShakePositive()
    {
        base.ShakePositive();
        _isShowing = true;
        // Announced before the target is worked out, so a listener can still change the origin or
        // offset for this slide.
        Announce(_onShowStart, _callbacks.ShowStart);
        Move(Origin, Origin + _localOffset, _showEase);
    }

    public override void ShakeNegative()
    {
        base.ShakeNegative();
        _isShowing = false;
        Announce(_onHideStart, _callbacks.HideStart);
        // A hide starts from the current position and so takes over a half-finished show without a
        // jump, while a show starts from Origin.
        Move(Current, Origin, _hideEase);
    }

    /// <summary>
    /// Without immediate, the object stays where it is until a later command uses the new origin.
    /// </summary>
    public ShowHidePositionShaker SetOriginPosition(Vector3 localPosition, bool immediate)
    {
        Origin = localPosition;
        if (immediate)
            Current = localPosition;
        return this;
    }

    public ShowHidePositionShaker SetTargetOffset(Vector3 localOffset)
    {
        _localOffset = localOffset;
        return this;
    }

    /// <summary>
    /// Replaces all four at once, so passing null drops an earlier callback.
    /// </summary>
    public ShowHidePositionShaker SetCallbacks(
        Action? onShowStart,
        Action? onShowEnd,
        Action? onHideStart,
        Action? onHideEnd
    )
    {
        _callbacks = (onShowStart, onShowEnd, onHideStart, onHideEnd);
        return this;
    }

    protected override void OnArrived()
    {
        if (_isShowing)
            Announce(_onShowEnd, _callbacks.ShowEnd);
        else
            Announce(_onHideEnd, _callbacks.HideEnd);
    }

    private void Announce(Action? templateEvent, Action? callback)
    {
        if (_useEvents)
            templateEvent?.Invoke();
        callback?.Invoke();
    }
}
