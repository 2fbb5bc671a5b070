namespace Hexhold.App;

/// <summary>Shuffling, and lookups with a lazy default.</summary>
public static class CollectionsExtensions
{
    /// <summary>Shuffles in place with the game's generator.</summary>
    public static void Shuffle<T>(this IList<T> list)
    {
        for (var i = 0; i < list.Count - 1; i++)
        {
            var other = Rng.Range(i, list.Count);
            (list[i], list[other]) = (list[other], list[i]);
        }
    }

    public static TValue GetValueOrDefault<TKey, TValue>(
        this IReadOnlyDictionary<TKey, TValue> dictionary,
        TKey key,
        Func<TValue> defaultValueProvider
    ) => dictionary.TryGetValue(key, out var value) ? value : defaultValueProvider();
}
