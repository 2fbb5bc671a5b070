/*
 * Tests points against a rectangle centred on the object, with Extent serving both the bounds and
 * the test.
 */
namespace Hexhold.Engine;

/// <summary>A rectangle around the object.</summary>
public sealed class BoxCollider2D : Collider2D
{
    public Vector2 Size { get; set; } = Vector2.One;

    private protected override Rect Extent => new(-Size / 2, Size);

    private protected override bool Contains(Vector2 local) => Extent.Contains(local);
}
