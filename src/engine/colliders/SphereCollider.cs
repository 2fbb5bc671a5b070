/*
 * Intersects a ray with a ball whose radius follows the object's x scale alone.
 */
namespace Hexhold.Engine;

/// <summary>A ball, for picking things under a perspective camera.</summary>
public sealed class SphereCollider : Collider
{
    public Vector3 Center { get; set; }

    public float Radius { get; set; } = 0.5f;

    public override Bounds Bounds =>
        new(Object.TransformPoint(Center), new Vector3(2 * Radius * MathF.Abs(Object.WorldScale.X)));

    internal override bool Hit(Ray ray, out Vector3 point)
    {
        var ball = Bounds;
        var nearest = Vector3.Dot(ball.Center - ray.Origin, ray.Direction);
        // The square of half the chord, negative on a miss: radius 5 and a passing distance of 3
        // give 25 - 9 = 16, so the ray enters 4 before the nearest point.
        var depthSquared = ball.Extents.X * ball.Extents.X - Vector3.DistanceSquared(ray.At(nearest), ball.Center);
        point = ray.At(nearest - MathF.Sqrt(MathF.Max(depthSquared, 0)));
        return nearest >= 0 && depthSquared >= 0;
    }
}
