/*
 * Draws the steps of a replayed battle without deciding any. SetAttackSide opens a turn by wiping
 * the last one's marks and fixtures, after which the fixtures are set, and troops are spawned,
 * moved, hit and removed. Each Side keeps its scenery and at most one current troop, and the steps
 * find their side through the troop's armySide. Troop views are created for each spawn, while
 * fixtures are built once and only shown or hidden.
 */
namespace Hexhold.CellBattle;

/// <summary>The field of the replay: the two troops of a turn, the defender's fixtures, and the blows between them.</summary>
public sealed partial class UIBattleField : Component
{
    private const float MarkSeconds = 0.5f;
    private const float MoveSeconds = 0.5f;
    private const float FallenSeconds = 2;

    private readonly Template<UIBattleFieldUnit> _prefUnit = UIBattleFieldUnit.Template;
    private readonly Template<UIFlyDamage> _prefDamage = UIFlyDamage.Template;
    private readonly Template<UIFXDamage> _fxDamage = UIFXDamage.Template;
    private readonly Template<UIFXAttackRange> _fxAttackRange = UIFXAttackRange.Template;
    private readonly Template<RectObject> _bonusAttack = BonusMark;

    /// <summary>Field position 1 is the first.</summary>
    private readonly List<SceneObject> _listFieldUnits = [];
    private SceneObject _rootUnits = null!;
    private Side _side1 = null!;
    private Side _side2 = null!;

    /// <summary>
    /// Destroys troops still on the field and drops the references to them, so that a new replay
    /// does not touch dead views.
    /// </summary>
    public void Init()
    {
        Lib.RemoveObjects(_rootUnits);
        _side1.Unit = _side2.Unit = null;
        ClearTurn();
    }

    public void SetAttackSide(int side)
    {
        // Clearing comes first, since it hides both marks and every fixture, including the mark
        // shown next.
        ClearTurn();
        var mark = SideOf(side).BattleIcon;
        mark.SetActive(true);
        // The clearing left the scale at zero, so the mark grows from nothing to full size.
        mark.TweenScale(1f, MarkSeconds).SetEase(Ease.InBack);
    }

    public void SetWall(ArmyUnit unit) => SideOf(unit).Wall.SetWall(unit, SideOf(unit).Color);

    public void SetTrap(ArmyUnit unit) => SideOf(unit).Trap.SetTrap(unit, SideOf(unit).Color);

    public void SetTower(ArmyUnit unit) => SideOf(unit).Tower.SetTower(unit, SideOf(unit).Color);

    public void SetTrebuchet(ArmyUnit unit) => SideOf(unit).Trebuchet.SetTrebuchet(unit, SideOf(unit).Color);

    /// <summary>
    /// The side's previous troop must be gone by now: its reference is overwritten, and only Init
    /// would still clear its view.
    /// </summary>
    public void SpawnUnit(ArmyUnit unit, int side)
    {
        var own = SideOf(side);
        own.Unit = Lib.AddObject(_prefUnit, _rootUnits);
        own.Unit.Object.LocalPosition = own.SpawnPoint.LocalPosition;
        own.Unit.Init(unit, own.Color);
        // The bonus needs both opponents, so it is settled by whichever spawns second. Equal kinds
        // get no mark.
        if (_side1.Unit is not { } unit1 || _side2.Unit is not { } unit2)
            return;
        if (unit1.unitType.Beats(unit2.unitType))
            _bonusAttack.Instantiate(unit1.Object);
        else if (unit2.unitType.Beats(unit1.unitType))
            _bonusAttack.Instantiate(unit2.Object);
    }

    public void MoveUnit(ArmyUnit unit)
    {
        var side = SideOf(unit);
        // Index 0 leads back home, and index 1 is the first slot, hence the subtraction.
        var target = unit.indexPos == 0 ? side.SpawnPoint : _listFieldUnits[unit.indexPos - 1];
        side.Unit?.Object.TweenLocalPosition(target.LocalPosition, MoveSeconds).SetEase(Ease.InOutSine);
    }

    /// <summary>Only a shot is seen.</summary>
    public void Attack(ArmyUnit unitAttack, ArmyUnit unitTarget)
    {
        // Other kinds leave no trace here; their blows show only through Damage.
        if (unitAttack.data.unitType is not (ArmyUnitType.Archer or ArmyUnitType.Tower))
            return;
        // Both must have a view on the field, or this fails on null. The search covers fixtures
        // too, which is how a tower is found as the shooter.
        var (shooter, target) = (GetBattleFieldUnit(unitAttack.ID)!.Object, GetBattleFieldUnit(unitTarget.ID)!.Object);
        Lib.AddObject(_fxAttackRange, shooter)
            .StartFX(shooter.LocalPosition.X - target.LocalPosition.X, target.Position);
    }

    public void Damage(ArmyUnit unit, float damage, int amountRemove)
    {
        // Requires the troop to be still on the field, so damage has to be shown before its
        // removal.
        var view = SideOf(unit).Unit!;
        view.UpdateData();
        var number = Lib.AddObject(_prefDamage, _rootUnits);
        number.Position = view.Position;
        // The cast cuts off the fraction: 12.9 flies up as 12.
        number.StartFly((int)damage, amountRemove);
        Lib.AddObject(_fxDamage, view.Object).StartFX();

        // Only a trap kills without damage, and it has sprung.
        if (damage == 0 && amountRemove > 0)
        {
            // Both are hidden without asking whose trap it was.
            _side1.Trap.Object.SetActive(false);
            _side2.Trap.Object.SetActive(false);
        }
    }

    public void ReturnUnitToArmy(ArmyUnit unit) => SideOf(unit).RemoveUnit(delay: 0);

    /// <summary>
    /// The fallen troop lies visible for two seconds before its view is destroyed.
    /// </summary>
    public void RemoveUnit(ArmyUnit unit) => SideOf(unit).RemoveUnit(FallenSeconds);

    /// <summary>
    /// Matches the ID that a view took over when it was last shown, and gives null if none fits.
    /// </summary>
    public UIBattleFieldUnit? GetBattleFieldUnit(int unitID) =>
        Array.Find(GetAllInChildren<UIBattleFieldUnit>(), view => view.unitID == unitID);

    /// <summary>
    /// Any number other than 1 means side 2.
    /// </summary>
    private Side SideOf(int side) => side == 1 ? _side1 : _side2;

    private Side SideOf(ArmyUnit unit) => SideOf(unit.data.armySide);

    private void ClearTurn()
    {
        _side1.ClearTurn();
        _side2.ClearTurn();
    }

    /// <summary>All that one side has on the field.</summary>
    private sealed class Side
    {
        public required Color Color;
        public required SceneObject SpawnPoint;

        /// <summary>Shown while this side attacks.</summary>
        public required SceneObject BattleIcon;
        public required UIBattleFieldUnit Wall;
        public required UIBattleFieldUnit Trap;
        public required UIBattleFieldUnit Tower;
        public required UIBattleFieldUnit Trebuchet;
        public UIBattleFieldUnit? Unit;

        public void ClearTurn()
        {
            // Zero scale prepares the growing animation of the next attack.
            BattleIcon.LocalScale = Vector3.Zero;
            foreach (var shown in new[] { BattleIcon, Wall.Object, Trap.Object, Tower.Object, Trebuchet.Object })
                shown.SetActive(false);
        }

        public void RemoveUnit(float delay)
        {
            Unit?.Object.Destroy(delay);
            // Cleared at once even if the view lingers, so the next troop can spawn while the
            // fallen one still lies there.
            Unit = null;
        }
    }
}
