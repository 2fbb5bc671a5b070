namespace Hexhold.WorldScreens;

/// <summary>A Store, which adds room for goods and calls them in from around it.</summary>
public sealed class PopupHexStore : PopupHexStorage
{
    public static readonly Template<PopupHexStore> Template = new(Build);

    private static PopupHexStore Build()
    {
        var (popup, page) = BuildSheet<PopupHexStore>();
        popup._labelLevel = popup.AddHeader();
        popup.AddStoreTool();
        popup.AddDestroyTool();
        popup._goods = CollectPanel.AddTo(page, "Goods", popup.CollectItems);
        popup._labelAdvice = page.AddAdvice("Map.Collect.Advice");
        popup._listParams = UIListParams.AddTo(page);
        popup.AddUpgradeButton();
        return popup;
    }
}
