/*
 * Opens and closes X displays and lays out the event fields that button handling reads.
 */
using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>What all who talk to the X server share.</summary>
internal static class X11
{
    public const string Library = "libX11.so.6";
    public const int ButtonPress = 4;

    /// <summary>Opens the display that the environment names.</summary>
    public static bool TryOpen(out nint display)
    {
        // Loading the library first turns its absence into false instead of an exception from the
        // call.
        display = NativeLibrary.TryLoad(Library, out _) ? XOpenDisplay(0) : 0;
        return display != 0;
    }

    [DllImport(Library)]
    public static extern void XCloseDisplay(nint display);

    [DllImport(Library)]
    private static extern nint XOpenDisplay(nint name);

    /// <summary>
    /// An XEvent is 24 longs, 192 bytes in a 64-bit process, and these offsets hold only there. X,
    /// Y and Button have meaning only for button events, so check Type first.
    /// </summary>
    [StructLayout(LayoutKind.Explicit, Size = 192)]
    public struct Event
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
