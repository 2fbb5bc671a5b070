/*
 * Builds a hidden column with one bar and list for a building's output, another pair for delivered
 * goods, and a Back button.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIPanelStore
{
    public static UIPanelStore AddTo(RectObject parent)
    {
        var page = parent.AddColumn("StorePage", 12, MapKit.PageWidth).Hidden();
        var panel = page.Add<UIPanelStore>();
        page.AddSection("OutputTitle", "Map.Store.Output");
        panel._progressStoreOutput = page.AddColorBar("OutputBar", UIColor.Green, MapKit.PageWidth, 38);
        panel._listResourcesOutput = UIListResources.AddTo(page, "Output");
        // Keeps the heading's parent, so that switching it off hides the whole section heading and
        // not just its text.
        panel._titleDelivered = page.AddSection("DeliveredTitle", "Map.Store.Delivered").Rect.Parent!;
        panel._progressStore = page.AddColorBar("DeliveredBar", UIColor.Blue, MapKit.PageWidth, 38);
        panel._listResources = UIListResources.AddTo(page, "Delivered");
        page.AddButton("Back", "Map.Back", panel.Hide, UIColor.Blue, 260, 80);
        return panel;
    }
}
