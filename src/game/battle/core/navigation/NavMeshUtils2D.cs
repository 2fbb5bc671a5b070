namespace Hexhold.BattleCore;

/// <summary>The battlefield is the plane (x, y); the engine navigates on the plane (x, z).</summary>
public static class NavMeshUtils2D
{
    public static Vector3 ProjectTo3D(Vector2 point) => point.ToXZ();

    public static Vector2 ProjectTo2D(Vector3 point) => point.XZ;
}
