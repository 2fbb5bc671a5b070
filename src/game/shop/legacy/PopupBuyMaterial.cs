namespace Hexhold.Shopping;

/// <summary>Buys the missing amount of a material. No screen opens it yet.</summary>
public sealed class PopupBuyMaterial : PopupBuyForCoins
{
    internal List<Image> _glow = [];
    internal Label _labelAmount = null!;
    internal Label _labelAmountBuy = null!;

    private Item _item = null!;
    private RarenessType _rarenessType;
    private int _amountBuy;
    private int _goldCost;

    private protected override int TotalCost => _goldCost;

    public void Init(Item item, RarenessType rareness, int amount, int amountMax, int amountBuy, int money)
    {
        (_item, _rarenessType, _amountBuy, _goldCost) = (item, rareness, amountBuy, money);
        (_imageItem.Sprite, _labelAmount.Text, _labelAmountBuy.Text) = (
            item.itemInfo.icon,
            $"{amount}/{amountMax}",
            $"+{amountBuy}"
        );
        _glow.Tint(rareness);
        MoneyUpdate();
    }

    public void Buy() => Purchase(_item.baseID, _amountBuy, _rarenessType, SendAnalyticsEvent_BuyMaterial);

    public void SendAnalyticsEvent_BuyMaterial(bool isBought)
    {
        if (isBought)
            AppEventCenter.Invoke<AnalyticsAgent>(agent =>
                agent.BuyingForCoinsEvent_Material((BaseItem)_item.baseID, _rarenessType, _goldCost)
            );
    }
}
