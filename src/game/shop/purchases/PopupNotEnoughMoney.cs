namespace Hexhold.Shopping;

/// <summary>Tells the player that the coins are short, and leads to a way of earning some.</summary>
public sealed class PopupNotEnoughMoney : PopupBase
{
    public static readonly Template<PopupNotEnoughMoney> Template = new(Build);

    public void InShop()
    {
        // Gone first, or the coin shop would take this window into the picture behind it.
        CloseImmediately();
        PopupManager.ShowPopup<PopupShop>().Init();
    }

    protected override void OnCreate() => _attributes.IsOverlay = true;

    private static PopupNotEnoughMoney Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupNotEnoughMoney>("Popup.NotEnoughMoney.Title", 940, 500);
        body.AddImage("Purse", "shop/purse").At(-270, 0);
        body.AddParagraph("Message", "Popup.NotEnoughMoney.Message", TextStyle.Heading with { Size = 30 }, 500, 190)
            .At(150, 66);
        body.AddButton("InShop", "Popup.NotEnoughMoney.InShop", popup.InShop, width: 400).At(150, -106);
        return popup;
    }
}
