namespace Hexhold.Engine;

/// <summary>Offers an element's pointer events as events, for a layout to bind. It keeps them from the parents.</summary>
public sealed class PointerRelay
    : Component,
        IPointerDownHandler,
        IPointerUpHandler,
        IPointerClickHandler,
        IPointerEnterHandler,
        IPointerExitHandler,
        IBeginDragHandler,
        IDragHandler,
        IEndDragHandler
{
    public event Action<PointerEvent>? Down;
    public event Action<PointerEvent>? Up;
    public event Action<PointerEvent>? Click;
    public event Action<PointerEvent>? Enter;
    public event Action<PointerEvent>? Exit;
    public event Action<PointerEvent>? BeginDrag;
    public event Action<PointerEvent>? Drag;
    public event Action<PointerEvent>? EndDrag;

    /// <summary>A relay without drag listeners leaves drags to a list around it.</summary>
    internal bool TakesDrags => (BeginDrag ?? Drag ?? EndDrag) is not null;

    void IPointerDownHandler.OnPointerDown(PointerEvent e) => Down?.Invoke(e);

    void IPointerUpHandler.OnPointerUp(PointerEvent e) => Up?.Invoke(e);

    void IPointerClickHandler.OnPointerClick(PointerEvent e) => Click?.Invoke(e);

    void IPointerEnterHandler.OnPointerEnter(PointerEvent e) => Enter?.Invoke(e);

    void IPointerExitHandler.OnPointerExit(PointerEvent e) => Exit?.Invoke(e);

    void IBeginDragHandler.OnBeginDrag(PointerEvent e) => BeginDrag?.Invoke(e);

    void IDragHandler.OnDrag(PointerEvent e) => Drag?.Invoke(e);

    void IEndDragHandler.OnEndDrag(PointerEvent e) => EndDrag?.Invoke(e);
}
