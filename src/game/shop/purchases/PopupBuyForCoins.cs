/*
 * Gives coin purchases a common price label, purse and payment check. A subclass supplies
 * TotalCost and calls Purchase with its order; the label's colour and the purchase rest on the
 * same test, so they follow one rule.
 */
namespace Hexhold.Shopping;

/// <summary>A purchase for coins that shows the price, in red when the player is short, and the player's money.</summary>
public abstract class PopupBuyForCoins : PopupBase
{
    internal Image _imageItem = null!;
    internal Label _labelMoney = null!;
    internal UIComponent _moneyViewer = null!;

    private protected abstract int TotalCost { get; }

    private bool IsEnoughMoney => GameManager.User.CanPay(BaseItem.Money, TotalCost);

    public virtual void MoneyUpdate()
    {
        _labelMoney.Text = Numerals.Of(TotalCost);
        _labelMoney.Color = IsEnoughMoney ? Theme.Cream : Theme.Bad;
        _moneyViewer.label.Text = Numerals.Of(GameManager.User.money);
    }

    protected override void OnCreate()
    {
        // The purse is hidden while the popup opens and closes, and shown in between.
        _moneyViewer.Object.SetActive(false);
        OnShowEnd.Subscribe(_ => _moneyViewer.Object.SetActive(true));
        OnCloseStart.Subscribe(_ => _moneyViewer.Object.SetActive(false));
        // Nothing is painted here: the first texts come from an event or from a subclass calling
        // MoneyUpdate.
        InventoryEvents.InventoryUpdate.Subscribe(MoneyUpdate);
        ShopEvents.MoneyChanged.Subscribe(MoneyUpdate);
    }

    private protected void Purchase(ItemOrder order)
    {
        // Tested again at the press; a player who is short keeps this popup open under the
        // message.
        if (!IsEnoughMoney)
        {
            PopupManager.ShowPopup<PopupNotEnoughMoney>();
            return;
        }
        ShopEvents.BuyItem.Send(order);
        Close();
    }
}
