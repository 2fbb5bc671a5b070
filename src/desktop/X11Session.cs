using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>Hears of the display's end, as when the player logs out. The X library then ends the program without a word.</summary>
internal static unsafe class X11Session
{
    private static Action? _end;

    /// <summary>Gives the program a last moment, on the thread that owns the window.</summary>
    public static void BeforeItEnds(Action end)
    {
        _end = end;
        if (OperatingSystem.IsLinux())
            XSetIOErrorHandler(&Hear);
    }

    [UnmanagedCallersOnly]
    private static int Hear(nint display)
    {
        Log.Warning("[Window] The display has gone.");
        _end?.Invoke();
        return 0;
    }

    [DllImport(X11.Library)]
    private static extern nint XSetIOErrorHandler(delegate* unmanaged<nint, int> handler);
}
