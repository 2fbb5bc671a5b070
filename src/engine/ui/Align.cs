namespace Hexhold.Engine;

/// <summary>One of the nine places in a rectangle.</summary>
public enum Align
{
    Center,
    TopLeft,
    Top,
    TopRight,
    Left,
    Right,
    BottomLeft,
    Bottom,
    BottomRight,
}
