/*
 * Builds the shop popup's tree of objects and fills the fields that Init, ArrangeSections and the
 * panel switches later work on. Build runs first and lays the scroll of offers, then the awning,
 * purse and close button, then the veiled case and confirmation views, which cover what was added
 * before them. No offer is shown at this stage: the panels stay hidden and the sections unplaced
 * until Init fills them and OpenMainPanel stacks them. The lists made here are matched by index
 * afterwards, so the order of adding matters.
 */
using static Hexhold.Shopping.ShopItem;

namespace Hexhold.Shopping;

public sealed partial class PopupShopNew
{
    public static readonly Template<PopupShopNew> Template = new(Build);

    private static PopupShopNew Build()
    {
        var (shop, root, _) = PopupWindow.Bare<PopupShopNew>();
        root.AddImage("Market", "pictures/market").Stretch().Rect.Solid();
        var main = root.AddRect("Main").Stretch();
        // Holds the offers alone, so ToggleOffAllPanels hides them while the market picture,
        // awning, purse and close button stay.
        shop._mainScreenPanel = main;
        shop.AddOffers(main);

        root.AddImage("Awning", "shop/awning").Anchor(Align.Top).Rect.Solid();
        root.AddRibbon("Title", "Shop.Title", 640, UIColor.Yellow).Anchor(Align.Top).At(0, -8);
        // The labels that AddPurse returns are dropped here, because the viewers added inside it
        // already hold them.
        AddPurse(root.AddRow("Purse", 40, 60).Anchor(Align.TopLeft).At(60, -34));
        root.AddCloseButton(shop.Close).At(-80, -66);

        shop.AddCasePanels(root);
        shop.AddConfirmation(root);
        shop._acquiredPanel = AcquiredPanel.AddTo(root);
        return shop;
    }

    private static (Label Money, Label Crystals) AddPurse(RectObject row)
    {
        var (money, crystals) = (
            row.AddCounter("Money", "icons/coin", 230, 60),
            row.AddCounter("Crystals", "icons/crystal", 230, 60)
        );
        money.Object.Add(new UIViewerMoney { valueText = money.label! });
        crystals.Object.Add(new UIViewerCrystals { valueText = crystals.label! });
        return (money.label!, crystals.label!);
    }

    /// <summary>
    /// The veil starts hidden and its dark sheet goes in first, so whatever the caller adds
    /// afterwards lies on top of it.
    /// </summary>
    private static RectObject AddVeil(RectObject root, string name)
    {
        var veil = root.AddRect(name).Stretch().Hidden();
        veil.AddImage("Veil").Stretch().Tinted(Theme.Navy.WithAlpha(0.8f)).Rect.Solid();
        return veil;
    }

    /// <summary>
    /// Fills _sections and _mainScreenChangeableItems in step. ArrangeSections pairs them by index,
    /// and Init takes panel 0 for hero kits and panel 1 for the others, so the two special sections
    /// must be added first and in this order.
    /// </summary>
    private void AddOffers(RectObject main)
    {
        var list = main.AddRect("Offers")
            .Sized(Screen.Width - 80, SectionHeight)
            .Anchor(Align.Bottom)
            .At(0, 24)
            .Solid();
        // Gets its size only in ArrangeSections, from the number of sections shown. Five sections
        // make it 4500 high, which puts ScrollEnd at 3600.
        var content = list.AddRect("Content").Anchor(Align.Top);

        // The mask reaches under the awning and past the screen's foot, so that no offer ends at an unseen edge.
        main.Add<RectMask>();
        _scroll = list.Add(new ScrollView { Content = content });
        ScrollThumb.AddTo(_scroll);

        // Returns the shelf that takes the offers. It fills the lower 760 of the section's 900 and
        // leaves 140 for the heading. All sections start at the same place and lie on one another
        // until ArrangeSections spaces them.
        RectObject AddSection(string titleKey, UIColor color)
        {
            var section = content.AddRect(titleKey).Sized(UIShopItemPanel.FullWidth, SectionHeight).Anchor(Align.Top);
            section.AddRibbon("Heading", titleKey, 860, color).Anchor(Align.Top).At(0, -14);
            _sections.Add(section);
            return section
                .AddRect("Shelf")
                .Sized(UIShopItemPanel.FullWidth, UIShopItemPanel.FullHeight)
                .Anchor(Align.Bottom);
        }

        _mainScreenChangeableItems.Add(
            UIShopItemPanel.AddTo(AddSection("Shop.Section.Hero", UIColor.Purple), ItemShopType.full_kit)
        );
        _mainScreenChangeableItems.Add(
            UIShopItemPanel.AddTo(AddSection("Shop.Section.Today", UIColor.Red), ItemShopType.full_legendary)
        );
        // These sections start at index 2, where there is no special panel to match, so
        // ArrangeSections always shows them.
        foreach (var section in Settings.sections)
            Stock(AddSection(section.TitleKey, UIColor.Blue), section.Columns);
    }

    /// <summary>
    /// Fills a shelf column by column from its top left corner, with Y falling below zero as it
    /// goes down. Two small offers of 410 by 370 land at Y 0 and -390, and the next column starts
    /// at X 430. A column needs at least one offer, since the first gives the width.
    /// </summary>
    private void Stock(RectObject shelf, List<List<ShopItem>> columns)
    {
        var corner = Vector2.Zero;
        foreach (var column in columns)
        {
            foreach (var offer in column)
            {
                var size = UIShopItemPanel.SizeOf(offer._itemShopType);
                var place = shelf.AddRect("Place").Sized(size).Anchor(Align.TopLeft).At(corner);
                // Lies under the panel in the same place, so it comes into view when a bought
                // offer hides its panel.
                if (offer.info.isOneTimeBuy)
                    place
                        .AddImage("SoldOut", "ui/inset")
                        .Stretch(4)
                        .Rect.AddText("Text", "Shop.SoldOut", TextStyle.Heading, 360);
                // The panel gets only its layout here; the pair is kept so that Init can give it
                // the offer each time the shop opens.
                _ordinaryPanels.Add((UIShopItemPanel.AddTo(place, offer._itemShopType), offer));
                corner.Y -= size.Y + UIShopItemPanel.Gap;
            }
            corner = new Vector2(corner.X + UIShopItemPanel.SizeOf(column[0]._itemShopType).X + UIShopItemPanel.Gap, 0);
        }
    }

    /// <summary>
    /// A tap on the chest runs OpenCase, which hides the other views and shows the rewards;
    /// Continue then leads back through OpenMainPanel.
    /// </summary>
    private void AddCasePanels(RectObject root)
    {
        var opening = AddVeil(root, "CaseOpening");
        opening.AddRays("Rays", 700).Tinted(Theme.Gold);
        opening.AddPictureButton("Case", "shop/chest", OpenCase, 400, 340);
        _caseOpeningPanel = opening;

        var rewards = AddVeil(root, "CaseRewards");
        rewards.AddRibbon("Title", "Shop.Acquired", 760, UIColor.Green).At(0, 290);
        rewards.AddButton("Continue", "Popup.BuyAbility.GetButton", OpenMainPanel).At(0, -290);
        _caseRewardsPanel = rewards;
    }

    private void AddConfirmation(RectObject root)
    {
        // Centre of the right-hand column. Contents, 660 wide, spans -40 to 620, clear of the
        // showcase, which ends at -70.
        const float middle = 290;
        // The veil covers the shop's own purse, so this view has another at the same spot. The
        // field has a wider type than AddVeil returns, hence the casts back to RectObject.
        _confirmPurchasePopup = AddVeil(root, "Confirm");
        (_confirmGold, _confirmCrystal) = AddPurse(
            ((RectObject)_confirmPurchasePopup).AddRow("Purse", 40, 60).Anchor(Align.TopLeft).At(60, -34)
        );
        var window = ((RectObject)_confirmPurchasePopup).AddPanel("Window", "ui/window", 1380, 800).At(0, -40).Solid();
        _confirmPurchaseName = window.AddRibbon("Ribbon", "", 940).Anchor(Align.Top).At(0, 56)._label!;
        window.AddCloseButton(() => _confirmPurchasePopup.SetActive(false));

        var plate = window.AddPanel("Showcase", "ui/navy", 560, 640).At(-350, -22);
        _confirmPurchaseShineBG = plate.AddRays("Shine", 550);
        _confirmPurchaseMainImage = plate.AddIcon("Picture", null, 520).Sized(520, 600);

        _confirmPurchaseFlavorText = window.AddParagraph("Flavor", "", TextStyle.Body, 660, 150).At(middle, 226);
        var contents = window.AddPanel("Contents", "ui/inset", 660, 250).At(middle, 18);
        _confirmPurchaseDesc = contents.AddParagraph("Includes", "", TextStyle.Heading with { Size = 32 }, 620, 226);
        _confirmPurchaseAmount = window.AddValue("Amount", "", TextStyle.Body, 300, Align.Left).At(middle - 170, -160);
        // The icon and label kept from this counter stand beside the amount, not on the Buy
        // button, in spite of the names of their fields.
        var price = window.AddCounter("Price", "icons/coin", 290, 64).At(middle + 180, -160);
        (_confirmPurchaseBuyButtonRecourceImage, _confirmPurchaseBuyButtonRecourceText) = (price.icon!, price.label!);

        // Buy and Watch take up the same place and would overlap if both were active. Both are
        // built with no click action.
        _confirmPurchaseBuyButton = window.AddButton("Buy", "Buy", null, UIColor.Green, 400, 100).At(middle, -294);
        _confirmPurchaseWatchButton = window.AddButton("Watch", "Free", null, UIColor.Green, 400, 100).At(middle, -294);
        VideoRest.AddTo(_confirmPurchaseWatchButton, VideoLocation);
        _confirmPurchaseBuyButtonInfoPanel = window
            .AddText("Hint", "Shop.VideoHint", TextStyle.Small with { Size = 24 }, 660)
            .At(middle, -220)
            .Object;
    }
}
