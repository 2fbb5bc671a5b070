/*
 * Shows one army's strength as a bar with a total, above a row with an entry for each kind. Init
 * stores the army, and each UpdateData reads it afresh, so the caller only has to supply the
 * number of soldiers on the field.
 */
namespace Hexhold.CellBattle;

/// <summary>An army over the field of the replay: how much of it is left, and its reserve by kind.</summary>
public sealed class UIBattleFieldArmy : Component
{
    private List<UIBattleFieldUnit> _units = [];
    private Slider _sliderUnits = null!;
    private Label _amountUnits = null!;
    private Color _colorArmy;
    private Army? _army;

    public static UIBattleFieldArmy AddTo(RectObject parent, string name, UIColor barColor, Color color)
    {
        var root = parent.AddPanel(name, "ui/navy", 796f, 172f);
        var bar = root.AddPlainBar("Strength", barColor, 744f, 42f).Anchor(Align.Top).At(0f, -18f);
        var row = root.AddRow("Reserve", 6f, 92f).Anchor(Align.Bottom).At(0f, 14f);
        return root.Add(
            new UIBattleFieldArmy
            {
                _units =
                [
                    .. ArmyKinds
                        .Fighting.Concat(ArmyKinds.Fixtures)
                        .Select(kind => UIBattleFieldUnit.AddEntry(row, kind)),
                ],
                _sliderUnits = bar,
                _amountUnits = bar.Rect.AddValue("Total", "", TextStyle.Light, 200f).At(0f, 1f),
                _colorArmy = color,
            }
        );
    }

    public void Init(Army army)
    {
        _army = army;
        // Nobody is on the field when a replay opens.
        UpdateData(0);
    }

    public void UpdateData(int unitAmountInBattle)
    {
        if (_army is null)
            return;
        // Entries are bound anew each time, so one disappears when its kind is no longer found.
        foreach (var unit in _units)
            unit.Init(_army, _colorArmy);
        // Soldiers on the field are added to the army's own count: 30 and 10 out of 80 fill half
        // the bar and read "40".
        var total = _army.amountBattleUnits + unitAmountInBattle;
        // An army with no maximum shows an empty bar instead of dividing by zero.
        _sliderUnits.Value = _army.maxUnits > 0 ? (float)total / _army.maxUnits : 0f;
        _amountUnits.Text = $"{total}";
    }
}
