/*
 * Gives a squad its enemy search and the state machine that switches it between idling, marching,
 * turning and attacking. InitEnemyIdentifier and InitStateMachine ready a pooled squad for a new
 * life, and UpdateStateMachine then feeds time to the current state. TrySelectTarget leaves the
 * nearest enemy in currentLiveTarget, where SquadRotateState picks it up. Once Kill has closed the
 * machine, the same update only waits for _fallEndTime and then calls DestroySquad.
 */
namespace Hexhold.Units;

public sealed partial class SquadPresenter
{
    private readonly TargetFilterFunc<ICombatUnitPresenter> _targetFilter;
    private UpdateToken _updateStateMachine = null!;
    /// <summary>
    /// Kept from one life to the next, while squadStateMachine is null outside battle; the states
    /// are therefore built once per pooled object.
    /// </summary>
    private TimeStateMachine? _machine;
    private SquadIdleState _idleState = null!;
    private SquadRotateState _rotateState = null!;

    /// <summary>Null once the squad has fallen or entered a building.</summary>
    public TimeStateMachine? squadStateMachine { get; private set; }
    public TargetIndentifier<ICombatUnitPresenter> enemyIdentifier { get; } = new(searchRadius: 0);
    public LiveToken currentLiveTarget { get; private set; }

    /// <summary>
    /// Overwrites the token even when nobody is found, so a false result also drops the previous
    /// target.
    /// </summary>
    public bool TrySelectTarget()
    {
        var enemy = GetClosestEnemy();
        currentLiveTarget = new LiveToken(enemy);
        return enemy is not null;
    }

    public ICombatUnitPresenter? GetClosestEnemy() => enemyIdentifier.targets.NearestTo(token.position);

    /// <summary>
    /// One of the last enemies, if it is as near as an archer shoots. Others a squad passes by when they are out of reach.
    /// </summary>
    public SquadPresenter? FindStraggler()
    {
        var battle = _controller.battleManager;
        if (_controller.player != battle.humanPlayer || !battle.battleStatusController.areStragglersLeft)
            return null;

        var sight = _controller.playerModel.armyConfig.GetUnitTTX(WarriorType.Archer).attackDistance;
        // The first match is returned, not the nearest one.
        foreach (var other in battleState.SquadsOnField)
            if (IsEnemy(other) && other.token.OverlapEllipseArea(token.position, sight))
                return other;
        return null;
    }

    /// <summary>On its way a squad fights every unit it meets, but of the buildings only its destination.</summary>
    public bool TargetFilter(ICombatUnitPresenter target)
    {
        // The unit's own filter replaces the plain validity check, it does not add to it.
        if (!(squadUnit.targetFilter?.CanUseTarget(this, target) ?? target.IsValidTarget()))
            return false;

        // A squad marching from A to B ignores building C, but one sent back to A, or without a
        // destination, may fight C.
        var destination = destinationBuildingProxy;
        return target is not BuildingPresenterProxy building
            || destination is null
            || destination == originBuildingProxy
            || destination == building;
    }

    internal void Send(SquadStateSymbol symbol) => squadStateMachine?.SendSymbol((int)symbol);

    private void InitEnemyIdentifier(SquadModel squadModel)
    {
        var filter = squadUnit.targetFilter;
        // Without a filter the complement of the squad's own mask is used, which leaves out its
        // own side.
        var players = filter?.GetTargetPlayerMask(_controller.player) ?? ~token.playerMask_READONLY;
        var kinds = filter?.GetTargetCombatUnitMask() ?? Masks.AllUnits;
        enemyIdentifier.BindPositionTo(token).SetTargetFilter(_targetFilter, players, kinds);
        enemyIdentifier.searchRadius = squadModel.attackDistance;
    }

    private void InitStateMachine()
    {
        // Has to come first, as the first build assigns the two state fields used below.
        _machine ??= BuildStateMachine();
        _rotateState.Reset();
        _machine.SetUpdateTime(TimeSpan.Zero);
        _machine.SetState(_idleState);
        squadStateMachine = _machine;
        currentLiveTarget = LiveToken.Empty;
        _updateStateMachine.enabled = true;
    }

    /// <summary>
    /// Attack is reached only by way of rotation, and no transition leads back to idle:
    /// InitStateMachine alone puts a squad there.
    /// </summary>
    private TimeStateMachine BuildStateMachine()
    {
        _idleState = new SquadIdleState(this);
        _rotateState = new SquadRotateState(this);
        var move = new SquadMoveState(this);
        var attack = new SquadAttackState(this);
        _idleState.AddTransition(move, (int)SquadStateSymbol.Move);
        move.AddTransition(_rotateState, (int)SquadStateSymbol.Rotation);
        _rotateState.AddTransition(attack, (int)SquadStateSymbol.Attack);
        _rotateState.AddTransition(move, (int)SquadStateSymbol.Move);
        attack.AddTransition(move, (int)SquadStateSymbol.Move);
        attack.AddTransition(_rotateState, (int)SquadStateSymbol.Rotation);
        return new TimeStateMachine(_idleState);
    }

    private void UpdateStateMachine(UpdateToken update)
    {
        if (squadStateMachine is null || _model is null)
        {
            // In the frame nearest to its end. One later the animation would begin again, with another cry.
            if (Time.Now + update.deltaTime / 2 >= _fallEndTime)
                DestroySquad();
            // Stays on during the fall. DestroySquad clears _fallEndTime, which switches the
            // update off until the next InitStateMachine.
            update.enabled = _fallEndTime is not null;
            return;
        }

        squadUnit.FlinchIfHurt();
        // The model can be dead before Kill runs at the end of the frame, and the states must not
        // act in between.
        if (!_model.isDead.Value)
            squadStateMachine.UpdateFSM(update.deltaTime);
    }
}
