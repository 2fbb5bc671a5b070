/*
 * Builds the player's card on the left and the panel of avatars and frames on the right. Init
 * hands the panel both item lists and the award settings, and gives VIP players another card
 * background.
 */
namespace Hexhold.Rating;

/// <summary>The player's name, and the choice of avatar and frame.</summary>
public sealed class PopupAvatarChange : PopupProfileBase
{
    public static readonly Template<PopupAvatarChange> Template = new(Build);

    private readonly Sprite _vipBack = Sprites.Get("ui/card_selected");
    private AvatarInfoPanel _panel = null!;
    private Image _background = null!;

    public void Init()
    {
        _panel.Init(
            DataManager.GetItemList(ItemGroup.Avatars),
            DataManager.GetItemList(ItemGroup.Frames),
            DataManager.awardEventSetting
        );
        // Without VIP the card keeps the navy sprite from Build.
        if (GameManager.User.vip)
            _background.Sprite = _vipBack;
    }

    private static PopupAvatarChange Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupAvatarChange>("Popup.Avatar.Title", 1320, 830);
        var card = body.AddPanel("Player", "ui/navy", 380, 620).Anchor(Align.BottomLeft).At(6, 4);
        // The card's own image, kept so that Init can swap its sprite.
        popup._background = card.Require<Image>();
        UIPlayerAvatar.AddTo(card, 300).At(0, 120)._setCurrentPlayer = true;
        UIPlayerName.AddTo(card, TextStyle.Gold, 330, Align.Center).At(0, -80);
        card.AddButton("ChangeName", "Popup.Avatar.ChangeName", popup.ChangeName, UIColor.Blue, 320, 84).At(0, -226);
        popup._panel = AvatarInfoPanel.AddTo(body, 806, 680).Anchor(Align.BottomRight).At(-6, 4);
        return popup;
    }
}
