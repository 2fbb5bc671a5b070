/*
 * Declares the shared profile events; ProfileController listens to OnAvatarChange to save and
 * upload a newly picked avatar or frame.
 */
namespace Hexhold.Backend;

/// <summary>The player's name and looks.</summary>
public static class ProfileEvents
{
    public static readonly GameEvent<ItemBase> OnAvatarChange = new(EventName.OnAvatarChange);
    public static readonly GameEvent<AvatarInfoTab> OnAvatarTabSelect = new(EventName.OnAvatarTabSelect);
    public static readonly GameEvent VipBought = new(EventName.VipBought);
}
