/*
 * Builds and drives one card of the army popup: AddTo creates the widgets, Init fills them from a
 * UnitData, and the two step buttons change the amount by one squad. The card keeps the UnitData
 * given to Init and writes straight into it, then sends SquadUnitAmountChanged. It does not redraw
 * itself after a step, so its figures stay as they were until Init runs again. Init must come
 * before the first click, because both handlers read _unitData.
 */
namespace Hexhold.Items;

/// <summary>One kind of warrior in the army popup.</summary>
public sealed class UIArmyUnit : Component
{
    private Label _labelName = null!;
    private Image _icon = null!;
    private Label _labelCurrentAmount = null!;
    private Label _labelAvailableAmount = null!;
    private Label _labelFormedSquads = null!;
    private SceneObject _buttonMinusDisable = null!;
    private SceneObject _buttonPlusDisable = null!;
    private UnitData _unitData = null!;
    /// <summary>
    /// Step of both buttons and divisor in Init, so it must not be zero.
    /// </summary>
    private int _squadSize;

    public static UIArmyUnit AddTo(RectObject parent, string name)
    {
        var card = parent.AddPanel(name, "ui/card", 376, 440);
        var row = card.Add<UIArmyUnit>();
        row._labelName = card.AddValue("Name", "", TextStyle.Heading, 330).At(0, 178);
        row._icon = card.AddIcon("Icon", null, 150).At(0, 76);
        row._labelCurrentAmount = card.AddPanel("Amount", "ui/pill", 150, 64)
            .At(0, -46)
            .AddValue("Value", "", TextStyle.Button, 120)
            .At(0, 2);
        row._labelFormedSquads = card.AddValue("Formed", "", TextStyle.Small with { Size = 24 }, 330).At(0, -106);
        row._labelAvailableAmount = card.AddStatRow("Available", null, "Popup.HeroArmy.InFort", 330)
            .Rect.Parent!.At(0, -164)
            .Find("Value")!
            .Require<Label>();
        row._buttonMinusDisable = AddStepButton(card, "Minus", "icons/minus", UIColor.Red, row.DecSquad, -126);
        row._buttonPlusDisable = AddStepButton(card, "Plus", "icons/plus", UIColor.Green, row.IncSquad, 126);
        return row;
    }

    public void Init(UnitData unitData, int availableAmount, bool buttonPlusEnabled, int squadSize)
    {
        (_unitData, _squadSize) = (unitData, squadSize);
        var unit = DataManager.GetUnitBase(unitData.baseID);
        (_labelName.Text, _icon.Sprite) = (unit?.name, unit?.avatar);
        _labelCurrentAmount.Text = Numerals.Of(unitData.amount);
        _labelAvailableAmount.Text = Numerals.Of(availableAmount);
        // Turns to the warning ink when not even one squad can be filled: with a squad size of 10,
        // 9 is marked and 10 is not.
        _labelAvailableAmount.Color = availableAmount < squadSize ? Theme.BadInk : Theme.Ink;
        // Integer division leaves out an unfinished squad: 25 warriors at 10 a squad count as 2.
        _labelFormedSquads.Text = $"{Texts.Get("Popup.95")} {unitData.amount / squadSize}";
        _buttonMinusDisable.SetActive(unitData.amount == 0);
        _buttonPlusDisable.SetActive(!buttonPlusEnabled);
    }

    /// <summary>
    /// Checks no upper limit; that rests on buttonPlusEnabled, which the caller of Init works out.
    /// </summary>
    public void IncSquad() => SetAmount(_unitData.amount + _squadSize);

    /// <summary>
    /// Stops at zero, so taking a squad of 10 from 4 warriors leaves 0, not -6.
    /// </summary>
    public void DecSquad() => SetAmount(Math.Max(0, _unitData.amount - _squadSize));

    /// <summary>Adds a round button and gives the grey twin that covers it when it is blocked.</summary>
    private static SceneObject AddStepButton(
        RectObject card,
        string name,
        string icon,
        UIColor color,
        Action onClick,
        float x
    )
    {
        card.AddRoundButton(name, icon, onClick, 88, color).At(x, -48);
        var cover = card.AddPanel($"{name}Blocked", "ui/round_grey", 88, 88).At(x, -48).Solid().Hidden();
        cover.AddIcon("Icon", icon, 53).At(0, 1);
        cover.Add(new AlphaGroup { Grey = true });
        return cover;
    }

    private void SetAmount(int amount)
    {
        // Written before the event goes out, so that subscribers read the new amount.
        _unitData.amount = amount;
        SquadEvents.SquadUnitAmountChanged.Send();
    }
}
