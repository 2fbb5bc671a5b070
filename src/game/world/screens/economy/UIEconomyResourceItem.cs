/*
 * Shows the stock of one kind of goods and opens the trade popup for it. PopupEconomy calls Init
 * again on the same row when the store changes, which renews the item, the texts and the two ready
 * flags that Buy and Sell check on a click.
 */
namespace Hexhold.WorldScreens;

/// <summary>One kind of goods in the economy popup.</summary>
public sealed partial class UIEconomyResourceItem : Component
{
    private Label _labelName = null!;
    private Image _icon = null!;
    private Label _labelAmount = null!;
    private UIButton _buttonSell = null!;
    private UIButton _buttonBuy = null!;
    private ItemDataView _item = null!;
    private bool _readySell;
    private bool _readyBuy;

    public void Init(ItemDataView item)
    {
        _item = item;
        Object.Name = $"Item {item.baseID}";
        _labelName.Text = item.itemBase?.info.name ?? "";
        _icon.Sprite = item.icon;
        _labelAmount.Text = Numerals.Of(item.amount);

        // Selling needs a full lot of this item, buying needs free space for a full lot in the
        // whole store. If a lot were 10, a stock of 9 could not be sold, and a store at 95 of 100
        // could not take more.
        var (stored, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store);
        _readySell = item.amount >= PopupBuySellItem.Lot;
        _readyBuy = capacity - stored >= PopupBuySellItem.Lot;
        _buttonSell.color = _readySell ? UIColor.Green : UIColor.Gray;
        _buttonBuy.color = _readyBuy ? UIColor.Green : UIColor.Gray;
    }

    public void Buy()
    {
        // The colour only shows the state; this flag is what stops the purchase.
        if (_readyBuy)
            PopupManager.ShowPopup<PopupBuySellItem>().Init(_item, true);
    }

    public void Sell()
    {
        if (_readySell)
            PopupManager.ShowPopup<PopupBuySellItem>().Init(_item, false);
    }
}
