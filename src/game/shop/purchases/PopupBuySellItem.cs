namespace Hexhold.Shopping;

/// <summary>Buys or sells one kind of goods.</summary>
public sealed partial class PopupBuySellItem : PopupBase
{
    public static readonly Template<PopupBuySellItem> Template = new(() =>
        PopupWindow.Framed<PopupBuySellItem>("", 900, 600).Popup
    );

    public void Init(ItemDataView item, bool isBuy) { }
}
