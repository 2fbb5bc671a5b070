/*
 * Receives the pointer and drag events of a UI element, reports them to the tutorial and can pass
 * them on to a handler further up. Each event callback goes through Handle, which reports first
 * and forwards second, each step under flags of its own. The lifetime callbacks only report. An
 * event's group, held in the upper half of its type value, decides which flags apply.
 */
namespace Hexhold.Tutoring;

/// <summary>
/// Marks an element of a screen and can report what happens to it. It takes the element's drags from any list around it,
/// so it removes itself when there is no tutorial.
/// </summary>
public sealed class TutorMarkedUIObject
    : MarkedObject,
        IPointerEnterHandler,
        IPointerExitHandler,
        IPointerDownHandler,
        IPointerUpHandler,
        IPointerClickHandler,
        IPotentialDragHandler,
        IBeginDragHandler,
        IDragHandler,
        IEndDragHandler,
        IDropHandler
{
    /// <summary>
    /// Masks out the single event and leaves its group: 0x00020003 would become 0x00020000.
    /// </summary>
    private const uint GroupBits = 0xffff0000;

    public bool SendPointerEvents;
    public bool ForwardPointerEvents;
    public bool SendDragEvents;
    public bool ForwardDragEvents;
    public bool SendComponentEvents;

    /// <summary>Forwards also while the tutorial is active.</summary>
    public bool AlwaysForwardEvents;

    /// <summary>Adds a marker that holds its name for as long as it is shown.</summary>
    public static TutorMarkedUIObject AddTo(SceneObject element, string name = "") =>
        element.Add(
            new TutorMarkedUIObject
            {
                UniqueName = name,
                Register = RegTypes.OnEachEnable,
                Unregister = UnregTypes.OnEachDisable,
            }
        );

    /// <summary>While the tutorial runs, names and enables the marker inside a view, or with no name disables it.</summary>
    public static TutorMarkedUIObject? Mark(Component view, string? name, string errorWhenAbsent)
    {
        // Outside a tutorial an absent marker is not an error, so this returns before the search
        // and its log.
        if (!Tutor.isTutorActive)
            return null;
        var marker = view.GetInChildren<TutorMarkedUIObject>(includeInactive: true);
        if (marker is null)
            Log.Error(errorWhenAbsent);
        // The name is set before enabling, so a marker that registers on enable does not come up
        // under its previous name.
        if (name is not null)
            marker?.SetName(name);
        marker?.Enabled = name is not null;
        return marker;
    }

    /// <summary>
    /// During a tutorial events stop at this element by default, so a list around it does not
    /// scroll along.
    /// </summary>
    public bool CanForwardEvents() => AlwaysForwardEvents || !Tutor.isTutorActive;

    public void SendEventToTutor(TutorEventTypes type, PointerEvent? eventData)
    {
        // An event from a group not listed here is never sent.
        var isWanted = GroupOf(type) switch
        {
            TutorEventGroups.UIPointer => SendPointerEvents,
            TutorEventGroups.UIDrag => SendDragEvents,
            TutorEventGroups.Lifetime => SendComponentEvents,
            _ => false,
        };
        if (isWanted)
            TutorEventManager.Dispatch(type, Marker, eventData);
    }

    /// <summary>Hands the event to the nearest object above that takes its kind, and returns that object.</summary>
    public SceneObject? ForwardEvent<THandler>(PointerEvent e, Action<THandler, PointerEvent> send)
        where THandler : class
    {
        if (!CanForwardEvents() || Object.Parent is null)
            return null;

        // A drag takes away the event's eligibility for a click, and &= can never give it back.
        e.EligibleForClick &= !e.IsDragging;
        // The search starts at the parent, because this component implements the same interfaces
        // and would otherwise find itself.
        var receiver = Pointer.HandlerOf<THandler>(Object.Parent);
        foreach (var handler in receiver?.GetAll<THandler>() ?? [])
        {
            // Disabled handlers are skipped, yet their object is still returned, so a result does
            // not prove that anything handled the event. Null means that forwarding was barred or
            // no receiver was found.
            if (handler is Component { IsActiveAndEnabled: true })
                send(handler, e);
        }
        return receiver;
    }

    /// <summary>
    /// The type argument names the interface to look for above, and the lambda calls the matching
    /// method on each handler found there. The other event callbacks follow the same pattern.
    /// </summary>
    public void OnPointerEnter(PointerEvent e) =>
        Handle<IPointerEnterHandler>(TutorEventTypes.UIPointerEnter, e, static (to, e) => to.OnPointerEnter(e));

    public void OnPointerExit(PointerEvent e) =>
        Handle<IPointerExitHandler>(TutorEventTypes.UIPointerExit, e, static (to, e) => to.OnPointerExit(e));

    public void OnPointerDown(PointerEvent e) =>
        Handle<IPointerDownHandler>(TutorEventTypes.UIPointerDown, e, static (to, e) => to.OnPointerDown(e));

    public void OnPointerUp(PointerEvent e) =>
        Handle<IPointerUpHandler>(TutorEventTypes.UIPointerUp, e, static (to, e) => to.OnPointerUp(e));

    public void OnPointerClick(PointerEvent e) =>
        Handle<IPointerClickHandler>(TutorEventTypes.UIPointerClick, e, static (to, e) => to.OnPointerClick(e));

    public void OnPotentialDrag(PointerEvent e) =>
        Handle<IPotentialDragHandler>(TutorEventTypes.UIDragInitialize, e, static (to, e) => to.OnPotentialDrag(e));

    public void OnBeginDrag(PointerEvent e) =>
        Handle<IBeginDragHandler>(TutorEventTypes.UIDragBegin, e, static (to, e) => to.OnBeginDrag(e));

    public void OnDrag(PointerEvent e) =>
        Handle<IDragHandler>(TutorEventTypes.UIDrag, e, static (to, e) => to.OnDrag(e));

    public void OnEndDrag(PointerEvent e) =>
        Handle<IEndDragHandler>(TutorEventTypes.UIDragEnd, e, static (to, e) => to.OnEndDrag(e));

    public void OnDrop(PointerEvent e) =>
        Handle<IDropHandler>(TutorEventTypes.UIDrop, e, static (to, e) => to.OnDrop(e));

    protected override void OnCreate()
    {
        // Returns before the base call, so without a tutorial neither the base class's creation
        // step nor the ComponentStart report takes place.
        if (!Tutor.isTutorActive)
        {
            Enabled = false;
            Destroy();
            return;
        }
        base.OnCreate();
        SendEventToTutor(TutorEventTypes.ComponentStart, null);
    }

    protected override void OnEnable()
    {
        // The base class goes first here and in the callbacks below, so the tutor is told after
        // the marker's own work is done.
        base.OnEnable();
        SendEventToTutor(TutorEventTypes.ComponentEnable, null);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        SendEventToTutor(TutorEventTypes.ComponentDisable, null);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        SendEventToTutor(TutorEventTypes.ComponentDestroy, null);
    }

    private static TutorEventGroups GroupOf(TutorEventTypes type) => (TutorEventGroups)((uint)type & GroupBits);

    private void Handle<THandler>(TutorEventTypes type, PointerEvent e, Action<THandler, PointerEvent> send)
        where THandler : class
    {
        SendEventToTutor(type, e);
        // Reporting does not depend on this choice: an event can be sent, forwarded, both or
        // neither. ForwardEvent still checks whether the tutorial's state allows it.
        if (GroupOf(type) == TutorEventGroups.UIDrag ? ForwardDragEvents : ForwardPointerEvents)
            ForwardEvent(e, send);
    }
}
