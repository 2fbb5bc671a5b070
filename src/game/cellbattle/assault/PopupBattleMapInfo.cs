/*
 * Lets the player divide his army before an assault, with the enemy's army shown beside it. Build
 * lays out the window once, and Init binds both armies to the rows. A moved slider writes into the
 * army first and then calls Replan, which recomputes the amounts and redraws the labels through
 * ShowPlan. The plan lives in the army object itself, so nothing has to be copied back when
 * StartAssault closes the popup and announces the cell.
 */
namespace Hexhold.CellBattle;

/// <summary>Shows a cell and the two armies, lets the player plan his, and announces the assault.</summary>
public sealed class PopupBattleMapInfo : PopupBase
{
    public static readonly Template<PopupBattleMapInfo> Template = new(Build);

    private const float ColumnWidth = 690f;
    private const float RowWidth = ColumnWidth - 48f;

    // Whoever opens the popup sets both before Init.
    public Army army = new();
    public Army armyEnemy = new();

    private Label _labelCellType = null!;
    private Label _labelEnemyAll = null!;
    private Label _labelInfluence = null!;
    private Label _labelArmyAll = null!;
    private UIArmyUnitSelector[] _enemyShares = [];
    private UIArmyUnitSelector[] _ownShares = [];
    private UIArmyPanel _armyPanel = null!;
    private Button _start = null!;
    private Hex _hex = null!;

    /// <summary>
    /// Binds every row before ShowPlan runs, since that call reads the armies through the rows.
    /// </summary>
    public void Init(Hex hex)
    {
        _hex = hex;
        _labelCellType.Text = hex.hexBase.name;
        foreach (var selector in _enemyShares)
            selector.Init(armyEnemy);
        _labelEnemyAll.Text = $"{armyEnemy.startBattleUnits}";
        // Adding 0.5 before the cast rounds to the nearest whole percent: 0.256 gives 26.1 and so
        // 26%.
        _labelInfluence.Text = $"{(int)(army.influence * 100 + 0.5f)}%";
        foreach (var selector in _ownShares)
            selector.Init(army);
        _armyPanel.Init(army);
        ShowPlan();
    }

    public void StartAssault()
    {
        // The event carries only the cell, and its listeners run after the popup has been told to
        // close.
        Close();
        CellBattleEvents.BattlePrepare.Send(_hex);
    }

    private static PopupBattleMapInfo Build()
    {
        var window = PopupWindow.Framed<PopupBattleMapInfo>("", 1510f, 880f);
        var (popup, _, body) = window;
        popup._attributes.SetNewBackground = popup._attributes.DisableCameras = false;
        popup._labelCellType = window.Title;

        var own = AddColumn(body, "Own", "CellBattle.OwnArmy", 736f).Anchor(Align.TopLeft);
        popup._labelArmyAll = AddTotal(own);
        popup._ownShares = AddShares(own, popup.Replan);
        popup._armyPanel = UIArmyPanel.AddTo(own, RowWidth, popup.Replan).Anchor(Align.Bottom).At(0f, 24f);

        var enemy = AddColumn(body, "Enemy", "CellBattle.EnemyArmy", 436f).Anchor(Align.TopRight);
        popup._labelEnemyAll = AddTotal(enemy);
        // Without a callback the rows become plain bars, so the enemy's shares cannot be changed.
        popup._enemyShares = AddShares(enemy, null);

        var corner = body.AddRect("Assault").Sized(ColumnWidth, 280f).Anchor(Align.BottomRight);
        popup._labelInfluence = corner.AddStatRow("Influence", "icons/crown", "CellBattle.Influence", ColumnWidth, 60f);
        // The returned label is only a part of its row, so the parent is anchored to place the row
        // as a whole.
        popup._labelInfluence.Rect.Parent!.Anchor(Align.Top);
        corner
            .AddParagraph("Rules", "CellBattle.Rules", TextStyle.Small with { Size = 24f }, ColumnWidth, 100f)
            .At(0f, 18f);
        popup._start = corner
            .AddButton("Start", "CellBattle.Start", popup.StartAssault, UIColor.Red, 420f)
            .Anchor(Align.Bottom);
        return popup;
    }

    private static RectObject AddColumn(RectObject body, string name, string key, float height)
    {
        var column = body.AddPanel(name, "ui/inset", ColumnWidth, height);
        column.AddText("Heading", key, TextStyle.Heading, 400f, Align.Left).Anchor(Align.TopLeft).At(30f, -26f);
        return column;
    }

    private static Label AddTotal(RectObject column) =>
        column.AddCounter("Total", "icons/army", 170f).Anchor(Align.TopRight).At(-24f, -22f).label!;

    /// <summary>
    /// Rows are 100 high and 108 apart: Pikeman at -96, Archer at -204, Cavalry at -312.
    /// </summary>
    private static UIArmyUnitSelector[] AddShares(RectObject column, Action? onChanged) =>
        [
            .. ArmyKinds.Fighting.Select(
                (kind, row) =>
                    UIArmyUnitSelector
                        .AddTo(column, kind, RowWidth, onChanged)
                        .Anchor(Align.Top)
                        .At(0f, -96f - row * 108f)
            ),
        ];

    /// <summary>
    /// Runs for the share sliders and the size slider alike. Amounts must be recomputed before the
    /// labels read them.
    /// </summary>
    private void Replan()
    {
        army.UpdateUnitAmounts();
        ShowPlan();
    }

    private void ShowPlan()
    {
        // The search also reaches the size slider inside the army panel, which the panel's own
        // update leaves out.
        foreach (var selector in GetAllInChildren<UIArmyUnitSelector>())
            selector.UpdateLabels();
        _armyPanel.UpdateInfoUnits();
        _labelArmyAll.Text = $"{army.startBattleUnits}";
        // An army of zero soldiers cannot start the assault.
        _start.Interactable = army.startBattleUnits > 0;
    }
}
