namespace Hexhold.Shopping;

/// <summary>Buys goods into the stores or sells them, in tens.</summary>
public sealed class PopupBuySellItem : PopupBase
{
    public static readonly Template<PopupBuySellItem> Template = new(Build);

    private const int Lot = 10;

    private UIRibbon _ribbon = null!;
    private Image _icon = null!;
    private Label _labelItemName = null!;
    private UISlider _slider = null!;
    private Label _labelTextCost = null!;
    private Label _labelCost = null!;
    private UIButton _button = null!;
    private Sounds.SoundPlayer _sound = null!;
    private ItemDataView _item = null!;
    private bool _isBuy;
    private float _buyCost;
    private float _saleCost;
    private float _amountMax;
    private int _amount;
    private int _cost;

    private bool IsShortOfMoney => _isBuy && GameManager.User.money < _cost;

    public void Init(ItemDataView item, bool isBuy)
    {
        (_item, _isBuy) = (item, isBuy);
        var goods = item.itemBase!;
        (_icon.Sprite, _labelItemName.Text) = (goods.info.icon, goods.info.name);
        _buyCost = goods.GetParamValue(ParamType.BuyCost, RarenessType.None);
        _saleCost = goods.GetParamValue(ParamType.SaleCost, RarenessType.None);
        _ribbon.text = Texts.Get(isBuy ? "Popup.BuySell.Buy" : "Popup.BuySell.Sell");
        _labelTextCost.Key = isBuy ? "Popup.BuySell.CoinsRequired" : "Popup.BuySell.CoinsAdded";
        _button.text = Texts.Get(isBuy ? "Buy" : "Popup.Button.Sell");
        if (isBuy)
            InitBuy();
        else
            InitSell();
    }

    public void InitBuy()
    {
        var (stored, capacity) = GlobalStoreController.GetGlobalStoreAmountMax(BuildType.Store);
        OfferHalfOf(MathF.Max(0, capacity - stored));
    }

    public void InitSell() => OfferHalfOf(_item.amount);

    public void ClickButton()
    {
        if (IsShortOfMoney)
        {
            ShopGate.ReportLack(BaseItem.Money);
            return;
        }
        _sound.Play();
        EventDispatcher.SendEvent(_isBuy ? EventName.BuyItem : EventName.SellItem, _item.baseID, _amount);
        EventDispatcher.SendEvent(EventName.HexStoreChanged, WorldStatic.GetTownHex(BuildType.Store));
        Close();
    }

    protected override void LateUpdate()
    {
        // A share that stands for a round amount may fall just short of it.
        _amount = (int)(_slider.value * _amountMax + 0.001f) / Lot * Lot;
        _cost = (int)((_isBuy ? _buyCost : _saleCost) * _amount);
        _slider.text = Numerals.Pair(_amount, _amountMax);
        _labelCost.Text = Numerals.Of(_cost);
        _button.color = IsShortOfMoney ? UIColor.Gray : UIColor.Green;
    }

    private static PopupBuySellItem Build()
    {
        var window = PopupWindow.Framed<PopupBuySellItem>("", 1000, 600);
        var (popup, root, body) = window;
        (popup._ribbon, popup._sound) = (window.Ribbon, root.AddSound("coins"));
        (var plate, _, popup._icon) = body.AddShowcase(270);
        plate.Anchor(Align.TopLeft).At(10, -16);
        popup._labelItemName = body.AddValue("Name", "", TextStyle.Heading, 540).At(160, 186);
        var slider = body.AddSlider("Amount", 520, null).At(160, 64);
        popup._slider = slider.Object.Add(
            new UISlider { _slider = slider, _label = body.AddValue("Chosen", "", TextStyle.Body, 400).At(160, 124) }
        );
        popup._labelTextCost = body.AddValue("CostCaption", "", TextStyle.Body, 270, Align.Right).At(30, -30);
        popup._labelCost = body.AddCounter("Cost", "icons/coin", 220).At(310, -30).label;
        popup._button = body.AddButton("Confirm", "", popup.ClickButton).Anchor(Align.Bottom).At(0, 4).View;
        return popup;
    }

    private void OfferHalfOf(float most)
    {
        _amountMax = most;
        _slider._slider.Value = _slider.value = Numerals.Share((int)most / 2, most);
    }
}
