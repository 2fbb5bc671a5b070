/*
 * Tells whether a point lies within an outline whose last point joins the first.
 */
namespace Hexhold.Engine;

/// <summary>A closed outline, convex or not.</summary>
public sealed class PolygonCollider2D : Collider2D
{
    public Vector2[] Points { get; set; } = [];

    private protected override Rect Extent =>
        Points.Length == 0
            ? default
            : Engine.Rect.Between(Points.Aggregate(Vector2.Min), Points.Aggregate(Vector2.Max));

    private protected override bool Contains(Vector2 local)
    {
        var isInside = false;
        for (int i = 0, previous = Points.Length - 1; i < Points.Length; previous = i++)
        {
            var (a, b) = (Points[previous], Points[i]);
            // Counts edges that cross the point's height to its right; an odd count means inside.
            // The first condition skips level edges, which would divide by zero.
            if (a.Y > local.Y != b.Y > local.Y && local.X < a.X + (b.X - a.X) * (local.Y - a.Y) / (b.Y - a.Y))
                isInside = !isInside;
        }
        return isInside;
    }
}
