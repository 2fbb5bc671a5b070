namespace Hexhold.BattleCore;

/// <summary>A finished path on the battlefield. It never changes, so any number of units may share it.</summary>
public sealed class NavMeshPath2D
{
    public NavMeshPath2D(NavPath path3D, Vector2 from, Vector2 to)
    {
        this.path3D = path3D;
        this.from = from;
        this.to = to;
        corners = new Vector2[path3D.CornerCount];
        for (var i = 0; i < corners.Length; i++)
            corners[i] = NavMeshUtils2D.ProjectTo2D(path3D[i]);
    }

    public NavPath path3D { get; }
    public Vector2[] corners { get; }
    public Vector2 from { get; }
    public Vector2 to { get; }
    public NavPathStatus status => path3D.Status;
    public Vector2 firstCornerPosition => corners is [var first, ..] ? first : Vector2.Zero;
    public Vector2 lastCornerPosition => corners is [.., var last] ? last : Vector2.Zero;
}
