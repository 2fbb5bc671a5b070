/*
 * Sets up a boss that moves by navigation agents. InitHook reads two speeds from the boss's
 * parameters, binds the move agent's speed to the rage mode, and then passes the agents,
 * blackboards and target queues to the behavior tree. Dispose has nothing to do, because the rage
 * subscription is tied to this component.
 */
namespace Hexhold.Bosses;

/// <summary>Wires a boss that walks, faster in rage.</summary>
public sealed class GiantBuilder : BossBuilder
{
    internal NavMeshAgent2D _navMeshAgent2D = null!;
    internal CharacterMoveAgent _bossMoveAgent = null!;
    internal AttackToCombatUnitsBlackboard _attackToTargetsBlackboard = null!;
    internal AttackToPositionsBlackboard _attackToPositionsBlackboard = null!;
    internal string _normalSpeedKey = "SPEED";
    internal string _rageSpeedKey = "SPEED_RAGE";

    private float _normalSpeed;
    private float _rageSpeed;

    public override void Dispose() { }

    protected override void InitHook(BossServices boss)
    {
        // The raw queue and the wrapper made from it below share one store, so a position added
        // through either is seen through both.
        var positions = new Queue<Vector2>();
        var units = new NearestCombatUnitQueue(new Queue<ICombatUnitPresenter>());
        // Both speeds are read before the subscription, since rageMode hands its present value to
        // a new subscriber at once and SetSpeed then runs straight away.
        boss.Parameters.TryGet(_normalSpeedKey, out _normalSpeed);
        boss.Parameters.TryGet(_rageSpeedKey, out _rageSpeed);
        bossRage
            .rageMode.Subscribe(isRaging => _bossMoveAgent.SetSpeed(isRaging ? _rageSpeed : _normalSpeed))
            .AddTo(this);

        this.Inject(_navMeshAgent2D);
        this.Inject(_bossMoveAgent);
        boss.Tree.Inject(_navMeshAgent2D)
            .Inject(_bossMoveAgent)
            .Inject(units)
            .Inject(positions)
            .Inject<IBlackBoard<AttackToCombatUnitStrategy>>(_attackToTargetsBlackboard)
            .Inject<IBlackBoard<AttackToPositionStrategy>>(_attackToPositionsBlackboard)
            .Inject<ITargetsQueue<ICombatUnitPresenter>>(units)
            .Inject<ITargetsQueue<Vector2>>(new TargetsQueueWrapper<Vector2>(positions));
    }
}
