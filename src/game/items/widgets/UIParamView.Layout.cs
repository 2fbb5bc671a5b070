namespace Hexhold.Items;

public sealed partial class UIParamView
{
    public const float RowHeight = 46;
    public static readonly Template<UIParamView> Template = new(Build);

    // The row takes its list's width: the name gives way, the figures keep to the right.
    private static UIParamView Build()
    {
        var root = new RectObject("Param").Sized(MapKit.PageWidth, RowHeight);
        root.Add(new LayoutElement { FlexibleWidth = 1 });
        root.AddImage("Back", "ui/row").Stretch();
        root.WithHint("");

        var style = TextStyle.Body with { Size = 24 };
        var figures = root.AddRow("Figures", 8, 46).Anchor(Align.Right).At(-12, 0);
        figures.Require<RowLayout>().ControlWidth = true;
        Label Figure(string name, Color color) => figures.AddValue(name, "", style with { Color = color }, 0);

        var village = root.AddIcon("Village", "icons/town", 24).Anchor(Align.Left).At(30, -10).Hidden();
        var view = new UIParamView
        {
            _paramIcon = root.AddIcon("Icon", null, 36).Anchor(Align.Left).At(8, 0),
            _paramName = root.AddValue("Name", "", style, 0, Align.Left).Stretch(58, 0, 170, 0),
            _paramValueBase = Figure("Value", Theme.Ink),
            _paramValueUp = Figure("Up", Theme.GoodInk),
            _paramValueDown = Figure("Down", Theme.BadInk),
            _paramBuffVillage = village.Object,
        };
        village.Object.SetAsLastSibling();
        return root.Add(view);
    }
}
