namespace Hexhold.Engine;

/// <summary>A flat shape in its object's x-y plane.</summary>
public abstract class Collider2D : Collider
{
    /// <summary>Shifts the shape from the object.</summary>
    public Vector2 Offset { get; set; }

    public override Bounds Bounds => Bounds.Around(new Rect(Extent.Min + Offset, Extent.Size), Object.ToWorld);

    /// <summary>The rectangle around the shape, before the offset.</summary>
    private protected abstract Rect Extent { get; }

    /// <summary>Whether a point of the world lies in the shape.</summary>
    public bool OverlapPoint(Vector2 point) => Covers(point.ToVector3(Position.Z));

    internal override bool Hit(Ray ray, out Vector3 point) =>
        ray.HitPlane(Position, Object.Forward, out point) && Covers(point);

    private protected abstract bool Contains(Vector2 local);

    private bool Covers(Vector3 world) => Contains(Object.InverseTransformPoint(world).XY - Offset);
}
