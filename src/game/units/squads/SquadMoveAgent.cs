/*
 * Turns marching orders into destinations for the navigation mesh and decides when a leg is over.
 * An InitMove call drops the old tasks, sets the new one and switches on a subscription that runs
 * UpdateState until nothing is left to do. Each update first deals with a lost target, then moves
 * on to the next queued task, and last passes on a changed destination. Searches for the nearest
 * unit add their find to the queue. Init must come before any order, as clearing the tasks reads
 * the squad's position.
 */
namespace Hexhold.Units;

/// <summary>Walks a squad to a unit or a point, and from a bare point on to whatever is nearest.</summary>
public sealed partial class SquadMoveAgent : Component, IDisposable
{
    public const float UPDATE_DESTINATION_INTERVAL = 0.2f;
    /// <summary>
    /// Squared, so destinations less than 0.1 apart count as the same.
    /// </summary>
    public const float SQR_DESTINATION_DIFFERENCE = 0.01f;
    private const float LeastGain = 0.1f;

    /// <summary>A crowd on a point is no wider. Whoever is held up farther away is only queuing.</summary>
    private const float CrowdRadius = 5f;

    private const int LowestPriority = 99;
    private const int PrioritiesPerType = 5;

    internal NavMeshAgent2D navMesh = null!;
    internal int basePriority = 5;

    private readonly Queue<MoveTask> _moveTasksQueue = new(2);
    private SquadPresenter _squad = null!;
    private NavigationHelper _navigationHelper = null!;
    private CompositeDisposable _compositeDisposable = null!;
    private IEnumerable<ClickableUnit>? _targetUnits;
    private PlayerController _controller = null!;
    private MoveTask _currentMoveTask;
    /// <summary>
    /// Holds one task only: the march that a hunt broke off. While it is valid, Hunt ignores
    /// further prey.
    /// </summary>
    private MoveTask _interruptedTask;
    /// <summary>
    /// The task's destination as last accepted by the mesh, without the door offset.
    /// </summary>
    private Vector2 _lastDestination;
    private bool _isSearchingForNearestBuilding;
    private bool _isDeferredSearchForNearestBuilding;
    private float _lastUpdateDestinationTime;
    /// <summary>
    /// The least remaining distance so far on the way to a bare point; infinity means that
    /// measuring starts afresh.
    /// </summary>
    private float _shortestWay;
    /// <summary>
    /// The distance that speed and time say was walked since _shortestWay last improved.
    /// </summary>
    private float _wastedWay;
    private UpdateToken _update = null!;

    public BuildingPresenterProxy? destinationBuilding { get; set; }
    public NavMeshAgent2D navMeshAgent => navMesh;
    public Vector2 navMeshDestination => navMesh.destination;
    public Vector2 currentMoveTaskDestination => _currentMoveTask.destination;

    public Vector2 velocity
    {
        get => navMesh.velocity;
        set => navMesh.velocity = value;
    }

    public float speed
    {
        get => navMesh.speed;
        set => navMesh.speed = value;
    }

    /// <summary>It has left its way for an enemy, and takes that up again when the enemy has fallen.</summary>
    public bool IsHunting => _currentMoveTask.isValidTask && _interruptedTask.isValidTask;

    private bool IsFollowing => _currentMoveTask is { hasTarget: true, destinationBuilding: null };

    private bool IsInFog => _controller.battleManager.IsPlayerInFogOfWar(_controller.player);

    public void Init(
        SquadPresenter squad,
        BattleState battleState,
        NavigationHelper navigationHelper,
        PlayerController controller,
        CompositeDisposable subscriptions,
        WarriorType warriorType
    )
    {
        _squad = squad;
        _controller = controller;
        _navigationHelper = navigationHelper;
        _compositeDisposable = subscriptions;
        // The query is lazy: CanHeadFor runs whenever the units are walked through, so it judges
        // by the controller and fog of that moment.
        _targetUnits ??= battleState.ClickableUnits.Where(CanHeadFor);
        // For a warrior type of value 2 and the default base of 5 this is 99 - 10 - 5 = 84, less
        // the random part that spreads squads of one type.
        navMesh.priority =
            LowestPriority - PrioritiesPerType * (int)warriorType - basePriority - Rng.Range(0, PrioritiesPerType);
        navMesh.isSquad = true;

        // Archers halt far from their target, often on a bridge.
        navMesh.letsPass = warriorType == WarriorType.Archer;
        ClearAllTasks();
    }

    public void InitMoveToTarget(ClickableUnit clickable) => InitMove(MoveTask.CreateForTarget(clickable));

    public void InitMoveToPosition(Vector2 point)
    {
        InitMove(MoveTask.CreateForPosition(point));

        // Under fog the squad must first get there and see what is around.
        if (IsInFog)
            _isDeferredSearchForNearestBuilding = true;
        else
            FindNearestBuildingAndEnqueueTask(point);
    }

    /// <summary>Only a squad on its way can turn aside.</summary>
    public void Hunt(ICombatUnitPresenter prey)
    {
        // The destinationBuilding property still names the building of the interrupted march, so
        // SquadMoveState asks IsHunting before it tests for arrival.
        if (_currentMoveTask.isValidTask && !IsHunting)
            (_interruptedTask, _currentMoveTask) = (_currentMoveTask, MoveTask.CreateForPrey(prey));
    }

    /// <summary>
    /// UpdateState switches itself off once this is false, so a pending search has to count, or its
    /// find would stay in the queue.
    /// </summary>
    public bool IsBusy() =>
        _currentMoveTask.isValidTask
        || navMesh.pathPending
        || _isSearchingForNearestBuilding
        || _isDeferredSearchForNearestBuilding
        || _moveTasksQueue.Count > 0;

    public bool IsArrivedAt(Vector2 point) =>
        Vector2.DistanceSquared(_squad.token.position, point) < navMesh.stoppingDistance * navMesh.stoppingDistance;

    public void ForceSetPosition(Vector2 point) => navMesh.Warp(point);

    /// <summary>
    /// Use this to start a new leg, as it keeps the public destinationBuilding in step with the
    /// task.
    /// </summary>
    public void SetCurrentMoveTask(MoveTask task)
    {
        _currentMoveTask = task;
        destinationBuilding = task.destinationBuilding;
    }

    public void ClearAllTasks()
    {
        if (_isSearchingForNearestBuilding)
            _navigationHelper.Init();
        _currentMoveTask.Clear();
        _interruptedTask.Clear();
        _moveTasksQueue.Clear();
        _lastDestination = _squad.token.position;
        _shortestWay = float.PositiveInfinity;
        destinationBuilding = null;
        EndSearch();
    }

    public void Dispose() => _moveTasksQueue.Clear();

    protected override void OnCreate() =>
        _update = BattleManager.updater.PassiveSubscribe(UpdateRank.SquadMoveAgent, UpdateState);

    protected override void OnDisable() => _update.enabled = false;

    protected override void OnDestroy() => _update.Destroy();

    /// <summary>
    /// Own units qualify only if allies can follow them. Under fog, units hidden from the human are
    /// left out as well.
    /// </summary>
    private bool CanHeadFor(ClickableUnit clickable) =>
        (clickable.unit.controller != _controller || clickable.canAlliesFollow)
        && !new LiveToken(clickable.unit).IsDead()
        && !(IsInFog && clickable.unit.token.visibilityForHuman == FogOfWarGrid.Visibility.Hidden);

    private void InitMove(MoveTask task)
    {
        // First, because it would wipe the new task too.
        ClearAllTasks();
        SetCurrentMoveTask(task);
        // The mesh gets its destination before the first update, which compares the squad's
        // position with navMesh.destination to see whether it has arrived.
        UpdateDestination(Time.Now);
        _update.enabled = true;
    }

    private void FindNearestBuildingAndEnqueueTask(Vector2 point)
    {
        // Raised before subscribing: should the search finish within Subscribe, EndSearch would
        // otherwise come first and the flag would stay up.
        _isSearchingForNearestBuilding = true;
        _navigationHelper.Init();
        _navigationHelper
            .FindNearestObjectFromPoint(point, _targetUnits!)
            .Subscribe(found => _moveTasksQueue.Enqueue(MoveTask.CreateForTarget(found)), _ => EndSearch())
            .AddTo(_compositeDisposable);
    }

    /// <summary>
    /// Lowers the deferred flag too, or TrySetNextTask would start the same search again after each
    /// one ended.
    /// </summary>
    private void EndSearch() => _isSearchingForNearestBuilding = _isDeferredSearchForNearestBuilding = false;

    /// <summary>
    /// The order matters: a lost target must be dealt with before the arrival test, and the
    /// destination goes out last so that a task begun in this update is sent on at once. IsBusy
    /// then decides whether there will be another update.
    /// </summary>
    private void UpdateState(UpdateToken update)
    {
        CheckTargetLost();
        TrySetNextTask(update.deltaTime);
        UpdateDestination(update.timeNow);
        update.enabled = IsBusy();
    }

    private void CheckTargetLost()
    {
        if (!_currentMoveTask.isValidTask || !_currentMoveTask.hasTarget)
            return;

        if (!_currentMoveTask.IsTargetLost())
        {
            // A living target may have moved, so the task's point follows it; UpdateDestination
            // decides when the mesh hears of it.
            _currentMoveTask.destination = _currentMoveTask.liveTarget.token!.position;
        }
        else if (IsHunting)
        {
            (_currentMoveTask, _interruptedTask) = (_interruptedTask, default);

            // At once, or standing where the prey fell would pass for having arrived.
            UpdateDestination(Time.Now);
        }
        else if (!_isSearchingForNearestBuilding)
        {
            // Leaves a bare point where the unit was last seen. The squad walks on to it while the
            // search runs, and the next check no longer finds a lost target that would start
            // another search.
            _currentMoveTask.ClearTarget();
            FindNearestBuildingAndEnqueueTask(_currentMoveTask.destination);
        }
    }

    private void TrySetNextTask(float deltaTime)
    {
        if (_currentMoveTask.isValidTask)
        {
            // Coming to where a unit was is not yet reaching it, and when it is gone the squad must look for another.
            if (IsFollowing || !(IsArrivedAt(navMesh.destination) || IsKeptFromPoint(deltaTime)))
                return;
            _currentMoveTask.Clear();
        }

        // Reached only without a valid current task. The deferred search starts from the point
        // just reached, and the second flag keeps it from being started twice.
        if (_moveTasksQueue.TryDequeue(out var next))
            SetCurrentMoveTask(next);
        else if (_isDeferredSearchForNearestBuilding && !_isSearchingForNearestBuilding)
            FindNearestBuildingAndEnqueueTask(navMesh.destination);
    }

    /// <summary>
    /// The squad would circle whoever stands on a bare point. It makes do once it has walked as far as the rest of the
    /// way without coming any nearer.
    /// </summary>
    private bool IsKeptFromPoint(float deltaTime)
    {
        if (
            _currentMoveTask.hasTarget
            || navMesh.pathPending
            || navMesh.remainingDistance is not (< CrowdRadius and var way)
        )
        {
            // The next measurement then counts as progress whatever its length, and sets
            // _wastedWay back to zero.
            _shortestWay = float.PositiveInfinity;
            return false;
        }

        // With 3 units left and a speed of 2, the squad gives up after more than 1.5 seconds
        // without progress. Coming nearer by 0.1 or less is not progress, so jostling in a crowd
        // does not restart the count.
        _wastedWay += speed * deltaTime;
        if (way < _shortestWay - LeastGain)
            (_shortestWay, _wastedWay) = (way, 0f);
        return _wastedWay > way;
    }

    private void UpdateDestination(float now)
    {
        if (!_currentMoveTask.isValidTask)
            return;

        var destination = _currentMoveTask.destination;
        // An empty LiveToken counts as dead, so a bare point is not following.
        var isFollowing = !_currentMoveTask.liveTarget.IsDead() && _currentMoveTask.destinationBuilding is null;
        navMesh.disablePathCaching = isFollowing;
        if (Vector2.DistanceSquared(_lastDestination, destination) < SQR_DESTINATION_DIFFERENCE)
            return;
        // Only a moving unit is held to the interval; points and buildings are passed on at once.
        if (isFollowing && now - _lastUpdateDestinationTime < UPDATE_DESTINATION_INTERVAL)
            return;
        // On a refusal nothing is recorded, so the next update tries again.
        if (!navMesh.SetDestination(destination + DoorOffset(destination)))
            return;

        // Stored without the door offset, which turns with the squad's own position and would make
        // the destination seem to change as it walks.
        _lastDestination = destination;
        _lastUpdateDestinationTime = now;
    }

    // Squads make for the near side of a building rather than its centre.
    private Vector2 DoorOffset(Vector2 destination) =>
        _currentMoveTask.destinationBuilding is { } building
            ? (navMesh.Position.XY - destination).Normalized * (building.buildingType == BuildType.Castle ? 2 : 1)
            : Vector2.Zero;
}
