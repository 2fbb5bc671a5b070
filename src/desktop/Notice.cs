using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>Tells why the program ends, where the game itself cannot: on the console, and in a small window of words.</summary>
internal static class Notice
{
    /// <summary>Whether there is or was one. The program then has nothing left to do but to end.</summary>
    public static bool IsShown { get; private set; }

    /// <summary>Returns once the player has closed the window.</summary>
    public static void Show(string text)
    {
        IsShown = true;
        Console.Error.WriteLine(text);
        if (OperatingSystem.IsWindows())
            _ = MessageBoxW(0, text, "Hexhold", 0);
        else if (OperatingSystem.IsLinux())
            X11Notice.Show(text);
    }

    [DllImport("user32.dll", CharSet = CharSet.Unicode)]
    private static extern int MessageBoxW(nint owner, string text, string caption, uint style);
}
