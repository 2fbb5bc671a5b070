namespace Hexhold.WorldScreens;

public sealed partial class PopupHexImpassable
{
    public static readonly Template<PopupHexImpassable> Template = new(Build);

    private static PopupHexImpassable Build()
    {
        var (popup, page) = BuildSheet<PopupHexImpassable>();
        popup._labelHexDesc = page.AddParagraph("Description", "", TextStyle.Body, MapKit.PageWidth, 150);
        page.AddAdvice("Map.Impassable.Advice");
        return popup;
    }
}
