namespace Hexhold.Bosses;

/// <summary>The shuffle of the random composites.</summary>
internal static class Utils
{
    /// <summary>Shuffles so that every element moves, and a boss never opens with the same attack twice running.</summary>
    public static void FisherYatesShuffle<T>(IList<T> list)
    {
        for (var i = list.Count - 1; i > 0; i--)
        {
            var j = Rng.Range(0, i);
            (list[i], list[j]) = (list[j], list[i]);
        }
    }
}
