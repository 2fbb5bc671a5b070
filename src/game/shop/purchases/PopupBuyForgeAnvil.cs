/*
 * Offers one anvil at two prices, each with its own button. Init stores the anvil and paints both
 * prices, and a change of money repaints the colours. Either button goes through Buy, which sends
 * ForgeAnvilBuy with the chosen currency and closes, or calls Shop when that currency falls short.
 * Subclasses can reuse the layout through Build and replace Shop.
 */
namespace Hexhold.Shopping;

/// <summary>Sells the next anvil for coins or for crystals.</summary>
public class PopupBuyForgeAnvil : PopupBase
{
    public static readonly Template<PopupBuyForgeAnvil> Template = new(() =>
        Build<PopupBuyForgeAnvil>("Popup.Craft.AddAnvil", "Popup.BuyAnvil.Message", "ui/anvil")
    );

    /// <summary>Beyond the last section, so that it is the coins whichever special offers are shown.</summary>
    private const int CoinsSection = 10;

    private KitButton _buttonMoney = null!;
    private KitButton _buttonCrystals = null!;
    private ForgeAnvil _forgeAnvil = null!;

    /// <summary>
    /// Needs the anvil from Init; a purse that holds exactly the cost is enough.
    /// </summary>
    private bool HasMoney => GameManager.User.money >= _forgeAnvil.costUpgradeMoney;

    private bool HasCrystals => GameManager.User.crystals >= _forgeAnvil.costUpgradeCrystals;

    public void Init(ForgeAnvil anvil)
    {
        _forgeAnvil = anvil;
        (_buttonMoney.Price.Text, _buttonCrystals.Price.Text) = (
            Numerals.Of(anvil.costUpgradeMoney),
            Numerals.Of(anvil.costUpgradeCrystals)
        );
        ShowWhatIsAffordable();

        // The player may come back from the shop with enough.
        ShopEvents.MoneyChanged.Subscribe(ShowWhatIsAffordable);
    }

    /// <summary>
    /// HasMoney is worked out at the press, not taken from the button's colour.
    /// </summary>
    public void BuyForMoney() => Buy(BaseItem.Money, HasMoney);

    public void BuyForCrystals() => Buy(BaseItem.Crystal, HasCrystals);

    public virtual void Shop() => PopupShopNew.Open(CoinsSection);

    protected override void OnCreate() => _attributes.IsCloseByTap = true;

    /// <summary>
    /// Generic so that a subclass gets an instance of its own type, with its own title, message and
    /// picture, while the buttons are bound to that instance.
    /// </summary>
    private protected static T Build<T>(string titleKey, string messageKey, string picture)
        where T : PopupBuyForgeAnvil, new()
    {
        var (popup, _, body) = PopupWindow.Framed<T>(titleKey, 900, 520);
        body.AddImage("Anvil", picture).At(-250, 66);
        body.AddParagraph("Message", messageKey, TextStyle.Heading with { Size = 30 }, 480, 190).At(140, 66);
        popup._buttonMoney = body.AddPriceButton("ForMoney", "", "icons/coin", popup.BuyForMoney)
            .Anchor(Align.BottomLeft)
            .At(20, 0);
        popup._buttonCrystals = body.AddPriceButton("ForCrystals", "", "icons/crystal", popup.BuyForCrystals)
            .Anchor(Align.BottomRight)
            .At(-20, 0);
        return popup;
    }

    /// <summary>
    /// The colour is a hint and does not disable the button, since a press without enough money has
    /// to lead to the shop.
    /// </summary>
    private void ShowWhatIsAffordable()
    {
        _buttonMoney.View.color = HasMoney ? UIColor.Green : UIColor.Red;
        _buttonCrystals.View.color = HasCrystals ? UIColor.Green : UIColor.Orange;
    }

    /// <summary>
    /// Sends the same anvil that the caller's check was based on, and closes after the order has
    /// gone out.
    /// </summary>
    private void Buy(BaseItem currency, bool canPay)
    {
        if (!canPay)
        {
            Shop();
            return;
        }
        ForgeEvents.ForgeAnvilBuy.Send(_forgeAnvil, currency);
        Close();
    }
}
