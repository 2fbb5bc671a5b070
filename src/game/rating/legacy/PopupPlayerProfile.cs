namespace Hexhold.Rating;

/// <summary>The player's name and picture above the leaderboards. No screen opens it yet.</summary>
public sealed class PopupPlayerProfile : PopupProfileBase
{
    internal RatingPresenter _ratingPresenter = null!;
    internal Label _labelUserName = null!;
    internal Image _icon = null!;

    public void Init()
    {
        _ratingPresenter.SetContent(0);
        var model = CoreManager.Instance.ServerManager.ProfileController.Model;
        model.Username.Subscribe(name => _labelUserName.Text = name).AddTo(this);
        model.Avatar.Subscribe(picture => _icon.Sprite = picture ?? _icon.Sprite).AddTo(this);
    }
}
