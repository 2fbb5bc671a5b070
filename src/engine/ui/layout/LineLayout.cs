/*
 * Stacks a group's members along the axis given to the constructor and aligns each one separately
 * on the other axis. Measure and Arrange both take sizes from SizeOf, so what a parent is told
 * agrees with what is placed before spare room is shared out. Arrange handles one axis per call
 * and leaves the main one to ArrangeAlong.
 */
namespace Hexhold.Engine;

/// <summary>Places children one after another along an axis.</summary>
public abstract class LineLayout : LayoutGroup
{
    private readonly int _mainAxis;

    private protected LineLayout(int mainAxis) => _mainAxis = mainAxis;

    public float Spacing { get; set; }

    /// <summary>Sets the children's widths to what they prefer instead of keeping their own.</summary>
    public bool ControlWidth { get; set; }

    /// <summary>Sets the children's heights to what they prefer instead of keeping their own.</summary>
    public bool ControlHeight { get; set; }

    /// <summary>Shares spare width among all children.</summary>
    public bool ExpandWidth { get; set; }

    /// <summary>Shares spare height among all children.</summary>
    public bool ExpandHeight { get; set; }

    internal override float Measure(int axis)
    {
        var members = Members();
        var total = axis == _mainAxis ? Spacing * Math.Max(members.Count - 1, 0) : 0;
        foreach (var member in members)
            total = axis == _mainAxis ? total + SizeOf(member, axis) : MathF.Max(total, SizeOf(member, axis));
        return total + Padding.Total[axis];
    }

    internal override void Arrange(int axis)
    {
        if (axis == _mainAxis)
        {
            ArrangeAlong(axis);
            return;
        }
        // Members refills one list per group, so nothing inside this loop may call it on this
        // group again.
        foreach (var member in Members())
        {
            var size = SizeOf(member, axis);
            // Across the line, a flexible child fills the inner size, and another is only cut down
            // to it.
            if (Controls(axis))
                size = FlexOf(member, axis) > 0 ? InnerSize(axis) : MathF.Min(size, InnerSize(axis));
            Place(member, axis, StartOf(size, axis), size, Controls(axis));
        }
    }

    private void ArrangeAlong(int axis)
    {
        var needed = Measure(axis) - Padding.Total[axis];
        var members = Members();
        var flex = 0f;
        foreach (var member in members)
            flex += FlexOf(member, axis);
        // With 300 inside, children of 50 and 70, a gap of 10 and a flex of 1 each, 130 is needed
        // and 170 is spare, so the rooms become 135 and 155. If the children need more than there
        // is, the share is negative and the rooms shrink.
        var sparePerFlex = flex > 0 ? (InnerSize(axis) - needed) / flex : 0;
        var start = StartOf(flex > 0 ? InnerSize(axis) : needed, axis);
        foreach (var member in members)
        {
            var size = SizeOf(member, axis);
            var room = size + sparePerFlex * FlexOf(member, axis);
            if (Controls(axis))
                size = room;
            // A child whose size is not controlled is centred in its room instead of stretched.
            Place(member, axis, start + (room - size) / 2, size, Controls(axis));
            start += room + Spacing;
        }
    }

    private bool Controls(int axis) => axis == Layout.X ? ControlWidth : ControlHeight;

    private float SizeOf(RectObject member, int axis) =>
        Controls(axis) ? Layout.Preferred(member, axis) : Layout.OwnSize(member, axis);

    private float FlexOf(RectObject member, int axis)
    {
        var element = member.Get<LayoutElement>();
        // An explicit share, even 0, beats the group's expand setting; a negative one or a missing
        // element falls back to it.
        var own = (axis == Layout.X ? element?.FlexibleWidth : element?.FlexibleHeight) ?? -1;
        return own >= 0 ? own
            : (axis == Layout.X ? ExpandWidth : ExpandHeight) ? 1
            : 0;
    }
}
