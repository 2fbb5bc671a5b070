/*
 * Builds the project popup, with the list of needed goods above the advice and gauge. The advice
 * text set here is only a start, as Init replaces it by how the hex is supplied.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexProject
{
    public static readonly Template<PopupHexProject> Template = new(Build);

    private static PopupHexProject Build()
    {
        var (popup, page) = BuildSheet<PopupHexProject>();
        popup._panelTitle = popup.AddHeader();
        popup.AddStoreTool();
        popup.AddDestroyTool();
        page.AddSection("Needs", "Map.Project.Needs");
        popup._panelResources = UIListResourcesBar.AddTo(page);
        popup._labelAdvice = page.AddAdvice("Map.Project.Advice");
        popup._progressStore = StoreGauge.AddTo(page);
        popup._listParams = UIListParams.AddTo(page);
        return popup;
    }
}
