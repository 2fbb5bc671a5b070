/*
 * Finds where a segment crosses a circle by putting begin + t * along into the circle's equation
 * and solving for t. From (0,0) to (4,0), with centre (2,0) and squared radius 1, t is 0.25 and
 * 0.75, giving (1,0) and (3,0).
 */
namespace Hexhold.App;

/// <summary>Plane geometry for the computer opponent's path checks.</summary>
public static class GeometryUtils
{
    /// <summary>Counts the points where a segment meets a circle. <paramref name="circleRadius"/> is squared.</summary>
    public static int GetIntersectionsWithCircle(
        Line line,
        Vector2 circlePosition,
        float circleRadius,
        out Vector2 intersectionPoint1,
        out Vector2 intersectionPoint2
    )
    {
        intersectionPoint1 = intersectionPoint2 = Vector2.Zero;
        var along = line.end - line.begin;
        var fromCentre = line.begin - circlePosition;
        if (
            !MathUtils.TrySolveQuadraticEquation(
                along.LengthSquared(),
                2 * Vector2.Dot(fromCentre, along),
                fromCentre.LengthSquared() - circleRadius,
                out var t1,
                out var t2
            )
        )
            return 0;
        var enters = t1 is >= 0 and <= 1;
        // Equal roots mean the line only touches the circle, which counts as one point.
        var leaves = t2 is >= 0 and <= 1 && t2 != t1;
        if (!enters && !leaves)
            return 0;
        // A single hit is put in the first point whichever root it came from; the second then
        // stays zero.
        intersectionPoint1 = line.begin + (enters ? t1 : t2) * along;
        if (enters != leaves)
            return 1;
        intersectionPoint2 = line.begin + t2 * along;
        return 2;
    }
}
