/*
 * Builds one row of the economy grid: a card with icon, name, amount and the two trade buttons,
 * whose clicks go to Sell and Buy. Texts and icon stay blank until Init fills them.
 */
namespace Hexhold.WorldScreens;

public sealed partial class UIEconomyResourceItem
{
    /// <summary>
    /// PopupEconomy passes this to its grid, and the offsets below depend on it: the buy button at
    /// 244, 146 wide, ends at 317, within the half width of 332.
    /// </summary>
    public static readonly Vector2 RowSize = new(664, 100);
    public static readonly Template<UIEconomyResourceItem> Template = new(Build);

    private static UIEconomyResourceItem Build()
    {
        var root = new RectObject("Item").Sized(RowSize);
        var row = root.Add<UIEconomyResourceItem>();
        root.AddImage("Back", "ui/card").Stretch();
        row._icon = root.AddIcon("Icon", null, 76).At(-276, 2);
        row._labelName = root.AddValue("Name", "", TextStyle.Small with { Size = 24 }, 240, Align.Left).At(-106, 22);
        row._labelAmount = root.AddValue("Amount", "", TextStyle.Heading, 240, Align.Left).At(-106, -14);
        row._buttonSell = root.AddButton("Sell", "Map.Sell", row.Sell, width: 146, height: 64).At(94, 0).View;
        row._buttonBuy = root.AddButton("Buy", "Map.Buy", row.Buy, width: 146, height: 64).At(244, 0).View;
        return row;
    }
}
