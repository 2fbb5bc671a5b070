namespace Hexhold.Engine;

/// <summary>Applies layout groups and size fitters. Canvases do so late in every frame.</summary>
public static class Layout
{
    internal const int X = 0;
    internal const int Y = 1;

    /// <summary>Arranges a subtree now. Widths come first, because the height of wrapped text depends on them.</summary>
    public static void Rebuild(RectObject root)
    {
        Arrange(root, X);
        Arrange(root, Y);
    }

    /// <summary>The size that an element would like along an axis.</summary>
    internal static float Preferred(RectObject rect, int axis)
    {
        if (
            rect.Get<LayoutElement>() is { Enabled: true } element
            && (axis == X ? element.PreferredWidth : element.PreferredHeight) is >= 0 and var wish
        )
            return wish;
        if (rect.Get<LayoutGroup>() is { Enabled: true } group)
            return group.Measure(axis);
        return rect.Get<Label>() is { } label ? label.PreferredSize[axis] : rect.SizeDelta[axis];
    }

    /// <summary>The size that an element will have if its group leaves that to it.</summary>
    internal static float OwnSize(RectObject rect, int axis) =>
        rect.Get<SizeFitter>()?.Fits(axis) == true || (rect.SizeDelta[axis] == 0 && rect.Get<Label>() is not null)
            ? Preferred(rect, axis)
            : rect.SizeDelta[axis];

    internal static Vector2 With(Vector2 vector, int axis, float value) =>
        axis == X ? vector.WithX(value) : vector.WithY(value);

    private static void Arrange(SceneObject node, int axis)
    {
        LayoutGroup? group = null;
        foreach (var component in node.ComponentList)
        {
            if (component is SizeFitter fitter && fitter.Fits(axis))
                fitter.Rect.Size = With(fitter.Rect.Size, axis, Preferred(fitter.Rect, axis));
            else if (component is LayoutGroup { Enabled: true } found)
                group = found;
        }
        group?.Arrange(axis);
        foreach (var child in node.ChildList)
        {
            if (child.ActiveSelf)
                Arrange(child, axis);
        }
    }
}
