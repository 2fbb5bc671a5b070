namespace Hexhold.Backend;

/// <summary>A player's avatar, name, level and VIP mark.</summary>
public class UIViewerPlayer : Component
{
    public static readonly Template<UIViewerPlayer> Template = new(() =>
        new RectObject("Player").Add<UIViewerPlayer>()
    );

    public UIPlayerLevel playerLevel = null!;
    public UIPlayerVIP playerVIP = null!;

    public virtual void SetModel(ProfileModel model) { }
}
