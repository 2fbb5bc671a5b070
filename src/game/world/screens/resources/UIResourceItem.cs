/*
 * Fills a small card with an item's icon and amount, and looks up the matching entry of the global
 * store once, in Init; the colour is left to the caller through SetColorBack.
 */
namespace Hexhold.WorldScreens;

/// <summary>A small item card that knows whether the global store covers its amount.</summary>
public sealed class UIResourceItem : Component
{
    private const int CoveredBack = 1;

    internal Image _icon = null!;
    internal List<Image> _back = [];
    internal Label _labelAmount = null!;
    internal Label _labelAmountRed = null!;
    private Item? _itemInStore;

    public Item? item { get; private set; }

    /// <summary>
    /// A missing store entry makes the comparison with null false, so the card isn't ready.
    /// </summary>
    public bool isReady => _itemInStore?.amount >= item?.amount;

    public void Init(Item item)
    {
        this.item = item;
        _icon.Sprite = item.itemInfo.icon;
        _labelAmount.Text = _labelAmountRed.Text = Numerals.Of(item.amount);
        _itemInStore = WorldStatic.GetItemInGlobalStore(item.baseID);
    }

    public void SetColorBack(int index)
    {
        for (var i = 0; i < _back.Count; i++)
            _back[i].Enabled = i == index;
        _labelAmountRed.Enabled = index != CoveredBack;
    }
}
