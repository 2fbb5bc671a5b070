/*
 * Builds the widgets of the campaign popup and stores them in the fields that Init fills
 * afterwards. Name, description and picture start empty, because they depend on the campaign
 * chosen when the popup is opened.
 */
namespace Hexhold.Shopping;

public sealed partial class PopupBuyCampaign
{
    public static readonly Template<PopupBuyCampaign> Template = new(Build);

    private static PopupBuyCampaign Build()
    {
        var window = PopupWindow.Framed<PopupBuyCampaign>("", 1120, 590);
        var (popup, _, body) = window;
        popup._labelName = window.Title;
        // Kept in index order, as Init picks its picture by campaign index; valid places run from
        // 0 to CampaignCount - 1.
        popup._listAtrs =
        [
            .. Enumerable.Range(0, CampaignSelectionController.CampaignCount).Select(CampaignButton.PictureOf),
        ];
        popup._imageArt = body.AddPanel("Art", "ui/inset", 436, 436).Anchor(Align.Left).AddIcon("Picture", null, 416);
        popup._labelDescription = body.AddParagraph("Description", "", TextStyle.Body, 540, 260)
            .Anchor(Align.TopRight)
            .At(0, -10);

        var notice = body.AddPanel("Notice", "ui/inset", 540, 150).Anchor(Align.BottomRight).At(0, 5);
        popup._labelBuyInfo = notice
            .AddParagraph("Info", "", TextStyle.Body with { Size = 26 }, 400, 130, Align.Left)
            .Anchor(Align.Right)
            .At(-16, 0);
        // The lock and the map take the same spot, so one at a time may be active; Init switches
        // them by opposite values.
        popup._panelLocked = notice.AddIcon("Locked", "icons/lock", 80).Anchor(Align.Left).At(24, 0).Object;
        popup._panelGolds = notice.AddIcon("Reached", "icons/map", 80).Anchor(Align.Left).At(24, 0).Object;
        var buy = notice.AddPriceButton("Buy", "", "icons/coin", popup.BuyCampaign);
        (popup._buttonGolds, popup._labelPrice) = (buy.Object, buy.Price);
        return popup;
    }
}
