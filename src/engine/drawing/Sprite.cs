namespace Hexhold.Engine;

/// <summary>A named part of a texture with a pivot.</summary>
public sealed class Sprite
{
    public required string Name { get; init; }

    public required Texture Texture { get; init; }

    /// <summary>The whole picture in pixels around its pivot, y up.</summary>
    public required Rect Frame { get; init; }

    /// <summary>The part of <see cref="Frame"/> that is not empty, and so is stored.</summary>
    public required Rect Painted { get; init; }

    /// <summary>Where the painted part lies in the texture, from its bottom-left corner. The height can be negative.</summary>
    public required Rect Uv { get; init; }

    /// <summary>The edges that do not stretch when sliced, in pixels.</summary>
    public Padding Border { get; init; }

    /// <summary>How many of its pixels span one unit of the world.</summary>
    public float PixelsPerUnit { get; init; } = 100;

    /// <summary>In pixels.</summary>
    public Vector2 Size => Frame.Size;

    public Vector2 WorldSize => Size / PixelsPerUnit;

    /// <summary>The pivot as a share of the size, from the bottom-left corner.</summary>
    public Vector2 Pivot => -Frame.Min / Size;

    /// <summary>The whole picture around its pivot, in world units.</summary>
    public Bounds Bounds => new((Frame.Center / PixelsPerUnit).ToVector3(), WorldSize.ToVector3());

    public bool HasBorder => Border != default;

    /// <summary>A whole pixel or render texture, with the pivot in the middle.</summary>
    public static Sprite FromTexture(Texture texture, float pixelsPerUnit = 100)
    {
        var size = new Vector2(texture.Width, texture.Height);
        var frame = new Rect(-size / 2, size);
        return new Sprite
        {
            Name = texture.Name,
            Texture = texture,
            Frame = frame,
            Painted = frame,
            Uv = new Rect(0, 0, 1, 1),
            PixelsPerUnit = pixelsPerUnit,
        };
    }

    /// <summary>The same picture about the same origin, without its empty margins.</summary>
    public Sprite Cropped() =>
        new()
        {
            Name = Name,
            Texture = Texture,
            Frame = Painted,
            Painted = Painted,
            Uv = Uv,
            PixelsPerUnit = PixelsPerUnit,
        };

    public override string ToString() => Name;
}
