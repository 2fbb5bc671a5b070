/*
 * Compares, subtracts and converts vectors without changing its arguments.
 */
namespace Hexhold.App;

/// <summary>Lengths, directions and cells of vectors.</summary>
public static class VectorExtensions
{
    /// <summary>
    /// Squared lengths order the same way as lengths and spare the square roots.
    /// </summary>
    public static bool IsLongerThan(this Vector2 source, Vector2 target) =>
        source.LengthSquared() > target.LengthSquared();

    public static bool IsLongerThan(this Vector3 source, Vector3 target) =>
        source.LengthSquared() > target.LengthSquared();

    /// <summary>
    /// The difference is not normalized, so its length is the distance.
    /// </summary>
    public static Vector2 DirectionTo(this Vector2 source, Vector2 target) => target - source;

    public static Vector3 DirectionTo(this Vector3 source, Vector3 target) => target - source;

    /// <summary>
    /// The casts cut toward zero, so 1.9 gives 1 and -0.5 gives 0.
    /// </summary>
    public static Vector2Int ToVector2Int(this Vector2 v) => new((int)v.X, (int)v.Y);

    public static Vector2Int ToVector2Int(this Vector3 v) => new((int)v.X, (int)v.Y);
}
