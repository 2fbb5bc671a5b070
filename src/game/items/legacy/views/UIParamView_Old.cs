/*
 * Three SetData forms feed one row. The form for ItemParam picks the value to compare with and
 * hands over to the form for plain numbers, which starts DoValueTo and sets arrow and plate. The
 * form for ranges writes a fixed text and starts no count. All of them end in Named, which returns
 * the row so that a format can be chained.
 */
using System.Globalization;

namespace Hexhold.Items;

/// <summary>A parameter whose figure counts from an old value to a new one, with an arrow for the direction.</summary>
public sealed class UIParamView_Old : Component
{
    private const float DecimalsBelow = 10;

    public static readonly Template<UIParamView_Old> Template = new(Build);

    internal Label? _paramName;
    internal Label _paramValue = null!;
    internal Image? _paramIcon;
    internal Image _paramArrow = null!;
    internal Image? _background;
    internal Color _upColor = Theme.GoodInk;
    internal Color _downColor = Theme.BadInk;
    internal Color _neutralColor = Theme.Navy;
    internal Sprite _upArrow = Sprites.Get("icons/arrow_up");
    internal Sprite _downArrow = Sprites.Get("icons/arrow_down");
    /// <summary>
    /// The share of the way covered per step, with one frame between steps: 0.05 gives about
    /// twenty. It must stay above zero, or the loop in DoValueTo would not end.
    /// </summary>
    internal float _progressDelta = 0.05f;

    private float _currentValue;
    private bool _isPercent;
    private string? _customNumericFormat;

    public UIParamView_Old SetData(string paramName, float newValue, float oldValue, Sprite? icon, bool isPercent)
    {
        (_currentValue, _isPercent) = (oldValue, isPercent);
        // The routine takes its starting point from _currentValue, so the old value has to be
        // stored before this call.
        StartRoutine(DoValueTo(newValue));
        _paramArrow.Object.SetActive(newValue != oldValue);
        _paramArrow.Sprite = newValue < oldValue ? _downArrow : _upArrow;
        _background?.Color =
            newValue == oldValue ? _neutralColor
            : newValue < oldValue ? _downColor
            : _upColor;
        return Named(paramName, icon);
    }

    public UIParamView_Old SetData(ItemParam currentParam, ItemParam? comparableParam)
    {
        // Without a partner of the same type the parameter is compared with itself, which gives
        // equal values, a hidden arrow and the neutral plate.
        var old = comparableParam?.paramType == currentParam.paramType ? comparableParam : currentParam;
        return SetData(
            currentParam.baseParam?.name ?? "",
            currentParam.valueFloat,
            old.valueFloat,
            currentParam.baseParam?.iconParam,
            currentParam.isPercent
        );
    }

    /// <summary>Shows the span from the least of a normal item to the most of a legendary one; ranges read "2..5".</summary>
    public UIParamView_Old SetData(string itemName, List<string> valueRanges, Sprite? icon, bool isPercent)
    {
        // The list is indexed by the number of the rareness, so it must reach as far as Legendary.
        // With "2..5" for normal and "8..12" for legendary the text is "2 .. 12"; an entry without
        // dots serves as both ends.
        var unit = isPercent ? "%" : "";
        _paramValue.Text =
            $"{valueRanges[(int)RarenessType.Normal].Split("..")[0]}{unit} .. {valueRanges[(int)RarenessType.Legendary].Split("..")[^1]}{unit}";
        return Named(itemName, icon);
    }

    public UIParamView_Old Format(string format)
    {
        _customNumericFormat = format;
        return this;
    }

    /// <summary>
    /// The three sections are for positive, negative and zero, so 5 reads "+5", -5 reads "-5" and 0
    /// reads "0".
    /// </summary>
    public UIParamView_Old FormatPlusMinus() => Format("+#;-#;0");

    private static UIParamView_Old Build()
    {
        var root = new RectObject("Param").Sized(MapKit.PageWidth, 54).WithHint("");
        var style = TextStyle.Light with { Size = 25 };
        return root.Add(
            new UIParamView_Old
            {
                _background = root.AddImage("Plate", "ui/rounded").Stretch().Tinted(Theme.Navy),
                _paramIcon = root.AddIcon("Icon", null, 42).Anchor(Align.Left).At(12, 0),
                _paramName = root.AddValue("Name", "", style, 320, Align.Left).Anchor(Align.Left).At(64, 0),
                _paramValue = root.AddValue("Value", "", style, 166, Align.Right).Anchor(Align.Right).At(-50, 0),
                _paramArrow = root.AddIcon("Arrow", null, 34).Anchor(Align.Right).At(-10, 0).Hidden(),
            }
        );
    }

    private UIParamView_Old Named(string name, Sprite? icon)
    {
        _paramName?.Text = name;
        _paramIcon?.Sprite = icon;
        return this;
    }

    private IEnumerator DoValueTo(float required)
    {
        var start = _currentValue;
        // Going from 20 to 26 shows decimals, since the gap of 6 is below 10, and the first step
        // reads "20.3". Going from 20 to 30 shows whole numbers. A target of 0 gets decimals too,
        // which matters because the pattern "#" prints nothing for zero.
        var showsDecimals = MathF.Abs(required - start) < DecimalsBelow || MathF.Abs(required) < DecimalsBelow;
        // The pattern is read a frame later, so that a format chained after the data still applies.
        yield return null;
        var pattern = _customNumericFormat ?? (showsDecimals ? "#0.0" : "#");
        for (var progress = _progressDelta; progress < 1; progress += _progressDelta)
        {
            _currentValue = Maths.Lerp(start, required, progress);
            _paramValue.Text = _currentValue.ToString(pattern, CultureInfo.InvariantCulture);
            yield return null;
        }
        // The loop stops short of 1, so the exact target is written here, and only this last text
        // carries the percent sign.
        _currentValue = required;
        _paramValue.Text = required.ToString(pattern, CultureInfo.InvariantCulture) + (_isPercent ? "%" : "");
    }
}
