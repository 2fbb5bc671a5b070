namespace Hexhold.Backend;

/// <summary>The two pages of the avatar chooser.</summary>
public enum AvatarInfoTab
{
    Avatar = 0,
    Frame = 1,
}
