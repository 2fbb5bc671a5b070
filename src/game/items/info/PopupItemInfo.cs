/*
 * Shows one item with its figures and up to three buttons: sell, equip or take off, and take from
 * the anvil. Init picks the buttons from the current squad and the caller's flags, so a current
 * squad must exist. The clicks go through CloseAndSend, which closes the popup, plays a sound and
 * sends the item with an event; the popup itself changes neither equipment nor money.
 */
namespace Hexhold.Items;

/// <summary>A piece of equipment with its figures, to wear, take off, sell or take from its anvil.</summary>
public sealed class PopupItemInfo : PopupBase
{
    public static readonly Template<PopupItemInfo> Template = new(Build);

    private UIRibbon _ribbon = null!;
    private UIItemView _itemView = null!;
    private UIListParams listParams = null!;
    private Label _description = null!;
    private KitButton _sellButton = null!;
    private UIButton _equipButton = null!;
    private UIButton _takeButton = null!;
    private Sounds.SoundPlayer _equipSound = null!;
    private Sounds.SoundPlayer _sellSound = null!;
    private Item? _item;
    /// <summary>
    /// Whether the shown hero wore the item when Init ran. It picks both the button's text and the
    /// event sent, so the two agree.
    /// </summary>
    private bool _equiped;

    public void Init(Item item, bool showEquipButton, bool putInArsenal)
    {
        _item = item;
        (_ribbon.color, _ribbon.text) = ((UIColor)item.rarenessType, item.itemInfo.name);
        _itemView.Init(item);
        listParams.Init(item);
        _description.Text = ItemKit.Describe(item.baseObj);

        var squad = PopupHeroInventory.GetCurrentSquad()!;
        _equiped = squad.hero.equipments.Contains(item);
        _equipButton.text = Texts.Get(_equiped ? "Popup.Button.Takeoff" : "Popup.Button.Equip");
        // Needs an active squad as well as the caller's wish, so a hero who is still for sale
        // cannot be dressed from here.
        _equipButton.Object.SetActive(squad.data.isActive && showEquipButton);
        _takeButton.Object.SetActive(putInArsenal);
        // An item that still lies on its anvil is not yet the player's to sell.
        _sellButton.Object.SetActive(!putInArsenal && (squad.data.isActive || !_equiped));
        // The cast drops any fraction, so 12.9 would show as 12.
        _sellButton.Price.Text = Numerals.Of((int)item.GetParamValue(ParamType.SaleCost));
    }

    public void SellButtonClicked() => CloseAndSend(_sellSound, HeroEvents.EquipItemSell.Send);

    /// <summary>
    /// The event names User.CurrentHero, not the hero on the screen. The two can differ while a
    /// hero is for sale, which is why Init hides this button for an inactive squad.
    /// </summary>
    public void EquipButtonClicked() =>
        CloseAndSend(
            _equipSound,
            item => (_equiped ? HeroEvents.UnequipItem : HeroEvents.EquipItem).Send(User.CurrentHero!.hero, item)
        );

    public void TakeButtonClicked() => CloseAndSend(_equipSound, ForgeEvents.CraftItemTake.Send);

    private static PopupItemInfo Build()
    {
        var window = PopupWindow.Framed<PopupItemInfo>("", 1060, 670);
        var (popup, root, body) = window;
        (popup._ribbon, popup._equipSound, popup._sellSound) = (
            window.Ribbon,
            root.AddSound("equip"),
            root.AddSound("coins")
        );
        popup._itemView = UIItemView.AddTo(body).Anchor(Align.TopLeft).At(10, -6);
        var facts = body.AddColumn("Facts", 14, MapKit.PageWidth).Anchor(Align.TopRight).At(-10, -6);
        popup._description = facts
            .AddPanel("About", "ui/inset", MapKit.PageWidth, 176)
            .AddParagraph("Text", "", TextStyle.Body, 550, 150);
        popup.listParams = UIListParams.AddTo(facts, rowHeight: 68);
        var buttons = body.AddRow("Buttons", 30, Kit.ButtonHeight).Anchor(Align.Bottom).At(0, 4);
        popup._sellButton = buttons.AddPriceButton(
            "Sell",
            "Popup.Button.Sell",
            "icons/coin",
            popup.SellButtonClicked,
            UIColor.Orange,
            390
        );
        popup._equipButton = buttons.AddButton("Equip", "", popup.EquipButtonClicked, UIColor.Green, 390).View;
        popup._takeButton = buttons
            .AddButton("Take", "Popup.Button.Take", popup.TakeButtonClicked, UIColor.Green, 390)
            .Hidden()
            .View;
        popup._equipButton.text = Texts.Get("Popup.Button.Equip");
        return popup;
    }

    /// <summary>
    /// Closes first, so the popup goes even when no item was set, and the event's subscribers run
    /// after Close has been called. Without an item there is neither sound nor event.
    /// </summary>
    private void CloseAndSend(Sounds.SoundPlayer sound, Action<Item> send)
    {
        Close();
        if (_item is null)
            return;
        sound.Play();
        send(_item);
    }
}
