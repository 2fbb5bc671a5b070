/*
 * Assembles the finished building's popup with the craft button, the arsenal advice and the parts
 * gauge all in place; Init then shows or hides these three to suit the hex.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupTownBuild
{
    public static readonly Template<PopupTownBuild> Template = new(Build);

    private static PopupTownBuild Build()
    {
        var (popup, page) = BuildSheet<PopupTownBuild>();
        popup._panelTitle = popup.AddHeader();
        popup.AddFacts(page);
        popup._buttonCraft = page.AddButton("Craft", "Town.Craft", popup.ShowCraft, height: 88).Object;
        popup._arsenalAdvice = page.AddAdvice("Town.Arsenal.Advice").Object;
        popup._progressParts = StoreGauge.AddTo(page);
        popup.AddUpgradeButton();
        return popup;
    }
}
