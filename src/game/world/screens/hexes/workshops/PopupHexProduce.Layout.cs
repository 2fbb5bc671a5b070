/*
 * Builds the page of a producing building. Its recipe panel is the output-only form, and the
 * fields set here are filled by Init, ShowFigures and UpdateStore.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexProduce
{
    public static readonly Template<PopupHexProduce> Template = new(Build);

    private static PopupHexProduce Build()
    {
        var (popup, page) = BuildSheet<PopupHexProduce>();
        popup._panelTitle = popup.AddHeader();
        popup.AddStoreTool();
        popup.AddDestroyTool();
        popup._panelItemRecipe = UIPanelItemRecipe.AddOutputOnly(page);
        popup._progressInStore = StoreGauge.AddTo(page);
        popup._listParams = UIListParams.AddTo(page);
        popup.AddUpgradeButton();
        return popup;
    }
}
