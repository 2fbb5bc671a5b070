/*
 * Feeds pointer drags into a PointerEventGesture, or to a hot object on the map if one takes the
 * drag at its start. The drag handlers only record changes in the gesture; Update makes it raise
 * its events, which the subscriptions from Init pass on to the cameraman. Clicks, drags and Update
 * first call CancelOperationsIfInputDisabled, so a running gesture is dropped at the next of these
 * once input is off. Subclasses decide what is clickable, what is hot and what a tap does.
 */
namespace Hexhold.WorldMap;

/// <summary>Sits on a full-screen catcher and turns its pointer events into camera gestures and taps.</summary>
public class UserInputBase
    : Component,
        IPointerDownHandler,
        IPointerClickHandler,
        IPotentialDragHandler,
        IBeginDragHandler,
        IDragHandler,
        IEndDragHandler,
        IScrollHandler
{
    private readonly PointerEventGesture _gesture = new();
    private CameramanBase? _cameraman;
    /// <summary>
    /// Decided when a drag begins with no gesture running, and kept for the drag and end events
    /// that follow.
    /// </summary>
    private bool _isPointerOverHotObject;

    public bool isUserInputEnabled { get; set; }
    public bool allowClicksWhenInputDisabled { get; set; }
    public bool isDragging => _gesture.isDragging;
    public bool isZooming => _gesture.isZooming;
    public bool isInteractableHUD => isUserInputEnabled && !isDragging;

    /// <summary>
    /// Call this once: a second call would subscribe again and send each gesture event to the
    /// camera twice.
    /// </summary>
    public void Init(CameramanBase cameraman)
    {
        _cameraman = cameraman;
        _gesture.onGestureStarted += gesture => cameraman.OnBeginDrag(gesture.midpoint);
        // A changed set of fingers shifts the midpoint at a stroke, so the camera gets a fresh
        // begin instead of a drag across that gap.
        _gesture.onGestureReformed += gesture => cameraman.OnBeginDrag(gesture.midpoint);
        _gesture.onGestureUpdated += gesture => cameraman.OnDrag(gesture.midpoint, gesture.sizeDelta);
        _gesture.onGestureFinished += gesture => cameraman.OnEndDrag(gesture.midpoint, gesture.sizeDelta);
        MultiTouchInput.enabled = true;
    }

    /// <summary>Drops a running gesture when input is off, and tells whether it is.</summary>
    public bool CancelOperationsIfInputDisabled()
    {
        if (isUserInputEnabled)
            return false;
        if (isDragging)
        {
            _gesture.Clear();
            _isPointerOverHotObject = false;
            // Clearing the gesture raises no event, so the cameraman has to be told separately.
            _cameraman?.CancelDrag();
        }
        return true;
    }

    void IPotentialDragHandler.OnPotentialDrag(PointerEvent pointer) => OnInitializePotentialDrag(pointer);

    public virtual void OnPointerDown(PointerEvent pointer) => CancelOperationsIfInputDisabled();

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        // With input off, allowClicksWhenInputDisabled alone decides; with input on, a click
        // counts only while no gesture runs.
        if (CancelOperationsIfInputDisabled() ? allowClicksWhenInputDisabled : !isDragging)
            OnPointerClickAction(pointer.PressPosition);
    }

    /// <summary>A press on bare map drags at once; one on something clickable may still become a tap.</summary>
    public virtual void OnInitializePotentialDrag(PointerEvent pointer) =>
        pointer.UseDragThreshold =
            !isDragging && (pointer.Pressed != Object || IsPointerOverClickableNonUIObject(pointer.Position));

    public virtual void OnBeginDrag(PointerEvent pointer)
    {
        if (CancelOperationsIfInputDisabled())
            return;
        if (!isDragging)
            _isPointerOverHotObject = TryHandleHotObjectUnderPointer(pointer.Position);
        if (_isPointerOverHotObject || !CanUsePointerForGesture(pointer))
            return;
        pointer.EligibleForClick = false;
        _gesture.AddPointer(pointer);
    }

    public virtual void OnDrag(PointerEvent pointer)
    {
        if (GoesToGesture(pointer))
            _gesture.UpdatePointer(pointer);
    }

    public virtual void OnEndDrag(PointerEvent pointer)
    {
        if (GoesToGesture(pointer))
            _gesture.RemovePointer(pointer);
    }

    public void OnScroll(PointerEvent pointer) => _cameraman?.HandleMouseWheel();

    /// <summary>
    /// Once a gesture runs, further fingers may join it whatever they pressed. With none running, a
    /// pointer that pressed nothing is refused.
    /// </summary>
    public bool CanUsePointerForGesture(PointerEvent pointer) =>
        isDragging
        || pointer.Pressed == Object
        || (pointer.Pressed is { } other && CanBeginDragWhenUIObjectPressed(other));

    protected virtual void OnPointerClickAction(Vector2 screenPosition) { }

    protected virtual bool IsPointerOverClickableNonUIObject(Vector2 screenPosition) => false;

    /// <summary>Lets something on the map follow the pointer in place of the camera.</summary>
    protected virtual bool TryHandleHotObjectUnderPointer(Vector2 screenPosition) => false;

    protected virtual bool CanBeginDragWhenUIObjectPressed(SceneObject pressedObject) => false;

    protected override void Update()
    {
        if (!CancelOperationsIfInputDisabled())
            _gesture.RecalculateAndFireEvents();
    }

    private bool GoesToGesture(PointerEvent pointer)
    {
        if (CancelOperationsIfInputDisabled())
            return false;
        if (!_isPointerOverHotObject)
            return CanUsePointerForGesture(pointer);
        // The result is ignored because the choice was made at the start: the pointer stays out of
        // the gesture even after it leaves the hot object.
        TryHandleHotObjectUnderPointer(pointer.Position);
        return false;
    }
}
