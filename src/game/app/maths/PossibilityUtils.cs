namespace Hexhold.App;

/// <summary>Chance: doing something with a probability, and picking at random.</summary>
public static class PossibilityUtils
{
    public static bool TryDoWithPossibility(float possiblity, Action action)
    {
        if (action is null)
            throw new ArgumentException("Action can't be null");
        if (Rng.Range(0f, 1f) > Maths.Clamp01(possiblity))
            return false;
        action();
        return true;
    }

    /// <summary>Picks in one pass; the default value when the sequence is empty.</summary>
    public static T? GetRandomElement<T>(this IEnumerable<T> sequence)
    {
        T? chosen = default;
        var seen = 0;
        foreach (var element in sequence)
            if (Rng.Range(0f, 1f) <= 1f / ++seen)
                chosen = element;
        return chosen;
    }

    public static T GetRandomElement<T>(this IReadOnlyList<T> list) =>
        list.Count > 0
            ? list[Rng.Range(0, list.Count)]
            : throw new InvalidOperationException("Cant get random element of empty sequence");
}
