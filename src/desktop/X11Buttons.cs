using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>
/// Looks at the left button's events before the window library takes them. The library keeps only the latest state, and
/// so loses a tap that begins and ends within one frame.
/// </summary>
internal sealed unsafe class X11Buttons(nint display)
{
    private const int ButtonRelease = 5;
    private const int LeftButton = 1;

    private static readonly List<(bool IsDown, Vector2 Position)> _seen = [];

    public static bool CanOpenDisplay()
    {
        if (!X11.TryOpen(out var probe))
            return false;
        X11.XCloseDisplay(probe);
        return true;
    }

    /// <summary>Null on other window systems.</summary>
    public static X11Buttons? TryAttach() =>
        OperatingSystem.IsLinux()
        && Environment.Is64BitProcess
        && NativeLibrary.TryLoad("libGL.so.1", out _)
        && glXGetCurrentDisplay() is not 0 and var current
            ? new X11Buttons(current)
            : null;

    /// <summary>The changes waiting in the queue, in window pixels. They stay queued.</summary>
    public List<(bool IsDown, Vector2 Position)> Peek()
    {
        _seen.Clear();
        X11.Event unused;
        XCheckIfEvent(display, &unused, &Note, 0);
        return _seen;
    }

    [UnmanagedCallersOnly]
    private static int Note(nint display, X11.Event* e, nint argument)
    {
        if (e->Type is X11.ButtonPress or ButtonRelease && e->Button == LeftButton)
            _seen.Add((e->Type == X11.ButtonPress, new Vector2(e->X, e->Y)));
        return 0;
    }

    [DllImport(X11.Library)]
    private static extern void XCheckIfEvent(
        nint display,
        X11.Event* found,
        delegate* unmanaged<nint, X11.Event*, nint, int> accepts,
        nint argument
    );

    [DllImport("libGL.so.1")]
    private static extern nint glXGetCurrentDisplay();
}
