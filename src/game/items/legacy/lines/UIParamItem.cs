/*
 * Turns parameters, buffs and plain numbers into the text of one line. Each SetData overload picks
 * its own number format and then goes through Show, which is the one place that writes the labels
 * and the icon. Lines come from two templates, a full one and a short one without name and change
 * labels, so Show skips what a line lacks. The static GetDelta methods build coloured difference
 * text and can be used without a line.
 */
using System.Globalization;

namespace Hexhold.Items;

/// <summary>One line of a parameter: its icon, name and value, and what the value would become.</summary>
public sealed class UIParamItem : Component
{
    private const int LossColor = 1;
    private const int GainColor = 2;
    /// <summary>
    /// Values above this lose their decimals in the single-parameter form: 9.5 stays "9.5", while
    /// 10.4 becomes "10".
    /// </summary>
    private const double WholeAbove = 10;

    public static readonly Template<UIParamItem> Template = new(BuildLine);

    /// <summary>Only the icon and the value; a click tells the name.</summary>
    public static readonly Template<UIParamItem> ShortTemplate = new(BuildShort);

    private Image? _icon;
    private Label? _labelName;
    private Label _labelValue = null!;
    private Label? _labelValueChange;

    /// <summary>
    /// The difference is value1 minus value2, so the new value goes first: 5 and 3 give a gain of
    /// 2, 3 and 5 a loss of 2. Equal values still return one space, not an empty string.
    /// </summary>
    public static string GetDelta(int value1, int value2) =>
        (value1 - value2) switch
        {
            < 0 and var loss => " " + Colored($"({Numerals.Of(loss)})", LossColor),
            > 0 and var gain => " " + Colored($"(+{Numerals.Of(gain)})", GainColor),
            _ => " ",
        };

    /// <summary>An improvement, which for a regressive parameter such as a delay is a fall.</summary>
    public static string GetDelta(float delta, bool inPercent, bool isRegressive) =>
        delta <= 0
            ? ""
            : Colored($"({(isRegressive ? "-" : "+")}{Numerals.Of(delta)}{(inPercent ? "%" : "")})", GainColor);

    public void SetData(ItemParam data)
    {
        // Whole numbers drop the ".0" at any size, so 4 prints as "4" and 4.25 with one decimal.
        var pattern = data.value > WholeAbove || double.IsInteger(data.value) ? "#0" : "#0.0";
        Show(data, data.value.ToString(pattern, CultureInfo.InvariantCulture));
        // The short line has no name label, so the hint is where its name can be read.
        HintAgent.SetText(this, data.baseParam?.name ?? "");
    }

    /// <summary>
    /// The change label receives the next value itself, not the difference: going from 5 to 7 shows
    /// 5 and 7.
    /// </summary>
    public void SetData(ItemParam data, ItemParam? dataNext) =>
        Show(data, Plain(data.value), dataNext is null ? "" : Plain(dataNext.value));

    public void SetData(ItemBuff data, ItemBuff? dataNext) =>
        Show(
            data.baseBuff.name,
            data.baseBuff.iconBuff,
            Numerals.Of(data.value),
            dataNext is null ? "" : Numerals.Of(dataNext.value)
        );

    /// <summary>
    /// Bonus and base are added into one number, and the change label is cleared.
    /// </summary>
    public void SetData(ItemParam dataBonus, float baseValue) => Show(dataBonus, Plain(dataBonus.value + baseValue));

    public void SetData(string paramName, int paramValue, int paramDelta, Sprite? icon)
    {
        // A zero is left out when there is a delta, so 0 with a delta of 5 shows just the coloured
        // gain; 0 with no delta still shows the zero.
        var value = paramValue == 0 && paramDelta != 0 ? "" : Numerals.Of(paramValue);
        Show(paramName, icon, paramDelta == 0 ? value : value + GetDelta(paramDelta, 0));
    }

    /// <summary>
    /// For a value already formatted as text, such as a range. The name goes to the hint and the
    /// name label is emptied.
    /// </summary>
    public void SetData(ItemParam data, string valueRange)
    {
        Show("", data.baseParam?.iconParam, valueRange);
        HintAgent.SetText(this, data.baseParam?.name ?? "");
    }

    /// <summary>
    /// Fifteen significant digits hide binary rounding noise: 0.1 + 0.2 prints as 0.3. The
    /// invariant culture keeps the decimal point the same on every device.
    /// </summary>
    private static string Plain(double value) => value.ToString("G15", CultureInfo.InvariantCulture);

    private static string Colored(string text, int color) =>
        Helper.TextToColor(text, GameSettings.GetCellColorText(color));

    private static UIParamItem BuildLine()
    {
        var root = new RectObject("Param").Sized(MapKit.PageWidth, 46);
        root.AddImage("Plate", "ui/navy_inset").Stretch();
        var style = TextStyle.Light with { Size = 24 };
        return root.Add(
            new UIParamItem
            {
                _icon = root.AddIcon("Icon", null, 38).Anchor(Align.Left).At(10, 0),
                _labelName = root.AddValue("Name", "", style, 330, Align.Left).Anchor(Align.Left).At(58, 0),
                _labelValue = root.AddValue("Value", "", style, 130, Align.Right).Anchor(Align.Right).At(-84, 0),
                _labelValueChange = root.AddValue("Change", "", style with { Color = Theme.Good }, 70, Align.Right)
                    .Anchor(Align.Right)
                    .At(-12, 0),
            }
        );
    }

    /// <summary>
    /// Leaves _labelName and _labelValueChange null, so a next value given to a short line is not
    /// displayed.
    /// </summary>
    private static UIParamItem BuildShort()
    {
        var root = new RectObject("Param").Sized(150, 46).WithHint("");
        root.AddImage("Plate", "ui/navy_inset").Stretch();
        return root.Add(
            new UIParamItem
            {
                _icon = root.AddIcon("Icon", null, 38).Anchor(Align.Left).At(8, 0),
                _labelValue = root.AddValue("Value", "", TextStyle.Light with { Size = 24 }, 96).At(22, 0),
            }
        );
    }

    private void Show(ItemParam data, string value, string change = "") =>
        Show(data.baseParam?.name ?? "", data.baseParam?.iconParam, value, change);

    /// <summary>
    /// A null icon keeps the sprite already on the line, while an omitted change erases the earlier
    /// one.
    /// </summary>
    private void Show(string name, Sprite? icon, string value, string change = "")
    {
        _labelName?.Text = name;
        _icon?.Sprite = icon ?? _icon.Sprite;
        _labelValue.Text = value;
        _labelValueChange?.Text = change;
    }
}
