/*
 * Shows an icon for each resource in a framed popup, with a message above and a button that leads
 * back. Init replaces the icons with those of the list it is given.
 */
namespace Hexhold.WorldScreens;

/// <summary>Lists the goods that would be bought for a hex.</summary>
public sealed class PopupHexBuyResourcesConfirmation : PopupBase
{
    public static readonly Template<PopupHexBuyResourcesConfirmation> Template = new(Build);

    private RectObject _rootRes = null!;

    public void Init(Hex hex, List<Item> resources, List<int> amounts) =>
        UIPopupResource.Template.Refill(_rootRes, resources, (icon, resource) => icon.Init(resource));

    public void CancelButtonClick() => Close();

    private static PopupHexBuyResourcesConfirmation Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupHexBuyResourcesConfirmation>("Map.BuyGoods.Title", 1000, 500);
        body.AddText("Message", "Map.BuyGoods.Message", TextStyle.Heading, 860).Anchor(Align.Top).At(0, -10);
        // The field holds the row inside the well and not the well, so a refill leaves the
        // background in place.
        popup._rootRes = body.AddPanel("Well", "ui/inset", 880, 120).At(0, 26).AddRow("Goods", 20, 64);
        body.AddButton("Cancel", "Map.Back", popup.CancelButtonClick, UIColor.Blue).Anchor(Align.Bottom);
        return popup;
    }
}
