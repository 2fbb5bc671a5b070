namespace Hexhold.Backend;

/// <summary>The services that an account can be linked to.</summary>
public enum SocialServiceIds
{
    Nothing = 0,
    Facebook = 1,
    GameCenter = 2,
    GooglePlay = 3,
}
