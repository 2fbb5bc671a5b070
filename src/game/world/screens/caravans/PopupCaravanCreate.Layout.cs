/*
 * Builds the window with the source and the target at the top and an arrow between them. Below,
 * the goods list and the load panel share the same place at the bottom, and the popup shows one of
 * them at a time. The load panel gets popup.Back as its way back to the list.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupCaravanCreate
{
    public static readonly Template<PopupCaravanCreate> Template = new(Build);

    private static PopupCaravanCreate Build()
    {
        var window = PopupWindow.Framed<PopupCaravanCreate>("", 900, 820);
        var (popup, _, body) = window;
        popup._ribbonTitle = window.Ribbon;

        (Label, Image) AddEnd(string name, float x)
        {
            // The ends sit 460 apart and are 300 wide, which leaves 160 between them for the arrow
            // of 80.
            var end = body.AddRect(name).Sized(300, 220).Anchor(Align.Top).At(x, 0);
            return (
                end.AddValue("Name", "", TextStyle.Body, 300).Anchor(Align.Bottom),
                end.AddIcon("Picture", null, 180).Anchor(Align.Top)
            );
        }

        (popup._labelHexOut, popup._iconHexOut) = AddEnd("From", -230);
        (popup._labelHexIn, popup._iconHexIn) = AddEnd("To", 230);
        body.AddIcon("Arrow", "icons/arrow_next", 80).Anchor(Align.Top).At(0, -60);

        var goods = body.AddScrollList("Goods", 790, 420).Anchor(Align.Bottom);
        popup._panelStore = goods.Object;
        popup._listResources = UIListResources.AddTo(goods.Content, "List", 760);
        popup._panelSend = UIPanelCaravanLoad.AddTo(body, popup.Back).Anchor(Align.Bottom);
        return popup;
    }
}
