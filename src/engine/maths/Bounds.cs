namespace Hexhold.Engine;

/// <summary>An axis-aligned box.</summary>
public record struct Bounds(Vector3 Center, Vector3 Size)
{
    public readonly Vector3 Extents => Size / 2;
    public readonly Vector3 Min => Center - Extents;
    public readonly Vector3 Max => Center + Extents;

    /// <summary>The box around a rectangle after a transformation.</summary>
    public static Bounds Around(Rect rect, in Matrix4x4 transform)
    {
        var across = Vector3.TransformNormal(new Vector3(rect.Width, 0, 0), transform);
        var up = Vector3.TransformNormal(new Vector3(0, rect.Height, 0), transform);
        return new Bounds(Vector3.Transform(rect.Center.ToVector3(), transform), Vector3.Abs(across) + Vector3.Abs(up));
    }

    /// <summary>Whether the point lies inside or on the surface.</summary>
    public readonly bool Contains(Vector3 point) => Vector3.LessThanOrEqualAll(Vector3.Abs(point - Center), Extents);
}
