namespace Hexhold.Backend;

/// <summary>The player's own name, avatar and frame.</summary>
public sealed class UIViewerUser : Component
{
    internal Label? _labelUserName;
    internal Image? _avatar;
    internal Image? _frame;

    protected override void OnCreate()
    {
        var model = CoreManager.Instance.ServerManager.ProfileController.Model;
        model.Username.Subscribe(name => _labelUserName?.Text = name).AddTo(this);
        model.AvatarId.Subscribe(id => _avatar?.Sprite = UIPlayerAvatar.IconOf(id, ItemIds.FirstAvatar)).AddTo(this);
        model.FrameId.Subscribe(id => _frame?.Sprite = UIPlayerAvatar.IconOf(id, ItemIds.FirstFrame)).AddTo(this);
    }
}
