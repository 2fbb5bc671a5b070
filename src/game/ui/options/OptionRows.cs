namespace Hexhold.UI;

/// <summary>The rows that the options popups are stacked from.</summary>
internal static class OptionRows
{
    public const float Width = 780f;
    public const float Spacing = 14f;
    private const float Height = 108f;

    /// <summary>A row with an icon and a name on its left; its controls go on the right.</summary>
    public static RectObject AddOptionRow(this RectObject column, string name, string icon)
    {
        var row = column.AddPanel(name, "ui/row", Width, Height);
        row.AddIcon("Icon", icon, 72f).Anchor(Align.Left).At(22f, 0f);
        row.AddText("Name", "Popup.Options." + name, TextStyle.Heading, 200f, Align.Left)
            .Anchor(Align.Left)
            .At(112f, 0f);
        return row;
    }
}
