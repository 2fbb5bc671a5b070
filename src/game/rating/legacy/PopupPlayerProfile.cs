/*
 * Builds a card with picture, name and rename button next to a RatingPresenter. Init binds name
 * and picture to the server profile's model, so later changes to the model show while the popup is
 * open.
 */
namespace Hexhold.Rating;

/// <summary>The player's name and picture beside the leaderboards.</summary>
public sealed class PopupPlayerProfile : PopupProfileBase
{
    public static readonly Template<PopupPlayerProfile> Template = new(Build);

    private RatingPresenter _ratingPresenter = null!;
    private Label _labelUserName = null!;
    private Image _icon = null!;

    public void Init()
    {
        _ratingPresenter.SetContent(0);
        var model = CoreManager.Instance.ServerManager.ProfileController.Model;
        // Bound to this popup, so the subscriptions end with it.
        model.Username.Subscribe(name => _labelUserName.Text = name).AddTo(this);
        // A null picture keeps the present sprite, which at first is the default portrait from
        // Build.
        model.Avatar.Subscribe(picture => _icon.Sprite = picture ?? _icon.Sprite).AddTo(this);
    }

    private static PopupPlayerProfile Build()
    {
        var (popup, _, body) = PopupWindow.Framed<PopupPlayerProfile>("Popup.Avatar.Title", 1540, 830);
        var card = body.AddPanel("Player", "ui/navy", 380, 680).Anchor(Align.Left);
        popup._icon = card.AddIcon("Picture", "portraits/avatar_2000", 280).At(0, 160);
        popup._labelUserName = card.AddValue("Name", "", TextStyle.Gold, 330).At(0, -30);
        card.AddButton("ChangeName", "Popup.Avatar.ChangeName", popup.ChangeName, UIColor.Blue, 320, 84).At(0, -260);
        popup._ratingPresenter = RatingPresenter.AddTo(body, 1030, 680).Anchor(Align.Right);
        return popup;
    }
}
