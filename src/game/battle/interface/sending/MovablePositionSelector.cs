/*
 * Uses a navigation agent to solve paths rather than to walk them. SetPosition hands it a
 * destination, and ApplyAnswer later warps it to the end of the path found, called each frame by
 * the FollowRequests routine or sooner by the next request. Init starts that routine and Dispose
 * stops it. Both ways of setting a position pass through HandleFog first.
 */
namespace Hexhold.BattleInterface;

/// <summary>
/// Goes to the walkable point nearest the one asked for. Under unexplored fog it follows blindly, so that it gives
/// nothing away.
/// </summary>
public sealed class MovablePositionSelector : PathFolower
{
    private const int NoAvoidance = 0;

    private Routine? moveToPositionSubscription;
    /// <summary>
    /// True while a request waits for its path, not while anything travels.
    /// </summary>
    private bool _isMoving;

    public int priority
    {
        get => moveAgent.priority;
        set => moveAgent.priority = value;
    }
    public float agentSpeed
    {
        get => moveAgent.speed;
        set => moveAgent.speed = value;
    }
    public float agentAcceleration
    {
        get => moveAgent.acceleration;
        set => moveAgent.acceleration = value;
    }
    public int quality
    {
        get => moveAgent.quality;
        set => moveAgent.quality = value;
    }

    private NavMeshAgent2D moveAgent => field ??= Object.Require<NavMeshAgent2D>();

    protected override void OnCreate()
    {
        // With no speed the agent stays put while it works out a path; the moves come from Warp.
        agentSpeed = 0f;
        moveAgent.disablePathCaching = true;
    }

    public override void Init()
    {
        // Stops a routine left from an earlier Init, so that two never run side by side.
        Dispose();
        moveAgent.forbidPositionSyncing = false;
        moveAgent.Warp(Vector2.Zero);
        quality = NoAvoidance;
        moveToPositionSubscription = StartRoutine(FollowRequests());
    }

    public override void Dispose()
    {
        moveToPositionSubscription?.Stop();
        _isMoving = false;
    }

    /// <summary>A request made while the last one is still being worked out is dropped.</summary>
    public override void SetPosition(Vector3 position)
    {
        HandleFog(position.XY);
        if (!moveAgent.isOnNavMesh || moveAgent.pathPending)
            return;
        // Takes up a finished answer before the new destination replaces its path.
        ApplyAnswer();
        moveAgent.destination = position.XY;
        _isMoving = true;
    }

    public void ForceSetPosition(Vector2 position)
    {
        HandleFog(position);
        moveAgent.Warp(position);
        _isMoving = false;
    }

    private void HandleFog(Vector2 position)
    {
        moveAgent.forbidPositionSyncing = !BattleManager.fogOfWarGrid.IsCellExplored(position);
        if (moveAgent.forbidPositionSyncing)
            Object.Position = position.ToVector3();
    }

    private IEnumerator FollowRequests()
    {
        while (true)
        {
            ApplyAnswer();
            yield return null;
        }
    }

    private void ApplyAnswer()
    {
        if (!_isMoving || moveAgent.pathPending)
            return;
        _isMoving = false;
        // The last corner is where the path ends: corners A, B, C give C. A missing or empty path
        // leaves the position unchanged.
        if (moveAgent.path?.corners is not [.., var reachable])
            return;
        moveAgent.Warp(reachable);
        positionSubject.OnNext(reachable);
    }
}
