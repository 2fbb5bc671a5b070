namespace Hexhold.Art;

/// <summary>The part of a drawing that becomes a sprite, and the sprite's pivot, in the drawing's own units.</summary>
public readonly record struct Frame(double Left, double Top, double Width, double Height, Point Pivot = default)
{
    /// <summary>Round the origin, which is the pivot.</summary>
    public static Frame Centred(double width, double height) => new(-width / 2, -height / 2, width, height);

    /// <summary>For something that stands on the origin, which is the pivot.</summary>
    public static Frame Standing(double width, double above, double below) =>
        new(-width / 2, -above, width, above + below);

    /// <summary>Right of and below the origin, with the pivot in the middle.</summary>
    public static Frame FromCorner(double width, double height) => new(0, 0, width, height, (width / 2, height / 2));
}
