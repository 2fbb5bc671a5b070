/*
 * Shows one MarketItem and sells it at a price worked out in SetData, which must run before the
 * card is used. The Item itself is made by InitItem only when the details or a purchase first need
 * it, and is kept until the next SetData. BuyItem sends it off with the price and with BuyResult
 * as the callback; on success, BuyResult announces the icon's flight to _flyPivot.
 */
namespace Hexhold.Shopping;

/// <summary>The card of one market offer, with its discount if it has one.</summary>
public sealed class UICardMarket : Component
{
    public static readonly Template<UICardMarket> Template = new(Build);

    private Label _itemNameItem = null!;
    private Image _itemIcon = null!;
    private Label _itemAmount = null!;
    private Label _itemCost = null!;
    private Label _itemSale = null!;
    private SceneObject _panelSale = null!;
    private Image _itemColor = null!;
    private AlphaGroup _canvasGroup = null!;
    private MarketItem _marketItem = null!;
    private SceneObject _flyPivot = null!;
    private Item? _item;
    private int _cost;

    /// <param name="flyPivot">Where a bought item flies to.</param>
    public void SetData(MarketItem marketItem, SceneObject flyPivot)
    {
        (_marketItem, _flyPivot, _item) = (marketItem, flyPivot, null);
        var info = DataManager.GetItemBase(marketItem.id);
        (_itemNameItem.Text, _itemIcon.Sprite) = (info?.name, info?.icon);
        _itemAmount.Text = marketItem.amount < 2 ? "" : Numerals.Of(marketItem.amount);
        _itemColor.Color = GameSettings.GetCellColorRare(marketItem.rarenessType);

        _cost = (int)marketItem.GetParamValue(ParamType.BuyCost);
        // SaleCost is the share to pay, cut to whole percent; below 0.01 it counts as no sale.
        // With a BuyCost of 250 and a SaleCost of 0.75, percentAsked is 75, the price is 75 * 250
        // / 100 = 187 with the half dropped, and the label shows 25 percent off.
        var percentAsked = (int)(marketItem.GetParamValue(ParamType.SaleCost) * 100);
        _panelSale.SetActive(percentAsked >= 1);
        if (percentAsked >= 1)
        {
            _cost = percentAsked * _cost / 100;
            _itemSale.Text = $"<size=30>-</size>{100 - percentAsked}<size=30>%";
        }
        _itemCost.Text = Numerals.Of(_cost);
    }

    public Item InitItem()
    {
        if (_item is not null)
            return _item;
        _item = DataManager.CreateItem(_marketItem.id, _marketItem.amount)!;
        // The item takes on the offer's parameters and rareness, so that details and purchase
        // match the card.
        _item.data.listParams = _marketItem.listParams;
        _item.data.SetRareness(_marketItem.rarenessType);
        return _item;
    }

    public void ShowItemInfo()
    {
        var item = InitItem();
        // A chest is told by its ID, materials and abilities by their base type; whatever is none
        // of these gets the general item window.
        if (item.CheckBaseType(BaseItem.AnyMaterial) || item.baseID == (int)BaseItem.Chest)
            PopupManager.ShowPopup<PopupInfoMaterial>().Init(item);
        else if (item.CheckBaseType(BaseItem.AnyAbility))
            PopupManager.ShowPopup<PopupBuyOneAbility>().Init(item, false);
        else
            PopupManager.ShowPopup<PopupInfoItem_Old>().Init(item, true);
    }

    /// <summary>
    /// The price has to go along for the discount to count: an order without one is charged from
    /// the goods' BuyCost.
    /// </summary>
    public void BuyItem() => ShopEvents.BuyItem.Send(new ItemOrder(InitItem(), _cost, BuyResult));

    public void BuyResult(bool success)
    {
        // The item exists by now, because BuyItem made it before sending the order.
        if (success)
            InventoryEvents.ItemFlyToPoint.Send(_item!, _itemIcon.Position, _flyPivot.Position);
    }

    public void SetAlpha(float alpha) => _canvasGroup.Alpha = alpha;

    public void SetSize(float size) => Object.LocalScale = new Vector3(size, size, 1);

    private static UICardMarket Build()
    {
        var root = new RectObject("MarketCard").Sized(320, 440);
        root.AddImage("Card", "ui/card").Stretch();
        var card = root.Add(new UICardMarket { _canvasGroup = root.Add<AlphaGroup>() });
        card._itemNameItem = root.AddValue("Name", "", TextStyle.Heading with { Size = 30 }, 290).At(0, 180);
        (var plate, card._itemColor, card._itemIcon) = root.AddShowcase(240);
        plate.At(0, 26).Solid().Clickable(card.ShowItemInfo);
        card._itemAmount = plate.AddValue("Amount", "", TextStyle.Title, 200).Anchor(Align.Bottom).At(0, 6);
        var sale = root.AddImage("Sale", "shop/sale").At(120, 100).Rect;
        card._itemSale = sale.AddValue("Amount", "", TextStyle.Title with { Size = 38 }, 116);
        card._panelSale = sale;
        card._itemCost = root.AddPriceButton("Buy", "", "icons/coin", card.BuyItem, UIColor.Green, 270, 88)
            .At(0, -156)
            .Price;
        return card;
    }
}
