namespace Hexhold.Engine;

/// <summary>The one source of chance: the same seed gives the same draws on every machine.</summary>
public static class Rng
{
    /// <summary>The generator's whole state; setting an earlier one repeats the draws made since.</summary>
    public static ulong State { get; set; }

    /// <summary>A draw from 0 to 1, both included.</summary>
    public static float Value => (Next() >> 40) / (float)0xFFFFFF;

    public static Vector2 InsideUnitCircle => Maths.Direction(Range(0f, 360f)) * MathF.Sqrt(Value);

    /// <summary>Restarts the sequence; the same seed gives the same draws.</summary>
    public static void Seed(int seed) => State = unchecked((ulong)seed * 0xD1342543DE82EF95);

    /// <summary>A draw from <paramref name="min"/> up to one below <paramref name="max"/>; min when that is empty.</summary>
    public static int Range(int min, int max) =>
        max <= min ? min : (int)(min + (long)(Next() % (ulong)((long)max - min)));

    /// <summary>A draw that can give either end.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;

    // SplitMix64.
    private static ulong Next()
    {
        var bits = State += 0x9E3779B97F4A7C15;
        bits = (bits ^ bits >> 30) * 0xBF58476D1CE4E5B9;
        bits = (bits ^ bits >> 27) * 0x94D049BB133111EB;
        return bits ^ bits >> 31;
    }
}
