namespace Hexhold.App;

/// <summary>Angles in the plane.</summary>
public static class Vector2Extensions
{
    /// <summary>The unit vector of an angle measured from +y toward -x.</summary>
    public static Vector2 FromRotation(float rotationRadians) =>
        new(-MathF.Sin(rotationRadians), MathF.Cos(rotationRadians));

    public static float AngleBetweenPointsRad(this Vector2 first, Vector2 second) =>
        MathF.Atan2(second.Y - first.Y, second.X - first.X);

    public static float AngleBetweenPointsDeg(this Vector2 first, Vector2 second) =>
        first.AngleBetweenPointsRad(second) * Maths.Rad2Deg;

    public static float Slope(this Vector2 vec) => vec.Y / vec.X;
}
