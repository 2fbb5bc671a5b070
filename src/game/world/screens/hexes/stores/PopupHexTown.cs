/*
 * Builds a storage page with panels for both goods and recruits, so the base updates the two
 * together. It makes no parameter list, and ShowFigures therefore goes straight to the stores.
 */
namespace Hexhold.WorldScreens;

/// <summary>The Town, which keeps both goods and recruits.</summary>
public sealed class PopupHexTown : PopupHexStorage
{
    public static readonly Template<PopupHexTown> Template = new(Build);

    private static PopupHexTown Build()
    {
        var (popup, page) = BuildSheet<PopupHexTown>();
        popup._labelLevel = popup.AddHeader();
        popup._goods = CollectPanel.AddTo(page, "Goods", popup.CollectItems);
        popup._recruits = CollectPanel.AddTo(page, "Recruits", popup.CollectUnits);
        popup._labelAdvice = page.AddAdvice("Map.Collect.Advice");
        popup.AddUpgradeButton();
        return popup;
    }
}
