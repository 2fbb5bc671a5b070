namespace Hexhold.Items;

/// <summary>Asks before a sale, which is left to whoever opened it.</summary>
public sealed class PopupConfirmItemSell : PopupBase
{
    public static readonly Template<PopupConfirmItemSell> Template = new(Build);

    private Sounds.SoundPlayer _soundPlayer = null!;
    private Image _icon = null!;
    private Label _question = null!;
    private Action? _onConfirm;

    public void Init(Item item, Action? onConfirm)
    {
        _onConfirm = onConfirm;
        _icon.Sprite = item.itemInfo.icon;
        _question.Text = Texts.Format("Popup.ConfirmSell.Question", item.itemInfo.name);
    }

    public void OnClickYes()
    {
        InventoryEvents.InventoryUpdate.Send();
        InventoryEvents.InventoryItemSelect.Send(null);
        _onConfirm?.Invoke();
        _soundPlayer.Play();
        Close();
    }

    private static PopupConfirmItemSell Build()
    {
        var (popup, root, body) = PopupWindow.Framed<PopupConfirmItemSell>("Popup.ConfirmSell.Title", 900, 560);
        popup._soundPlayer = root.AddSound("coins");
        (var plate, _, popup._icon) = body.AddShowcase(250);
        plate.Anchor(Align.TopLeft).At(10, -10);
        popup._question = body.AddParagraph("Question", "", TextStyle.Heading, 490, 250)
            .Anchor(Align.TopRight)
            .At(0, -10);
        body.AddButton("No", "Popup.No", popup.Close, UIColor.Red).Anchor(Align.Bottom).At(-190, 0);
        body.AddButton("Yes", "Popup.Yes", popup.OnClickYes).Anchor(Align.Bottom).At(190, 0);
        return popup;
    }
}
