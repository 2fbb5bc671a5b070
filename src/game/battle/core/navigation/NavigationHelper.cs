namespace Hexhold.BattleCore;

/// <summary>Answers questions about paths as one-shot streams, in the order they were asked.</summary>
public sealed class NavigationHelper : Component
{
    private readonly Queue<PathRequest> _requestsQueue = new();
    private Signal<PathRequest> _onRequestCompleted = new();

    /// <summary>Drops every request that still waits; their streams never emit.</summary>
    public void Init()
    {
        _requestsQueue.Clear();
        if (_onRequestCompleted.HasObservers)
            _onRequestCompleted = new Signal<PathRequest>();
    }

    public Observable<NavMeshPath2D> CalculatePath(Vector2 from, Vector2 to) =>
        Enqueue(new PathRequest(from, to)).Select(request => request.path!);

    public Observable<PathToTarget<T>> CalculatePath<T>(Vector2 from, T targetObject)
        where T : Component =>
        Enqueue(new PathRequest(from, targetObject))
            .Select(request => new PathToTarget<T>(request.path!, (T)request.destinationObject!));

    public Observable<PathRequest> GetPathRequest(int id) =>
        _onRequestCompleted.Where(request => request.id == id).Take(1);

    /// <summary>Yields the object that is the shortest walk away; nothing when there are no objects.</summary>
    public Observable<T> FindNearestObjectFromPoint<T>(Vector2 point, IEnumerable<T> objects)
        where T : Component
    {
        var costs = Observable
            .Merge(objects.Select(target => CalculatePath(point, target)).ToList())
            .Select(answer => ReactiveNavMesh2DUtils.GetPathCost(answer.path, answer.target));
        return ReactiveNavMesh2DUtils.GetNearestPath(costs).Select(nearest => nearest.target);
    }

    protected override void Update()
    {
        while (_requestsQueue.TryPeek(out var request))
        {
            if (BattleManager.pathfinder.FindPath(request.from, request.to, out var path) == PathSearchState.Pending)
                return;
            _requestsQueue.Dequeue();
            _onRequestCompleted.OnNext(request with { path = path });
        }

        // Every squad has a helper, and nearly all of them are idle.
        Enabled = false;
    }

    private Observable<PathRequest> Enqueue(PathRequest request)
    {
        // The search starts now, beside the earlier ones; only the answers are given in turn.
        BattleManager.pathfinder.FindPath(request.from, request.to, out _);
        _requestsQueue.Enqueue(request);
        Enabled = true;
        return GetPathRequest(request.id);
    }

    public readonly record struct PathRequest(Vector2 from, Vector2 to)
    {
        private static int globalIncrement;

        public PathRequest(Vector2 from, Component destinationObject)
            : this(from, destinationObject.Position.XY) => this.destinationObject = destinationObject;

        public int id { get; } = globalIncrement++;
        public Component? destinationObject { get; }

        /// <summary>Filled in when the request is served; an invalid path when the search failed.</summary>
        public NavMeshPath2D? path { get; init; }
    }

    public readonly record struct PathToTarget<T>(NavMeshPath2D path, T target);
}
