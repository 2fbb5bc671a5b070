/*
 * Init looks up the army's troop once and keeps the reference, so UpdateData can show later
 * changes of its amount without another search.
 */
namespace Hexhold.CellBattle;

/// <summary>A card with how many of one kind an army has; it hides if the army has no such troop.</summary>
public sealed class UIArmyUnitInfo : Component
{
    private ArmyUnitType _unitType;
    private Image _iconUnit = null!;
    private Label _labelAmount = null!;
    private ArmyUnit? _unit;

    public static UIArmyUnitInfo AddTo(RectObject parent, ArmyUnitType kind)
    {
        var card = parent.AddPanel($"{kind}", "ui/card", 150f, 152f).WithHint(ArmyUnitBase.DescriptionKey(kind));
        return card.Add(
            new UIArmyUnitInfo
            {
                _unitType = kind,
                _iconUnit = card.AddIcon("Icon", null, 88f).At(0f, 22f),
                _labelAmount = card.AddValue("Amount", "", TextStyle.Body, 130f).At(0f, -44f),
            }
        );
    }

    public void Init(Army army)
    {
        _unit = army.GetUnit(_unitType);
        _iconUnit.Sprite = _unit?.unitBase.icon;
        // Visibility is decided only here, so a troop that the army gains later needs a new Init
        // to appear.
        Object.SetActive(_unit is not null);
        UpdateData();
    }

    /// <summary>
    /// Fixtures with a Max read like "7/20"; without a troop the text is empty.
    /// </summary>
    public void UpdateData() => _labelAmount.Text = _unit?.AmountText ?? "";
}
