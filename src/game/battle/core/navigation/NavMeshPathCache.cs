/*
 * Shared static store of paths, looked up by start and end point. MarkAsPending notes a search
 * under way, SavePath replaces that note with the result, and GetCachedPath hands it out. Being
 * static, the contents outlive any one object and stay until Clear.
 */
namespace Hexhold.BattleCore;

/// <summary>Every path found in this battle. A search that failed is kept too, as an invalid path.</summary>
public static class NavMeshPathCache
{
    private static readonly Dictionary<PathKey, NavMeshPath2D> _paths = new(1024);
    private static readonly HashSet<PathKey> _pending = [];

    public static int cachedPathsCount => _paths.Count;
    public static int pendingCount => _pending.Count;
    public static int usedPathsCount { get; private set; }

    public static PathKey GetPathHash(Vector2 from, Vector2 to) => new(from, to);

    public static NavMeshPath2D? GetCachedPath(Vector2 from, Vector2 to) => GetCachedPath(GetPathHash(from, to));

    public static NavMeshPath2D? GetCachedPath(PathKey hash)
    {
        // Only hits are counted; a miss returns null and leaves the count alone.
        if (_paths.TryGetValue(hash, out var path))
            usedPathsCount++;
        return path;
    }

    public static NavMeshPath2D SavePath(Vector2 from, Vector2 to, NavPath path3D)
    {
        var hash = GetPathHash(from, to);
        _pending.Remove(hash);
        // Saving the same key again replaces the entry, while units already holding the earlier
        // path object keep it.
        return _paths[hash] = new NavMeshPath2D(path3D, from, to);
    }

    public static void MarkAsPending(Vector2 from, Vector2 to) => _pending.Add(GetPathHash(from, to));

    public static bool IsPending(PathKey hash) => _pending.Contains(hash);

    public static bool IsPending(Vector2 from, Vector2 to) => IsPending(GetPathHash(from, to));

    public static string HashToString(Vector2 from, Vector2 to) => GetPathHash(from, to).ToString();

    public static void Clear()
    {
        _paths.Clear();
        _pending.Clear();
        // Reset together with the paths, since the debug view subtracts the number of cached paths
        // from this count.
        usedPathsCount = 0;
    }
}
