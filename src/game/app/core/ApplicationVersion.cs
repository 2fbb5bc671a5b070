/*
 * Turns the version held in the application settings into text for display. While those settings
 * hold no version, or one with an empty Major, every text is "unknown".
 */
namespace Hexhold.App;

/// <summary>The version of this build.</summary>
public sealed class ApplicationVersion
{
    private const string Unknown = "unknown";

    public string Major = "";
    public string Minor = "";
    public string Patch = "";
    public int Build;

    public static ApplicationVersion? instance =>
        AppSettings.Current.version is { Major.Length: > 0 } version ? version : null;

    public static string GetVersion() =>
        instance is { } version ? $"{version.Major}.{version.Minor}.{version.Patch}" : Unknown;

    public static string GetVersionWithBuild() => instance is { } version ? $"{GetVersion()}.{version.Build}" : Unknown;
}
