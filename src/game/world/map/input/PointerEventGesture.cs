/*
 * Gathers pointer changes between calls and turns them into gesture events in one step.
 * AddPointer, UpdatePointer and RemovePointer store events and set flags; RecalculateAndFireEvents
 * then works out midpoint and size, raises the event that fits and resets the flags. Until that
 * call, midpoint and size keep their former values, whereas isDragging and isZooming follow the
 * pointer list at once.
 */
namespace Hexhold.WorldMap;

/// <summary>Folds any number of dragging pointers into one gesture with a midpoint and a size.</summary>
public sealed class PointerEventGesture
{
    private readonly List<PointerEvent> _activePointers = new(10);
    /// <summary>
    /// Keeps the release events until the next recalculation, since a finished gesture has no
    /// active pointers left to take a midpoint from.
    /// </summary>
    private readonly List<PointerEvent> _removedPointers = new(10);
    /// <summary>
    /// Pointer count after the last recalculation: 0 makes the next joining pointer a start, more
    /// makes it a reform.
    /// </summary>
    private int _lastActivePointersCount;
    private bool _wasPointersAddedOrRemoved;
    private bool _wasPointersUpdated;

    public event Action<PointerEventGesture>? onGestureStarted;

    /// <summary>A finger joined or left while others stayed.</summary>
    public event Action<PointerEventGesture>? onGestureReformed;
    public event Action<PointerEventGesture>? onGestureUpdated;
    public event Action<PointerEventGesture>? onGestureFinished;

    public Vector2 midpoint { get; private set; }

    /// <summary>The spread of the fingers as a share of the screen's diagonal.</summary>
    public float size { get; private set; }

    /// <summary>Positive while the fingers close in.</summary>
    public float sizeDelta { get; private set; }

    public bool isDragging => _activePointers.Count > 0;
    public bool isZooming => _activePointers.Count > 1;

    public static int FindPointerIndex(List<PointerEvent> pointers, PointerEvent pointer)
    {
        for (var i = 0; i < pointers.Count; i++)
        {
            if (pointers[i].PointerId == pointer.PointerId)
                return i;
        }
        return -1;
    }

    public void AddPointer(PointerEvent pointer)
    {
        _activePointers.Add(pointer);
        _wasPointersAddedOrRemoved = true;
    }

    public void UpdatePointer(PointerEvent pointer)
    {
        var index = FindPointerIndex(_activePointers, pointer);
        if (index < 0)
        {
            // An unknown pointer joins here, so a finger still held down after Clear can start a
            // new gesture by moving.
            AddPointer(pointer);
            return;
        }
        _activePointers[index] = pointer;
        _wasPointersUpdated = true;
    }

    public void RemovePointer(PointerEvent pointer)
    {
        var index = FindPointerIndex(_activePointers, pointer);
        if (index < 0)
            return;
        _activePointers.RemoveAt(index);
        _removedPointers.Add(pointer);
        _wasPointersAddedOrRemoved = true;
    }

    /// <summary>Raises at most one event for all that happened since the last call.</summary>
    public void RecalculateAndFireEvents()
    {
        if (_wasPointersAddedOrRemoved && isDragging)
        {
            // A change of fingers makes size jump without a pinch, so sizeDelta is held at 0.
            Recalculate(_activePointers, withSizeDelta: false);
            (_lastActivePointersCount > 0 ? onGestureReformed : onGestureStarted)?.Invoke(this);
        }
        else if (_wasPointersAddedOrRemoved)
        {
            Recalculate(_removedPointers, withSizeDelta: true);
            onGestureFinished?.Invoke(this);
            // Clearing waits until the handlers have read the final midpoint and size.
            Clear();
        }
        else if (_wasPointersUpdated)
        {
            Recalculate(_activePointers, withSizeDelta: true);
            onGestureUpdated?.Invoke(this);
        }
        ForgetChanges();
    }

    public void Clear()
    {
        _activePointers.Clear();
        ForgetChanges();
        midpoint = Vector2.Zero;
        size = sizeDelta = 0;
    }

    private void ForgetChanges()
    {
        _removedPointers.Clear();
        _lastActivePointersCount = _activePointers.Count;
        _wasPointersAddedOrRemoved = _wasPointersUpdated = false;
    }

    private void Recalculate(List<PointerEvent> pointers, bool withSizeDelta)
    {
        midpoint = Vector2.Zero;
        foreach (var pointer in pointers)
            midpoint += pointer.Position / pointers.Count;

        // Size is twice the mean distance from the midpoint, over the diagonal: two fingers 300
        // pixels apart on a 1500-pixel diagonal give 150 * 2 / 1500 = 0.2. Closing to 150 pixels
        // gives 0.1, a sizeDelta of 0.1. One finger gives 0.
        var radius = 0f;
        foreach (var pointer in pointers)
            radius += Vector2.Distance(pointer.Position, midpoint) / pointers.Count;

        var oldSize = size;
        size = radius * 2 / ScreenPixels.diagonal;
        sizeDelta = withSizeDelta ? oldSize - size : 0;
    }
}
