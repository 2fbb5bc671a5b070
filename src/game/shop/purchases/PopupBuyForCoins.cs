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
        _moneyViewer.Object.SetActive(false);
        OnShowEnd.Subscribe(_ => _moneyViewer.Object.SetActive(true));
        OnCloseStart.Subscribe(_ => _moneyViewer.Object.SetActive(false));
        EventDispatcher.Subscribe(EventName.InventoryUpdate, MoneyUpdate);
        EventDispatcher.Subscribe(EventName.MoneyChanged, MoneyUpdate);
    }

    private protected void Purchase(int baseID, int amount, RarenessType rareness, Action<bool> onResult) =>
        Order([baseID, amount, rareness, onResult]);

    private protected void Purchase(Item goods, int price, Action<bool> onResult) =>
        Order([goods, goods.amount, price, onResult]);

    private void Order(object[] order)
    {
        if (!IsEnoughMoney)
        {
            PopupManager.ShowPopup<PopupNotEnoughMoney>();
            return;
        }
        EventDispatcher.SendEvent(EventName.BuyItem, order);
        Close();
    }
}
