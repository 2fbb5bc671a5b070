namespace Hexhold.Engine;

/// <summary>A circle; an ellipse on an unevenly scaled object.</summary>
public sealed class CircleCollider2D : Collider2D
{
    public float Radius { get; set; } = 0.5f;

    private protected override Rect Extent => new(-Radius, -Radius, 2 * Radius, 2 * Radius);

    private protected override bool Contains(Vector2 local) => local.LengthSquared() <= Radius * Radius;
}
