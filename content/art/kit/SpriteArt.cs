namespace Hexhold.Art;

/// <summary>One sprite to bake. The first part of its name chooses the atlas.</summary>
/// <param name="Scale">Pixels for each unit of the drawing.</param>
public sealed record SpriteArt(string Name, Frame Frame, Func<Drawing> Draw, double Scale = 1)
{
    public Border Border { get; init; }

    /// <summary>Pixels in one unit of the game's world.</summary>
    public double PixelsPerUnit { get; init; } = 100;

    /// <summary>Keeps the transparent margins, for a sprite that is tiled or stretched over a quad.</summary>
    public bool KeepsMargins { get; init; }

    /// <summary>Takes only what is painted for the sprite's size, so that it fills a box in a window and clicks fit it.</summary>
    public bool ShrinksToFit { get; init; }
}
