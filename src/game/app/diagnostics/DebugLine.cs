namespace Hexhold.App;

/// <summary>The lines that development aids draw over the scene.</summary>
internal static class DebugLine
{
    // Without a delay the line would be gone before its frame is drawn.
    private const float Instant = 0.001f;

    /// <summary>A line that stays as long as its parent; red unless a colour is given.</summary>
    public static LineRenderer AddTo(SceneObject? parent, string name, Color? color = null) =>
        SceneObject
            .Create(name, parent)
            .Add(new LineRenderer { Color = color ?? Color.Red, SortingLayer = SortingLayer.Overlay });

    /// <summary>Shows a line for one frame.</summary>
    public static void Draw(Vector3 from, Vector3 to, Color color)
    {
        var line = AddTo(null, nameof(DebugLine), color);
        line.SetPoints(from, to);
        line.Object.Destroy(Instant);
    }
}
