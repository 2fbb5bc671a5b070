namespace Hexhold.Workbench;

/// <summary>The lines that probes draw into the scene.</summary>
internal static class DebugLine
{
    public static LineRenderer AddTo(SceneObject parent, string name) =>
        parent.AddChild(name).Add(new LineRenderer { Color = Color.Red, SortingLayer = SortingLayer.FX });
}
