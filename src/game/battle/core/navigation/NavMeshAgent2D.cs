namespace Hexhold.BattleCore;

/// <summary>Walks its object over the battlefield, on paths shared through the battle's path finder.</summary>
public sealed class NavMeshAgent2D : Component
{
    public const int BestQuality = 4;

    // A squad squeezes together while it is held up, so that columns get through a crowd.
    private const float SquadStartRadius = 0.1f;
    private const float SquadMinRadius = 0.05f;
    private const float SquadShrinkRate = 0.2f;
    private const float SquadGrowRate = 0.1f;

    /// <summary>A figure is wider than the body that it fights with.</summary>
    private const float Elbowroom = 0.35f;

    public float speed = 3.5f;
    public float angularSpeed = 120f;
    public float acceleration = 8f;
    public float stoppingDistance;
    public bool autoBraking = true;
    public float radius = 0.5f;

    /// <summary>The quality of obstacle avoidance; at 0 the agent passes through everyone.</summary>
    public int quality = BestQuality;

    public int priority = 50;
    public bool autoRepath = true;

    /// <summary>Plans its own paths, for goals that move and are not worth caching.</summary>
    public bool disablePathCaching;

    public bool forbidPositionSyncing;
    public bool isSquad;

    /// <summary>Whether those behind may go through its ranks when it halts.</summary>
    public bool letsPass;

    private readonly NavAgent _agent = new() { Elbowroom = Elbowroom };
    private UpdateToken _update = null!;
    private Vector2 _lastFrom;
    private Vector2 _lastRequestedDestination;
    private NavMeshPath2D? _cachedPath;
    private bool _isCalculating;

    public Vector2 destination
    {
        get =>
            disablePathCaching ? NavMeshUtils2D.ProjectTo2D(_agent.Destination)
            : _isCalculating ? _lastRequestedDestination
            : _cachedPath is { corners.Length: > 0 } followed ? followed.lastCornerPosition
            : agentPosition;
        set => SetDestination(value);
    }

    public NavMeshPath2D? path
    {
        get
        {
            if (disablePathCaching)
                return new NavMeshPath2D(_agent.GetPath(), Vector2.Zero, Vector2.Zero);
            if (_isCalculating)
                Log.Error("get_path() is called but path is calculating now, null returned");
            else if (_cachedPath == null)
                Log.Error("get_path() is called but no path was calculated earlier, null returned");
            return _cachedPath;
        }
    }

    public bool pathPending => disablePathCaching ? _agent.PathPending : _isCalculating;

    public Vector2 velocity
    {
        get => NavMeshUtils2D.ProjectTo2D(_agent.Velocity);
        set => _agent.Velocity = NavMeshUtils2D.ProjectTo3D(value);
    }

    public bool isOnNavMesh => _agent.IsOnNavMesh;
    public float remainingDistance => _agent.RemainingDistance;

    public bool isStopped
    {
        get => _agent.IsStopped;
        set => _agent.IsStopped = value;
    }

    /// <summary>How far to the left of a shared path the unit walks, until it is next warped.</summary>
    public float lane
    {
        get => _agent.Lane;
        set => _agent.Lane = value;
    }

    private Vector2 agentPosition => NavMeshUtils2D.ProjectTo2D(_agent.Position);

    public bool SetDestination(Vector2 target)
    {
        var followed = _cachedPath;
        _cachedPath = null;
        _isCalculating = false;
        if (disablePathCaching)
            return _agent.SetDestination(NavMeshUtils2D.ProjectTo3D(target));

        // Units that arrived at the same place set out from the very same point, and so share their next path.
        var hasArrived =
            followed != null && Vector2.Distance(followed.lastCornerPosition, agentPosition) <= stoppingDistance;
        _lastFrom = hasArrived ? followed!.lastCornerPosition : agentPosition;
        _lastRequestedDestination = target;

        var state = BattleManager.pathfinder.FindPath(_lastFrom, target, out var found);
        _isCalculating = state == PathSearchState.Pending;
        if (found != null)
            UsePath(found);
        if (state == PathSearchState.Failed)
            Log.Warning(
                $"Failed to SetDestination, path won't be calculated {NavMeshPathCache.HashToString(_lastFrom, target)}"
            );
        return state != PathSearchState.Failed;
    }

    /// <summary>Moves the unit to the walkable point closest to the position.</summary>
    public void Warp(Vector2 position)
    {
        if (!_agent.Warp(NavMeshUtils2D.ProjectTo3D(position)))
        {
            Log.Error($"Warp to position={position:F6} failed for agent at {agentPosition:F6}");
            return;
        }

        Object.Position = position.ToVector3();
        _lastFrom = _lastRequestedDestination = position;
        ResetPath();

        // A unit that is parked while it is switched off must not stand in the way of others.
        if (!IsActiveAndEnabled)
            _agent.Leave();
    }

    public void ResetPath()
    {
        _isCalculating = false;
        _cachedPath = null;
        _agent.ResetPath();
    }

    protected override void OnCreate() =>
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.NavMeshAgent, FollowAgent);

    protected override void OnEnable()
    {
        _agent.Radius = isSquad ? SquadStartRadius : radius;
        _agent.Warp(NavMeshUtils2D.ProjectTo3D(Position.XY));
        _update.enabled = true;
        ResetPath();
    }

    protected override void OnDisable()
    {
        _agent.Leave();
        _update.enabled = false;
    }

    protected override void OnDestroy() => _update.Destroy();

    private void UsePath(NavMeshPath2D found)
    {
        _isCalculating = false;
        _cachedPath = found;
        if (found.status == NavPathStatus.Invalid)
            _agent.ResetPath();
        else if (!_agent.SetPath(found.path3D))
        {
            _cachedPath = null;
            var request = NavMeshPathCache.HashToString(_lastFrom, _lastRequestedDestination);
            Log.Error(
                $"SetPath failed for agent at {agentPosition} using path {request} with first corner at {found.firstCornerPosition}"
            );
        }
    }

    private void FollowAgent(UpdateToken update)
    {
        _agent.Speed = speed;
        _agent.AngularSpeed = angularSpeed;
        _agent.Acceleration = acceleration;
        _agent.StoppingDistance = stoppingDistance;
        _agent.AutoBraking = autoBraking;
        _agent.IsSolid = quality > 0;
        _agent.Priority = priority;
        _agent.AutoRepath = autoRepath;
        _agent.LetsPass = letsPass;
        _agent.Radius = isSquad ? NextSquadRadius(update.deltaTime) : radius;

        if (_isCalculating && NavMeshPathCache.GetCachedPath(_lastFrom, _lastRequestedDestination) is { } found)
            UsePath(found);
        if (!forbidPositionSyncing && isOnNavMesh)
            Object.Position = agentPosition.ToVector3();
    }

    private float NextSquadRadius(float deltaTime)
    {
        var rate = _agent.Velocity.Length() < speed / 2f ? -SquadShrinkRate : SquadGrowRate;
        return MathF.Max(SquadMinRadius, MathF.Min(_agent.Radius + rate * deltaTime, radius));
    }
}
