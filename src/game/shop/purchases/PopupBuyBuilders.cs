/*
 * Offers the builder whose ID is one above the player's present count. Init looks that entry up,
 * paints the price, colour and message, and then subscribes the last two to the events that can
 * change them. A press sends BuildersBuy with the entry and closes, or opens the shop when the
 * crystals fall short.
 */
namespace Hexhold.Shopping;

/// <summary>Hires the next builder for crystals.</summary>
public sealed class PopupBuyBuilders : PopupBase
{
    public static readonly Template<PopupBuyBuilders> Template = new(Build);

    private Label _labelMessage = null!;
    private KitButton _buttonCrystals = null!;
    private ForgeAnvil? _buildersData;
    private bool _needRightNow;

    /// <summary>
    /// Without an entry the cost is null, and comparing with null gives false, so nobody can pay
    /// once the last builder is hired.
    /// </summary>
    private bool CanPay => GameManager.User.crystals >= _buildersData?.costUpgradeCrystals;

    public void Init(bool needRightNow)
    {
        _needRightNow = needRightNow;
        // A player with 2 builders gets the entry with ID 3. Find returns null past the last one,
        // which the code below reads as all hired.
        _buildersData = DataManager.DataSettings.forgeSettings.builders.Find(entry =>
            entry.ID == GameManager.User.builders + 1
        );
        _buttonCrystals.Interactable = _buildersData is not null;
        _buttonCrystals.Price.Text = _buildersData is null ? "–" : Numerals.Of(_buildersData.costUpgradeCrystals);
        ShowWhetherAffordable();
        ShowMessage();

        // The player may come back from the shop with enough, and a builder may finish meanwhile.
        ShopEvents.MoneyChanged.Subscribe(ShowWhetherAffordable);
        BuildingEvents.BuildStatusChanged.Subscribe(ShowMessage);
    }

    public void BuyForCrystals()
    {
        if (!CanPay)
        {
            Shop();
            return;
        }
        // CanPay was true, which proves that the entry is not null.
        ShopEvents.BuildersBuy.Send(_buildersData!, BaseItem.Crystal);
        Close();
    }

    public void Shop() => PopupShopNew.Open();

    protected override void OnCreate() => _attributes.IsCloseByTap = true;

    private static PopupBuyBuilders Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupBuyBuilders>("Builders.Buy.Title", 920, 500);
        var (plate, _, icon) = body.AddShowcase(270);
        plate.Anchor(Align.Left).At(10, 0);
        icon.Sprite = Sprites.Get("icons/item_295");
        popup._labelMessage = body.AddParagraph("Message", "", TextStyle.Heading with { Size = 30 }, 490, 190)
            .At(150, 66);
        popup._buttonCrystals = body.AddPriceButton(
                "Hire",
                "Popup.HeroInventory.Hire",
                "icons/crystal",
                popup.BuyForCrystals,
                UIColor.Green,
                400
            )
            .At(150, -106);
        return popup;
    }

    /// <summary>
    /// A missing entry is tested first and wins over the urgent message, which needs both
    /// needRightNow and buildersReady being false at this moment.
    /// </summary>
    private void ShowMessage() =>
        _labelMessage.Key =
            _buildersData is null ? "Builders.Buy.Message.AllHired"
            : _needRightNow && !GameManager.User.buildersReady ? "Builders.Buy.Message.EndedFree"
            : "Builders.Buy.Message";

    private void ShowWhetherAffordable() => _buttonCrystals.View.color = CanPay ? UIColor.Green : UIColor.Orange;
}
