namespace Hexhold.Bosses;

/// <summary>An attack node whose damage a decorator can set.</summary>
public abstract class AttackTargetInQueue : ParameterizedBehaviorNode
{
    internal int _damage = 1;

    public override void SetParameterValue(float value) => _damage = (int)value;
}

/// <summary>Hands queued targets to an attack strategy, which carries on after the node has finished.</summary>
public abstract class AttackTargetInQueue<TTarget, TAttackStrategy>(string attackKey)
    : AttackTargetInQueue,
        IDependencyReceiver<ITargetsQueue<TTarget>>,
        IDependencyReceiver<IBlackBoard<TAttackStrategy>>
    where TAttackStrategy : class, IAttackStrategy<TTarget>
{
    /// <summary>Takes the queue, the strategy and the damage from the tree's variables.</summary>
    internal bool _useVariables;
    internal string _queueKey = "";
    internal string _damageKey = "";
    internal string? _highLightKey;

    /// <summary>Without it each target goes to the back of the queue again.</summary>
    internal bool _dequeueTarget;
    internal bool _killAll;

    /// <summary>All that are queued when negative.</summary>
    internal int _targetsCount = 1;

    private ITargetsQueue<TTarget>? _targetsQueue;
    private IBlackBoard<TAttackStrategy> _attacksBlackBoard = null!;
    private TAttackStrategy? _attackStrategy;
    private NodeStatus _status;

    public void Inject(ITargetsQueue<TTarget> queue) => _targetsQueue = _useVariables ? _targetsQueue : queue;

    public void Inject(IBlackBoard<TAttackStrategy> attacks) => _attacksBlackBoard = attacks;

    protected override void StartAction()
    {
        var queue = _useVariables ? variables.GetIfNull(_queueKey, ref _targetsQueue) : _targetsQueue!;
        var strategy = _useVariables
            ? variables.GetIfNull(attackKey, ref _attackStrategy)
            : _attacksBlackBoard.Get(attackKey);
        if (_useVariables)
            _damage = variables.GetInt(_damageKey);
        _status = FinishedIf(queue.GetTargetsCount() > 0);
        if (_status == NodeStatus.Failed)
            return;

        if (_killAll)
            _damage = CombatUnitModel.KillingBlow;
        for (var left = _targetsCount < 0 ? queue.GetTargetsCount() : _targetsCount; left > 0; left--)
        {
            var target = queue.DequeueTarget(_highLightKey);
            strategy.Attack(target, _damage);
            if (!_dequeueTarget)
                queue.EnqueueTarget(target);
        }
    }

    protected override NodeStatus UpdateAction() => _status;
}
