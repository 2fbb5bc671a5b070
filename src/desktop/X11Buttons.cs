using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>
/// Looks at the left button's events before the window library takes them. The library keeps only the latest state, and
/// so loses a tap that begins and ends within one frame.
/// </summary>
internal sealed unsafe class X11Buttons(nint display)
{
    private const string Xlib = "libX11.so.6";
    private const int ButtonPress = 4;
    private const int ButtonRelease = 5;
    private const int LeftButton = 1;

    private static readonly List<(bool IsDown, Vector2 Position)> _seen = [];

    public static bool CanOpenDisplay()
    {
        if (!NativeLibrary.TryLoad(Xlib, out _) || XOpenDisplay(0) is not (not 0 and var probe))
            return false;
        XCloseDisplay(probe);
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
        XEvent unused;
        XCheckIfEvent(display, &unused, &Note, 0);
        return _seen;
    }

    [UnmanagedCallersOnly]
    private static int Note(nint display, XEvent* e, nint argument)
    {
        if (e->Type is ButtonPress or ButtonRelease && e->Button == LeftButton)
            _seen.Add((e->Type == ButtonPress, new Vector2(e->X, e->Y)));
        return 0;
    }

    [DllImport(Xlib)]
    private static extern nint XOpenDisplay(nint name);

    [DllImport(Xlib)]
    private static extern void XCloseDisplay(nint display);

    [DllImport(Xlib)]
    private static extern void XCheckIfEvent(
        nint display,
        XEvent* found,
        delegate* unmanaged<nint, XEvent*, nint, int> accepts,
        nint argument
    );

    [DllImport("libGL.so.1")]
    private static extern nint glXGetCurrentDisplay();

    [StructLayout(LayoutKind.Explicit, Size = 192)]
    private struct XEvent
    {
        [FieldOffset(0)]
        public int Type;

        [FieldOffset(64)]
        public int X;

        [FieldOffset(68)]
        public int Y;

        [FieldOffset(84)]
        public int Button;
    }
}
