/*
 * Runs one offer's panel from the moment it gets an offer until it gives way to another. Init
 * stores the offer with its progress, decides whether it may be seen and, if so, has Fill write
 * the pieces. LateUpdate then keeps the time until midnight on a collected free offer and the time
 * left on a special one. Buying and expiry are not handled here: they go out as PurchaseKit and
 * ResetKit, to which PopupShopNew subscribes, and it may call Init again in answer.
 */
using static Hexhold.Shopping.ShopItem;
using static Hexhold.Shopping.ShopItemInfo;

namespace Hexhold.Shopping;

/// <summary>One offer in the shop. It decides whether the offer is to be seen, and keeps its countdowns running.</summary>
public sealed partial class UIShopItemPanel : Component
{
    /// <summary>
    /// Filled by the full layouts only; in the others it is empty and SwitchWindowType has no
    /// entries to fill.
    /// </summary>
    private readonly List<UIShopItem> _shopUIItems = [];
    private Label _itemNameText = null!;
    private Image _itemImage = null!;
    private KitButton _itemBuyButton = null!;
    private Image _itemBuyTypeIcon = null!;
    private SceneObject _adBadge = null!;
    private SceneObject _itemInfoPanel = null!;
    private Label _itemInfoText = null!;
    private SceneObject _itemInfo = null!;
    private Image _itemTagRibbonImage = null!;
    private Label _itemTagText = null!;
    private SceneObject _itemTagSpecialtimerBG = null!;
    private Label _itemTagSpecialtimerText = null!;
    private SceneObject _saleBadge = null!;
    private Label _saleAmountText = null!;

    // Not every layout has these.
    private Image? _itemShineFrame;
    private Label? _itemIncludedItemsDescText;
    private Label? _itemFlavorText;

    private ShopItem? _shopItem;
    private ShopItemProgress? _progress;
    /// <summary>
    /// The start time as of the last Init. SpecialTimer compares it with the progress to notice
    /// that the offer was started anew elsewhere.
    /// </summary>
    private DateTime _shownSince;
    private Countdown _untilMidnight;
    private Countdown _untilExpiry;

    /// <summary>0 or 1 for the special panels.</summary>
    public int specialKitPanelIndex { get; private set; } = ShopDraws.OrdinaryPanel;
    public bool isHeroKit { get; private set; }

    private Label _itemCostText => _itemBuyButton.Label;
    /// <summary>
    /// Needs an offer, so nothing that reads it may run before Init.
    /// </summary>
    private ShopItemInfo Info => _shopItem!.info;

    /// <summary>Shows an offer, or with null the present one again; an offer that is not to be had hides the panel.</summary>
    public void Init(ShopItem? shopItem, int specIndex, bool isHero)
    {
        // OrdinaryPanel here means "leave the index alone". ShowNextKit and SpecialTimer pass it,
        // and panel 0 still remains panel 0.
        if (specIndex != ShopDraws.OrdinaryPanel)
            specialKitPanelIndex = specIndex;
        // Once true it stays true, so a later Init with false does not take the hero role away.
        isHeroKit |= isHero;
        var offer = _shopItem = shopItem ?? _shopItem!;
        _progress = PopupShopNew.GetShopItemProgress(offer);
        // Must come before the start time is read below, or an offer never shown before would keep
        // an outdated one.
        if (!_progress.isShownEver)
            _progress.StartShow();
        _shownSince = _progress.startShowDT;

        // A bought one-time offer gives its place to its next kit, and ShowNextKit calls Init
        // again for that one. If A and B are bought and C is not, the panel ends up with C. The
        // return keeps this outer call from going on with A.
        if (Info.isOneTimeBuy && _progress.isPurchasedEver)
        {
            ShowNextKit(mustSuit: isHeroKit);
            return;
        }
        var isForNobody = Info.isOneTimeBuy && isHeroKit && !SuitsAHiredHero(Info);
        // Offers paid for by watching a video stay in view after being taken today; others marked
        // to show until the next day hide.
        var isGoneForToday =
            Info is { isShowUntilNextDay: true, itemBuyType: not ShopItemBuyType.ad } && _progress.isPurchasedToday;
        Object.SetActive(!isForNobody && !isGoneForToday);
        if (Object.ActiveSelf)
            Fill(offer);
    }

    /// <summary>Gives way to the offer's next kit, or hides when there is none for the player.</summary>
    public void ShowNextKit(bool mustSuit)
    {
        if (Info.nextKit is { info.isHeroKit: true } next && (!mustSuit || SuitsAHiredHero(next.info)))
        {
            // Starts the kit's time before Init reads it.
            PopupShopNew.GetShopItemProgress(next).StartShow();
            Init(next, ShopDraws.OrdinaryPanel, false);
        }
        else
            Object.SetActive(false);
    }

    /// <summary>
    /// Buys nothing itself: PopupShopNew answers the event by opening the confirmation window.
    /// </summary>
    public void GetItem() => ShopEvents.PurchaseKit.Send(_shopItem!, this, isHeroKit);

    public string GetItemPrice() => Info.IsFree ? Texts.Get("Free") : Numerals.Of(Info.price);

    /// <summary>A free offer that was taken today shows the time until midnight on a button that rests.</summary>
    public void CheckIfCollectedToday()
    {
        var isCollected = Info.IsFree && _progress!.isPurchasedToday;
        if (isCollected)
        {
            ToggleButtonInteractionOff();
            // Counted by server time, not the device's clock: at 22:30:00 this gives 5400 seconds.
            var seconds = (ServerTime.now.Date.AddDays(1) - ServerTime.now).TotalSeconds;
            // Rewrites the text only when Changed reports a difference, as this runs every frame.
            if (_untilMidnight.Changed((float)seconds))
                _itemCostText.Text = TimeText(seconds);
        }
        else if (!_itemBuyButton.interactable)
            SwitchItemPricingType();
    }

    /// <summary>
    /// SwitchItemPricingType undoes both steps, once isPurchasedToday no longer holds.
    /// </summary>
    public void ToggleButtonInteractionOff()
    {
        _itemBuyButton.Interactable = false;
        _adBadge.SetActive(false);
    }

    public void ToggleInfoPanel(bool isShown) => _itemInfoPanel.SetActive(isShown);

    public ShopItem? GetPanelItem() => _shopItem;

    public int GetSpecialPanelIndex() => specialKitPanelIndex;

    protected override void LateUpdate()
    {
        // Until the first Init there is no offer to count for.
        if (_progress is null)
            return;
        CheckIfCollectedToday();
        if (_shopItem!._itemTagStatus == ItemStatusTag.special)
            SpecialTimer(_progress);
    }

    /// <summary>
    /// Hired means an active squad; a kit that suits only inactive ones does not count.
    /// </summary>
    private static bool SuitsAHiredHero(ShopItemInfo kit) =>
        GameManager.User.heroSquads.Exists(squad => squad.data.isActive && kit.Suits(squad.hero));

    private static string TimeText(double seconds) =>
        Helper.ConvertDateTo_Days_HHMMSS(seconds, usePluralDays: true, LetterCase.CapitalizeFirstChar);

    private void Fill(ShopItem offer)
    {
        Object.Name = $"Offer{offer.ID}";
        (_itemNameText.Text, _itemImage.Sprite, _itemInfoText.Text) = (Info.name, Info.image, Info.fullDesc);
        _itemIncludedItemsDescText?.Text = Info.IncludesText;
        _itemFlavorText?.Text = Info.fullDesc;
        _itemInfo.SetActive(offer.hasInfoPanel);
        // The sheet may still be open from the offer shown before.
        ToggleInfoPanel(false);
        SwitchCurrentTag(offer._itemTagStatus);
        SwitchWindowType(offer);
        SwitchItemPricingType();
        SaleItem();
    }

    /// <summary>
    /// The picture is found by the tag's number and the text by its name: a tag with the value 2
    /// loads shop/tag_2. Renumbering or renaming the enum therefore needs matching sprites and
    /// texts. Without a status the ribbon is hidden and neither is looked up.
    /// </summary>
    private void SwitchCurrentTag(ItemStatusTag tag)
    {
        _itemTagSpecialtimerBG.SetActive(tag == ItemStatusTag.special);
        _itemTagRibbonImage.Object.SetActive(tag != ItemStatusTag.noStatus);
        if (tag == ItemStatusTag.noStatus)
            return;
        _itemTagRibbonImage.Sprite = Sprites.Get($"shop/tag_{(int)tag}");
        _itemTagText.Key = $"Shop.Tag.{tag}";
    }

    /// <summary>
    /// Where the sparkle exists, the offer needs at least one entry, whose first colour it takes.
    /// </summary>
    private void SwitchWindowType(ShopItem offer)
    {
        _itemShineFrame?.Color = offer.items[0].GetItemColor()[0];
        for (var i = 0; i < _shopUIItems.Count; i++)
        {
            if (i < offer.items.Count)
                _shopUIItems[i].Init(offer.items[i], specialKitPanelIndex);
            else
                _shopUIItems[i].Object.SetActive(false);
        }
    }

    private void SwitchItemPricingType()
    {
        // The label goes back to the price, so the countdown starts from a clean state the next
        // time.
        _untilMidnight = default;
        _itemBuyButton.Interactable = true;
        _itemCostText.Text = GetItemPrice();
        _itemBuyTypeIcon.Sprite = _shopItem!.CurrencySprite;
        _itemBuyTypeIcon.Enabled = !Info.IsFree;
        _adBadge.SetActive(Info.itemBuyType == ShopItemBuyType.ad);
    }

    private void SaleItem()
    {
        // The percentage is stored as a fraction: 0.25 becomes 25%.
        _saleBadge.SetActive(Info.isOnSale);
        _saleAmountText.Text = $"{Numerals.Of(Info.salePercent * 100)}%";
    }

    /// <summary>
    /// Init with null reloads the present offer and updates _shownSince, so one new start causes
    /// one reload.
    /// </summary>
    private void SpecialTimer(ShopItemProgress progress)
    {
        // The HUD may have dealt this offer anew, and with it another random item.
        if (progress.startShowDT != _shownSince)
            Init(null, ShopDraws.OrdinaryPanel, false);

        // Stops at zero, so that a time already past, such as -3, still meets the test for 0
        // below.
        var seconds = Math.Max(0, Info.SecondsLeft(progress));
        if (_untilExpiry.Changed((float)seconds))
            _itemTagSpecialtimerText.Text = TimeText(seconds);
        // PopupShopNew.SwitchSpecial takes this up. It calls StartShow on the expired offer, then
        // refills the panel and stacks the sections again.
        if (seconds == 0)
            ShopEvents.ResetKit.Send(specialKitPanelIndex, isHeroKit, _shopItem!);
    }
}
