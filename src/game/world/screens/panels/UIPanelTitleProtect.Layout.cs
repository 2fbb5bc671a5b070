/*
 * Puts the current title and the next level side by side in one row, told apart by colour.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIPanelTitleProtect
{
    public static UIPanelTitleProtect AddTo(RectObject parent)
    {
        var row = parent.AddRow("Title", 0, 50);
        // Both labels are created with width 0, so the row has to set their widths.
        row.Require<RowLayout>().ControlWidth = true;
        Label Add(string name, Color color) =>
            row.AddValue(name, "", TextStyle.Heading with { Color = color }, 0, Align.Left);
        return row.Add(
            new UIPanelTitleProtect
            {
                _labelTitle = Add("Current", Theme.Ink),
                _labelTitleNext = Add("Next", Theme.GoodInk),
            }
        );
    }
}
