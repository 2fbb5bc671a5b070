/*
 * Shows one ability with its text, picture and present amount, and sells it by single charges.
 * Init fills the widgets that Build created and subscribes the amount to inventory updates. A
 * press on the button sends an order and leaves the popup open, so that further charges can be
 * bought in a row.
 */
namespace Hexhold.Shopping;

/// <summary>Describes an ability and, if its opener allows, sells it a charge at a time.</summary>
public sealed class PopupBuyOneAbility : PopupBase
{
    public static readonly Template<PopupBuyOneAbility> Template = new(Build);

    private Label _labelTitle = null!;
    private Label _labelMessage = null!;
    private Label _labelAmount = null!;
    private Image _imageItem = null!;
    private KitButton _rootButtons = null!;
    private Item _ability = null!;

    public void Init(Item ability, bool showButtons)
    {
        _ability = ability;
        // With showButtons false the popup is a plain description; the price is filled in all the
        // same, but stays hidden.
        _rootButtons.Object.SetActive(showButtons);
        _rootButtons.Price.Text = Numerals.Of(ability.baseObj.GetParamValue(ParamType.BuyCost, RarenessType.None));
        (_labelTitle.Key, _labelMessage.Key) = (
            $"Popup.BuyAbilities.{ability.baseID}",
            $"Popup.BuyAbility.Desc.{ability.baseID}"
        );
        _imageItem.Sprite = ability.itemInfo.icon;
        // The first amount is painted directly, because the subscription below acts on later
        // changes.
        UpdateAmount();
        InventoryEvents.InventoryUpdate.Subscribe(UpdateAmount);
    }

    /// <summary>
    /// Reads the very Item given to Init, so the number follows changes made to that object, not to
    /// another one with the same ID.
    /// </summary>
    public void UpdateAmount() => _labelAmount.Text = Numerals.Of(_ability.amount);

    public void BuyAbility() => ShopEvents.BuyItem.Send(new ItemOrder(_ability.baseID, 1));

    private static PopupBuyOneAbility Build()
    {
        var window = PopupWindow.Framed<PopupBuyOneAbility>("", 960, 520);
        var (popup, _, body) = window;
        (var plate, _, popup._imageItem) = body.AddShowcase(280);
        popup._labelTitle = window.Title;
        popup._labelAmount = plate
            .Anchor(Align.Left)
            .At(10, 0)
            .AddValue("Amount", "", TextStyle.Title, 200, Align.Right)
            .Anchor(Align.BottomRight)
            .At(-24, 14);
        var column = body.AddColumn("Details", 16, 520).Anchor(Align.Right).At(-10, 0);
        popup._labelMessage = column.AddParagraph("Message", "", TextStyle.Body, 520, 190);
        popup._rootButtons = column.AddPriceButton("Buy", "Buy", "icons/coin", popup.BuyAbility, UIColor.Green, 400);
        return popup;
    }
}
