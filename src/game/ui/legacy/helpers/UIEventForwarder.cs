/*
 * Hands each event to Forward, with the flag for its kind and a delegate that calls the matching
 * method. Forward asks Pointer for a receiver, starting at the parent, and delivers the event to
 * the handlers on it. With only ForwardDragEvents set, a list above can be dragged from a button
 * while clicks stay with the button.
 */
namespace Hexhold.UI;

/// <summary>
/// Passes the pointer events that stop at its object on to the parent, so that a list scrolls from its buttons.
/// </summary>
public sealed class UIEventForwarder
    : Component,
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
    public bool ForwardPointerEvents;
    public bool ForwardDragEvents;

    /// <summary>
    /// The delegate is static and gets the handler and the event as arguments, so no closure is
    /// allocated for each event.
    /// </summary>
    public void OnPointerEnter(PointerEvent e) =>
        Forward<IPointerEnterHandler>(ForwardPointerEvents, e, static (h, e) => h.OnPointerEnter(e));

    public void OnPointerExit(PointerEvent e) =>
        Forward<IPointerExitHandler>(ForwardPointerEvents, e, static (h, e) => h.OnPointerExit(e));

    public void OnPointerDown(PointerEvent e) =>
        Forward<IPointerDownHandler>(ForwardPointerEvents, e, static (h, e) => h.OnPointerDown(e));

    public void OnPointerUp(PointerEvent e) =>
        Forward<IPointerUpHandler>(ForwardPointerEvents, e, static (h, e) => h.OnPointerUp(e));

    public void OnPointerClick(PointerEvent e) =>
        Forward<IPointerClickHandler>(ForwardPointerEvents, e, static (h, e) => h.OnPointerClick(e));

    public void OnPotentialDrag(PointerEvent e) =>
        Forward<IPotentialDragHandler>(ForwardDragEvents, e, static (h, e) => h.OnPotentialDrag(e));

    public void OnBeginDrag(PointerEvent e) =>
        Forward<IBeginDragHandler>(ForwardDragEvents, e, static (h, e) => h.OnBeginDrag(e));

    public void OnDrag(PointerEvent e) => Forward<IDragHandler>(ForwardDragEvents, e, static (h, e) => h.OnDrag(e));

    public void OnEndDrag(PointerEvent e) =>
        Forward<IEndDragHandler>(ForwardDragEvents, e, static (h, e) => h.OnEndDrag(e));

    /// <summary>
    /// A drop goes by the drag flag, not by the pointer flag.
    /// </summary>
    public void OnDrop(PointerEvent e) => Forward<IDropHandler>(ForwardDragEvents, e, static (h, e) => h.OnDrop(e));

    private void Forward<T>(bool isForwarded, PointerEvent e, Action<T, PointerEvent> deliver)
        where T : class
    {
        if (!isForwarded || Object.Parent == null)
            return;
        // Comes before the search for a receiver, so a press that has turned into a drag loses its
        // click even if nothing above handles the event.
        if (e.IsDragging)
            e.EligibleForClick = false;
        if (Pointer.HandlerOf<T>(Object.Parent) is not { } receiver)
            return;
        foreach (var handler in receiver.GetAll<T>())
        {
            // One object may carry several handlers of the same kind, and each gets the event
            // unless it is disabled or inactive.
            if (handler is Component { IsActiveAndEnabled: true })
                deliver(handler, e);
        }
    }
}
