/*
 * One view serves three uses: troops from Template, fixtures from AddFixture and reserve entries
 * from AddEntry. They differ in which parts exist, so the optional images are null where a use
 * lacks them and are skipped on update. Every way of filling a view ends in Show, which binds the
 * troop and makes the view visible; UpdateData then follows that troop's amount.
 */
namespace Hexhold.CellBattle;

/// <summary>A troop or a fixture on the field, or the entry of one kind in an army's bar.</summary>
public sealed class UIBattleFieldUnit : Component
{
    /// <summary>Where a troop's plate hangs.</summary>
    public const float UnderFeet = -126f;

    public static readonly Template<UIBattleFieldUnit> Template = new(() =>
    {
        var view = Build(new RectObject("Troop"), UnderFeet);
        // Only troops get a skull, hidden until the amount falls to zero.
        view._iconDeath = view.Rect.AddIcon("Fallen", "icons/skull", 110f).Hidden();
        return view;
    });

    private const float FallenAlpha = 0.35f;

    /// <summary>
    /// Copied from the shown troop, so the field can find the view by it.
    /// </summary>
    public int unitID;

    /// <summary>
    /// Set only for reserve entries, which look up their troop by it; elsewhere the kind comes from
    /// the troop.
    /// </summary>
    private ArmyUnitType _unitType;
    private Image _iconUnit = null!;
    private Image? _iconDeath;
    private Image? _color;
    private Image? _figure;
    private Label _labelAmount = null!;
    private ArmyUnit _unit = null!;

    /// <summary>
    /// Readable only after a troop has been shown, since it goes through the bound troop.
    /// </summary>
    public ArmyUnitType unitType => _unit.data.unitType;

    public static UIBattleFieldUnit AddFixture(RectObject parent, string name, float plateY) =>
        Build(parent.AddRect(name), plateY);

    /// <summary>
    /// An entry has no figure, side disc or skull, just an icon over a number.
    /// </summary>
    public static UIBattleFieldUnit AddEntry(RectObject parent, ArmyUnitType kind)
    {
        var root = parent.AddRect($"{kind}").Sized(100f, 92f).WithHint(ArmyUnitBase.DescriptionKey(kind));
        return root.Add(
            new UIBattleFieldUnit
            {
                _unitType = kind,
                _iconUnit = root.AddIcon("Icon", null, 62f).Anchor(Align.Top),
                _labelAmount = root.AddValue("Amount", "", TextStyle.Light with { Size = 25f }, 100f)
                    .Anchor(Align.Bottom)
                    .At(0f, -4f),
            }
        );
    }

    public void Init(ArmyUnit unit, Color color) => Show(unit, color, $"{unit.amount}");

    /// <summary>Shows the army's troop of this entry's kind, or nothing if it has none.</summary>
    public void Init(Army army, Color color)
    {
        if (army.GetUnit(_unitType) is { } unit)
            Show(unit, color, unit.AmountText);
        else
            Object.SetActive(false);
    }

    /// <summary>
    /// A wall's plate tells its effect, not its amount: a Defence of 15 reads "-15%".
    /// </summary>
    public void SetWall(ArmyUnit unit, Color color) =>
        Show(unit, color, $"-{unit.GetLevelParamValue(ParamType.Defence)}%");

    public void SetTrap(ArmyUnit unit, Color color) =>
        Show(unit, color, $"-{unit.GetLevelParamValue(ParamType.DestroyAmount)}%");

    /// <summary>
    /// Attack is a plain number here, so no percent sign follows.
    /// </summary>
    public void SetTower(ArmyUnit unit, Color color) =>
        Show(unit, color, $"-{unit.GetLevelParamValue(ParamType.Attack)}");

    public void SetTrebuchet(ArmyUnit unit, Color color) => SetTower(unit, color);

    public void UpdateData()
    {
        // Amounts never go below zero, so this means that nobody is left.
        var hasFallen = _unit.amount < 1;
        _labelAmount.Text = $"{_unit.amount}";
        _iconDeath?.Object.SetActive(hasFallen);
        // A fallen troop fades to about a third, which lets the skull stand out.
        _figure?.Color = Color.White.WithAlpha(hasFallen ? FallenAlpha : 1f);
    }

    /// <summary>
    /// Shared by troops and fixtures, which differ in how low the plate hangs under the figure.
    /// </summary>
    private static UIBattleFieldUnit Build(RectObject root, float plateY)
    {
        var figure = root.AddIcon("Figure", null, 300f);
        var plate = root.AddPanel("Plate", "ui/pill", 128f, 48f).At(0f, plateY);
        return root.Add(
            new UIBattleFieldUnit
            {
                _figure = figure,
                _color = plate.AddDisc("Side", 54f, Color.White).At(-46f, 1f),
                _iconUnit = plate.AddIcon("Icon", null, 44f).At(-46f, 1f),
                _labelAmount = plate.AddValue("Amount", "", TextStyle.Light with { Size = 26f }, 78f).At(19f, 2f),
            }
        );
    }

    /// <summary>
    /// Binding the troop comes first, because the picture's name is built from its kind.
    /// </summary>
    private void Show(ArmyUnit unit, Color color, string text)
    {
        (_unit, unitID) = (unit, unit.ID);
        _iconUnit.Sprite = unit.unitBase.icon;
        _color?.Color = color;
        _labelAmount.Text = text;
        // The name is lowercased as a whole: a Pikeman of side 1 gives "cellbattle/pikeman_blue",
        // and sides other than 1 are red.
        _figure?.Sprite = Sprites.Get(
            $"cellbattle/{unitType}_{(unit.data.armySide == 1 ? "blue" : "red")}".ToLowerInvariant()
        );
        // Needed because fixtures start hidden and are hidden again with each turn.
        Object.SetActive(true);
    }
}
