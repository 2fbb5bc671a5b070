using Raylib_cs;

namespace Hexhold.Desktop;

/// <summary>The native window: it shows the virtual screen letterboxed and reports mouse, keys and focus to the engine.</summary>
public sealed class GameWindow : IDisposable
{
    public const int FirstWidth = 1280;
    public const int FirstHeight = 720;

    private const float ShareOfMonitor = 0.85f;

    /// <summary>What a renderer puts next to the first textures: padding of their rows, and its own pictures.</summary>
    private const int RoomToSpare = 32 << 20;

    private readonly DrawList _frame = new();
    private readonly QuadDevice _device;
    private readonly X11Buttons? _buttons;
    private bool _isButtonDown;
    private bool _showsHand;
    private bool _isPictureWaiting;
    private string _clipboard = "";

    /// <param name="isForPlay">
    /// A player's window waits for the monitor's refresh and suits its size and density. Any other keeps the first
    /// size in pixels, so that pictures and timings compare.
    /// </param>
    public GameWindow(bool isForPlay = true)
    {
        Raylib.SetConfigFlags(
            ConfigFlags.ResizableWindow
                | ConfigFlags.AlwaysRunWindow
                | (isForPlay ? ConfigFlags.VSyncHint : 0)
                | (isForPlay && OperatingSystem.IsMacOS() ? ConfigFlags.HighDpiWindow : 0)
        );
        WindowFailure.Watch(isForPlay ? Notice.Show : Console.Error.WriteLine);
        Raylib.InitWindow(FirstWidth, FirstHeight, "Hexhold");
        WindowFailure.StopWatching();
        SoftwareRenderer.Find();
        NativeHeap.KeepFrameMemory();
        Raylib.SetWindowMinSize(FirstWidth / 2, FirstHeight / 2);
        if (isForPlay)
            SuitMonitor();
        Raylib.SetExitKey(KeyboardKey.Null);
        var icon = Raylib.LoadImage(NativePath.Of(Content.PathOf("baked/icon.png")));
        Raylib.SetWindowIcon(icon);
        Raylib.UnloadImage(icon);
        _device = new QuadDevice();
        _buttons = X11Buttons.TryAttach();
        Graphics.Captures = [];
    }

    /// <summary>Ask this first: opening a window without a display ends the process.</summary>
    public static bool HasDisplay => !OperatingSystem.IsLinux() || X11Buttons.CanOpenDisplay();

    public bool IsCloseRequested => Raylib.WindowShouldClose();

    /// <summary>Whether <see cref="ReadInput"/> last found the mouse, its wheel, a button or a key in use.</summary>
    public bool IsInUse { get; private set; }

    /// <summary>The draw calls of the last frame.</summary>
    public int DrawCalls => _frame.Batches.Length;

    /// <summary>Opens the window while other cores read the game's content: each takes about as long as the other.</summary>
    public static GameWindow OpenForGame(bool isForPlay = true)
    {
        var reading = Task.Run(() =>
        {
            PackedFiles.Check();
            foreach (var page in App.GameStart.FirstPages)
                DecodedPages.Begin(page);
            App.GameStart.ReadContent();
        });
        var window = new GameWindow(isForPlay);
        try
        {
            reading.GetAwaiter().GetResult();
        }
        catch
        {
            window.Dispose();
            throw;
        }
        var room = App.GameStart.FirstPages.Sum(page => page.Width * page.Height * sizeof(uint));
        NativeHeap.MakeRoom(room + RoomToSpare);
        return window;
    }

    /// <summary>Where the virtual screen lies in a surface of that size, y up.</summary>
    public static Rect Letterbox(Vector2 surface)
    {
        var size = Vector2.Round(Screen.Size * MathF.Min(surface.X / Screen.Width, surface.Y / Screen.Height));
        return new Rect(Vector2.Round((surface - size) / 2), size);
    }

    /// <summary>The size at which the window opens: most of the monitor, with room left for panels and a title bar.</summary>
    public static Vector2 FirstSizeOn(Vector2 monitor) => Letterbox(monitor * ShareOfMonitor).Size;

    /// <summary>Reports what the player did since the last call.</summary>
    public void ReadInput()
    {
        var seen = _buttons?.Peek();
        Raylib.PollInputEvents();
        var taps = seen?.ToArray() ?? WindowsMessages.TakeTaps();
        foreach (var (isDown, position) in taps)
            ReportMouse(position, isDown);
        ReportMouse(Raylib.GetMousePosition(), Raylib.IsMouseButtonDown(MouseButton.Left));
        Input.ReportWheel(Raylib.GetMouseWheelMove());
        IsInUse =
            ReadKeys()
            || _isButtonDown
            || taps.Length > 0
            || Raylib.GetMouseDelta() != Vector2.Zero
            || Raylib.GetMouseWheelMove() != 0;

        var isMinimised = Raylib.IsWindowMinimized();
        Application.SetFocused(Raylib.IsWindowFocused() && !isMinimised);
        Application.SetPaused(isMinimised);
        if (_clipboard != Application.Clipboard)
            Raylib.SetClipboardText(_clipboard = Application.Clipboard);
    }

    /// <summary>Presents the last picture, if it still waits for that, and draws the engine's present frame.</summary>
    public void Draw()
    {
        // The last picture may still be in work, so what needs no OpenGL comes first.
        Graphics.Draw(_frame);
        Present();
        while (Graphics.Captures!.TryDequeue(out var capture))
            _device.DrawInto(capture.Target, capture.List);
        _device.DrawToWindow(_frame, new Vector2(Raylib.GetRenderWidth(), Raylib.GetRenderHeight()));
        SoftwareRenderer.BeginPainting();
        _isPictureWaiting = true;

        var showsHand = Engine.Pointer.HoveredControl is { Interactable: true };
        if (showsHand != _showsHand)
            Raylib.SetMouseCursor((_showsHand = showsHand) ? MouseCursor.PointingHand : MouseCursor.Default);
    }

    /// <summary>Shows what was drawn, once it is painted.</summary>
    public void Present()
    {
        if (_isPictureWaiting)
            Raylib.SwapScreenBuffer();
        _isPictureWaiting = false;
    }

    /// <summary>Presents the picture if it is painted within that time. Otherwise the game can take its next step meanwhile.</summary>
    public void PresentWithin(TimeSpan time)
    {
        if (_isPictureWaiting && SoftwareRenderer.IsPaintedWithin(time))
            Present();
    }

    /// <summary>Shows a minimised window again.</summary>
    public void Restore()
    {
        if (Raylib.IsWindowMinimized())
            Raylib.RestoreWindow();
    }

    /// <summary>Writes what was drawn and not yet presented to a PNG file.</summary>
    public void SavePicture(string path)
    {
        var picture = Raylib.LoadImageFromScreen();
        Raylib.ExportImage(picture, path);
        Raylib.UnloadImage(picture);
    }

    public void Dispose()
    {
        Graphics.Captures = null;
        Raylib.CloseWindow();
    }

    private static void SuitMonitor()
    {
        var index = Raylib.GetCurrentMonitor();
        var monitor = new Vector2(Raylib.GetMonitorWidth(index), Raylib.GetMonitorHeight(index));
        if (monitor.X < FirstWidth / 2 || monitor.Y < FirstHeight / 2)
            return;
        var size = FirstSizeOn(monitor);
        var corner = Raylib.GetMonitorPosition(index) + (monitor - size) / 2;
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        Raylib.SetWindowPosition((int)corner.X, (int)corner.Y);
    }

    private static Key Held(KeyboardKey physical, Key key) => Raylib.IsKeyDown(physical) ? key : Key.None;

    private static Key Held(MouseButton button, Key key) => Raylib.IsMouseButtonDown(button) ? key : Key.None;

    /// <summary>Reports the keys, and tells whether there were any, of use to the game or not.</summary>
    private static bool ReadKeys()
    {
        var isAnyPressed = false;
        for (var key = Raylib.GetKeyPressed(); key != 0; key = Raylib.GetKeyPressed())
        {
            isAnyPressed = true;
            Input.ReportKey(
                (KeyboardKey)key switch
                {
                    KeyboardKey.Escape => Key.Escape,
                    KeyboardKey.Enter or KeyboardKey.KpEnter => Key.Enter,
                    KeyboardKey.Backspace => Key.Backspace,
                    _ => Key.None,
                }
            );
        }
        Input.HeldKeys =
            Held(KeyboardKey.W, Key.W)
            | Held(KeyboardKey.A, Key.A)
            | Held(KeyboardKey.S, Key.S)
            | Held(KeyboardKey.D, Key.D)
            | Held(KeyboardKey.Space, Key.Space)
            | Held(KeyboardKey.One, Key.Digit1)
            | Held(KeyboardKey.Two, Key.Digit2)
            | Held(KeyboardKey.Three, Key.Digit3)
            | Held(KeyboardKey.R, Key.R)
            | Held(MouseButton.Right, Key.RightButton)
            | Held(MouseButton.Middle, Key.MiddleButton);
        Input.ControlHeld = Raylib.IsKeyDown(KeyboardKey.LeftControl);
        if (Raylib.IsKeyPressedRepeat(KeyboardKey.Backspace))
            Input.ReportKey(Key.Backspace);
        for (var character = Raylib.GetCharPressed(); character != 0; character = Raylib.GetCharPressed())
            Input.ReportText(char.ConvertFromUtf32(character));
        return isAnyPressed || Input.HeldKeys != Key.None;
    }

    private void ReportMouse(Vector2 inWindow, bool isDown)
    {
        var window = Vector2.Max(new Vector2(Raylib.GetScreenWidth(), Raylib.GetScreenHeight()), new Vector2(16));
        var shown = Letterbox(window);
        Input.ReportMove((inWindow.WithY(window.Y - inWindow.Y) - shown.Min) / shown.Size * Screen.Size);
        if (isDown != _isButtonDown)
            Input.ReportButton(_isButtonDown = isDown);
    }
}
