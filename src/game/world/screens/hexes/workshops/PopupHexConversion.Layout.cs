/*
 * Builds the page of a converting building, with its recipe, store gauge, units and parameters.
 * The unit list is made for every such building, and Init shows it only for a recruiting house.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexConversion
{
    public static readonly Template<PopupHexConversion> Template = new(Build);

    private static PopupHexConversion Build()
    {
        var (popup, page) = BuildSheet<PopupHexConversion>();
        popup._labelLevel = popup.AddHeader();
        popup.AddStoreTool();
        popup.AddDestroyTool();
        popup._panelItemRecipe = UIPanelItemRecipe.AddTo(page);
        page.AddAdvice("Map.Conversion.Advice");
        popup._progressInStore = StoreGauge.AddTo(page);
        popup._listUnits = UIListUnits.AddTo(page, 30);
        popup._listParams = UIListParams.AddTo(page);
        popup.AddUpgradeButton();
        return popup;
    }
}
