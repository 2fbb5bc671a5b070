/*
 * Offers a set amount of one material for a price in coins, both worked out by the caller. Init
 * stores the terms and fills the labels, so it must run before Buy. Buy makes a new item from the
 * stored terms and passes it to the inherited Purchase in an ItemOrder, whose callback reports the
 * outcome to analytics.
 */
namespace Hexhold.Shopping;

/// <summary>Buys the missing amount of a material.</summary>
public sealed class PopupBuyMaterial : PopupBuyForCoins
{
    public static readonly Template<PopupBuyMaterial> Template = new(Build);

    private List<Image> _glow = [];
    private Label _labelTitle = null!;
    private Label _labelAmount = null!;
    private Label _labelAmountBuy = null!;

    private Item _item = null!;
    private RarenessType _rarenessType;
    private int _amountBuy;
    /// <summary>
    /// The price of the whole purchase: TotalCost returns it without multiplying by _amountBuy.
    /// </summary>
    private int _goldCost;

    private protected override int TotalCost => _goldCost;

    /// <summary>
    /// With amount 3, amountMax 10 and amountBuy 7 the labels read "3/10" and "+7". The three
    /// numbers are shown as given and not checked against each other.
    /// </summary>
    public void Init(Item item, RarenessType rareness, int amount, int amountMax, int amountBuy, int money)
    {
        (_item, _rarenessType, _amountBuy, _goldCost) = (item, rareness, amountBuy, money);
        (_imageItem.Sprite, _labelAmount.Text, _labelAmountBuy.Text) = (
            item.itemInfo.icon,
            $"{amount}/{amountMax}",
            $"+{amountBuy}"
        );
        _labelTitle.Text = item.itemInfo.name;
        _glow.Tint(rareness);
        // Follows the assignment of _goldCost, so that TotalCost already gives the new price to
        // inherited code.
        MoneyUpdate();
    }

    public void Buy()
    {
        // The order names its own price: the definition has none for most rarenesses, and the goods would be free.
        var goods = DataManager.CreateItem(_item.baseID, _amountBuy, _rarenessType)!;
        Purchase(new ItemOrder(goods, _goldCost, SendAnalyticsEvent_BuyMaterial));
    }

    public void SendAnalyticsEvent_BuyMaterial(bool isBought)
    {
        // The order's callback also hears of a purchase that failed, which must not be counted as
        // a sale.
        if (isBought)
            AppEventCenter.Invoke<AnalyticsAgent>(agent =>
                agent.BuyingForCoinsEvent_Material((BaseItem)_item.baseID, _rarenessType, _goldCost)
            );
    }

    private static PopupBuyMaterial Build()
    {
        var window = PopupWindow.Framed<PopupBuyMaterial>("", 900, 560);
        var (popup, _, body) = window;
        (var plate, var rays, popup._imageItem) = body.AddShowcase(280);
        (popup._labelTitle, popup._glow) = (window.Title, [rays]);
        popup._labelAmount = plate
            .Anchor(Align.Left)
            .At(10, 0)
            .AddValue("Held", "", TextStyle.Button, 240)
            .Anchor(Align.Bottom)
            .At(0, 12);
        popup._moneyViewer = body.AddCounter("Money", "icons/coin", 250).At(170, 150);
        popup._labelAmountBuy = body.AddPanel("Amount", "ui/pill", 210, 72)
            .At(160, 24)
            .AddValue("Value", "", TextStyle.Title, 170)
            .At(0, 2);
        popup._labelMoney = body.AddPriceButton("Buy", "Buy", "icons/coin", popup.Buy, UIColor.Green, 400)
            .At(160, -130)
            .Price;
        return popup;
    }
}
