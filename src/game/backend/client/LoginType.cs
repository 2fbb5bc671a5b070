namespace Hexhold.Backend;

/// <summary>The kinds of backend login. The values are stored.</summary>
public enum LoginType
{
    Nothing = 0,
    Facebook = 1,

    /// <summary>The platform's own game service.</summary>
    Native = 2,

    /// <summary>Anonymous, with the installation's client id.</summary>
    CustomId = 4,
}
