/*
 * Finds a two-letter language code, from the user interface language on Windows and from the
 * locale variables elsewhere, with English as the fallback.
 */
using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>Asks the system for its language directly, as the program carries no culture data.</summary>
internal static class SystemLanguage
{
    private const int WindowsRussian = 0x19;

    public static string Detect()
    {
        // The low ten bits are the language without its region: 0x419 becomes 0x19.
        if (OperatingSystem.IsWindows())
            return (GetUserDefaultUILanguage() & 0x3ff) == WindowsRussian ? "ru" : "en";
        string[] variables = ["LC_ALL", "LC_MESSAGES", "LANG"];
        var locale = variables
            .Select(Environment.GetEnvironmentVariable)
            .FirstOrDefault(value => !string.IsNullOrEmpty(value));
        // "de_DE.UTF-8" gives "de", while "C" is too short and gives "en".
        return locale is { Length: >= 2 } ? locale[..2] : "en";
    }

    [DllImport("kernel32")]
    private static extern ushort GetUserDefaultUILanguage();
}
