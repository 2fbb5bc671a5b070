/*
 * Lays out an offer panel in the shape its ItemShopType asks for. AddTo takes the size from
 * SizeOf, adds the component and calls one Arrange method, which places the pieces made by the
 * shared Add helpers. Those helpers also store each piece in the field that Fill and the
 * countdowns write to later. A layout that leaves out an optional piece leaves its field null.
 */
using static Hexhold.Shopping.ShopItem;

namespace Hexhold.Shopping;

public sealed partial class UIShopItemPanel
{
    /// <summary>
    /// The space between neighbouring offers. The part sizes below are derived from it, so that
    /// mixed layouts still fill a shelf exactly.
    /// </summary>
    public const float Gap = 20;
    public const float FullWidth = 1700;
    public const float FullHeight = 760;

    private const float Margin = 16;
    /// <summary>
    /// (1700 - 20) / 2 = 840, so two halves and a gap make 1700.
    /// </summary>
    private const float HalfWidth = (FullWidth - Gap) / 2;
    /// <summary>
    /// (840 - 20) / 2 = 410, so four quarters and three gaps make 1700.
    /// </summary>
    private const float QuarterWidth = (HalfWidth - Gap) / 2;
    /// <summary>
    /// (760 - 20) / 2 = 370, so two rows and a gap make 760.
    /// </summary>
    private const float HalfHeight = (FullHeight - Gap) / 2;

    /// <summary>
    /// PopupShopNew.Stock places offers by these sizes and AddTo builds panels to them, so both
    /// must ask here. Both full layouts take the default.
    /// </summary>
    public static Vector2 SizeOf(ItemShopType layout) =>
        layout switch
        {
            ItemShopType.big => new(HalfWidth, FullHeight),
            ItemShopType.small_wide => new(HalfWidth, HalfHeight),
            ItemShopType.small => new(QuarterWidth, HalfHeight),
            ItemShopType.tall => new(QuarterWidth, FullHeight),
            _ => new(FullWidth, FullHeight),
        };

    /// <summary>An empty panel of a layout, hidden until it is given an offer.</summary>
    public static UIShopItemPanel AddTo(RectObject parent, ItemShopType layout)
    {
        var size = SizeOf(layout);
        var root = parent.AddPanel(
            "Offer",
            layout is ItemShopType.full_kit or ItemShopType.full_legendary ? "ui/card_selected" : "ui/card",
            size.X,
            size.Y
        );
        var panel = root.Hidden().Add<UIShopItemPanel>();
        // The default branch matches the one in SizeOf: a type not named here gets the full size
        // and the full arrangement. Keep the two in step when adding a layout.
        switch (layout)
        {
            case ItemShopType.small:
                panel.ArrangeSmall(root);
                break;
            case ItemShopType.small_wide:
                panel.ArrangeWide(root);
                break;
            case ItemShopType.tall or ItemShopType.big:
                // Leaves a margin on either side: 410 - 32 = 378 for tall, 840 - 32 = 808 for big.
                panel.ArrangeUpright(root, size.X - 2 * Margin);
                break;
            default:
                panel.ArrangeFull(root, layout == ItemShopType.full_legendary ? UIColor.Yellow : UIColor.Green);
                break;
        }
        return panel;
    }

    /// <summary>
    /// With only 370 of height, the list of contents is a single value at the foot of the picture
    /// instead of a paragraph. The sparkle exists in this layout alone, so _itemShineFrame is null
    /// in the others.
    /// </summary>
    private void ArrangeSmall(RectObject root)
    {
        var picture = AddPicture(root, QuarterWidth - 2 * Margin, 200).At(0, 24);
        _itemShineFrame = picture.AddIcon("Sparkle", "ui/sparkle", 56).At(120, 56);
        _itemIncludedItemsDescText = picture
            .AddValue("Includes", "", TextStyle.Title with { Size = 36 }, 340)
            .Anchor(Align.Bottom)
            .At(0, 4);
        AddName(root, 370, 30).At(0, 152);
        AddBuyButton(root, 300, 80).At(0, -128);
    }

    /// <summary>
    /// The picture keeps to the left. The text column, 400 wide and centred at 198, spans -2 to 398
    /// of a half that is 420 wide.
    /// </summary>
    private void ArrangeWide(RectObject root)
    {
        AddPicture(root, 378, HalfHeight - 2 * Margin).Anchor(Align.Left).At(Margin, 0);
        AddName(root, 400, 34).At(198, 138);
        AddIncludes(root, 400, 170).At(198, 22);
        AddBuyButton(root, 300, 88).At(198, -120);
    }

    /// <summary>
    /// Tall and big differ only in width. Down the 760 of height, the picture runs from 306 to -94,
    /// the contents from -100 to -260 and the button from -268 to -360, so a change to one height
    /// moves its neighbours.
    /// </summary>
    private void ArrangeUpright(RectObject root, float width)
    {
        AddPicture(root, width, 400).At(0, 106);
        AddName(root, width, 34).At(0, 340);
        AddIncludes(root, width - 10, 160).At(0, -180);
        AddBuyButton(root, 320, 92).At(0, -314);
    }

    /// <summary>
    /// Shows the contents as a row of entries in place of the text, so _itemIncludedItemsDescText
    /// stays null. The row is built once with MostEntries views; SwitchWindowType hides the spare
    /// ones, and an offer with more entries shows only the first MostEntries.
    /// </summary>
    private void ArrangeFull(RectObject root, UIColor buttonColor)
    {
        const float middle = 296;
        AddPicture(root, 580, FullHeight - 2 * Margin).Anchor(Align.Left).At(Margin, 0);
        AddName(root, 1000, 52).At(middle, 308);
        _itemFlavorText = root.AddParagraph("Flavor", "", TextStyle.Body with { Size = 30 }, 960, 120).At(middle, 204);
        var row = root.AddRow("Items", 14, 300).At(middle, -30);
        for (var i = 0; i < MostEntries; i++)
            _shopUIItems.Add(UIShopItem.AddTo(row, $"Entry{i}"));
        // AddBuyButton makes the button green, so the colour is replaced afterwards.
        AddBuyButton(root, 400, 108).At(middle, -286).View.color = buttonColor;
    }

    /// <summary>
    /// Stores the label and also returns it, so that the caller can place it.
    /// </summary>
    private Label AddName(RectObject root, float width, float size) =>
        _itemNameText = root.AddValue("Name", "", TextStyle.Heading with { Size = size }, width);

    private Label AddIncludes(RectObject root, float width, float height) =>
        _itemIncludedItemsDescText = root.AddParagraph("Includes", "", TextStyle.Body, width, height);

    /// <summary>
    /// The label and icon stay blank until SwitchItemPricingType fills them. The icon and badge
    /// scale with the button: at 300 by 80 the icon is 44.8 high and starts 42 from the left. A
    /// click runs GetItem, which needs an offer; the panel is hidden until Init gives it one.
    /// </summary>
    private KitButton AddBuyButton(RectObject root, float width, float height)
    {
        _itemBuyButton = root.AddButton("Buy", "", GetItem, UIColor.Green, width, height);
        var face = _itemBuyButton.Face;
        _itemBuyTypeIcon = face.AddIcon("Currency", null, height * 0.56f).Anchor(Align.Left).At(width * 0.14f, 4);
        _adBadge = face.AddIcon("Video", "icons/video", height * 0.5f).Anchor(Align.Left).At(16, 4).Object;
        return _itemBuyButton;
    }

    /// <summary>
    /// The tag, timer, sale badge and info sheet are children of the picture, so they move with it
    /// in each layout.
    /// </summary>
    private RectObject AddPicture(RectObject root, float width, float height)
    {
        _itemImage = root.AddImage("Picture", "ui/clear").Sized(width, height);
        var picture = _itemImage.Rect;

        // The sprite is only a first one; SwitchCurrentTag sets the one for the offer's tag.
        _itemTagRibbonImage = picture.AddImage("Tag", "shop/tag_1").Anchor(Align.TopLeft).At(-14, -14);
        _itemTagText = _itemTagRibbonImage.Rect.AddText("Text", "", TextStyle.Light with { Size = 26 }, 176).At(-8, 6);
        var timer = picture.AddCounter("Timer", "icons/clock", 290, 62).Anchor(Align.Bottom).At(0, 20);
        (_itemTagSpecialtimerBG, _itemTagSpecialtimerText) = (timer.Object, timer.label!);

        var sale = picture.AddImage("Sale", "shop/sale").Anchor(Align.TopRight).At(8, 4).Rect;
        sale.LocalAngle = -8;
        _saleAmountText = sale.AddValue("Amount", "", TextStyle.Title with { Size = 36 }, 104).At(0, 12);
        sale.AddText("Off", "Shop.Sale", TextStyle.Light with { Size = 23 }, 104).At(0, -19);
        _saleBadge = sale;

        _itemInfo = picture
            .AddRoundButton("Info", "icons/info", () => ToggleInfoPanel(true), 62)
            .Anchor(Align.BottomRight)
            .At(-8, 8)
            .Object;
        // Covers the pieces added before it while it is open. It is built open, and Fill closes
        // it.
        var sheet = picture.AddImage("About", "ui/navy").Stretch().Rect.Solid();
        sheet.Clickable(() => ToggleInfoPanel(false));
        _itemInfoText = sheet.AddParagraph("Text", "", TextStyle.Light with { Size = 26 }, width - 44, height - 30);
        _itemInfoPanel = sheet;
        return picture;
    }
}
