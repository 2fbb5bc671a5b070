namespace Hexhold.CellScrolling;

/// <summary>One view of a <see cref="CellScroller"/>, and the place in the list that it shows at present.</summary>
public sealed class Cell(CellScroller scroller, Template templateId, RectObject cellRect, Component? view)
{
    public CellScroller Scroller { get; } = scroller;
    public Template TemplateId { get; } = templateId;
    public RectObject CellRect { get; } = cellRect;

    /// <summary>Null when the template has no component of the type that the controller named.</summary>
    public Component? View { get; } = view;

    public int index { get; internal set; }
    public bool isVisible { get; internal set; } = true;
    public UISpan pos { get; private set; }
    public float size => pos.size;

    public void SetPosition(UISpan span) => pos = span;
}
