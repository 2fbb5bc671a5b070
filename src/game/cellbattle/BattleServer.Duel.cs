/*
 * Plays out one turn on the server's armies and logs it as it goes. NewTurn calls Duel once it
 * knows that both sides have soldiers; Duel picks the attacker, draws a troop from each reserve,
 * sets up the defender's pieces, fights up to three bouts and sends the survivors home. Each
 * AddStep opens a group of actions that the client shows together, so its place decides the
 * pacing. Every change to a troop must be logged, because the client has only the log to follow.
 */
namespace Hexhold.CellBattle;

// The rules of a turn: a troop of each side meets the other on a row of positions, and the attacker advances.
public sealed partial class BattleServer
{
    /// <summary>Side 1 enters the row at position 1, and side 2 at this one.</summary>
    public const int Positions = 4;

    private const int Home = 0;
    private const int Bouts = 3;
    /// <summary>
    /// A roll from 0 to 90 out of 0 to 99 sets the piece up.
    /// </summary>
    private const int FixturePercent = 91;
    private const float AdvantageFactor = 1.5f;

    private ArmyUnit _unitSide1 = null!;
    private ArmyUnit _unitSide2 = null!;

    // The defender's, for this turn only.
    private ArmyUnit? _wall;
    private ArmyUnit? _trap;
    private ArmyUnit? _tower;

    /// <summary>
    /// Valid once ChooseAttacker has set the side for this turn.
    /// </summary>
    private ArmyUnit Attacker => _turn.attackerSide == 1 ? _unitSide1 : _unitSide2;
    /// <summary>
    /// Side 1 stands at the low end, so the distance is 3 when both have entered.
    /// </summary>
    private int Distance => _unitSide2.indexPos - _unitSide1.indexPos;
    private bool HasTroopFallen => _unitSide1.amount == 0 || _unitSide2.amount == 0;

    /// <summary>
    /// Five soldiers with an attack of 10 deal 50, or 75 against a kind they beat; fractions are
    /// cut off.
    /// </summary>
    internal static int GetDamageByUnit(ArmyUnit unit, ArmyUnit target)
    {
        float damage = unit.GetLevelParamValue(ParamType.Attack) * unit.amount;
        return (int)(unit.data.unitType.Beats(target.data.unitType) ? damage * AdvantageFactor : damage);
    }

    /// <summary>Gives the number of soldiers lost.</summary>
    internal static int DamageToUnit(ArmyUnit unit, int damage)
    {
        var (before, health) = (unit.amount, unit.GetLevelParamValue(ParamType.Health));
        var rest = unit.healthAll - damage;
        // Rounds up, so a wounded soldier still counts. With a health of 10 each, 25 in all and a
        // damage of 7, 18 are left: two soldiers, the last with 8.
        unit.amount = rest > 0 ? (rest + health - 1) / health : 0;
        unit.healthLastUnit = rest > 0 ? rest - health * (unit.amount - 1) : 0;
        return before - unit.amount;
    }

    /// <summary>
    /// Draws a kind weighted by its soldiers: with reserves of 10 and 20, draws of 0 to 10 take the
    /// first and 11 to 29 the second. Empty troops are passed over. The army must have soldiers, or
    /// First throws; NewTurn sees to that.
    /// </summary>
    private static ArmyUnit DrawReserve(Army army)
    {
        var (draw, sum) = (Rng.Range(0, army.amountBattleUnits), 0);
        var drawn = army.listBattleUnits.First(unit => unit.amount > 0 && (sum += unit.amount) >= draw);
        return army.GetUnit(drawn.data.unitType)!;
    }

    private void Duel()
    {
        // The attacker is chosen before the troops are drawn, while all soldiers still count in
        // their reserves.
        AddStep();
        ChooseAttacker();

        AddStep();
        _unitSide1 = DrawTroop(battle.army1);
        _unitSide2 = DrawTroop(battle.army2);

        AddStep();
        var defender = _turn.attackerSide == 1 ? battle.army2 : battle.army1;
        _wall = SetUp(defender, ArmyUnitType.Wall, TurnStepActionType.SetWall);
        _trap = SetUp(defender, ArmyUnitType.Trap, TurnStepActionType.SetTrap);
        // One position in front of the defender's entry: 2 for side 1, 3 for side 2.
        _trap?.indexPos = defender.side == 1 ? 2 : Positions - 1;
        _tower = SetUp(defender, ArmyUnitType.Tower, TurnStepActionType.SetTower);

        AddStep();
        Move(_unitSide1, 1);
        Move(_unitSide2, Positions);

        FightBouts();
        // Runs even when the bouts stop early, so that both troops leave the field and no soldiers
        // are lost from the count.
        GoHome();
    }

    private void ChooseAttacker()
    {
        // The larger army attacks; a tie is decided by a draw of 1 or 2.
        var lead = battle.army1.amountBattleUnits - battle.army2.amountBattleUnits;
        _turn.attackerSide =
            lead == 0 ? Rng.Range(1, 3)
            : lead > 0 ? 1
            : 2;
        SaveToBattleLog(TurnStepActionType.AttackSide, (TurnStepParamType.ArmySide, _turn.attackerSide));
    }

    /// <summary>Sends out about a sixth of the army's full strength, but never nobody.</summary>
    private ArmyUnit DrawTroop(Army army)
    {
        var reserve = DrawReserve(army);
        // A full strength of 96 gives 16 soldiers, plus or minus 6; the result is kept between 1
        // and what the reserve has.
        var spread = army.maxUnits / 16f;
        var size = (int)(Rng.Range(-spread, spread) + army.maxUnits / 6f);
        var troop = new ArmyUnit(reserve.data.unitType, reserve.data.level, 0f)
        {
            ID = ++battle.battleLog.lastUnitID,
            amount = Math.Min(Math.Max(size, 1), reserve.amount),
            data = { armySide = army.side },
        };
        // These soldiers are out of the army's count until LeaveField returns them.
        reserve.amount -= troop.amount;
        SaveToBattleLog(new TurnStepAction(TurnStepActionType.GetUnit, troop.data));
        return troop;
    }

    private ArmyUnit? SetUp(Army defender, ArmyUnitType kind, TurnStepActionType actionType)
    {
        if (defender.GetUnit(kind) is not { amount: > 0 } fixture || Rng.Range(0, 100) >= FixturePercent)
            return null;
        // The piece is used up even if it does nothing this turn. Its stock may now be 0, so later
        // code tests for null and not for the amount.
        fixture.amount--;
        SaveToBattleLog(actionType, (TurnStepParamType.ArmySide, defender.side));
        return fixture;
    }

    private void FightBouts()
    {
        for (var bout = 0; bout < Bouts; bout++)
        {
            if (_tower is not null)
            {
                AddStep();
                // The tower fires at the attacker before each bout, with its plain attack value;
                // the wall does not soften it.
                Strike(_tower, Attacker, _tower.GetLevelParamValue(ParamType.Attack));
                if (HasTroopFallen)
                    return;
            }
            AddStep();
            Attack(_unitSide1, _unitSide2);
            if (HasTroopFallen)
                return;
            // Stops the attacker next to its enemy. At a speed of 1, the three bouts are fought at
            // distances 3, 2 and 1.
            if (Distance >= 2)
                Advance(Attacker);
        }
    }

    /// <summary>Both blows are weighed before either lands.</summary>
    private void Attack(ArmyUnit unit1, ArmyUnit unit2)
    {
        var (blow1, blow2) = (Blow(unit1, unit2), Blow(unit2, unit1));
        if (blow2 > 0)
            Strike(unit2, unit1, blow2);
        if (blow1 > 0)
            Strike(unit1, unit2, blow1);
    }

    private int Blow(ArmyUnit unit, ArmyUnit target)
    {
        // A troop strikes when its reach covers the distance, so one with a longer reach can hit
        // without being hit back.
        if (unit.GetParamValue(ParamType.AttackDistance) < Distance)
            return 0;
        var damage = GetDamageByUnit(unit, target);

        // In single precision: as doubles, a wall of 20% would leave 35 of 45.
        return _wall is not null && unit == Attacker
            ? (int)((1f - _wall.GetLevelParamValueFloat(ParamType.Defence)) * damage)
            : damage;
    }

    private void Strike(ArmyUnit unit, ArmyUnit target, int damage)
    {
        SaveToBattleLog(
            TurnStepActionType.Attack,
            (TurnStepParamType.ID, unit.ID),
            (TurnStepParamType.TargetID, target.ID)
        );
        // DamageToUnit runs before SaveDamage, so the amount and health logged are those after the
        // blow.
        SaveDamage(target, damage, DamageToUnit(target, damage));
    }

    private void Advance(ArmyUnit unit)
    {
        var speed = unit.GetParamValue(ParamType.MoveSpeed);
        AddStep();
        // Side 1 moves up the row and side 2 down.
        Move(unit, unit.indexPos + (unit == _unitSide1 ? speed : -speed));
        // Also true when there is no trap. A troop is caught if its move ends on the trap's
        // position.
        if (_trap?.indexPos != unit.indexPos)
            return;
        AddStep();
        AttackTrap(_trap, unit);
    }

    private void AttackTrap(ArmyUnit trap, ArmyUnit unit)
    {
        // Takes a share of the soldiers, cut to a whole number: 0.25 of 10 is 2. The last
        // soldier's health is unchanged, and the damage is logged as 0.
        var lost = (int)(trap.GetLevelParamValueFloat(ParamType.DestroyAmount) * unit.amount);
        unit.amount -= lost;
        SaveDamage(unit, 0, lost);
    }

    private void GoHome()
    {
        ArmyUnit[] troops = [_unitSide1, _unitSide2];
        AddStep();
        // A fallen troop stays where it is until the next step removes it.
        foreach (var troop in troops.Where(troop => troop.amount > 0))
            Move(troop, Home);
        AddStep();
        foreach (var troop in troops)
            LeaveField(troop);
    }

    private void LeaveField(ArmyUnit troop)
    {
        if (troop.amount == 0)
        {
            SaveToBattleLog(TurnStepActionType.RemoveUnit, (TurnStepParamType.ID, troop.ID));
            return;
        }
        // Only the number goes back, not the wounds. The dead are missing from it, which is how
        // NewTurn tells a bloodless turn.
        battle.ArmyOf(troop.data.armySide).AddUnit(troop.data.unitType, troop.amount);
        SaveToBattleLog(
            TurnStepActionType.ReturnUnitToArmy,
            (TurnStepParamType.ID, troop.ID),
            (TurnStepParamType.Amount, troop.amount)
        );
        // Emptied after logging, since the action carries the amount.
        troop.amount = 0;
    }

    private void Move(ArmyUnit unit, int position)
    {
        unit.indexPos = position;
        SaveToBattleLog(
            TurnStepActionType.Move,
            (TurnStepParamType.ID, unit.ID),
            (TurnStepParamType.IndexPosition, position)
        );
    }

    /// <summary>
    /// Logs the blow for display and the resulting amount and health, which the client takes over
    /// as they are.
    /// </summary>
    private void SaveDamage(ArmyUnit unit, int damage, int lost) =>
        SaveToBattleLog(
            TurnStepActionType.Damage,
            (TurnStepParamType.ID, unit.ID),
            (TurnStepParamType.Damage, damage),
            (TurnStepParamType.DamageAmount, lost),
            (TurnStepParamType.Amount, unit.amount),
            (TurnStepParamType.Health, unit.healthLastUnit)
        );
}
