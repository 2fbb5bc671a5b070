/*
 * Turns a slider's share of the stock into a whole number of items to buy or sell. SetData must
 * come first; LateUpdate then polls the slider, and Choose rewrites the amount and labels when the
 * number changes.
 */
namespace Hexhold.WorldScreens;

/// <summary>One row of a market: an item, its price, and a slider for how many to trade.</summary>
public sealed class UIMarketItem : Component
{
    private const float SellingShare = 0.5f;

    internal Image _icon = null!;
    internal Label _labelCost = null!;
    internal Label _labelItemAmount = null!;
    internal Label _labelChangeAmount = null!;
    internal UIProgressBar_Old _progressBar = null!;
    private Item _item = null!;
    private bool _buy;
    private int _amountMax;

    public int amount { get; private set; }
    public float cost { get; private set; }

    public void SetData(Item item, bool buy)
    {
        _item = item;
        _buy = buy;
        // Kept apart from the item, because GetItemResult overwrites the item's amount.
        _amountMax = item.amount;
        // Selling brings half the buying cost: 10 becomes 5.
        cost = item.baseObj.GetParamValue(ParamType.BuyCost, RarenessType.None) * (buy ? 1 : SellingShare);
        _icon.Sprite = item.itemInfo.icon;
        _labelCost.Text = Numerals.Of(cost);
        _progressBar.Value = 0;
        Choose(0);
    }

    /// <summary>
    /// The fraction is cut after multiplying, so 3 items at 2.5 come to 7.
    /// </summary>
    public int GetCostSum() => (int)(cost * amount);

    /// <summary>The row's own item, set to the chosen amount.</summary>
    public Item GetItemResult()
    {
        _item.amount = amount;
        return _item;
    }

    protected override void LateUpdate()
    {
        // Rounds down: a slider at 0.5 over 7 items chooses 3.
        var chosen = (int)(_progressBar.Value * _amountMax);
        if (chosen != amount)
            Choose(chosen);
    }

    private void Choose(int chosen)
    {
        amount = chosen;
        _labelItemAmount.Text = Numerals.Of(_amountMax - chosen);
        _labelChangeAmount.Text = chosen == 0 ? "0" : (_buy ? "+" : "-") + Numerals.Of(chosen);
    }
}
