/*
 * Takes an offer from the confirmation window to the player's stores. InitConfirmWindow fills the
 * window and binds its buttons to one of three ways: paying, taking a free offer or watching a
 * video. Each way records the purchase first and then calls OpenAcquiredItemsPanel, which delivers
 * the contents at once and shows the cards. When the player dismisses those, CollectAcquiredItems
 * tidies the offer's panel and returns to the offers. The window is reused, so the previous
 * offer's picture and bindings have to be replaced each time.
 */
using static Hexhold.Shopping.ShopItemInfo;

namespace Hexhold.Shopping;

// Confirming an offer, paying for it and handing its contents over.
public sealed partial class PopupShopNew
{
    private const AdLocation VideoLocation = AdLocation.Shop_GiveGold;
    /// <summary>
    /// Cards follow a second apart: 0.1, 1.1, 2.1 and so on.
    /// </summary>
    private const float FirstCardDelay = 0.1f;

    private SceneObject _confirmPurchasePopup = null!;
    private Image _confirmPurchaseMainImage = null!;
    private Image _confirmPurchaseShineBG = null!;
    private KitButton _confirmPurchaseBuyButton = null!;

    /// <summary>Stands in for the buy button, since it has to rest between videos.</summary>
    private KitButton _confirmPurchaseWatchButton = null!;
    private SceneObject _confirmPurchaseBuyButtonInfoPanel = null!;
    private Image _confirmPurchaseBuyButtonRecourceImage = null!;
    private Label _confirmPurchaseBuyButtonRecourceText = null!;
    private Label _confirmPurchaseName = null!;
    private Label _confirmPurchaseFlavorText = null!;
    private Label _confirmPurchaseDesc = null!;
    private Label _confirmPurchaseAmount = null!;
    private Label _confirmGold = null!;
    private Label _confirmCrystal = null!;
    private AcquiredPanel _acquiredPanel = null!;
    /// <summary>
    /// Remembered so that the colours can be repainted without the caller naming the offer again.
    /// </summary>
    private ShopItem? _offerToConfirm;

    private static AdController Ads => CoreManager.Instance.Advertisement;

    public void OpenConfirmationWindow(ShopItem offer, UIShopItemPanel panel, bool isHeroKit)
    {
        Log.Info($"[{nameof(PopupShopNew)}] Confirming offer {offer.ID}");
        _confirmPurchasePopup.SetActive(true);
        InitConfirmWindow(offer, panel);
    }

    public void InitConfirmWindow(ShopItem item, UIShopItemPanel panel)
    {
        var info = item.info;
        _offerToConfirm = item;
        // Removes the picture object of the offer shown before, or they would pile up.
        Lib.RemoveObjects(_confirmPurchaseMainImage.Object);
        // The flat picture is enabled when no object was made: a missing confirmationScreenImageGO
        // gives null here, while an object that was made takes its place.
        _confirmPurchaseMainImage.Enabled =
            info.confirmationScreenImageGO?.InstantiateObject(_confirmPurchaseMainImage.Object) is null;
        _confirmPurchaseMainImage.Sprite = info.confirmationScreenImage ?? info.image;
        // The shine follows the first item, so an offer needs at least one.
        _confirmPurchaseShineBG.Color = item.items[0].GetItemColor()[0];
        _confirmPurchaseName.Text = info.name;
        _confirmPurchaseFlavorText.Text = info.fullDesc;
        _confirmPurchaseDesc.Text = info.IncludesText;
        _confirmPurchaseAmount.Text = $"{Texts.Get("Popup.73")}: 1";
        ShowPrice(item, panel);
    }

    public void BuyItemIngameCurrency(ShopItem item, UIShopItemPanel panel)
    {
        // Free offers go through GetFreeItem, which checks whether today's was taken already.
        if (item.info.IsFree)
            return;
        // TryPay tests and pays in one step, so nothing has been taken when it fails.
        if (!GameManager.User.TryPay(CurrencyOf(item.info), item.info.price))
        {
            GoToCoins();
            return;
        }

        // Recorded with the payment: left for later, closing the game would put a one-time offer back on sale.
        GetShopItemProgress(item).Purchase();
        OpenAcquiredItemsPanel(item, panel);
    }

    public void GetAdReward(ShopItem item, ImprovedButton button)
    {
        // The reward is tied to this offer through the callback, which unbinds itself before
        // giving, so that a later video does not give it again.
        Ads.BindButton(
            VideoLocation,
            button,
            () =>
            {
                Ads.UnbindButton(VideoLocation);
                TakeFree(item);
            }
        );
        button.Get<RewardedAdsButton>()?.ShowRewardedVideo();
    }

    public void GetFreeItem(ShopItem item, UIShopItemPanel panel)
    {
        // Switched off before anything is given, so that a second press finds the button idle.
        panel.ToggleButtonInteractionOff();
        TakeFree(item);
    }

    /// <summary>Gives the offer's contents at once, and shows them card by card.</summary>
    /// <param name="panel">Null for an offer that cost nothing.</param>
    public void OpenAcquiredItemsPanel(ShopItem item, UIShopItemPanel? panel)
    {
        _confirmPurchasePopup.SetActive(false);
        // The callback just moves between windows. The contents are handed over below without
        // waiting for it, so they don't depend on the player dismissing the cards.
        _acquiredPanel.Show(() => CollectAcquiredItems(item, panel));

        var panelIndex = panel?.specialKitPanelIndex ?? ShopDraws.OrdinaryPanel;
        // An offer may hold more entries than there are cards: ElementAtOrDefault then gives null,
        // and the entry is delivered without being shown.
        foreach (var (i, entry) in item.items.Index())
            Deliver(entry, panelIndex, _acquiredPanel.Cards.ElementAtOrDefault(i), i + FirstCardDelay);
        // Comes after the loop, because Deliver still looks up this panel's draws by the same
        // index.
        if (item.items.Exists(entry => entry.IsDrawn))
        {
            ShopDraws.ForgetMember(panelIndex);
            Prefs.Save();
        }
        ShopEvents.MoneyChanged.Send();
    }

    /// <summary>Goes back to the offers, where a bought one may have gone or given way to the next.</summary>
    public void CollectAcquiredItems(ShopItem item, UIShopItemPanel? panel)
    {
        _acquiredPanel.Object.SetActive(false);
        // The panel may show another offer by now and is then left alone. A null panel fails this
        // test too.
        if (panel?.GetPanelItem() == item)
        {
            var info = item.info;
            // The order decides: a kit with a successor gives way to it, a one-time, daily or
            // timed offer disappears, and anything else has its panel initialised with no item.
            if (info is { specialChangeStatus: true, endStep: ShopItemEndStep.nextKit })
                panel.ShowNextKit(mustSuit: true);
            else if (info.specialChangeStatus || info.isShowUntilNextDay || info.timerSeconds > 0)
                panel.Object.SetActive(false);
            else
                panel.Init(null, ShopDraws.OrdinaryPanel, false);
        }
        OpenMainPanel();
    }

    /// <summary>
    /// Anything but coins counts as crystals, so free offers have to be sorted out before asking.
    /// </summary>
    private static BaseItem CurrencyOf(ShopItemInfo offer) =>
        offer.itemBuyType == ShopItemBuyType.coins ? BaseItem.Money : BaseItem.Crystal;

    private static bool CanAfford(ShopItemInfo offer) =>
        offer.IsFree || GameManager.User.CanPay(CurrencyOf(offer), offer.price);

    /// <summary>
    /// Handles three kinds of entry: fixed goods, which are all given, a drawn item, and a drawn
    /// recipe. The card shows what was really drawn, since both use the same result.
    /// </summary>
    private static void Deliver(ShopDisplayItem entry, int panelIndex, UIRewardScreenItem? card, float delay)
    {
        if (!entry.IsDrawn)
        {
            entry.items.ForEach(Give);
            card?.Init(entry, delay);
        }
        else if (entry.recipes.Count == 0)
        {
            var drawn = ShopDraws.ItemOf(entry, panelIndex);
            Give(drawn);
            card?.Init(drawn, delay, false);
        }
        else if (ShopDraws.RecipeOf(entry, panelIndex) is { } recipe)
        {
            GameManager.User.AddAvailableRecipe(recipe);
            card?.Init(recipe, delay, (int)entry.rarenessType);
        }
    }

    private static void Give(Item goods)
    {
        // A copy takes the roll, so that the offer stays as it was designed.
        var item = DataManager.CreateItem(goods);
        // Equipment gets its parameters rolled here, by rarity, at the moment it is given; other
        // goods are passed on as copied.
        if (item.itemInfo.group == ItemGroup.Equipment)
            item.CreateParams(item.rarenessType);
        ShopEvents.RewardItem.Send(item);
    }

    /// <summary>
    /// Shared by free offers and watched videos. An offer already taken today gives nothing, even
    /// if the call arrives twice.
    /// </summary>
    private void TakeFree(ShopItem item)
    {
        var progress = GetShopItemProgress(item);
        if (progress.isPurchasedToday)
            return;
        // Recorded before the contents are given, so that a repeated call stops at the check
        // above.
        progress.StartShow().Purchase();
        OpenAcquiredItemsPanel(item, null);
    }

    private void ShowPrice(ShopItem item, UIShopItemPanel panel)
    {
        var info = item.info;
        var isVideo = info.itemBuyType == ShopItemBuyType.ad;
        // An offer without a currency picture shows a video or a gift instead.
        _confirmPurchaseBuyButtonRecourceImage.Sprite =
            item.CurrencySprite ?? Sprites.Get(isVideo ? "icons/video" : "icons/gift");
        _confirmPurchaseBuyButtonRecourceText.Text = panel.GetItemPrice();

        _confirmPurchaseBuyButtonInfoPanel.SetActive(isVideo);
        // Exactly one of the two buttons is active, as the buy button below gets the opposite
        // value.
        _confirmPurchaseWatchButton.Object.SetActive(isVideo);
        // The handlers hold the offer they were made for, so both buttons are bound anew whenever
        // the window is filled.
        _confirmPurchaseWatchButton.Rebind(() => GetAdReward(item, _confirmPurchaseWatchButton));

        var buy = _confirmPurchaseBuyButton;
        buy.Object.SetActive(!isVideo);
        buy.Label.Key = info.IsFree ? "Free" : "Buy";
        buy.Rebind(info.IsFree ? () => GetFreeItem(item, panel) : () => BuyItemIngameCurrency(item, panel));
        ShowWhetherAffordable();
    }

    private void ShowWhetherAffordable()
    {
        // May be called before any offer was opened, and then has nothing to paint.
        if (_offerToConfirm?.info is not { } info)
            return;
        var canAfford = CanAfford(info);
        var priceColor = canAfford ? Theme.Cream : Theme.Bad;
        _confirmPurchaseBuyButtonRecourceText.Color = priceColor;
        // Just the purse that the offer draws on can turn to the warning colour; the other stays
        // cream.
        _confirmGold.Color = info.itemBuyType == ShopItemBuyType.coins ? priceColor : Theme.Cream;
        _confirmCrystal.Color = info.itemBuyType == ShopItemBuyType.crystals ? priceColor : Theme.Cream;
        _confirmPurchaseBuyButton.View.color = canAfford ? UIColor.Green : UIColor.Red;
    }

    private void GoToCoins()
    {
        // The confirmation is hidden first, so that it does not stay over the coin offers.
        _confirmPurchasePopup.SetActive(false);
        TransitionToMax();
    }
}
