namespace Hexhold.Art;

/// <summary>
/// Chance for painters. Each sprite starts from a seed made of its name, so it comes out the same on every bake.
/// Call it only while a sprite is being drawn; anything shared between sprites goes through <see cref="Seeded"/>.
/// </summary>
public static class Jitter
{
    [ThreadStatic]
    private static Random? _random;

    public static double Between(double low, double high)
    {
        var random = _random ?? throw new InvalidOperationException("Chance was used outside a sprite.");
        return low + random.NextDouble() * (high - low);
    }

    public static bool Chance(double probability) => Between(0, 1) < probability;

    public static T Pick<T>(params IReadOnlyList<T> choices) => choices[(int)Between(0, choices.Count)];

    /// <summary>Makes something from a seed of its own, such as the parts that an animation's frames share.</summary>
    public static T Seeded<T>(int seed, Func<T> make)
    {
        var outer = _random;
        _random = new Random(seed);
        try
        {
            return make();
        }
        finally
        {
            _random = outer;
        }
    }
}
