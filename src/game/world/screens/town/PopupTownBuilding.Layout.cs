/*
 * Builds the popup of a building under construction, with the speed-up panel added ahead of the
 * facts that AddFacts supplies.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupTownBuilding
{
    public static readonly Template<PopupTownBuilding> Template = new(Build);

    private static PopupTownBuilding Build()
    {
        var (popup, page) = BuildSheet<PopupTownBuilding>();
        popup._panelTitle = popup.AddHeader();
        popup._speedUp = SpeedUpPanel.AddTo(page);
        popup.AddFacts(page);
        return popup;
    }
}
