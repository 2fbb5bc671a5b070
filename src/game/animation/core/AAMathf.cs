namespace Hexhold.Animation;

/// <summary>Angle and view-direction arithmetic, in degrees.</summary>
public static class AAMathf
{
    /// <summary>Animators count from "facing down", the scene from "facing right".</summary>
    public const float AnimatorAngleBias = 90;

    /// <summary>Whether an angle lies in [start, end); a start beyond the end wraps through 0.</summary>
    public static bool IsAngleInSector(float current, float start, float end) =>
        start <= end ? current >= start && current < end : current >= start || current < end;

    public static int Angle2Direction(float angle, int totalDir) =>
        Math.Min((int)WrapTo((float)totalDir, totalDir * angle / 360 + 0.5f), totalDir - 1);

    public static int Angle2DirectionUnclamped(float angle, int totalDir) =>
        (int)(totalDir * angle / 360 + 0.5f) % totalDir;

    public static float WrapTo(float range, float n)
    {
        var rest = n % range;
        if (rest < 0)
            rest += range;
        // A tiny negative remainder rounds up to the range itself.
        return rest >= range ? 0 : rest;
    }

    public static int WrapTo(int range, int n) => range < 1 ? 0 : (n % range + range) % range;

    public static float WrapTo360(float angle) => WrapTo(360f, angle);

    public static int ClampSortingOrder(int order) => Math.Clamp(order, short.MinValue, short.MaxValue);
}
