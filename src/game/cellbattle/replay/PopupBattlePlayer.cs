/*
 * Gives the replay a single surface to call, passing each step of a battle to the field and the
 * strength counts to the two army bars. Init must come first, because it binds the armies and
 * clears what an earlier replay left. During the replay the caller sends steps in battle order,
 * and BattleEnd finally uncovers one of two result panels. Side 1 is blue and on the left, side 2
 * red and on the right.
 */
namespace Hexhold.CellBattle;

/// <summary>Shows a cell battle as a <see cref="BattleClient"/> replays it. It decides nothing.</summary>
public sealed class PopupBattlePlayer : PopupBase
{
    public static readonly Template<PopupBattlePlayer> Template = new(Build);

    private UIBattleFieldArmy _panelArmy1 = null!;
    private UIBattleFieldArmy _panelArmy2 = null!;
    private UIBattleField _battleField = null!;
    private SceneObject _panelVictory = null!;
    private SceneObject _panelDefeat = null!;

    public void Init(BattleClient battleClient)
    {
        _panelArmy1.Init(battleClient.battle.army1);
        _panelArmy2.Init(battleClient.battle.army2);
        _battleField.Init();
        // No side has the number 0, so this hides both result panels.
        BattleEnd(winSide: 0);
    }

    /// <summary>Takes the soldiers that each side has on the field.</summary>
    public void UpdateData(int unitAmount1, int unitAmount2)
    {
        _panelArmy1.UpdateData(unitAmount1);
        _panelArmy2.UpdateData(unitAmount2);
    }

    /// <summary>
    /// Call this before setting the turn's fixtures, as it hides those already shown.
    /// </summary>
    public void SetAttackSide(int side) => _battleField.SetAttackSide(side);

    public void SetWall(ArmyUnit unit) => _battleField.SetWall(unit);

    public void SetTrap(ArmyUnit unit) => _battleField.SetTrap(unit);

    public void SetTower(ArmyUnit unit) => _battleField.SetTower(unit);

    public void SetTrebuchet(ArmyUnit unit) => _battleField.SetTrebuchet(unit);

    public void SpawnUnit(ArmyUnit unit, int side) => _battleField.SpawnUnit(unit, side);

    public void MoveUnit(ArmyUnit unit) => _battleField.MoveUnit(unit);

    public void Attack(ArmyUnit unitAttack, ArmyUnit unitTarget) => _battleField.Attack(unitAttack, unitTarget);

    /// <summary>
    /// Zero damage with soldiers removed has a meaning of its own: the field takes it for a sprung
    /// trap and hides the traps.
    /// </summary>
    public void Damage(ArmyUnit unit, float damage, int amountRemove) =>
        _battleField.Damage(unit, damage, amountRemove);

    public void ReturnUnitToArmy(ArmyUnit unit) => _battleField.ReturnUnitToArmy(unit);

    public void RemoveUnit(ArmyUnit unit) => _battleField.RemoveUnit(unit);

    /// <summary>
    /// The result is told from side 1's view: 1 shows victory, 2 shows defeat, and other values
    /// show neither.
    /// </summary>
    public void BattleEnd(int winSide)
    {
        _panelVictory.SetActive(winSide == 1);
        _panelDefeat.SetActive(winSide == 2);
    }

    private static PopupBattlePlayer Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupBattlePlayer>("CellBattle.Title", 1720f, 900f);
        // A stray tap must not end the replay.
        popup._attributes.IsCloseByTap = false;
        popup._panelArmy1 = UIBattleFieldArmy
            .AddTo(body, "Army1", UIColor.Blue, UIBattleField.Blue)
            .Anchor(Align.TopLeft);
        popup._panelArmy2 = UIBattleFieldArmy
            .AddTo(body, "Army2", UIColor.Red, UIBattleField.Red)
            .Anchor(Align.TopRight);
        popup._battleField = UIBattleField.AddTo(body).Anchor(Align.Bottom);
        // The result panels are children of the field, so they cover it and leave the army bars in
        // view.
        var field = popup._battleField.Rect;
        popup._panelVictory = AddEndPanel(field, "Victory", "ui/emblem_victory", "Battle.Finish.Victory", UIColor.Blue);
        popup._panelDefeat = AddEndPanel(field, "Defeat", "ui/emblem_defeat", "Battle.Finish.Defeat", UIColor.Red);
        return popup;
    }

    private static RectObject AddEndPanel(RectObject field, string name, string emblem, string key, UIColor color)
    {
        var panel = field.AddImage(name, "ui/rounded").Tinted(Theme.Navy.WithAlpha(0.6f)).Stretch(4f).Rect;
        panel.AddImage("Emblem", emblem).At(0f, 60f);
        panel.AddRibbon("Result", key, color: color).At(0f, -150f);
        // Stays hidden until BattleEnd names a winner.
        return panel.Hidden();
    }
}
