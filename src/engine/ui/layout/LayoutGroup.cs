namespace Hexhold.Engine;

/// <summary>Places the active children of its rectangle, from the top left.</summary>
public abstract class LayoutGroup : Component
{
    private readonly List<RectObject> _members = [];

    public Padding Padding { get; set; }

    /// <summary>Where the children go when they leave room.</summary>
    public Align Alignment { get; set; } = Align.Center;

    /// <summary>The size that the children need along an axis, padding included.</summary>
    internal abstract float Measure(int axis);

    internal abstract void Arrange(int axis);

    private protected List<RectObject> Members()
    {
        _members.Clear();
        foreach (var child in Object.ChildList)
        {
            if (child is RectObject { ActiveSelf: true } rect && rect.Get<LayoutElement>() is not { Ignore: true })
                _members.Add(rect);
        }
        return _members;
    }

    private protected float InnerSize(int axis) => Rect.Size[axis] - Padding.Total[axis];

    /// <summary>The distance from the left or top edge at which something of that size starts.</summary>
    private protected float StartOf(float size, int axis) =>
        axis == Layout.X
            ? Padding.Left + (InnerSize(axis) - size) * Alignment.Share.X
            : Padding.Top + (InnerSize(axis) - size) * (1 - Alignment.Share.Y);

    private protected static void Place(RectObject child, int axis, float start, float size, bool resize)
    {
        child.AnchorMin = child.AnchorMax = Vector2.UnitY;
        if (resize)
            child.SizeDelta = Layout.With(child.SizeDelta, axis, size);
        // A label without a size is a point, which must lie where its text is aligned.
        var pivot =
            !resize && child.SizeDelta[axis] == 0 && child.Get<Label>() is { } label ? label.Align.Share : child.Pivot;
        var position = axis == Layout.X ? start + size * pivot.X : -start - size * (1 - pivot.Y);
        child.AnchoredPosition = Layout.With(child.AnchoredPosition, axis, position);
    }
}
