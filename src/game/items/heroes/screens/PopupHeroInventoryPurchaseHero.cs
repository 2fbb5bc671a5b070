/*
 * Asks the player to confirm hiring a hero, takes the price and makes the squad active. Init draws
 * the offer and remembers the balance, and LateUpdate redraws it when that balance changes.
 * PurchaseHero either pays and goes on to Buy, or opens the shop. Buy does not charge anything
 * itself, so payment must come before it.
 */
namespace Hexhold.Items;

/// <summary>Sells a hero and brings him onto the map.</summary>
public sealed class PopupHeroInventoryPurchaseHero : PopupBase
{
    public static readonly Template<PopupHeroInventoryPurchaseHero> Template = new(Build);

    private KitButton _purchaseButton = null!;
    private UIComponent _moneyViewer = null!;
    private UIComponent _crystalViewer = null!;
    private Image _heroImage = null!;
    private Label _message = null!;
    private Squad _squad = null!;
    private int _price;
    private int _savedMoney;

    private BaseItem Currency => (BaseItem)_squad.hero.heroBase.info.moneyBaseId;

    /// <summary>
    /// Any currency but money reads as crystals here; PurchaseHero turns away an id that is no
    /// currency before paying.
    /// </summary>
    private int Balance => Currency == BaseItem.Money ? GameManager.User.money : GameManager.User.crystals;

    public void Init(Squad squad, int price)
    {
        (_squad, _price) = (squad, price);
        var info = squad.hero.heroBase.info;
        _heroImage.Sprite = info.avatar;
        _message.Text = $"{Texts.Get("Popup.BuyHero")} {info.name}?";
        _purchaseButton.Icon.Sprite = DataManager.GetItemBase(info.moneyBaseId)?.icon;
        _purchaseButton.Price.Text = Numerals.Of(price);
        _moneyViewer.Object.SetActive(Currency == BaseItem.Money);
        _crystalViewer.Object.SetActive(Currency == BaseItem.Crystal);

        // Remembered for CheckMoney, which calls Init again on a difference; that stores the new
        // balance and ends the redrawing.
        _savedMoney = Balance;
        var canPay = _savedMoney >= price;
        var balanceText = (Currency == BaseItem.Money ? _moneyViewer : _crystalViewer).label;
        balanceText.Text = Numerals.Of(_savedMoney);
        balanceText.Color = canPay ? Theme.Cream : Theme.Bad;
        _purchaseButton.View.color = canPay ? UIColor.Green : UIColor.Red;
    }

    public void CheckMoney()
    {
        if (Balance != _savedMoney)
            Init(_squad, _price);
    }

    public void PurchaseHero()
    {
        // A hero whose price is in neither currency is not for sale, so the click does nothing.
        if (!ItemIds.IsCurrency((int)Currency))
            return;
        if (GameManager.User.TryPay(Currency, _price))
            Buy();
        else
            PopupShopNew.OpenAtCoins();
    }

    public void Buy()
    {
        // He is moved only when the town scene is not loaded and a hex beside the town is found;
        // otherwise he stays where he stands.
        if (!Scenes.IsLoaded(TownScene.Name) && WorldStatic.PickHexBesideTown() is { } hex)
            _squad.Teleport(hex);
        _squad.Object.Rotation *= Maths.Euler(0, 180, 0);
        _squad.Object.SetActive(true);
        // PopupHeroInventory watches this flag and changes from offer to level bar when it turns
        // true.
        _squad.data.isActive = true;
        _squad.hero.Object.SetActive(true);

        // What he wore in the offer was for show.
        foreach (var item in _squad.hero.equipments.OrderBy(item => item.slot).ToList())
            _squad.hero.UnequipItem(item);
        _squad.hero.data.equipments?.Clear();

        // Saved only after activation and undressing, so that the stored squad is the finished
        // one; listeners hear of the purchase after that.
        SquadManager.SaveAllSquadsToStorage();
        HeroEvents.InventoryHeroPurchased.Send(_squad);
        Close();
    }

    protected override void LateUpdate() => CheckMoney();

    private static PopupHeroInventoryPurchaseHero Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupHeroInventoryPurchaseHero>(
            "Popup.HeroInventory.NewHero",
            900,
            580
        );
        popup._heroImage = body.AddIcon("Portrait", null, 220).At(-240, 66);
        body.AddImage("Rim", "ui/round_rim").Sized(262, 262).At(-240, 62);
        popup._message = body.AddParagraph("Message", "", TextStyle.Heading, 460, 130).At(140, 116);
        // Both counters share one spot, and Init shows the one for the hero's currency.
        popup._moneyViewer = body.AddCounter("Money", "icons/coin", 250).At(140, 0);
        popup._crystalViewer = body.AddCounter("Crystals", "icons/crystal", 250).At(140, 0);
        body.AddButton("Cancel", "Button.Cancel", popup.Close, UIColor.Gray).Anchor(Align.BottomLeft).At(20, 0);
        popup._purchaseButton = body.AddPriceButton("Buy", "", "icons/coin", popup.PurchaseHero)
            .Anchor(Align.BottomRight)
            .At(-20, 0);
        return popup;
    }
}
