/*
 * Runs searches on an agent through routines that set a destination, wait frame by frame until the
 * path is ready and push the outcome to an observer. One routine serves a single position; the
 * other goes through a list of targets and emits a cost for each, from which GetNearestPath keeps
 * the cheapest. Both use the agent's own destination, so two searches must not overlap on one
 * agent.
 */
namespace Hexhold.BattleCore;

/// <summary>An agent's path searches, which take a frame or more, as streams.</summary>
public static class ReactiveNavMesh2DUtils
{
    /// <summary>Yields the end of the agent's path toward the position.</summary>
    public static Observable<Vector2> FindNearestValidPositionTo(this NavMeshAgent2D agent, Vector2 position) =>
        FromRoutine<Vector2>(observer => FindPositionAsync(agent, observer, position));

    /// <summary>The path's length, or the sum of its legs' squares. Infinite when it does not reach its goal.</summary>
    public static float GetPathCost(NavMeshPath2D? path, bool rawMagnitude)
    {
        // A partial path counts as unreachable too, since its length would make a blocked target
        // look near.
        if (path?.status != NavPathStatus.Complete)
            return float.PositiveInfinity;

        var cost = 0f;
        for (var i = 1; i < path.corners.Length; i++)
        {
            var leg = path.corners[i] - path.corners[i - 1];
            // Corners (0,0), (3,4), (3,10) cost 5 + 6 = 11 as a length and 25 + 36 = 61 as
            // squares. A path of one corner costs 0.
            cost += rawMagnitude ? leg.Length() : leg.LengthSquared();
        }
        return cost;
    }

    public static PathCost<T> GetPathCost<T>(NavMeshPath2D? path, T target)
        where T : Component => new(target, GetPathCost(path, rawMagnitude: true));

    /// <summary>
    /// If no target can be reached, all costs are infinite and the last target comes out, so check
    /// the cost before relying on it.
    /// </summary>
    public static Observable<PathCost<T>> GetNearestBuilding<T>(IEnumerable<T> targets, NavMeshAgent2D moveAgent)
        where T : Component =>
        GetNearestPath(FromRoutine<PathCost<T>>(observer => FindPathForObjects(observer, targets, moveAgent)));

    /// <summary>The cheapest of the paths, the later one of equals, once the source has completed.</summary>
    public static Observable<PathCost<T>> GetNearestPath<T>(Observable<PathCost<T>> paths) =>
        paths.Scan((best, next) => best.cost < next.cost ? best : next).TakeLast(1);

    public static Observable<T> FindNearestObject<T>(this NavMeshAgent2D agent, IEnumerable<T> objects)
        where T : Component => GetNearestBuilding(objects, agent).Select(nearest => nearest.target).Take(1);

    private static IEnumerator FindPositionAsync(NavMeshAgent2D agent, Observer<Vector2> observer, Vector2 position)
    {
        while (!agent.isOnNavMesh)
            yield return null;
        var isAccepted = agent.SetDestination(position);
        while (agent.pathPending)
            yield return null;

        // The last corner is the answer even when the path stops short of the position. A refused
        // destination, a missing path or one without corners ends the stream with an error.
        if (!isAccepted || agent.path is not { corners: [.., var end] })
        {
            observer.OnCompleted(new NavigationException($"Can't find path to position: {position}"));
            yield break;
        }
        observer.OnNext(end);
        observer.OnCompleted();
    }

    private static IEnumerator FindPathForObjects<T>(
        Observer<PathCost<T>> observer,
        IEnumerable<T> targets,
        NavMeshAgent2D moveAgent
    )
        where T : Component
    {
        // The loop spans many frames, so it works on a copy that later changes to the source
        // cannot disturb.
        var snapshot = targets.ToArray();
        foreach (var target in snapshot)
        {
            var isAccepted = moveAgent.SetDestination(target.Position.XY);
            while (moveAgent.pathPending)
                yield return null;
            // A refused destination is costed as null, hence infinite, so that a path left from an
            // earlier target is not measured for this one.
            observer.OnNext(GetPathCost(isAccepted ? moveAgent.path : null, target));
        }

        if (snapshot.Length > 0)
            observer.OnCompleted();
        else
            observer.OnCompleted(new InvalidOperationException("There is no targets in list"));
    }

    /// <summary>
    /// Each subscription starts a routine of its own, so subscribing twice searches twice.
    /// </summary>
    private static Observable<T> FromRoutine<T>(Func<Observer<T>, IEnumerator> routine) =>
        Observable.Create<T>(observer => Streams.FromRoutine(() => routine(observer)).Subscribe());
}
