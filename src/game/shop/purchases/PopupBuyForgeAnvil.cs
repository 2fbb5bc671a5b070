namespace Hexhold.Shopping;

/// <summary>Sells the next anvil for coins or for crystals.</summary>
public sealed class PopupBuyForgeAnvil : PopupBase
{
    public static readonly Template<PopupBuyForgeAnvil> Template = new(Build);

    private KitButton _buttonMoney = null!;
    private KitButton _buttonCrystals = null!;
    private ForgeAnvil _forgeAnvil = null!;

    private bool HasMoney => GameManager.User.money >= _forgeAnvil.costUpgradeMoney;

    private bool HasCrystals => GameManager.User.crystals >= _forgeAnvil.costUpgradeCrystals;

    public void Init(ForgeAnvil anvil)
    {
        _forgeAnvil = anvil;
        (_buttonMoney.Price.Text, _buttonCrystals.Price.Text) = (
            Numerals.Of(anvil.costUpgradeMoney),
            Numerals.Of(anvil.costUpgradeCrystals)
        );
        _buttonMoney.View.color = HasMoney ? UIColor.Green : UIColor.Red;
        _buttonCrystals.View.color = HasCrystals ? UIColor.Green : UIColor.Orange;
    }

    public void BuyForMoney() => Buy(BaseItem.Money, HasMoney);

    public void BuyForCrystals() => Buy(BaseItem.Crystal, HasCrystals);

    public void Shop(BaseItem lacking) => ShopGate.ReportLack(lacking);

    protected override void OnCreate() => _attributes.IsCloseByTap = true;

    private static PopupBuyForgeAnvil Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupBuyForgeAnvil>("Popup.Craft.AddAnvil", 900, 520);
        body.AddImage("Anvil", "ui/anvil").At(-250, 66);
        body.AddParagraph("Message", "Popup.BuyAnvil.Message", TextStyle.Heading with { Size = 30 }, 480, 190)
            .At(140, 66);
        popup._buttonMoney = body.AddPriceButton("ForMoney", "", "icons/coin", popup.BuyForMoney)
            .Anchor(Align.BottomLeft)
            .At(20, 0);
        popup._buttonCrystals = body.AddPriceButton("ForCrystals", "", "icons/crystal", popup.BuyForCrystals)
            .Anchor(Align.BottomRight)
            .At(-20, 0);
        return popup;
    }

    private void Buy(BaseItem currency, bool canPay)
    {
        if (!canPay)
        {
            Shop(currency);
            return;
        }
        EventDispatcher.SendEvent(EventName.ForgeAnvilBuy, _forgeAnvil, currency);
        Close();
    }
}
