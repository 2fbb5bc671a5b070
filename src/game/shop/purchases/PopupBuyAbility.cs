/*
 * Lets the player choose from 1 to 1000 charges and buys them as one order. The Init overloads
 * narrow their argument down to _itemBase, and the last of them sets the price and an amount of 1.
 * After that the amount changes only in Step: a press calls it at once, LateUpdate repeats it
 * while the button is held, and OnPressEnd stops that.
 */
namespace Hexhold.Shopping;

/// <summary>Buys charges of a battle ability. Holding plus or minus repeats the step.</summary>
public sealed class PopupBuyAbility : PopupBuyForCoins
{
    public static readonly Template<PopupBuyAbility> Template = new(Build);

    private const int MostCharges = 1000;

    /// <summary>
    /// Seconds before a held button starts to repeat; Build puts 0.4 in place of this 2.
    /// </summary>
    internal float _timeWaitReclick = 2;
    internal float _timeBetweenReclick = 0.2f;

    private Label _labelTitle = null!;
    private Label _labelAmountBuy = null!;
    private ItemBase _itemBase = null!;
    private int _cost;
    private int _amountBuy;
    private float _timerWait;
    private float _timer;
    private PressStatus _pressStatus;

    public enum PressStatus
    {
        None = 0,
        Decrement = 1,
        Increment = 2,
    }

    private protected override int TotalCost => _amountBuy * _cost;

    public void Init(WarriorType warriorType) =>
        Init(
            warriorType switch
            {
                WarriorType.Mercenaries => ItemIds.Mercenaries,
                WarriorType.Rafale => ItemIds.Arrows,
                WarriorType.Dragon => ItemIds.Dragon,
                _ => throw new NotImplementedException($"{warriorType} is not an ability"),
            }
        );

    public void Init(Item item) => Init(item.baseID);

    public void Init(int baseID)
    {
        _itemBase = DataManager.GetItemBaseObject(baseID)!;
        Init();
    }

    /// <summary>
    /// Needs _itemBase to be set. The price is read for Rare, the rareness that Buy gives the
    /// goods; if the two differed, the popup would show another price than the one charged.
    /// </summary>
    public void Init()
    {
        (_cost, _amountBuy) = ((int)_itemBase.GetParamValue(ParamType.BuyCost, RarenessType.Rare), 1);
        (_labelTitle.Text, _imageItem.Sprite) = (_itemBase.info.name, _itemBase.info.icon);
        OnPressEnd();
        MoneyUpdate();
    }

    public override void MoneyUpdate()
    {
        base.MoneyUpdate();
        _labelAmountBuy.Text = Numerals.Of(_amountBuy);
    }

    public void OnDecrement() => Step(PressStatus.Decrement);

    public void OnIncrement() => Step(PressStatus.Increment);

    public void OnPressEnd() =>
        (_timerWait, _timer, _pressStatus) = (_timeWaitReclick, _timeBetweenReclick, PressStatus.None);

    /// <summary>
    /// The order carries no price, so it is worked out from the goods' own BuyCost and amount.
    /// </summary>
    public void Buy() =>
        Purchase(
            new ItemOrder(
                DataManager.CreateItem(_itemBase.ID, _amountBuy, RarenessType.Rare)!,
                null,
                SendAnalyticsEvent_BuyAbility
            )
        );

    public void SendAnalyticsEvent_BuyAbility(bool isBought)
    {
        // The ability is found by its distance from Mercenaries, so the item IDs must run in the
        // order of AbilityType from there.
        if (isBought)
            AppEventCenter.Invoke<AnalyticsAgent>(agent =>
                agent.BuyingForCoinsEvent_Ability((AbilityType)(_itemBase.ID - ItemIds.Mercenaries), 0, TotalCost)
            );
    }

    protected override void LateUpdate()
    {
        if (_pressStatus == PressStatus.None)
            return;
        // The wait stays below zero until release, and from then on each interval brings a step.
        // With 0.4 and 0.2 seconds, steps follow about 0.6, 0.8 and 1.0 seconds after the press.
        if (_timerWait >= 0)
        {
            _timerWait -= Time.Delta;
        }
        else if ((_timer -= Time.Delta) < 0)
        {
            _timer = _timeBetweenReclick;
            Step(_pressStatus);
        }
    }

    private static PopupBuyAbility Build()
    {
        var window = PopupWindow.Framed<PopupBuyAbility>("", 900, 560);
        var (popup, _, body) = window;
        (popup._labelTitle, popup._timeWaitReclick) = (window.Title, 0.4f);
        (var plate, _, popup._imageItem) = body.AddShowcase(280);
        plate.Anchor(Align.Left).At(10, 0);
        popup._moneyViewer = body.AddCounter("Money", "icons/coin", 250).At(170, 150);
        popup._labelAmountBuy = body.AddPanel("Amount", "ui/pill", 170, 72)
            .At(160, 24)
            .AddValue("Value", "", TextStyle.Title, 130)
            .At(0, 2);
        void AddHeldButton(string name, string icon, UIColor color, Action onPress, float x)
        {
            // Press and release are heard separately, since a click alone would not tell that the
            // button is still held.
            var pointer = body.AddRoundButton(name, icon, null, 100, color).At(x, 22).Object.Add<PointerRelay>();
            pointer.Down += _ => onPress();
            pointer.Up += _ => popup.OnPressEnd();
        }
        AddHeldButton("Minus", "icons/minus", UIColor.Red, popup.OnDecrement, 10);
        AddHeldButton("Plus", "icons/plus", UIColor.Green, popup.OnIncrement, 310);
        popup._labelMoney = body.AddPriceButton("Buy", "Buy", "icons/coin", popup.Buy, UIColor.Green, 400)
            .At(160, -130)
            .Price;
        return popup;
    }

    private void Step(PressStatus pressed)
    {
        _pressStatus = pressed;
        // Anything but Increment counts as minus one; at either limit the amount stays as it is.
        _amountBuy = Math.Clamp(_amountBuy + (pressed == PressStatus.Increment ? 1 : -1), 1, MostCharges);
        MoneyUpdate();
    }
}
