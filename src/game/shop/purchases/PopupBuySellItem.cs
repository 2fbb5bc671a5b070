/*
 * Trades one kind of goods through a slider whose position is a share of the most that can change
 * hands now. Init stores the direction and prices, offers about half, and subscribes to what can
 * move that limit. Amount and Cost are worked out from the slider on each reading, and LateUpdate
 * repaints from them every frame, so other code has just the slider and the limit to change.
 * ClickButton sends the order and closes.
 */
namespace Hexhold.Shopping;

/// <summary>Buys goods into the stores or sells them, in tens.</summary>
public sealed class PopupBuySellItem : PopupBase
{
    public static readonly Template<PopupBuySellItem> Template = new(Build);

    /// <summary>Goods change hands in lots of this size, and smaller amounts not at all.</summary>
    public const int Lot = 10;

    private UIRibbon _ribbon = null!;
    private Image _icon = null!;
    private Label _labelItemName = null!;
    private UISlider _slider = null!;
    private Label _labelTextCost = null!;
    private Label _labelCost = null!;
    private Label _labelUnitPrice = null!;
    private Label _labelPurse = null!;
    private UIButton _button = null!;
    private Sounds.SoundPlayer _sound = null!;
    private ItemDataView _item = null!;
    private bool _isBuy;
    private float _buyCost;
    private float _saleCost;
    /// <summary>
    /// The amount at the slider's far end, which need not be a multiple of Lot. With 37 a full
    /// slider gives (int)37.5 = 37, and then 30 after rounding down to whole lots.
    /// </summary>
    private float _amountMax;

    // A share that stands for a round amount may fall just short of it.
    private int Amount => (int)(_slider.value * _amountMax + 0.5f) / Lot * Lot;

    /// <summary>
    /// Fractions of a coin are dropped from the total, not from the unit price: 10 pieces at 0.25
    /// cost 2.
    /// </summary>
    private int Cost => (int)((_isBuy ? _buyCost : _saleCost) * Amount);

    /// <summary>
    /// A sale needs no money, so it can't be short.
    /// </summary>
    private bool IsShortOfMoney => _isBuy && !GameManager.User.CanPay(BaseItem.Money, Cost);

    public void Init(ItemDataView item, bool isBuy)
    {
        (_item, _isBuy) = (item, isBuy);
        var goods = item.itemBase!;
        (_icon.Sprite, _labelItemName.Text) = (goods.info.icon, goods.info.name);
        _buyCost = goods.GetParamValue(ParamType.BuyCost, RarenessType.None);
        _saleCost = goods.GetParamValue(ParamType.SaleCost, RarenessType.None);
        _ribbon.text = Texts.Get(isBuy ? "Popup.BuySell.Buy" : "Popup.BuySell.Sell");
        _labelTextCost.Key = isBuy ? "Popup.BuySell.CoinsRequired" : "Popup.BuySell.CoinsAdded";
        _labelUnitPrice.Text = Numerals.Of(isBuy ? _buyCost : _saleCost);
        _button.text = Texts.Get(isBuy ? "Buy" : "Popup.Button.Sell");
        // Both ways offer half; the difference lies in _isBuy, which MostNow reads and which
        // therefore has to be set by now.
        if (isBuy)
            InitBuy();
        else
            InitSell();

        // Caravans, workshops and projects go on behind the window, and the player may come back from the shop with more.
        HexEvents.HexStoreChanged.Subscribe(FollowStores);
        BuildingEvents.BuildStatusChanged.Subscribe(FollowStores);
        ShopEvents.MoneyChanged.Subscribe(FollowStores);
    }

    public void InitBuy() => OfferHalf();

    public void InitSell() => OfferHalf();

    public void ClickButton()
    {
        // Less than one lot rounds down to 0, and there is nothing to trade.
        if (Amount == 0)
            return;
        if (IsShortOfMoney)
        {
            PopupShopNew.Open();
            return;
        }
        _sound.Play();
        if (_isBuy)
            ShopEvents.BuyItem.Send(new ItemOrder(_item.baseID, Amount));
        else
            ShopEvents.SellItem.Send(_item.baseID, Amount);
        // Sent after the order, so that listeners look at the store once the trade has been
        // announced.
        HexEvents.HexStoreChanged.Send(WorldStatic.GetTownHex(BuildType.Store));
        Close();
    }

    protected override void LateUpdate()
    {
        _slider.text = Numerals.Pair(Amount, _amountMax);
        _labelPurse.Text = Numerals.Of(GameManager.User.money);
        _labelCost.Text = Numerals.Of(Cost);
        _labelCost.Color = IsShortOfMoney ? Theme.Bad : Theme.Cream;
        // Gray is no more than a colour: the button still takes a press, which leads to the shop
        // when money is short.
        _button.color = Amount == 0 || IsShortOfMoney ? UIColor.Gray : UIColor.Green;
    }

    private static PopupBuySellItem Build()
    {
        var window = PopupWindow.Framed<PopupBuySellItem>("", 1040, 660);
        var (popup, root, body) = window;
        (popup._ribbon, popup._sound) = (window.Ribbon, root.AddSound("coins"));
        (var plate, _, popup._icon) = body.AddShowcase(290);
        plate.Anchor(Align.TopLeft).At(10, -10);
        popup._labelItemName = plate.AddValue("Name", "", TextStyle.Heading, 300).At(0, -180);

        var deal = body.AddColumn("Deal", 10, MapKit.PageWidth).Anchor(Align.TopRight).At(-10, -10);
        popup._labelUnitPrice = deal.AddStatRow("UnitPrice", "icons/coin", "Popup.BuySell.UnitPrice", MapKit.PageWidth);
        popup._labelPurse = deal.AddStatRow("Purse", "icons/coin", "Popup.BuySell.Purse", MapKit.PageWidth);
        var choice = deal.AddPanel("Choice", "ui/inset", MapKit.PageWidth, 160);
        var slider = choice.AddSlider("Amount", 380, null).At(0, -26);
        popup._slider = slider.Object.Add(
            new UISlider { _slider = slider, _label = choice.AddValue("Chosen", "", TextStyle.Heading, 400).At(0, 38) }
        );
        choice.AddRoundButton("Less", "icons/minus", () => popup.StepBy(-Lot), 68, UIColor.Red).At(-246, -26);
        choice.AddRoundButton("More", "icons/plus", () => popup.StepBy(Lot), 68, UIColor.Green).At(246, -26);
        var total = deal.AddRect("Total").Sized(MapKit.PageWidth, 76);
        popup._labelTextCost = total
            .AddValue("CostCaption", "", TextStyle.Heading, 320, Align.Left)
            .Anchor(Align.Left)
            .At(14, 0);
        popup._labelCost = total.AddCounter("Cost", "icons/coin", 230).Anchor(Align.Right).label;
        popup._button = body.AddButton("Confirm", "", popup.ClickButton).Anchor(Align.Bottom).At(0, 4).View;
        return popup;
    }

    /// <summary>
    /// Amount is already a multiple of Lot, so each step lands on a round amount. Steps past either
    /// end are clamped by Choose.
    /// </summary>
    private void StepBy(int step) => Choose(Amount + step);

    /// <summary>
    /// Sets the inner slider and its wrapper together; Amount reads the wrapper, while the player
    /// sees the inner one.
    /// </summary>
    private void Choose(int amount) =>
        _slider._slider.Value = _slider.value = Maths.Clamp01(Numerals.Share(amount, _amountMax));

    private void OfferHalf()
    {
        _amountMax = MostNow();
        // A limit of 50 gives 25, which Amount shows as 20. A limit of 12 gives 10 rather than 6,
        // so that a single lot is not offered as 0.
        Choose(Math.Max(Lot, (int)_amountMax / 2));
    }

    private void FollowStores()
    {
        // Has to be read before the limit changes, because Amount depends on it: 30 of 60 is a
        // share of 0.5, which would turn into 50 under a limit of 100.
        var chosen = Amount;
        _amountMax = MostNow();
        Choose(chosen);
    }

    private float MostNow()
    {
        // A sale is limited by the stock alone; goods missing from the store count as 0.
        if (!_isBuy)
            return WorldStatic.GetItemInGlobalStore(_item.baseID)?.amount ?? 0;

        // The stores hold far more than a purse pays for, and would squeeze every payable amount into a corner of the slider.
        var (stored, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store);
        // With 437 coins at 4 each, 109.25 pieces become 10 whole lots, so 100. At least two lots
        // stay on the slider, so a poor player still sees a price, marked as too high.
        var payable = MathF.Max(2 * Lot, MathF.Floor(GameManager.User.money / _buyCost / Lot) * Lot);
        // A full or overfull store gives 0, which leaves nothing to buy.
        return Math.Clamp(capacity - stored, 0, payable);
    }
}
