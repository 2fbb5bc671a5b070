/*
 * Turns path requests into agent searches whose answers reach callers only through
 * NavMeshPathCache, which also tells whether a request is already under way. FindPath starts a
 * search while an agent is free and queues the key otherwise. UpdateSearchTasks has to be called
 * regularly: it stores finished paths, gives their agents back and starts queued searches in the
 * order they came.
 */
namespace Hexhold.BattleCore;

/// <summary>Serves the battle's path requests with a few agents, merging equal requests and caching every answer.</summary>
public sealed class NavMeshPathFinder : Component
{
    /// <summary>Its capacity is the number of searches that may run at once.</summary>
    internal SceneObjectPool _agentsPool = null!;

    private readonly List<SearchTask> _runningTasks = [];
    private readonly Queue<PathKey> _enqueuedTasks = new(256);

    public int usedAgentsCount => _runningTasks.Count;
    public int enqueuedCount => _enqueuedTasks.Count;
    public int maxUsedAgents { get; private set; }
    public int maxEnqueued { get; private set; }

    /// <summary>
    /// With a capacity of 4, the fourth search still starts at once and the fifth is queued.
    /// </summary>
    private bool hasFreeAgent => usedAgentsCount < _agentsPool.maxInstances;

    /// <summary>Answers from the cache, or starts a search; ask again on a later frame while it is pending.</summary>
    public PathSearchState FindPath(Vector2 from, Vector2 to, out NavMeshPath2D? path)
    {
        var hash = NavMeshPathCache.GetPathHash(from, to);
        path = NavMeshPathCache.GetCachedPath(hash);
        // Equal ends need no agent: the answer is built from that one point and cached like a
        // searched one.
        if (path == null && from == to)
            path = NavMeshPathCache.SavePath(from, to, NavPath.At(NavMeshUtils2D.ProjectTo3D(from)));
        if (path != null)
            return path.status == NavPathStatus.Invalid ? PathSearchState.Failed : PathSearchState.Completed;
        if (NavMeshPathCache.IsPending(hash))
            return PathSearchState.Pending;

        // Marking comes before the start, because RunTask may save a failed answer right away. The
        // caller still gets Pending then, and sees Failed when it asks again.
        NavMeshPathCache.MarkAsPending(from, to);
        if (hasFreeAgent)
            RunTask(hash);
        else
        {
            _enqueuedTasks.Enqueue(hash);
            maxEnqueued = Math.Max(maxEnqueued, enqueuedCount);
        }
        return PathSearchState.Pending;
    }

    public void UpdateSearchTasks()
    {
        // Goes backwards so that RemoveAt does not shift a task that is still to be visited.
        for (var i = _runningTasks.Count - 1; i >= 0; i--)
        {
            if (TrySavePathIfReady(_runningTasks[i]))
                _runningTasks.RemoveAt(i);
        }
        // Runs after the loop above, so agents released there are reused in the same call. A
        // search that fails to start takes no slot, and the loop goes on to the next key.
        while (hasFreeAgent && _enqueuedTasks.TryDequeue(out var hash))
            RunTask(hash);
    }

    public void Clear()
    {
        _runningTasks.Clear();
        _enqueuedTasks.Clear();
        maxUsedAgents = 0;
        maxEnqueued = 0;
    }

    /// <summary>A search that cannot start is answered as unreachable, so that it holds nobody up.</summary>
    private void RunTask(PathKey hash)
    {
        var agent = _agentsPool.Pop<NavMeshPathfinderAgent>(Vector3.Zero);
        if (agent.TryRunPathCalculation(hash.From, hash.To))
        {
            _runningTasks.Add(new SearchTask(hash, agent));
            maxUsedAgents = Math.Max(maxUsedAgents, usedAgentsCount);
            return;
        }

        Log.Error($"[PathFinder] Failed to set destination for task {hash}");
        NavMeshPathCache.SavePath(hash.From, hash.To, new NavPath());
        ReleaseAgent(agent);
    }

    private bool TrySavePathIfReady(SearchTask task)
    {
        var state = task.agent.TryGetCalculatedPath(out var path3D);
        // Null means the search still runs. A failed search does have a path, an invalid one,
        // which is saved too so that FindPath can answer Failed instead of Pending.
        if (path3D == null)
            return false;
        if (state == PathSearchState.Failed)
            Log.Error($"Failed to get calculated path {task.hash}");
        NavMeshPathCache.SavePath(task.hash.From, task.hash.To, path3D);
        ReleaseAgent(task.agent);
        return true;
    }

    private void ReleaseAgent(NavMeshPathfinderAgent agent) => _agentsPool.ReturnBack(agent);

    private readonly record struct SearchTask(PathKey hash, NavMeshPathfinderAgent agent);
}
