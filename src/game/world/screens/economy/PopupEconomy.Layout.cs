/*
 * Builds the economy window with the store gauge and the advice above a scrolling grid. The grid
 * starts empty; StoreChanged adds the rows to its content.
 */
namespace Hexhold.WorldScreens;

public sealed partial class PopupEconomy
{
    public static readonly Template<PopupEconomy> Template = new(Build);

    private static PopupEconomy Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupEconomy>("Map.Economy", 1500, 940);
        popup._capacity = StoreGauge.AddTo(body, 660).Anchor(Align.TopLeft).At(10, 6);
        body.AddAdvice("Map.Economy.Advice", 660).Anchor(Align.TopRight).At(0, -8);
        var well = body.AddPanel("Well", "ui/inset", 1396, 700).Anchor(Align.Bottom);
        // Two rows of 664 take 1328 of the 1380 width, so a third does not fit beside them.
        popup._rootItems = well.AddScrollGrid("Goods", 1380, 680, UIEconomyResourceItem.RowSize, 10).Content;
        return popup;
    }
}
