namespace Hexhold.Engine;

/// <summary>The keys that the game reads.</summary>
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
}
