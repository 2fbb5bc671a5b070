/*
 * Puts the size slider above one card for each kind of fixture; the fighting kinds have their own
 * rows in the popup. Init must bind the army before updates have anything to show.
 */
namespace Hexhold.CellBattle;

/// <summary>An army at a glance: a slider for its size over the amount of each kind.</summary>
public sealed class UIArmyPanel : Component
{
    private UIArmyUnitSelector _armyUnitSelector = null!;
    private List<UIArmyUnitInfo> _units = [];

    public static UIArmyPanel AddTo(RectObject parent, float width, Action onChanged)
    {
        var root = parent.AddRect("ArmyPanel").Sized(width, 276f);
        var row = root.AddRow("Units", 14f, 152f).Anchor(Align.Bottom);
        // The selector gets None as its kind, which makes it stand for the whole army.
        return root.Add(
            new UIArmyPanel
            {
                _armyUnitSelector = UIArmyUnitSelector
                    .AddTo(root, ArmyUnitType.None, width, onChanged)
                    .Anchor(Align.Top),
                _units = [.. ArmyKinds.Fixtures.Select(kind => UIArmyUnitInfo.AddTo(row, kind))],
            }
        );
    }

    public void Init(Army army)
    {
        _armyUnitSelector.Init(army);
        foreach (var unit in _units)
            unit.Init(army);
    }

    /// <summary>
    /// Refreshes only the cards; the popup updates the slider's label.
    /// </summary>
    public void UpdateInfoUnits() => _units.ForEach(unit => unit.UpdateData());
}
