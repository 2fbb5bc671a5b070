/*
 * Turns the server's log into a timed show. Each announced turn is appended to the client's own
 * battle, and Play shows one step, waits in PlayAfter, and calls itself again until the log runs
 * out; the next announcement then restarts it. PlayStepAction applies each action to the client's
 * armies and troops first and to the popup if it is still there, so the state stays right without
 * a screen. currentTurnNumber, currentStepNumber and isPlaying hold the place in the log.
 */
namespace Hexhold.CellBattle;

/// <summary>
/// Replays the turns that a <see cref="BattleServer"/> announces, step by step and on armies of its own, and announces
/// the result. It goes on unseen if the player closes its screen.
/// </summary>
public sealed class BattleClient : Component
{
    private const float StepSeconds = 1;
    private const float AttackStepSeconds = 2;

    public readonly Battle battle = new();
    public int currentTurnNumber;

    /// <summary>The step last shown; 0 before a turn's first.</summary>
    public int currentStepNumber;
    public bool isPlaying;

    /// <summary>
    /// Troops in the field are objects that came with the GetUnit action. The four pieces below are
    /// the army's own entries, returned by TakePiece.
    /// </summary>
    private ArmyUnit? _unit1;
    private ArmyUnit? _unit2;
    private ArmyUnit? _wall;
    private ArmyUnit? _trap;
    private ArmyUnit? _tower;
    private ArmyUnit? _trebuchet;
    private PopupBattlePlayer? _popupBattlePlayer;

    /// <summary>
    /// Null once the popup is destroyed, so the calls through it are skipped while the battle goes
    /// on.
    /// </summary>
    private PopupBattlePlayer? Popup => _popupBattlePlayer.OrNull();

    /// <param name="battleLog">A copy of the server's: the announced turns are appended to it.</param>
    public void StartBattle(BattleLog battleLog)
    {
        Log.Info($"{(int)Time.Now} [BattleClient] StartBattle");
        // A wait left over from an earlier battle would otherwise go on to play steps of the new
        // one.
        StopAllRoutines();
        battle.Init(battleLog);
        (currentTurnNumber, currentStepNumber, isPlaying) = (1, 0, false);
        _unit1 = _unit2 = _wall = _trap = _tower = _trebuchet = null;
        _popupBattlePlayer = PopupManager.ShowPopup<PopupBattlePlayer>();
        _popupBattlePlayer.Init(this);
        // Dropping the old subscription first keeps a second battle from subscribing twice, which
        // would append each turn twice.
        CellBattleEvents.BattleServerTurnComplete.Unsubscribe(BattleServerTurnComplete);
        CellBattleEvents.BattleServerTurnComplete.Subscribe(BattleServerTurnComplete);
    }

    public void BattleServerTurnComplete(Turn turn)
    {
        // A turn that arrives during a step is just stored; NextStep finds it when the earlier
        // steps have been shown.
        battle.AddTurn(turn);
        Play();
    }

    /// <summary>Shows the next step, unless one is being shown: that goes on to the next by itself.</summary>
    public void Play()
    {
        if (isPlaying)
            return;
        // NextStep may already have moved the counters on to a new turn.
        if (NextStep() is not { } step)
        {
            Log.Info(GetTitleLog() + " End");
            return;
        }
        (isPlaying, currentStepNumber) = (true, step.stepNumber);
        var hasAttack = step.listActions.Exists(action => action.actionType == TurnStepActionType.Attack);

        // Started first, so that a listener who answers the battle's end with a new battle stops it.
        StartRoutine(PlayAfter(hasAttack ? AttackStepSeconds : StepSeconds));
        step.listActions.ForEach(PlayStepAction);
    }

    public void PlayStepAction(TurnStepAction stepAction)
    {
        var side = stepAction.GetParamValue(TurnStepParamType.ArmySide);
        // Null for actions that concern a side and not a troop; the last case alone insists on a
        // unit.
        var unit = GetUnitByID(stepAction.GetParamValue(TurnStepParamType.ID));
        switch (stepAction.actionType)
        {
            case TurnStepActionType.AttackSide:
                // These belonged to the defender of the turn before.
                _wall = _trap = null;
                battle.attackSide = side;
                Popup?.SetAttackSide(side);
                break;
            case TurnStepActionType.GetUnit:
                Spawn(stepAction.GetUnit(), side);
                break;
            case TurnStepActionType.SetWall:
                _wall = TakePiece(side, ArmyUnitType.Wall);
                Popup?.SetWall(_wall);
                break;
            case TurnStepActionType.SetTrap:
                _trap = TakePiece(side, ArmyUnitType.Trap);
                Popup?.SetTrap(_trap);
                break;
            case TurnStepActionType.SetTower:
                _tower = TakePiece(side, ArmyUnitType.Tower);
                Popup?.SetTower(_tower);
                break;
            case TurnStepActionType.SetTrebuchet:
                _trebuchet = TakePiece(side, ArmyUnitType.Trebuchet);
                Popup?.SetTrebuchet(_trebuchet);
                break;
            case TurnStepActionType.BattleEnd:
                End(side);
                break;
            // The remaining kinds all act on a unit already in the field, so an unknown ID means
            // that client and log have drifted apart.
            case not TurnStepActionType.None:
                PlayTroopAction(
                    unit ?? throw new InvalidOperationException($"No such troop: {stepAction}"),
                    stepAction
                );
                break;
        }
        // Runs after every action, with 0 for a side that has not yet sent a troop.
        Popup?.UpdateData(_unit1?.amount ?? 0, _unit2?.amount ?? 0);
        Log.Info(GetTitleLog() + stepAction);
    }

    public ArmyUnit? GetUnitByID(int unitID) =>
        Array.Find([_unit1, _unit2, _wall, _trap, _tower, _trebuchet], unit => unit?.ID == unitID);

    public string GetTitleLog() =>
        $"{(int)Time.Now} [<<< BattleClient] [Turn:{currentTurnNumber}] [Step:{currentStepNumber}] ";

    /// <summary>
    /// Moves on within the turn, or to step 1 of the next. After the last step of turn 2 it returns
    /// turn 3, step 1; if turn 3 is not logged yet, it returns null and leaves the counters alone,
    /// so that a later call resumes from the same place.
    /// </summary>
    private TurnStep? NextStep()
    {
        var log = battle.battleLog;
        if (log.GetStep(currentTurnNumber, currentStepNumber + 1) is { } step)
            return step;
        if (log.GetTurn(currentTurnNumber + 1) is null)
            return null;
        currentStepNumber = 0;
        return log.GetStep(++currentTurnNumber, 1);
    }

    private IEnumerator PlayAfter(float seconds)
    {
        yield return Wait.Seconds(seconds);
        // Must be cleared before Play, which returns at once while it is set.
        isPlaying = false;
        Play();
    }

    private void PlayTroopAction(ArmyUnit unit, TurnStepAction action)
    {
        switch (action.actionType)
        {
            case TurnStepActionType.Move:
                unit.indexPos = action.GetParamValue(TurnStepParamType.IndexPosition);
                Popup?.MoveUnit(unit);
                break;
            case TurnStepActionType.Attack:
                // The attacker may be the tower, which GetUnitByID also searches; the target is
                // one of the two troops.
                Popup?.Attack(unit, GetUnitByID(action.GetParamValue(TurnStepParamType.TargetID))!);
                break;
            case TurnStepActionType.Damage:
                // The log carries what is left after the blow, so the values are assigned and not
                // subtracted.
                unit.amount = action.GetParamValue(TurnStepParamType.Amount);
                unit.healthLastUnit = action.GetParamValue(TurnStepParamType.Health);
                Popup?.Damage(
                    unit,
                    action.GetParamValue(TurnStepParamType.Damage),
                    action.GetParamValue(TurnStepParamType.DamageAmount)
                );
                break;
            case TurnStepActionType.ReturnUnitToArmy:
                // The survivors go back to the reserve, and the troop is emptied so that they are
                // not counted in both places.
                battle.ArmyOf(unit.data.armySide).AddUnit(unit.data.unitType, unit.amount);
                unit.amount = 0;
                Popup?.ReturnUnitToArmy(unit);
                break;
            case TurnStepActionType.RemoveUnit:
                Popup?.RemoveUnit(unit);
                break;
        }
    }

    private void Spawn(ArmyUnit troop, int side)
    {
        (side == 1 ? ref _unit1 : ref _unit2) = troop;
        // The server took these soldiers from its reserve when it drew the troop; the same is done
        // here.
        battle.ArmyOf(side).AddUnit(troop.data.unitType, -troop.amount);
        Popup?.SpawnUnit(troop, side);
    }

    private ArmyUnit TakePiece(int side, ArmyUnitType kind)
    {
        // The server announces a piece after finding one in stock, so the client's copy of the
        // army must have that kind too.
        var fixture = battle.ArmyOf(side).GetUnit(kind)!;
        fixture.amount--;
        return fixture;
    }

    private void End(int winSide)
    {
        battle.winSide = winSide;
        Popup?.BattleEnd(winSide);
        // A listener may start a new battle during this call.
        CellBattleEvents.CellBattleEnd.Send(battle.battleLog.cellPosX, battle.battleLog.cellPosY, winSide);
    }
}
