namespace Hexhold.BattleCore;

/// <summary>An agent that never walks: it only computes paths for the path finder.</summary>
public sealed class NavMeshPathfinderAgent : Component
{
    public static readonly Template<NavMeshPathfinderAgent> Template = new(() =>
        new SceneObject("PathfinderAgent").Add<NavMeshPathfinderAgent>()
    );

    private readonly NavAgent _agent = new()
    {
        Speed = 0f,
        AutoRepath = false,
        IsSolid = false,
    };

    public bool TryRunPathCalculation(Vector2 from, Vector2 to)
    {
        if (!_agent.Warp(NavMeshUtils2D.ProjectTo3D(from)))
        {
            Log.Warning($"[PathFinderAgent] Failed to warp at position {from}");
            return false;
        }
        if (_agent.SetDestination(NavMeshUtils2D.ProjectTo3D(to)))
            return true;
        Log.Warning($"[PathFinderAgent] Failed to set destination {to}");
        return false;
    }

    /// <summary>Once the search is over the path is there, an invalid one if it failed.</summary>
    public PathSearchState TryGetCalculatedPath(out NavPath? path3D)
    {
        path3D = _agent.PathPending ? null : _agent.GetPath();
        return path3D?.Status switch
        {
            null => PathSearchState.Pending,
            NavPathStatus.Invalid => PathSearchState.Failed,
            _ => PathSearchState.Completed,
        };
    }

    protected override void OnDisable() => _agent.Leave();
}
