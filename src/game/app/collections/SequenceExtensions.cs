/*
 * Runs a delegate over a sequence in order, without buffering it.
 */
using System.Diagnostics.CodeAnalysis;

namespace Hexhold.App;

/// <summary>Walks and searches over any sequence.</summary>
public static class SequenceExtensions
{
    public static void ForEach<T>(this IEnumerable<T> source, Action<T> action)
    {
        foreach (var element in source)
            action(element);
    }

    /// <summary>
    /// Stops at the first match and reads no further. Check the result, not the element: a failed
    /// search for an int yields 0, which could also be a match.
    /// </summary>
    public static bool TryFirst<T>(
        this IEnumerable<T> enumerable,
        Func<T, bool> predicate,
        [MaybeNullWhen(false)] out T element
    )
    {
        foreach (var candidate in enumerable)
        {
            if (!predicate(candidate))
                continue;
            element = candidate;
            return true;
        }
        element = default;
        return false;
    }
}
