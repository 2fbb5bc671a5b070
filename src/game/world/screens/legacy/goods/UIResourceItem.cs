/*
 * Draws an item's icon and amount, and looks up the player's own item of the same kind for isReady
 * to compare with. Init leaves the colours alone; InitAsCost also picks them through SetColorBack.
 * They stay as set until the next such call, while isReady compares afresh each time.
 */
namespace Hexhold.WorldScreens;

/// <summary>A small item card that knows whether the player has its amount.</summary>
public sealed class UIResourceItem : Component
{
    public static readonly Template<UIResourceItem> Template = new(Build);

    /// <summary>
    /// Index in _back of the white card; index 0 is the tinted one for a shortage.
    /// </summary>
    private const int CoveredBack = 1;

    private Image _icon = null!;
    private List<Image> _back = [];
    private Label _labelAmount = null!;
    private Label _labelAmountRed = null!;
    private Item? _itemInStore;

    public Item? item { get; private set; }

    /// <summary>
    /// A comparison with null is false, so the card is not ready while either item is missing.
    /// </summary>
    public bool isReady => _itemInStore?.amount >= item?.amount;

    public void Init(Item item)
    {
        this.item = item;
        _icon.Sprite = item.itemInfo.icon;
        _labelAmount.Text = _labelAmountRed.Text = Numerals.Of(item.amount);

        // Coins and parts are kept in the bag.
        _itemInStore = WorldStatic.GetItemInGlobalStore(item.baseID) ?? GameManager.User.GetBagItem(item.baseID);
    }

    /// <summary>Shows a cost: in red unless the player has as much.</summary>
    public void InitAsCost(Item cost)
    {
        Init(cost);
        SetColorBack(isReady ? CoveredBack : 0);
    }

    public void SetColorBack(int index)
    {
        for (var i = 0; i < _back.Count; i++)
            _back[i].Enabled = i == index;
        // The red label has the same text and place as the plain one and is added after it, so
        // hiding it uncovers the plain colour.
        _labelAmountRed.Enabled = index != CoveredBack;
    }

    private static UIResourceItem Build()
    {
        var root = new RectObject("Resource").Sized(104, 110);
        Image AddBack(string name, Color color) => root.AddImage(name, "ui/card").Stretch().Tinted(color);
        var card = root.Add(
            new UIResourceItem
            {
                _back = [AddBack("Short", Color.Lerp(Theme.Bad, Color.White, 0.6f)), AddBack("Covered", Color.White)],
                _icon = root.AddIcon("Icon", null, 64).At(0, 14),
                _labelAmount = root.AddValue("Amount", "", TextStyle.Body, 92).At(0, -30),
                _labelAmountRed = root.AddValue("Lack", "", TextStyle.Body with { Color = Theme.BadInk }, 92)
                    .At(0, -30),
            }
        );
        // Cards filled by Init alone keep this look, as Init sets no colours.
        card.SetColorBack(CoveredBack);
        return card;
    }
}
