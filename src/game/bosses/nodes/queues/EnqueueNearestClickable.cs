/*
 * StartAction finishes at once when the queue already has a target; otherwise it subscribes to a
 * search request that InitBehavior built from the injected agent and battle state. The search's
 * callbacks write _status, which UpdateAction merely reports. EndAction drops the subscription
 * however the node ends, and empties the queue on failure.
 */
namespace Hexhold.Bosses;

/// <summary>With an empty queue, searches for the enemy building or hero that is the shortest walk away.</summary>
public sealed class EnqueueNearestClickable
    : BehaviorNode,
        IDependencyReceiver<NearestCombatUnitQueue>,
        IDependencyReceiver<NavMeshAgent2D>,
        IDependencyReceiver<BattleState>,
        IDependencyReceiver<BossPresenter>,
        IInitiableBehavior
{
    private NearestCombatUnitQueue _queue = null!;
    private NavMeshAgent2D _agent = null!;
    private BattleState _battleState = null!;
    private BossPresenter _boss = null!;
    private Observable<ClickableUnit> _request = null!;
    private IDisposable? _search;
    private NodeStatus _status;

    private bool HasTarget => _queue.GetTargetsCount() > 0;

    public void Inject(NearestCombatUnitQueue queue) => _queue = queue;

    public void Inject(NavMeshAgent2D agent) => _agent = agent;

    public void Inject(BattleState battleState) => _battleState = battleState;

    public void Inject(BossPresenter boss) => _boss = boss;

    public void InitBehavior() => _request = _agent.FindNearestObject(_battleState.ClickableUnits.Where(IsCandidate));

    protected override void StartAction()
    {
        // Set before Subscribe, because a callback that fires during the subscription must not
        // have its status overwritten.
        _status = HasTarget ? NodeStatus.Finished : NodeStatus.Running;
        if (!HasTarget)
            _search = _request.Subscribe(OnFound, _ => _status = NodeStatus.Failed, OnSearchOver);
    }

    protected override NodeStatus UpdateAction() => _status;

    protected override void EndAction(NodeStatus outcome)
    {
        _search?.Dispose();
        _search = null;
        if (outcome == NodeStatus.Failed)
            _queue.Clear();
    }

    /// <summary>
    /// Rejects the unit already at the head of the queue, units of the boss's own controller and
    /// those of the neutral player.
    /// </summary>
    private bool IsCandidate(ClickableUnit clickable) =>
        !(HasTarget && clickable.unit == _queue.PeekTarget())
        && clickable.unit.controller != _boss.controller
        && clickable.unit.controller.player != Player.Neutral;

    private void OnFound(ClickableUnit clickable)
    {
        // The status must be worked out before the unit is queued, since queuing makes HasTarget
        // true.
        _status = FinishedIf(!HasTarget);
        if (!HasTarget)
            _queue.EnqueueTarget(clickable.unit);
    }

    private void OnSearchOver(Result result)
    {
        // Success leaves _status alone, so the result set by OnFound stands.
        if (result.IsFailure)
            _status = NodeStatus.Failed;
    }
}
