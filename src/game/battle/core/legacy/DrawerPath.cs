namespace Hexhold.BattleCore;

/// <summary>A development aid that draws a path as a chain of line pieces, each one unit long along its z axis.</summary>
public sealed class DrawerPath : Component
{
    public Template<SceneObject> _prefLine = null!;
    public SceneObject _rootLines = null!;

    public void DrawPath(NavPath path)
    {
        Clear();
        for (var i = 1; i < path.CornerCount; i++)
        {
            var piece = _prefLine.Instantiate(path[i - 1], _rootLines);
            piece.LookAt(path[i]);
            piece.LocalScale = new Vector3(1f, 1f, Vector3.Distance(path[i - 1], path[i]));
        }
    }

    public void Clear()
    {
        foreach (var piece in _rootLines.Children.ToList())
            piece.DestroyNow();
    }
}
