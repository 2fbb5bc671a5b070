namespace Hexhold.App;

/// <summary>Searches that allocate nothing.</summary>
public static class OptimizedMethods
{
    /// <summary>Whether the queue holds this very object.</summary>
    public static bool ContainsOptimized<T>(this Queue<T> queue, T element)
        where T : class
    {
        foreach (var entry in queue)
            if (ReferenceEquals(entry, element))
                return true;
        return false;
    }
}
