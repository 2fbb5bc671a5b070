namespace Hexhold.Engine;

/// <summary>The keys that the game and its tools read, and the mouse's other buttons.</summary>
[Flags]
public enum Key
{
    None = 0,
    Escape = 1,
    Enter = 2,
    Backspace = 4,
    W = 8,
    A = 16,
    S = 32,
    D = 64,
    Space = 1 << 7,
    Digit1 = 1 << 8,
    Digit2 = 1 << 9,
    Digit3 = 1 << 10,
    R = 1 << 11,
    RightButton = 1 << 12,
    MiddleButton = 1 << 13,
}
