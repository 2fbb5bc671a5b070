namespace Hexhold.Engine;

/// <summary>Turns the mouse into events on the interface. Hovering only highlights: game code sees a finger.</summary>
public static class Pointer
{
    /// <summary>The longest time between the two presses of a double click; Windows and macOS allow as much.</summary>
    private const float DoubleClickSeconds = 0.5f;

    /// <summary>How far a hand slips between them.</summary>
    private const float Slip = 30;

    /// <summary>Whoever still clicks this long after a change under the mouse has noticed it, and means what lies there.</summary>
    private const float NoticeSeconds = 0.8f;

    /// <summary>What comes up during a longer frame is seen only after it, so no more of it counts.</summary>
    private const float LongestGlance = 0.1f;

    private static readonly List<Canvas> _canvases = [];
    private static readonly List<SceneObject> _hits = [];
    private static readonly List<SceneObject> _entered = [];
    private static PointerEvent _event = new();
    private static SceneObject? _clicked;
    private static Vector2 _lastPlace;
    private static float _sinceLastPress = float.MaxValue;
    private static SceneObject? _underMouse;
    private static float _sinceChange;

    /// <summary>While false, the interface gets no new presses.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>The pixels that a press must move to become a drag.</summary>
    public static float DragThreshold { get; set; } = 10;

    /// <summary>The control under the mouse.</summary>
    public static Selectable? HoveredControl { get; private set; }

    /// <summary>
    /// Whether the last press was the second half of a double click, or a later one of such a run. It belongs to what the
    /// first pressed; if something else lies there by now, nothing gets it.
    /// </summary>
    public static bool IsDoubleClick { get; private set; }

    /// <summary>Whether the last press followed another as fast as in a double click, however long that has been going on.</summary>
    public static bool IsHurried { get; private set; }

    /// <summary>Whether the interface was under the mouse when this frame's events were sent.</summary>
    public static bool IsOverUi() => _event.Hit is not null;

    /// <summary>Replaces the list's content with the elements under a screen point, the frontmost first.</summary>
    public static void RaycastAll(Vector2 screenPoint, List<SceneObject> hits)
    {
        hits.Clear();
        _canvases.Clear();
        foreach (var canvas in Canvas.Running)
        {
            if (canvas.ReceivesInput && canvas.EventCamera is not { IsActiveAndEnabled: false })
                _canvases.Add(canvas);
        }
        _canvases.Sort(static (a, b) => RankOf(b).CompareTo(RankOf(a)));
        foreach (var canvas in _canvases)
            canvas.Raycast(screenPoint, hits);
    }

    /// <summary>The frontmost element under a screen point.</summary>
    public static SceneObject? Raycast(Vector2 screenPoint)
    {
        RaycastAll(screenPoint, _hits);
        return _hits.Count > 0 ? _hits[0] : null;
    }

    /// <summary>The nearest object, from this one upwards, that would get events of a kind.</summary>
    public static SceneObject? HandlerOf<T>(SceneObject? node)
        where T : class
    {
        for (; node is not null; node = node.Parent)
        {
            foreach (var component in node.ComponentList)
            {
                var declines = IsDragEvent(typeof(T)) && component is PointerRelay { TakesDrags: false };
                if (component is T && component.IsActiveAndEnabled && !declines)
                    return node;
            }
        }
        return null;
    }

    /// <summary>Whether a press there and now would be the second half of a double click.</summary>
    public static bool WouldDoubleClick(Vector2 screenPoint) => WouldHurry(screenPoint) && _sinceChange < NoticeSeconds;

    /// <summary>Tells that the last press was a drag to what lies beneath the interface, and no half of a double click.</summary>
    public static void ForgetPress() => _sinceLastPress = float.MaxValue;

    internal static void Step()
    {
        var e = _event;
        (e.Position, e.Delta, e.Scroll) = (Input.MousePosition, Input.MouseDelta, Input.Wheel);
        e.Hit = Raycast(e.Position);
        Watch(PressedBy(e.Hit) ?? e.Hit);
        if (Input.MouseDown)
            TellDoubleClick(e.Position);
        var target = Enabled ? e.Hit : null;
        Hover(HandlerOf<Selectable>(target)?.Get<Selectable>());

        if (Input.TouchCount > 0)
            Enter(target);
        if (Input.MouseDown)
            Press(e, target);
        else if (Input.TouchCount > 0 && e.Delta != Vector2.Zero)
            Drag(e);
        if (Input.MouseUp)
            Release(e, target);
        if (e.Scroll != 0)
            Send<IScrollHandler>(HandlerOf<IScrollHandler>(target), static (handler, e) => handler.OnScroll(e));
    }

    internal static void Reset()
    {
        _entered.Clear();
        (_event, HoveredControl, Enabled, DragThreshold) = (new PointerEvent(), null, true, 10);
        (_sinceLastPress, IsDoubleClick, IsHurried) = (float.MaxValue, false, false);
    }

    private static bool IsDragEvent(Type handler) =>
        handler == typeof(IBeginDragHandler) || handler == typeof(IDragHandler) || handler == typeof(IEndDragHandler);

    private static (float, int, int, int) RankOf(Canvas canvas) =>
        (canvas.EventCamera?.Depth ?? float.MaxValue, (int)canvas.SortingLayer, canvas.SortingOrder, canvas.Id);

    private static void Hover(Selectable? control)
    {
        var former = HoveredControl;
        if (control == former)
            return;
        HoveredControl = control;
        former.OrNull()?.RefreshState();
        control?.RefreshState();
    }

    private static void Enter(SceneObject? target)
    {
        for (var i = _entered.Count - 1; i >= 0; i--)
        {
            var node = _entered[i];
            if (IsWithin(target, node))
                continue;
            _entered.RemoveAt(i);
            Send<IPointerExitHandler>(node, static (handler, e) => handler.OnPointerExit(e));
        }
        for (var node = target; node is not null && !_entered.Contains(node); node = node.Parent)
        {
            _entered.Add(node);
            Send<IPointerEnterHandler>(node, static (handler, e) => handler.OnPointerEnter(e));
        }
    }

    private static bool IsWithin(SceneObject? node, SceneObject ancestor) =>
        node is not null && (node == ancestor || IsWithin(node.Parent, ancestor));

    private static void Watch(SceneObject? target)
    {
        var glance = MathF.Min(Time.UnscaledDelta, LongestGlance);
        _sinceLastPress += glance;
        _sinceChange = target == _underMouse ? _sinceChange + glance : 0;
        _underMouse = target;
    }

    private static bool WouldHurry(Vector2 screenPoint) =>
        _sinceLastPress < DoubleClickSeconds && Vector2.Distance(screenPoint, _lastPlace) < Slip;

    private static void TellDoubleClick(Vector2 place)
    {
        // What was withheld as part of a double click stays one when it begins.
        if (!Input.IsBelatedPress)
            (IsHurried, IsDoubleClick) = (WouldHurry(place), WouldDoubleClick(place));
        if (!IsDoubleClick)
            (_clicked, _sinceChange) = (_underMouse, 0);
        else if (_underMouse != _clicked && !Input.IsBelatedPress)
            Input.WithholdPress();
        (_lastPlace, _sinceLastPress) = (place, 0);
    }

    private static SceneObject? PressedBy(SceneObject? hit) =>
        HandlerOf<IPointerDownHandler>(hit) ?? HandlerOf<IPointerClickHandler>(hit);

    private static void Press(PointerEvent e, SceneObject? target)
    {
        // A press that was withheld has slipped, and may drag what it hit, but not click it.
        (e.PressPosition, e.EligibleForClick) = (e.Position, !Input.IsBelatedPress);
        (e.IsDragging, e.UseDragThreshold) = (false, true);
        e.Pressed = PressedBy(target);
        e.Dragged = HandlerOf<IDragHandler>(target);
        Send<IPointerDownHandler>(e.Pressed, static (handler, e) => handler.OnPointerDown(e));
        Send<IPotentialDragHandler>(e.Dragged, static (handler, e) => handler.OnPotentialDrag(e));
    }

    private static void Drag(PointerEvent e)
    {
        if (
            e.Dragged is null
            || (!e.IsDragging && e.UseDragThreshold && Vector2.Distance(e.Position, e.PressPosition) < DragThreshold)
        )
            return;
        if (!e.IsDragging)
        {
            Send<IBeginDragHandler>(e.Dragged, static (handler, e) => handler.OnBeginDrag(e));
            e.IsDragging = true;
        }
        // Dragging a list ends the press on the button inside it.
        if (e.Pressed is not null && e.Pressed != e.Dragged)
        {
            Send<IPointerUpHandler>(e.Pressed, static (handler, e) => handler.OnPointerUp(e));
            (e.Pressed, e.EligibleForClick) = (null, false);
        }
        Send<IDragHandler>(e.Dragged, static (handler, e) => handler.OnDrag(e));
    }

    private static void Release(PointerEvent e, SceneObject? target)
    {
        var clicked = HandlerOf<IPointerClickHandler>(target);
        var isClick = clicked is not null && clicked == HandlerOf<IPointerClickHandler>(e.Pressed);
        Send<IPointerUpHandler>(e.Pressed, static (handler, e) => handler.OnPointerUp(e));
        isClick &= e.EligibleForClick;
        if (isClick)
            Send<IPointerClickHandler>(clicked, static (handler, e) => handler.OnPointerClick(e));
        else if (e.IsDragging)
            Send<IDropHandler>(HandlerOf<IDropHandler>(target), static (handler, e) => handler.OnDrop(e));
        if (e.IsDragging)
            Send<IEndDragHandler>(e.Dragged, static (handler, e) => handler.OnEndDrag(e));

        // A drag is no half of a double click, but a click that slipped within its button is.
        if ((e.IsDragging || !isClick) && Vector2.Distance(e.Position, e.PressPosition) >= DragThreshold)
            ForgetPress();
        (e.Pressed, e.Dragged, e.IsDragging, e.EligibleForClick) = (null, null, false, false);
        Enter(null);
    }

    private static void Send<T>(SceneObject? node, Action<T, PointerEvent> send)
        where T : class
    {
        // The handlers are chosen first: one of them may close the element, and a click sound must still play.
        if (node is not { IsActive: true } || node.Get<T>() is null)
            return;
        foreach (
            var component in node.ComponentList.FindAll(static component =>
                component is T && component.IsActiveAndEnabled
            )
        )
        {
            try
            {
                send((T)(object)component, _event);
            }
            catch (Exception exception)
            {
                Log.Exception(exception);
            }
        }
    }
}
