/*
 * Shows the avatar and frame of a model, or of two ids given outright, and works as a button for
 * the player's own profile. SetModel follows both ids and lets the button work only if clicks are
 * wanted and the model is the current player's. SetAvatarAndFrame and Clear drop the model and
 * turn the button off. A click opens the avatar popup, and popupProfileClosed is raised once that
 * popup has closed.
 */
namespace Hexhold.Backend;

/// <summary>A player's avatar in its frame. The player's own can open the chooser.</summary>
public sealed class UIPlayerAvatar : UIProfileModelProperty
{
    internal Image? _avatar;
    internal Image? _frame;
    internal Button? _button;
    internal bool _showProfileOnClick;

    public event Action? popupProfileClosed;

    public static UIPlayerAvatar AddTo(RectObject parent, float size)
    {
        var button = parent.AddPictureButton("Avatar", "ui/clear", null, size, size);
        var view = button.Object.Add(
            new UIPlayerAvatar
            {
                _avatar = button.Face.AddIcon("Picture", null, size),
                _frame = button.Face.AddIcon("Frame", null, size),
                _button = button,
            }
        );
        // Wired for other players' avatars too, so the handler checks for itself whether it may
        // open the popup.
        button.Clicked += view.ShowCurrentPlayerProfile;
        return view;
    }

    /// <summary>The player's own avatar, which opens the chooser.</summary>
    public static UIPlayerAvatar AddCurrentPlayer(RectObject parent, float size)
    {
        var view = AddTo(parent, size);
        // OnCreate reads the first flag to take the player's model, and the second is read by
        // SetModel and again at a click.
        view._setCurrentPlayer = view._showProfileOnClick = true;
        return view;
    }

    /// <summary>The picture of an avatar or frame, or of the default one for an unknown id.</summary>
    public static Sprite? IconOf(int id, int defaultId) =>
        DataManager
            .GetItemList(defaultId == ItemIds.FirstAvatar ? ItemGroup.Avatars : ItemGroup.Frames)
            .Find(item => item.ID == id)
            ?.info.icon
        ?? DataManager.GetItemBase(defaultId)?.icon;

    public override void SetModel(ProfileModel model)
    {
        // Must come first: it drops the old subscriptions, and it sets activeModel, which
        // IsSetCurrentPlayer needs for the button below.
        base.SetModel(model);
        Follow(model.AvatarId, SetAvatar);
        Follow(model.FrameId, SetFrame);
        SetButtonState(_showProfileOnClick && IsSetCurrentPlayer());
    }

    public void SetCurrentPlayer(bool showProfileOnClick)
    {
        // Stored before the model is taken, because SetModel reads it to set the button.
        _showProfileOnClick = showProfileOnClick;
        SetCurrentPlayer();
    }

    public void SetAvatarAndFrame(int avatarId, int frameId)
    {
        // Stops following the former model, whose next change would replace these ids.
        InitWithNullModel();
        SetAvatar(avatarId);
        SetFrame(frameId);
        SetButtonState(false);
    }

    public void SetAvatar(int id) => Show(_avatar, IconOf(id, ItemIds.FirstAvatar));

    public void SetFrame(int id) => Show(_frame, IconOf(id, ItemIds.FirstFrame));

    public void SetButtonState(bool enabled) => _button?.Enabled = enabled;

    public override void Clear()
    {
        // Ends the subscriptions before hiding the pictures, so that no later change of the model
        // brings them back.
        base.Clear();
        Show(_avatar, null);
        Show(_frame, null);
        SetButtonState(false);
    }

    public void ShowCurrentPlayerProfile()
    {
        // Checked again at the click, since the button's state is set only when a model or ids are
        // given.
        if (!_showProfileOnClick || !IsSetCurrentPlayer())
            return;
        var popup = PopupManager.ShowPopup<PopupAvatarChange>();
        popup.Init();
        popup.OnCloseEnd.Subscribe(_ => popupProfileClosed?.Invoke());
    }

    private static void Show(Image? image, Sprite? sprite)
    {
        // A part that was not assigned is skipped, and a null sprite hides the image.
        image?.Sprite = sprite;
        image?.Enabled = sprite is not null;
    }
}
