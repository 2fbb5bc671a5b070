/*
 * Shows a text and a button in a bare X11 window and blocks until it is dismissed. Show opens the
 * display, the constructor wraps the text, measures the font and maps a window of fitting size,
 * and IsClosedByNextEvent is then called until it returns true. Painting happens in answer to
 * Expose events, from the lines and sizes that the constructor settled. The letter width and line
 * height serve both layout and drawing, so they must be known before the window's size is worked
 * out.
 */
using System.Runtime.InteropServices;
using System.Text;

namespace Hexhold.Desktop;

/// <summary>A window with a text and a button. The X server draws all of it, so it needs no OpenGL and no content.</summary>
internal sealed unsafe class X11Notice
{
    private const int LongestLine = 72;
    private const int Margin = 24;
    private const int ButtonWidth = 120;
    private const int ButtonHeight = 40;
    private const string ButtonText = "OK";
    private const int Paper = 0xf6e7c4;
    private const int Ink = 0x4a2c17;
    private const int Green = 0x3f8a24;
    private const int White = 0xffffff;
    private const int KeyPress = 2;
    private const int Expose = 12;
    private const int ClientMessage = 33;
    /// <summary>
    /// The X event masks for key presses, button presses and exposure. Client messages arrive
    /// without a mask bit.
    /// </summary>
    private const int WantedEvents = 1 | 4 | 1 << 15;

    // The second is built into every X server, but has western letters only.
    private static readonly string[] Fonts = ["-misc-fixed-medium-r-normal--20-*-iso10646-1", "fixed"];

    private readonly nint _display;
    private readonly List<string> _lines;
    /// <summary>
    /// This width and the height below stay in force when no font could be loaded.
    /// </summary>
    private readonly int _letterWidth = 6;
    private readonly int _lineHeight = 13;
    private readonly nint _window;
    private readonly nint _pen;
    private readonly Rect _button;

    private X11Notice(nint display, string text)
    {
        _display = display;
        // Wrap yields at least one line even for an empty text, so the Max below has something to
        // work on.
        _lines = [.. text.Split('\n').SelectMany(Wrap)];
        // The query is lazy: the second name is tried only if the server lacks the first.
        var font = Fonts.Select(name => XLoadQueryFont(_display, name)).FirstOrDefault(found => found != 0);
        if (font != 0)
            (_letterWidth, _lineHeight) = (((FontInfo*)font)->Width, ((FontInfo*)font)->Ascent + 6);
        // With letters 10 wide, a longest line of 50 gives 500 + 48 = 548; a line of 2 is narrower
        // than the button, so 120 + 48 = 168.
        var width = Math.Max(_lines.Max(line => line.Length) * _letterWidth, ButtonWidth) + 2 * Margin;
        var top = Margin + _lines.Count * _lineHeight + Margin;
        _button = new Rect((width - ButtonWidth) / 2, top, ButtonWidth, ButtonHeight);

        var root = XDefaultRootWindow(_display);
        // The server fills the window with the background colour itself, so Draw need not clear
        // it.
        _window = XCreateSimpleWindow(_display, root, 0, 0, width, top + ButtonHeight + Margin, 0, 0, Paper);
        _pen = XCreateGC(_display, _window, 0, 0);
        if (font != 0)
            XSetFont(_display, _pen, ((FontInfo*)font)->Id);
        XStoreName(_display, _window, "Hexhold");
        // Registering this protocol makes the window manager send a client message on closing;
        // without it, it may cut the connection instead.
        var closing = XInternAtom(_display, "WM_DELETE_WINDOW", 0);
        XSetWMProtocols(_display, _window, &closing, 1);
        // Events must be chosen before the window is mapped, or the first Expose could be missed
        // and the window stay empty.
        XSelectInput(_display, _window, WantedEvents);
        XMapRaised(_display, _window);
    }

    /// <summary>Returns once the player has closed the window, or at once if there is no display.</summary>
    public static void Show(string text)
    {
        if (!X11.TryOpen(out var display))
            return;
        var notice = new X11Notice(display, text);
        // The loop does not spin, since XNextEvent waits until there is an event.
        while (!notice.IsClosedByNextEvent()) { }
        // This also frees the window, the pen and the font on the server.
        X11.XCloseDisplay(display);
    }

    private static IEnumerable<string> Wrap(string text)
    {
        var line = "";
        foreach (var word in text.Split(' '))
        {
            // The sum leaves out the joining space, hence >=: 66 + 5 letters make a line of 72 and
            // fit, 66 + 6 would make 73 and start a new one. A word longer than the limit is not
            // cut but gets a line of its own.
            if (line.Length > 0 && line.Length + word.Length >= LongestLine)
            {
                yield return line;
                line = "";
            }
            line += line.Length > 0 ? " " + word : word;
        }
        yield return line;
    }

    private bool IsClosedByNextEvent()
    {
        X11.Event next;
        // Waiting also flushes the requests that Xlib has buffered, which is how the output of
        // Draw reaches the server.
        XNextEvent(_display, &next);
        if (next.Type == Expose)
            Draw();
        // Any mouse button counts, if pressed within the drawn button. The accepted keys are
        // space, Return, Escape and the keypad's Enter.
        return next.Type switch
        {
            ClientMessage => true,
            X11.ButtonPress => _button.Contains(new Vector2(next.X, next.Y)),
            KeyPress => XLookupKeysym(&next, 0) is ' ' or 0xff0d or 0xff1b or 0xff8d,
            _ => false,
        };
    }

    /// <summary>
    /// The pen holds one colour at a time, so each change must come before the shapes that need it.
    /// X places text by its baseline, so the first line stands one line height below the margin.
    /// </summary>
    private void Draw()
    {
        XSetForeground(_display, _pen, Ink);
        for (var i = 0; i < _lines.Count; i++)
            Write(_lines[i], Margin, Margin + (i + 1) * _lineHeight);
        XSetForeground(_display, _pen, Green);
        XFillRectangle(_display, _window, _pen, (int)_button.X, (int)_button.Y, ButtonWidth, ButtonHeight);
        XSetForeground(_display, _pen, White);
        var middle = _button.Center;
        // Half the text's width to the left centres it, and a third of a line downwards makes up
        // for y being the baseline.
        Write(ButtonText, (int)middle.X - ButtonText.Length * _letterWidth / 2, (int)middle.Y + _lineHeight / 3);
    }

    /// <summary>
    /// X wants two bytes for each letter, the high one first, which is big-endian UTF-16. The
    /// length counts these pairs, not bytes.
    /// </summary>
    private void Write(string text, int x, int y) =>
        XDrawString16(_display, _window, _pen, x, y, Encoding.BigEndianUnicode.GetBytes(text), text.Length);

    [DllImport(X11.Library)]
    private static extern nint XDefaultRootWindow(nint display);

    [DllImport(X11.Library)]
    private static extern nint XCreateSimpleWindow(
        nint display,
        nint parent,
        int x,
        int y,
        int width,
        int height,
        int borderWidth,
        nint border,
        nint background
    );

    [DllImport(X11.Library)]
    private static extern nint XCreateGC(nint display, nint window, nint valueMask, nint values);

    [DllImport(X11.Library, CharSet = CharSet.Ansi)]
    private static extern nint XLoadQueryFont(nint display, string name);

    [DllImport(X11.Library)]
    private static extern void XSetFont(nint display, nint pen, nint font);

    [DllImport(X11.Library)]
    private static extern void XSetForeground(nint display, nint pen, nint color);

    [DllImport(X11.Library, CharSet = CharSet.Ansi)]
    private static extern void XStoreName(nint display, nint window, string name);

    [DllImport(X11.Library, CharSet = CharSet.Ansi)]
    private static extern nint XInternAtom(nint display, string name, int onlyIfExists);

    [DllImport(X11.Library)]
    private static extern void XSetWMProtocols(nint display, nint window, nint* protocols, int count);

    [DllImport(X11.Library)]
    private static extern void XSelectInput(nint display, nint window, nint events);

    [DllImport(X11.Library)]
    private static extern void XMapRaised(nint display, nint window);

    [DllImport(X11.Library)]
    private static extern void XNextEvent(nint display, X11.Event* next);

    [DllImport(X11.Library)]
    private static extern nint XLookupKeysym(X11.Event* key, int index);

    [DllImport(X11.Library)]
    private static extern void XFillRectangle(nint display, nint window, nint pen, int x, int y, int width, int height);

    [DllImport(X11.Library)]
    private static extern void XDrawString16(
        nint display,
        nint window,
        nint pen,
        int x,
        int y,
        byte[] text,
        int length
    );

    /// <summary>
    /// Overlays the few needed fields of Xlib's XFontStruct. The offsets hold for 64-bit pointers
    /// and longs.
    /// </summary>
    [StructLayout(LayoutKind.Explicit)]
    private struct FontInfo
    {
        [FieldOffset(8)]
        public nint Id;

        /// <summary>
        /// The advance of the font's widest letter; in a fixed-width font that is the width of them
        /// all.
        /// </summary>
        [FieldOffset(72)]
        public short Width;

        [FieldOffset(88)]
        public int Ascent;
    }
}
