/*
 * Runs the game as a separate process on a virtual X screen and works it with xdotool and Xlib
 * calls. FindTheButtons first records, inside the test's own game, where the buttons are, because
 * the separate program cannot be asked. ClickInTheRealWindow then clicks those places and reads
 * the results from outside: the preferences file, window geometry, cursor, exit code and log. The
 * launch between them checks the log file alone. Helpers that touch the screen need _screen, and
 * pointing also needs _window and a current _windowSize.
 */
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Hexhold.Journeys;

/// <summary>The real program on a virtual screen, driven by real X events.</summary>
public sealed class WindowJourney : Journey
{
    // The program runs in its own time, so this journey alone waits by the clock.
    private static readonly TimeSpan Patience = TimeSpan.FromSeconds(90);
    private static readonly TimeSpan Animation = TimeSpan.FromSeconds(1.5);

    /// <summary>The exit code of a program that SIGTERM has ended.</summary>
    private const int Terminated = 128 + 15;

    private VirtualScreen _screen = null!;
    private string _window = "";
    private Vector2 _windowSize;

    public override string Name => "window";

    protected override Action[] Launches => [FindTheButtons, LogACrashAfterAFloodOfNotes, ClickInTheRealWindow];

    /// <summary>
    /// Takes the first digit after the key. Without a match the group is empty, which equals
    /// neither "0" nor "1", so callers go on polling.
    /// </summary>
    private static string StoredSoundChoice
    {
        get
        {
            var preferences = File.ReadAllText(Path.Combine(DataDirectory, Prefs.FileName));
            return System.Text.RegularExpressions.Regex.Match(preferences, @"sfx_enabled\D*(\d)").Groups[1].Value;
        }
    }

    private static void FindTheButtons()
    {
        MapSteps.StartOnMap();
        Remember("options", PlaceOf("Options"));
        Click("Options");
        Remember("sounds", PlaceOf("Sounds/Switch"));
    }

    /// <summary>
    /// The program looks for a folder named Hexhold under XDG_DATA_HOME, so a link of that name
    /// leads it to this journey's data. DISPLAY is removed so that it cannot open on the
    /// developer's own screen.
    /// </summary>
    private static ProcessStartInfo Program()
    {
        var home = Path.GetDirectoryName(DataDirectory)!;
        if (!Directory.Exists(Path.Combine(home, "Hexhold")))
            Directory.CreateSymbolicLink(Path.Combine(home, "Hexhold"), DataDirectory);
        var start = DotNet.Run(typeof(Desktop.GameWindow).Assembly.Location);
        start.Environment["XDG_DATA_HOME"] = home;
        start.Environment.Remove("DISPLAY");
        return start;
    }

    /// <summary>
    /// Tests the condition before the clock, so it is tried at least once. A slow condition can
    /// overrun the patience, as the time is looked at only between tries.
    /// </summary>
    private static bool Eventually(Func<bool> condition, TimeSpan patience)
    {
        for (var watch = Stopwatch.StartNew(); !condition(); Thread.Sleep(100))
        {
            if (watch.Elapsed > patience)
                return false;
        }
        return true;
    }

    private static void LogACrashAfterAFloodOfNotes()
    {
        ExpectError("A crash");
        // Leaving the block closes the folder before the log is read, and the last line must be
        // there despite the flood.
        using (Desktop.DataFolder.TryOpen(DataDirectory))
        {
            for (var line = 0; line < 25_000; line++)
                Log.Info("A note");
            Log.Error("A crash");
        }
        Assert.EndsWith(" Error: A crash\n", File.ReadAllText(Path.Combine(DataDirectory, "hexhold.log")));
    }

    private void ClickInTheRealWindow()
    {
        // Started without a screen, the program must explain itself and exit with 1.
        Assert.Equal(
            (1, "Hexhold needs a graphical display, and none was found.\n"),
            DotNet.Finish(Process.Start(Program())!, Patience)
        );

        // The field serves the helpers, while the using declaration disposes of the same screen at
        // the end of the method.
        using var screen = _screen = new VirtualScreen();
        // Comes before the program starts, so that it finds the scaling in place.
        ScaleDisplay();
        var game = Process.Start(screen.Show(Program()))!;
        try
        {
            // Waits for the window to appear. The id is trimmed because it is passed on as an
            // argument.
            _window = XDoTool("search", "--sync", "--onlyvisible", "--name", "^Hexhold$").Trim();
            Refuses(Program(), "^Hexhold is already running.\n$");

            var withoutOpenGl = Program();
            // A data folder of its own keeps this copy from being refused as already running
            // before it gets to OpenGL.
            withoutOpenGl.Environment["XDG_DATA_HOME"] = Path.Combine(DataDirectory, "other");
            withoutOpenGl.Environment["MESA_GL_VERSION_OVERRIDE"] = "2.1";
            Refuses(withoutOpenGl, "^Hexhold needs OpenGL 3.3");
            // The same refusal again, ended by a signal instead of by closing the notice.
            Refuses(withoutOpenGl, "^Hexhold needs OpenGL 3.3", Terminated);

            var monitor = XDoTool("getdisplaygeometry").Split(' ');
            _windowSize = Desktop.GameWindow.FirstSizeOn(new Vector2(int.Parse(monitor[0]), int.Parse(monitor[1])));
            Assert.True(
                Eventually(
                    () => XDoTool("getwindowgeometry", _window).Contains($"{_windowSize.X}x{_windowSize.Y}"),
                    Patience
                ),
                "The window does not suit the monitor."
            );

            // Clicks that come before the map do nothing, so they are repeated.
            Assert.True(
                Eventually(() => TrySwitchSounds("0", opensOptions: true), Patience),
                "The sounds were not switched off."
            );
            // The mouse still rests on the switch it has just clicked, so this is the shape shown
            // over a button.
            var hand = CursorShape();
            PointOnScreen(Vector2.One);
            Assert.True(Eventually(() => CursorShape() != hand, Patience), "The mouse does not find the switch.");

            // Must change along with the window, since PointOnScreen works out positions from it.
            _windowSize = new Vector2(1500, 1000);
            XDoTool("windowsize", "--sync", _window, $"{_windowSize.X}", $"{_windowSize.Y}");
            // The options are still open from before, so only the switch is clicked.
            Assert.True(
                Eventually(() => TrySwitchSounds("1", opensOptions: false), Patience),
                "The sounds were not switched on after resizing."
            );
            AskToClose(_window);
            Assert.True(game.WaitForExit(Patience), "The program did not close.");
        }
        finally
        {
            // Keeps a failed assertion from leaving the program running. For one that has already
            // exited it changes nothing.
            game.Kill();
        }
        Assert.Equal(0, DotNet.Finish(game, Patience).ExitCode);
        Assert.DoesNotMatch(" (Error|Exception): ", File.ReadAllText(Path.Combine(DataDirectory, "hexhold.log")));
    }

    /// <summary>The program tells in a window why it doesn't start, and ends once that is closed or itself terminated.</summary>
    private void Refuses(ProcessStartInfo program, string reason, int expectedCode = 1)
    {
        var copy = Process.Start(_screen.Show(program))!;
        // Filled by the condition below with the windows of that name, less the game's own and the
        // empty piece that splitting leaves after the last line break. If the copy exits without a
        // notice, the count of 1 asserted at the end fails.
        string[] notices = [];
        Eventually(
            () =>
                copy.HasExited
                || (
                    notices = [
                        .. XDoTool("search", "--onlyvisible", "--name", "^Hexhold$").Split().Except([_window, ""]),
                    ]
                )
                    is not [],
            Patience
        );
        // Shells report a death by signal as 128 plus its number, so 143 - 128 gives signal 15 to
        // send.
        if (expectedCode == Terminated)
            Assert.Equal(0, kill(copy.Id, Terminated - 128));
        else
            Array.ForEach(notices, AskToClose);
        var (exitCode, output) = DotNet.Finish(copy, Patience);
        Assert.Equal((1, expectedCode), (notices.Length, exitCode));
        Assert.Matches(reason, output);
    }

    /// <summary>
    /// One try clicks, lets the options open for 1.5 seconds, clicks the switch and gives the file
    /// up to 4.5 seconds to show the expected digit.
    /// </summary>
    private bool TrySwitchSounds(string expected, bool opensOptions)
    {
        if (opensOptions)
            ClickOnScreen(Recall<Vector2>("options"));
        Thread.Sleep(Animation);
        ClickOnScreen(Recall<Vector2>("sounds"));
        return Eventually(() => StoredSoundChoice == expected, 3 * Animation);
    }

    private void ClickOnScreen(Vector2 point) => PointOnScreen(point, "click", "1");

    private void PointOnScreen(Vector2 point, params string[] andThen)
    {
        // The point becomes a fraction of the game's screen, then a place within the letterboxed
        // picture. The game counts y upwards and X downwards, so 300 in a window 1000 high becomes
        // 700.
        var inWindow = Desktop.GameWindow.Letterbox(_windowSize).PointAt(point / Screen.Size);
        XDoTool([
            "mousemove",
            "--window",
            _window,
            $"{(int)inWindow.X}",
            $"{(int)(_windowSize.Y - inWindow.Y)}",
            .. andThen,
        ]);
    }

    private string XDoTool(params string[] arguments)
    {
        var (exitCode, output) = DotNet.Finish(
            Process.Start(_screen.Show(DotNet.Command("xdotool", arguments)))!,
            Patience
        );
        Assert.True(exitCode == 0, $"xdotool {arguments[0]}: {output}");
        return output;
    }

    /// <summary>Asks programs for one and a half times their size, as most laptops do.</summary>
    private void ScaleDisplay()
    {
        const int resourceManager = 23,
            latin1 = 31;
        // The usual 96 dpi times 1.5 gives 144.
        var (display, resources) = (XOpenDisplay(_screen.Display), "Xft.dpi: 144\n"u8.ToArray());
        XChangeProperty(
            display,
            XDefaultRootWindow(display),
            resourceManager,
            latin1,
            bitsEach: 8,
            mode: 0,
            resources,
            resources.Length
        );
        // Closing the connection also sends the requests that Xlib still holds in its buffer.
        XCloseDisplay(display);
    }

    /// <summary>Tells the hand that the mouse shows over buttons from its arrow.</summary>
    private long CursorShape()
    {
        // Byte offset of the serial in XFixesCursorImage on 64-bit systems: six 2-byte fields take
        // 12 bytes, and alignment to 8 moves the next field to 16.
        const int serialNumber = 16;
        var display = XOpenDisplay(_screen.Display);
        var image = XFixesGetCursorImage(display);
        // Has to be read before XFree gives the image back.
        var shape = Marshal.ReadInt64(image, serialNumber);
        XFree(image);
        XCloseDisplay(display);
        return shape;
    }

    /// <summary>Sends what a window manager sends for a click on the window's cross.</summary>
    private void AskToClose(string target)
    {
        const int clientMessage = 33,
            longFormat = 32;
        var (display, window) = (XOpenDisplay(_screen.Display), long.Parse(target));
        // An XEvent is as large as 24 longs. On 64-bit Linux a client message has its type at
        // index 0, the window at 4, the message type at 5, the format at 6 and its data from 7 on.
        var message = new long[24];
        (message[0], message[4], message[6]) = (clientMessage, window, longFormat);
        (message[5], message[7]) = (
            XInternAtom(display, "WM_PROTOCOLS", false),
            XInternAtom(display, "WM_DELETE_WINDOW", false)
        );
        // With an empty mask the event goes to the client that created the window.
        XSendEvent(display, window, false, 0, message);
        XCloseDisplay(display);
    }

    [DllImport("libc")]
    private static extern int kill(int process, int signal);

    [DllImport("libX11.so.6")]
    private static extern nint XOpenDisplay(string name);

    /// <summary>
    /// Atoms and windows are C longs in Xlib, which 64-bit Linux makes 8 bytes wide, hence long in
    /// these signatures.
    /// </summary>
    [DllImport("libX11.so.6")]
    private static extern long XInternAtom(nint display, string name, bool onlyIfExists);

    [DllImport("libX11.so.6")]
    private static extern long XDefaultRootWindow(nint display);

    [DllImport("libX11.so.6")]
    private static extern void XChangeProperty(
        nint display,
        long window,
        long property,
        long type,
        int bitsEach,
        int mode,
        byte[] value,
        int count
    );

    [DllImport("libX11.so.6")]
    private static extern void XSendEvent(nint display, long window, bool propagate, long mask, long[] message);

    [DllImport("libXfixes.so.3")]
    private static extern nint XFixesGetCursorImage(nint display);

    [DllImport("libX11.so.6")]
    private static extern void XFree(nint memory);

    [DllImport("libX11.so.6")]
    private static extern void XCloseDisplay(nint display);
}
