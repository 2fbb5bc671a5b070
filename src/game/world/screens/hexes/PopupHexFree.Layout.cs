/*
 * Builds the free hex popup with both the advice for an empty hex and the gauge with its overflow
 * text for goods lying there. Init then chooses which of them to show.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexFree
{
    public static readonly Template<PopupHexFree> Template = new(Build);

    private static PopupHexFree Build()
    {
        var (popup, page) = BuildSheet<PopupHexFree>();
        popup._panelTitleProtect = popup.AddHeader();
        popup._panelResEmpty = page.AddAdvice("Map.Free.Advice").Object;
        popup._panelResPresent = StoreGauge.AddTo(page);
        popup._textOverflow = page.AddText(
            "Overflow",
            "Map.Full",
            TextStyle.Body with
            {
                Color = Theme.BadInk,
            },
            400
        ).Object;
        page.AddSection("Yields", "Map.Free.Yields");
        popup._panelMinedResources = UIListResources.AddTo(page, "Products");
        // The view is kept because Init hides the button where building is not allowed.
        popup._buttonBuilding = page.AddButton("Build", "Map.Build", popup.Building).View;
        return popup;
    }
}
