/*
 * Builds the village page from a header, advice and parameters. It has no gauge and no store
 * button.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexVillage
{
    public static readonly Template<PopupHexVillage> Template = new(Build);

    private static PopupHexVillage Build()
    {
        var (popup, page) = BuildSheet<PopupHexVillage>();
        popup._panelTitle = popup.AddHeader();
        popup.AddDestroyTool();
        page.AddAdvice("Map.Village.Advice");
        popup._listParams = UIListParams.AddTo(page);
        popup.AddUpgradeButton();
        return popup;
    }
}
