/*
 * Keeps two running sums for one parameter and prints them on a plate. SetData sets both sums to
 * zero and redraws, while AddValue only adds, so RedrawParam has to follow the last AddValue
 * before the labels agree with the sums. The two templates share one builder, and each leaves the
 * labels it lacks null.
 */
namespace Hexhold.Items;

/// <summary>A line that sums a parameter's values, and apart from them the changes to it.</summary>
public sealed class UIParam : Component
{
    public static readonly Template<UIParam> Template = new(() => Build(showsChanges: true));

    /// <summary>With the parameter's description in place of its changes.</summary>
    public static readonly Template<UIParam> DescribedTemplate = new(() => Build(showsChanges: false));

    private Label labelValue = null!;
    /// <summary>
    /// Null in lines from DescribedTemplate, just as labelInfo is null in lines from Template,
    /// which is why these labels are written through null-conditional assignments.
    /// </summary>
    private Label? labelPositive;
    private Label? labelNegative;
    private Label? labelInfo;

    public ItemParam? data { get; private set; }
    public ItemParamBaseObject? baseData { get; private set; }
    public float value { get; private set; }
    public float valueChange { get; private set; }

    /// <summary>
    /// Drops whatever was summed before, so it must come ahead of the AddValue calls for the new
    /// parameter.
    /// </summary>
    public void SetData(ItemParam data)
    {
        (this.data, baseData, value, valueChange) = (data, data.baseParam, 0, 0);
        labelInfo?.Text = baseData?.desc ?? "";
        RedrawParam();
    }

    /// <summary>Only a change can be subtracted.</summary>
    public void AddValue(float value, bool isChange, bool isSubtract)
    {
        if (isChange)
            valueChange += isSubtract ? -value : value;
        else
            this.value += value;
    }

    /// <summary>
    /// Gains and losses are netted first: changes of +4 and -6 leave valueChange at -2, so only the
    /// negative label gets text. At exactly zero both are blank. The plus is added here, whereas a
    /// loss relies on Numerals.Of for its sign.
    /// </summary>
    public void RedrawParam()
    {
        labelValue.Text = Numerals.Of(value);
        labelPositive?.Text = valueChange > 0 ? $"+{Numerals.Of(valueChange)}" : "";
        labelNegative?.Text = valueChange < 0 ? Numerals.Of(valueChange) : "";
    }

    private static UIParam Build(bool showsChanges)
    {
        var root = new RectObject("Sum").Sized(MapKit.PageWidth, 70);
        root.AddImage("Plate", "ui/navy_inset").Stretch();
        Label Add(string name, TextStyle style) =>
            root.AddParagraph(name, "", style, 450, 62, Align.Left).Anchor(Align.Right).At(-14, 0);
        return root.Add(
            new UIParam
            {
                labelValue = root.AddValue("Value", "", TextStyle.Light, 110).Anchor(Align.Left).At(12, 0),
                labelPositive = showsChanges ? Add("Positive", TextStyle.Light with { Color = Theme.Good }) : null,
                labelNegative = showsChanges ? Add("Negative", TextStyle.Light with { Color = Theme.Bad }) : null,
                labelInfo = showsChanges ? null : Add("Info", TextStyle.LightSmall),
            }
        );
    }
}
