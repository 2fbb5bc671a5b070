/*
 * Builds a page of one picture and one paragraph, both left empty for Init to fill from the hex's
 * terrain.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexImpassable
{
    public static readonly Template<PopupHexImpassable> Template = new(Build);

    private static PopupHexImpassable Build()
    {
        var (popup, page) = BuildSheet<PopupHexImpassable>();
        popup._picture = page.AddPanel("Stage", "ui/inset", MapKit.PageWidth, 280).AddIcon("Picture", null, 250);
        popup._labelHexDesc = page.AddParagraph("Description", "", TextStyle.Body, MapKit.PageWidth, 100);
        return popup;
    }
}
