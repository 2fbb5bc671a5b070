namespace Hexhold.Engine;

/// <summary>What the game knows of the program that hosts it.</summary>
public static class Application
{
    /// <summary>The name of the file with the <see cref="DeviceId"/>.</summary>
    public const string DeviceIdFile = "device-id";

    /// <summary>Raised with true on minimising and with false on return.</summary>
    public static event Action<bool>? Paused;

    /// <summary>Raised with whether the window now has the keyboard.</summary>
    public static event Action<bool>? Focused;

    /// <summary>Raised once as the program ends; what its listeners save still counts.</summary>
    public static event Action? Quitting;

    /// <summary>The host opens the address in the browser.</summary>
    public static event Action<string>? UrlRequested;

    /// <summary>Where saves, preferences and logs are kept.</summary>
    public static string DataDirectory { get; set; } = "";

    /// <summary>That folder as a player can type it: without the user's name, whose letters the fonts may lack.</summary>
    public static string ShownDataDirectory
    {
        get
        {
            var (sign, special) = OperatingSystem.IsWindows()
                ? ("%LOCALAPPDATA%", Environment.SpecialFolder.LocalApplicationData)
                : ("~", Environment.SpecialFolder.UserProfile);
            var folder = Environment.GetFolderPath(special, Environment.SpecialFolderOption.DoNotVerify);
            return DataDirectory.StartsWith(folder + Path.DirectorySeparatorChar, StringComparison.Ordinal)
                ? sign + DataDirectory[folder.Length..]
                : DataDirectory;
        }
    }

    public static string Version { get; } = typeof(Application).Assembly.GetName().Version!.ToString(3);

    /// <summary>The two-letter code of the system's language.</summary>
    public static string SystemLanguage { get; set; } = "en";

    public static int TargetFrameRate { get; set; } = 60;

    /// <summary>Text to copy; the host passes it on to the system.</summary>
    public static string Clipboard { get; set; } = "";

    /// <summary>Whether the window is minimised.</summary>
    public static bool IsPaused { get; private set; }

    public static bool IsFocused { get; private set; } = true;

    public static bool IsQuitRequested { get; private set; }

    /// <summary>Whether the last frame asked for the next one at once.</summary>
    public static bool IsHurrying { get; internal set; }

    /// <summary>A random identity, made once and kept in the data directory.</summary>
    public static string DeviceId => DeviceIdentity.Of(Path.Combine(DataDirectory, DeviceIdFile));

    /// <summary>Asks the host to open an address in the browser.</summary>
    public static void OpenUrl(string url) => UrlRequested?.Invoke(url);

    /// <summary>Asks the host to end the program after this frame.</summary>
    public static void Quit() => IsQuitRequested = true;

    /// <summary>Asks the host to run the next frame without waiting or drawing: for work done in steps.</summary>
    public static void Hurry() => IsHurrying = true;

    /// <summary>Called by the host when the window gains or loses the keyboard.</summary>
    public static void SetFocused(bool isFocused)
    {
        if (IsFocused == isFocused)
            return;
        IsFocused = isFocused;
        Runtime.Broadcast(component => component.ReceiveFocus(isFocused));
        Log.Guard(Focused, isFocused);
    }

    /// <summary>Called by the host when the window is minimised or restored.</summary>
    public static void SetPaused(bool isPaused)
    {
        if (IsPaused == isPaused)
            return;
        IsPaused = isPaused;
        Runtime.Broadcast(component => component.ReceivePause(isPaused));
        Log.Guard(Paused, isPaused);
        SaveVault.EndFrame();
    }

    /// <summary>Called by the host once, as the program ends.</summary>
    public static void AnnounceQuit()
    {
        Runtime.Broadcast(component => component.ReceiveQuit());
        Log.Guard(Quitting);
        SaveVault.Close();
    }

    internal static void Reset()
    {
        Paused = Focused = null;
        Quitting = null;
        IsPaused = IsQuitRequested = IsHurrying = false;
        IsFocused = true;
    }
}
