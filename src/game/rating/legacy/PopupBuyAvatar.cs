/*
 * Shows one item with its price and passes the click on the price button to a callback. BuildOffer
 * creates the widgets, also for the derived popup; Init then fills them, and each inventory update
 * recolours the price through UpdateCost.
 */
namespace Hexhold.Rating;

/// <summary>An avatar or frame with its price. Confirming is left to the opener.</summary>
public class PopupBuyAvatar : PopupBase
{
    public static readonly Template<PopupBuyAvatar> Template = new(() => BuildOffer<PopupBuyAvatar>(600).Popup);

    private Image _frame = null!;
    private Image _avatar = null!;
    private SceneObject _avatarMaskObject = null!;
    private Label _costText = null!;

    private Action? _onAccept;
    private float cost;

    public void Init(ItemBase item, Action? onAccept)
    {
        (_onAccept, cost) = (onAccept, item.GetParamValue(ParamType.BuyCost, RarenessType.None));
        // An item without a positive price is not for sale.
        if (cost <= 0)
            Close();
        // Both images get the icon; the item's group decides which one is seen.
        _frame.Sprite = _avatar.Sprite = item.info.icon;
        _frame.Object.SetActive(item.info.group == ItemGroup.Frames);
        _avatarMaskObject.SetActive(item.info.group == ItemGroup.Avatars);
        UpdateCost();
    }

    /// <summary>
    /// Money equal to the price is enough: with 500 coins a price of 500 is cream, one of 501 turns
    /// bad.
    /// </summary>
    public void UpdateCost() =>
        (_costText.Text, _costText.Color) = (
            Numerals.Of(cost),
            GameManager.User.money >= cost ? Theme.Cream : Theme.Bad
        );

    /// <summary>
    /// Neither pays nor closes; without a callback the click does nothing.
    /// </summary>
    public void ClickConfrim() => _onAccept?.Invoke();

    protected override void OnCreate() => InventoryEvents.InventoryUpdate.Subscribe(UpdateCost);

    /// <summary>The picture at the top and the price at the bottom; a higher window has room between them.</summary>
    private protected static PopupWindow<T> BuildOffer<T>(float height)
        where T : PopupBuyAvatar, new()
    {
        var window = PopupWindow.Framed<T>("Popup.BuyAvatar.Title", 820, height);
        PopupBuyAvatar popup = window.Popup;
        var plate = window.Body.AddPanel("Showcase", "ui/navy", 320, 320).Anchor(Align.Top);
        popup._avatar = plate.AddIcon("Avatar", null, 270);
        popup._avatarMaskObject = popup._avatar.Object;
        popup._frame = plate.AddIcon("Frame", null, 270);
        popup._costText = window
            .Body.AddPriceButton("Buy", "Buy", "icons/coin", popup.ClickConfrim, UIColor.Green, 400)
            .Anchor(Align.Bottom)
            .Price;
        return window;
    }
}
