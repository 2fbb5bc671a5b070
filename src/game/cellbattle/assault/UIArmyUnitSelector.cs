/*
 * Ties one slider to an army in both directions. Init copies the share into the slider; a drag
 * goes through UpdateUnitValues into the army and then to the owner's callback, which is expected
 * to recompute amounts and call UpdateLabels.
 */
namespace Hexhold.CellBattle;

/// <summary>A slider for the share of one kind or, if the army has no troop of its kind, for the size of the whole.</summary>
public sealed class UIArmyUnitSelector : Component
{
    private ArmyUnitType _unitType;
    private Slider _slider = null!;
    private Label _labelSlider = null!;
    private Army? _army;
    private ArmyUnit? _unit;
    private Image _icon = null!;

    /// <param name="onChanged">Runs after the army has changed. Without it the selector only shows.</param>
    public static UIArmyUnitSelector AddTo(RectObject parent, ArmyUnitType kind, float width, Action? onChanged)
    {
        var root = parent.AddPanel($"Share{kind}", "ui/row", width, 100f);
        var selector = root.Add(new UIArmyUnitSelector { _unitType = kind });
        var sliderWidth = width - 230f;
        var key = kind == ArmyUnitType.None ? "CellBattle.WholeArmy" : $"CellBattle.{kind}";
        selector._icon = root.AddIcon("Icon", "icons/army", 76f).Anchor(Align.Left).At(14f, 0f);
        root.AddText("Name", key, TextStyle.Body with { Size = 25f }, sliderWidth, Align.Left).At(0f, 26f);
        // A plain bar has no handler, so a selector built without a callback never writes to its
        // army.
        selector._slider = onChanged is null
            ? root.AddPlainBar("Slider", UIColor.Red, sliderWidth)
            : root.AddSlider(
                "Slider",
                sliderWidth,
                _ =>
                {
                    // The army must hold the new value before the owner recalculates from it.
                    selector.UpdateUnitValues();
                    onChanged();
                }
            );
        selector._slider.At(0f, -18f);
        selector._labelSlider = root.AddValue("Amount", "", TextStyle.Heading, 96f).Anchor(Align.Right).At(-8f, 0f);
        return selector;
    }

    public void Init(Army army)
    {
        (_army, _unit) = (army, army.GetUnit(_unitType));
        _icon.Sprite = _unit?.unitBase.icon ?? _icon.Sprite;
        // Setting the value silently keeps the opening of a popup from counting as a drag and
        // replanning the army. The whole army starts at a full slider.
        _slider.SetWithoutNotify(_unit?.value ?? 1f);
        UpdateLabels();
    }

    public void UpdateLabels()
    {
        if (_army is not null)
            _labelSlider.Text = $"{_unit?.amount ?? _army.startBattleUnits}";
    }

    public void UpdateUnitValues()
    {
        // A kind stores the raw share, while the whole is rounded to soldiers: 0.5 of 25 gives 13.
        if (_unit is not null)
            _unit.value = _slider.Value;
        else
            _army?.startBattleUnits = (int)(_slider.Value * _army.maxUnits + 0.5f);
    }
}
