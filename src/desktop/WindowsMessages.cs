using System.Runtime.InteropServices;

namespace Hexhold.Desktop;

/// <summary>
/// Hears what Windows tells the window. The library keeps only the latest state of a button, and so loses a tap that begins
/// and ends within one frame, as those on touchpads and touch screens do. Of the session's end it says nothing.
/// </summary>
internal static unsafe class WindowsMessages
{
    private const int TakenMessages = 3;
    private const int SentMessages = 4;
    private const uint EndSession = 0x16;
    private const uint ButtonDown = 0x201;
    private const uint ButtonUp = 0x202;

    private static readonly List<(bool IsDown, Vector2 Position)> _taps = [];
    private static Action? _end;

    /// <summary>The left button's changes since the last call, in window pixels.</summary>
    public static (bool IsDown, Vector2 Position)[] TakeTaps()
    {
        var taps = _taps.ToArray();
        _taps.Clear();
        return taps;
    }

    /// <summary>Call it on the thread that owns the window.</summary>
    /// <param name="end">The program's last moment before Windows ends it.</param>
    public static void Hear(Action end)
    {
        if (!OperatingSystem.IsWindows())
            return;
        _end = end;
        SetWindowsHookExW(TakenMessages, &Take, 0, GetCurrentThreadId());
        SetWindowsHookExW(SentMessages, &Receive, 0, GetCurrentThreadId());
    }

    [UnmanagedCallersOnly]
    private static nint Take(int code, nint isTaken, nint* message)
    {
        if (code >= 0 && isTaken != 0 && (uint)message[1] is ButtonDown or ButtonUp)
            _taps.Add(((uint)message[1] == ButtonDown, new Vector2((short)message[3], (short)(message[3] >> 16))));
        return CallNextHookEx(0, code, isTaken, message);
    }

    [UnmanagedCallersOnly]
    private static nint Receive(int code, nint isOwn, nint* message)
    {
        if (code >= 0 && (uint)message[2] == EndSession && message[1] != 0)
        {
            _end?.Invoke();
            Environment.Exit(0);
        }
        return CallNextHookEx(0, code, isOwn, message);
    }

    [DllImport("user32.dll")]
    private static extern nint SetWindowsHookExW(
        int kind,
        delegate* unmanaged<int, nint, nint*, nint> hook,
        nint module,
        uint thread
    );

    [DllImport("user32.dll")]
    private static extern nint CallNextHookEx(nint hook, int code, nint first, nint* second);

    [DllImport("kernel32.dll")]
    private static extern uint GetCurrentThreadId();
}
