/*
 * Builds the two looks of a parameter: a line for lists and a tile for grids. Each builder makes
 * the objects, hands them to a new UIParamView and leaves the texts empty; UIListParams takes its
 * rows from Template or TileTemplate, and the view's Init methods fill them. The tile has no town
 * mark, so its _paramBuffVillage stays null and the view skips it.
 */
namespace Hexhold.Items;

public sealed partial class UIParamView
{
    public const float RowHeight = 46;
    /// <summary>
    /// Also the cell size of the grid in UIListParams.AddTiles: two columns make it 2 * 250 = 500
    /// wide.
    /// </summary>
    public static readonly Vector2 TileSize = new(250, 70);
    public static readonly Template<UIParamView> Template = new(Build);

    /// <summary>For a navy plate: a large icon, and the value under its name.</summary>
    public static readonly Template<UIParamView> TileTemplate = new(BuildTile);

    private static UIParamView BuildTile()
    {
        var root = new RectObject("Param").Sized(TileSize).WithHint("");
        root.AddDisc("Medal", 62, Theme.Outline.WithAlpha(0.45f)).Anchor(Align.Left);
        var figures = root.AddRow("Figures", 8, 36).Anchor(Align.BottomLeft).At(70, 4);
        figures.Require<RowLayout>().ControlWidth = true;
        Label Figure(string name, Color color) =>
            figures.AddValue(name, "", TextStyle.Light with { Size = 30, Color = color }, 0);

        return root.Add(
            new UIParamView
            {
                _paramIcon = root.AddIcon("Icon", null, 50).Anchor(Align.Left).At(6, 0),
                _paramName = root.AddValue("Name", "", TextStyle.Small with { Color = Theme.Mist }, 180, Align.Left)
                    .Anchor(Align.TopLeft)
                    .At(70, -2),
                _paramValueBase = Figure("Value", Theme.Cream),
                _paramValueUp = Figure("Up", Theme.Good),
                _paramValueDown = Figure("Down", Theme.Bad),
            }
        );
    }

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
        // Initialisers run in the order written, so Value, Up and Down join the figures row in
        // this order.
        var view = new UIParamView
        {
            _paramIcon = root.AddIcon("Icon", null, 36).Anchor(Align.Left).At(8, 0),
            _paramName = root.AddValue("Name", "", style, 0, Align.Left).Stretch(58, 0, 220, 0),
            _paramValueBase = Figure("Value", Theme.Ink),
            _paramValueUp = Figure("Up", Theme.GoodInk),
            _paramValueDown = Figure("Down", Theme.BadInk),
            _paramBuffVillage = village.Object,
        };
        // The mark was made before the parameter's icon and overlaps it, as it starts at 30 and
        // the icon ends at 8 + 36 = 44, so it is moved to the end to be drawn on top.
        village.Object.SetAsLastSibling();
        return root.Add(view);
    }
}
