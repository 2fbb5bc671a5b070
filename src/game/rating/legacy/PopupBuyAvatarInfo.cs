namespace Hexhold.Rating;

/// <summary>An avatar or frame with its price and the feat that also wins it.</summary>
public sealed class PopupBuyAvatarInfo : PopupBuyAvatar
{
    public static new readonly Template<PopupBuyAvatarInfo> Template = new(Build);

    private Label _eventText = null!;

    public void Init(ItemBase item, Action? onAccept, string eventText)
    {
        Init(item, onAccept);
        _eventText.Text = eventText;
    }

    private static PopupBuyAvatarInfo Build()
    {
        var (popup, _, body) = BuildOffer<PopupBuyAvatarInfo>(720);
        popup._eventText = body.AddParagraph("Feat", "", TextStyle.Body, 680, 120).Anchor(Align.Bottom).At(0, 116);
        return popup;
    }
}
