using SkiaSharp;

namespace Hexhold.Art;

/// <summary>A colour. "#rgb" and "#rrggbb" convert to one.</summary>
public readonly record struct Color(byte R, byte G, byte B, byte A = 255)
{
    public static implicit operator Color(string hex)
    {
        var parsed = SKColor.Parse(hex);
        return new Color(parsed.Red, parsed.Green, parsed.Blue);
    }

    internal SKColor ToSkia() => new(R, G, B, A);
}
