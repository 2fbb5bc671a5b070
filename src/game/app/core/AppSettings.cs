namespace Hexhold.App;

/// <summary>What differs between products and deployments rather than between balance changes.</summary>
public sealed class AppSettings
{
    public string productName = "";
    public string backendTitleId = "";
    public string adGameId = "";

    /// <summary>Scheme, host and port of the analytics endpoint. Empty: nothing leaves the computer.</summary>
    public string analyticsAddress = "";

    /// <summary>Where a newer version can be had; empty when there is no such page.</summary>
    public string storePage = "";

    /// <summary>The game's own site; empty when there is none.</summary>
    public string siteAddress = "";

    public string socialGraphAddress = "";
    public string defaultAvatarAddress = "";

    /// <summary>The sixteen key words of the local-data cipher. Saves are readable only with the same words.</summary>
    public uint[] cipherKey = [];

    public ApplicationVersion? version;

    public static AppSettings Current => field ??= FieldJson.Read<AppSettings>(Content.ReadText("settings.json"));
}
