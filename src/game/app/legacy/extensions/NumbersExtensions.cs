/*
 * Limits numbers to a range, with the float forms left to Maths.
 */
namespace Hexhold.App;

/// <summary>Clamps that read left to right.</summary>
public static class NumbersExtensions
{
    /// <summary>
    /// Crossed limits do not throw: with min 10 and max 3, 5 gives 10 and 12 gives 3.
    /// </summary>
    public static int Clamp(this int value, int min, int max) => value < min ? min : Math.Min(value, max);

    public static float Clamp(this float value, float min, float max) => Maths.Clamp(value, min, max);

    public static float Clamp01(this float value) => Maths.Clamp01(value);
}
