namespace Hexhold.Units;

// An order of the player's comes before the hero's own choices, and takes it out of a fight.
public sealed partial class HeroCharacterController
{
    /// <summary>How long it stands where it was sent, striking only what comes within reach.</summary>
    private const float GuardSeconds = 3;

    /// <summary>Many times the straight walk: a place that is not reached by then cannot be reached.</summary>
    private const float OrderPatience = 3;

    private ICombatUnitPresenter? _orderedEnemy;
    private uint _orderedEnemyLiveID;
    private float _arrivalDistance;
    private float _orderSecondsLeft;
    private float _guardSecondsLeft;

    public bool hasOrder => _orderSecondsLeft > 0;

    /// <summary>Not while it falls in, fades or lies dead.</summary>
    public bool takesOrders => _immobilizeDuration <= 0 && !_presenter.concreteModel.isDead.Value;

    /// <summary>Keeps to the way that its move agent has just been given: to a point, or to the unit there.</summary>
    public void Obey(Vector2 point, ICombatUnitPresenter? unit)
    {
        _asyncSearch?.Dispose();
        _isAsyncFinding = false;
        _target = null;
        _state = State.NoTargets;
        _orderedEnemy = _presenter.IsEnemy(unit) ? unit : null;
        _orderedEnemyLiveID = unit?.liveID ?? 0;
        _arrivalDistance = unit is BuildingPresenterProxy ? unit.token.radius + 1 : 0;
        _orderSecondsLeft =
            1 + OrderPatience * Vector2.Distance(HeroPosition, point) / _presenter.concreteModel.ttx.moveSpeed;
    }

    private void FollowOrder(float deltaTime)
    {
        _orderSecondsLeft -= deltaTime;
        if (_orderedEnemy is { } enemy && !enemy.IsTargetAlive(_orderedEnemyLiveID))
        {
            moveAgent.MoveTo(moveAgent.destination);
            ForgetOrder();
        }
        else if (_orderedEnemy is { } sighted && _targetIdentifier.targets.Contains(sighted))
        {
            Pursue(sighted, State.MovingToLocalTarget);
            ForgetOrder();
        }
        else if (
            moveAgent.IsTargetReached()
            || Vector2.Distance(HeroPosition, moveAgent.destination) < _arrivalDistance
        )
        {
            moveAgent.MoveTo(HeroPosition);
            (_orderSecondsLeft, _guardSecondsLeft) = (0, GuardSeconds);
        }
        else
            moveAgent.MoveUnlessBusy();
    }

    private void ForgetOrder() => (_orderSecondsLeft, _guardSecondsLeft, _orderedEnemy) = (0, 0, null);
}
