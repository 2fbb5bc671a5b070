namespace Hexhold.Engine;

/// <summary>This frame's mouse and keys. The left button is also touch 0, up to and including the frame of release.</summary>
public static class Input
{
    // Five clicks. Whoever clicks faster than a slow machine draws would otherwise be heard long after he has stopped.
    private const int MostButtonChanges = 10;

    // One change of the button is shown per frame, so that even the quickest click has a press and a release.
    private static readonly Queue<(bool IsDown, Vector2 Position)> _buttonChanges = [];

    private static Vector2 _nextPosition;
    private static float _nextWheel;
    private static Key _nextKeys;
    private static Key _keys;
    private static Key _heldNow;
    private static Key _heldBefore;
    private static string _nextText = "";
    private static bool _isButtonDown;
    private static Vector2? _withheldAt;

    /// <summary>A screen point.</summary>
    public static Vector2 MousePosition { get; private set; }

    /// <summary>How far the mouse moved since the last frame; zero in the frame of a press.</summary>
    public static Vector2 MouseDelta { get; private set; }

    /// <summary>Whether the button went down in this frame.</summary>
    public static bool MouseDown { get; private set; }

    public static bool MouseHeld { get; private set; }

    /// <summary>Whether the button came up in this frame.</summary>
    public static bool MouseUp { get; private set; }

    /// <summary>Notches turned in this frame; away from the player is positive.</summary>
    public static float Wheel { get; private set; }

    /// <summary>The characters typed in this frame.</summary>
    public static string TypedText { get; private set; } = "";

    /// <summary>Kept for the game's sake: a mouse is only ever one finger.</summary>
    public static bool MultiTouchEnabled { get; set; }

    /// <summary>Whether the left Control key is down. The host sets it.</summary>
    public static bool ControlHeld { get; set; }

    /// <summary>The keys that are down, of those that can be held. The host sets it.</summary>
    public static Key HeldKeys { get; set; }

    /// <summary>The mouse counts as one touch from its press to its release.</summary>
    public static int TouchCount => MouseHeld || MouseUp ? 1 : 0;

    /// <summary>Whether a press that was withheld begins in this frame.</summary>
    internal static bool IsBelatedPress { get; private set; }

    /// <summary>Whether any key went down or was typed in this frame.</summary>
    public static bool AnyKeyDown => _keys != Key.None || TypedText.Length > 0;

    public static Touch GetTouch(int index)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, TouchCount);
        var phase =
            MouseDown ? TouchPhase.Began
            : MouseUp ? TouchPhase.Ended
            : MouseDelta == Vector2.Zero ? TouchPhase.Stationary
            : TouchPhase.Moved;
        return new Touch(0, MousePosition, MouseDelta, phase);
    }

    public static bool KeyHeld(Key key) => (HeldKeys & key) != 0;

    public static bool KeyDown(Key key) => ((_keys | (_heldNow & ~_heldBefore)) & key) != 0;

    /// <summary>Whether a held key came up in this frame.</summary>
    public static bool KeyUp(Key key) => (_heldBefore & ~_heldNow & key) != 0;

    /// <summary>For the host: the mouse is at this screen point.</summary>
    public static void ReportMove(Vector2 position) => _nextPosition = position;

    /// <summary>For the host: the left button changed, where the mouse was last reported.</summary>
    public static void ReportButton(bool isDown)
    {
        _buttonChanges.Enqueue((isDown, _nextPosition));
        if (_buttonChanges.Count <= MostButtonChanges || !_buttonChanges.Peek().IsDown)
            return;
        _buttonChanges.Dequeue();
        _buttonChanges.Dequeue();
    }

    /// <summary>For the host.</summary>
    public static void ReportWheel(float notches) => _nextWheel += notches;

    /// <summary>For the host.</summary>
    public static void ReportKey(Key key) => _nextKeys |= key;

    /// <summary>For the host.</summary>
    public static void ReportText(string text) => _nextText += text;

    /// <summary>Hides the press that began in this frame. Once it moves it is a drag after all, and begins then.</summary>
    internal static void WithholdPress()
    {
        _withheldAt = MousePosition;
        MouseDown = MouseHeld = false;
    }

    internal static void BeginFrame()
    {
        var (isDown, position) = _buttonChanges.TryDequeue(out var change) ? change : (_isButtonDown, _nextPosition);
        (_isButtonDown, IsBelatedPress) = (isDown, false);
        if (_withheldAt is { } place)
        {
            IsBelatedPress = isDown && Vector2.Distance(position, place) >= Pointer.DragThreshold;
            (isDown, position) = (IsBelatedPress, IsBelatedPress ? place : position);
            if (IsBelatedPress || !_isButtonDown)
                _withheldAt = null;
        }
        (MouseDown, MouseUp, MouseHeld) = (isDown && !MouseHeld, !isDown && MouseHeld, isDown);
        (MouseDelta, MousePosition) = (MouseDown ? Vector2.Zero : position - MousePosition, position);
        (_heldBefore, _heldNow) = (_heldNow, HeldKeys);
        (Wheel, _keys, TypedText) = (_nextWheel, _nextKeys, _nextText);
        (_nextWheel, _nextKeys, _nextText) = (0, Key.None, "");
    }

    internal static void Reset()
    {
        _buttonChanges.Clear();
        (_isButtonDown, _withheldAt) = (false, null);
        HeldKeys = _heldNow = Key.None;
        (_nextPosition, _nextWheel, _nextKeys, _nextText, MouseHeld) = (Vector2.Zero, 0, Key.None, "", false);
        BeginFrame();
    }
}
