/*
 * Turns a share of the time into a share of the way covered. Evaluate splits an ease into a basic
 * curve and one of three variants, computes just the "in" form of the curve and mirrors it for the
 * other two. Nothing is stored between calls.
 */
namespace Hexhold.Engine;

/// <summary>The ease curves by themselves.</summary>
public static class Easing
{
    public const float DefaultOvershoot = 1.70158f;
    private const float DefaultPeriod = 0.3f;

    /// <summary>The share of the way covered at a share of the time.</summary>
    /// <param name="overshoot">How far back eases swing out; the amplitude of elastic ones.</param>
    /// <param name="period">The wavelength of elastic eases; 0 is the default.</param>
    public static float Evaluate(Ease ease, float t, float? overshoot = null, float? period = null)
    {
        if (ease == Ease.Linear || t <= 0 || t >= 1)
            return Maths.Clamp01(t);
        // Relies on the order of Ease: from value 1 on, each curve stands as in, out, in-out.
        // Value 5 gives variant 1 and shape 4, the "out" form of the curve that begins at 4.
        var variant = (int)(ease - 1) % 3;
        var shape = ease - variant;
        return variant switch
        {
            0 => In(t),
            1 => 1 - In(1 - t),
            _ => t < 0.5f ? In(2 * t) / 2 : 1 - In(2 - 2 * t) / 2,
        };

        float In(float x) =>
            EaseIn(shape, x, overshoot ?? DefaultOvershoot, period is > 0 ? period.Value : DefaultPeriod);
    }

    private static float EaseIn(Ease shape, float t, float overshoot, float period) =>
        shape switch
        {
            Ease.InSine => 1 - MathF.Cos(t * MathF.PI / 2),
            Ease.InQuad => t * t,
            Ease.InCubic => t * t * t,
            Ease.InQuart => t * t * t * t,
            Ease.InQuint => t * t * t * t * t,
            Ease.InExpo => MathF.Pow(2, 10 * (t - 1)),
            Ease.InCirc => 1 - MathF.Sqrt(1 - t * t),
            Ease.InElastic => Elastic(t, MathF.Max(overshoot, 1), period),
            Ease.InBack => t * t * ((overshoot + 1) * t - overshoot),
            _ => 1 - BounceOut(1 - t),
        };

    private static float Elastic(float t, float amplitude, float period)
    {
        // Asin gives NaN for an amplitude below 1, so the caller raises it to 1. The shift brings
        // the curve to 1 at t = 1.
        var shift = period / MathF.Tau * MathF.Asin(1 / amplitude);
        return -amplitude * MathF.Pow(2, 10 * (t - 1)) * MathF.Sin((t - 1 - shift) * MathF.Tau / period);
    }

    private static float BounceOut(float t)
    {
        // The parabolas meet at their borders: where t * 2.75 is 1, the second gives 0.5 * 0.5 +
        // 0.75 = 1 too.
        var (middle, height) = (t * 2.75f) switch
        {
            < 1 => (0f, 0f),
            < 2 => (1.5f, 0.75f),
            < 2.5f => (2.25f, 0.9375f),
            _ => (2.625f, 0.984375f),
        };
        var offset = t * 2.75f - middle;
        return offset * offset + height;
    }
}
