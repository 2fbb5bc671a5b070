namespace Hexhold.Rating;

/// <summary>An avatar or frame with its price and the feat that also wins it.</summary>
public sealed class PopupBuyAvatarInfo : PopupBuyAvatar
{
    internal Label _eventText = null!;

    public void Init(ItemBase item, Action? onAccept, string eventText)
    {
        Init(item, onAccept);
        _eventText.Text = eventText;
    }
}
