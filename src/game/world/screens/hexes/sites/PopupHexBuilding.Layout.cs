/*
 * Builds the construction popup: header, tools, speed-up panel, store gauge and parameters. The
 * title, gauge and parameters go into fields of PopupHexSite, whose OpenSite fills them.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupHexBuilding
{
    public static readonly Template<PopupHexBuilding> Template = new(Build);

    private static PopupHexBuilding Build()
    {
        var (popup, page) = BuildSheet<PopupHexBuilding>();
        popup._panelTitle = popup.AddHeader();
        popup._buttonStore = popup.AddStoreTool();
        popup.AddDestroyTool();
        popup._speedUp = SpeedUpPanel.AddTo(page);
        popup._progressStore = StoreGauge.AddTo(page);
        popup._listParams = UIListParams.AddTo(page);
        return popup;
    }
}
