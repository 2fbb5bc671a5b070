namespace Hexhold.Engine;

/// <summary>A half-line; the direction has unit length.</summary>
public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;

    /// <summary>Where the ray meets a plane; false when it runs parallel or away.</summary>
    public bool HitPlane(Vector3 point, Vector3 normal, out Vector3 hit)
    {
        var approach = Vector3.Dot(Direction, normal);
        var distance = MathF.Abs(approach) < 1e-6f ? -1 : Vector3.Dot(point - Origin, normal) / approach;
        hit = distance < 0 ? Origin : At(distance);
        return distance >= 0;
    }
}
