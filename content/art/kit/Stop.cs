namespace Hexhold.Art;

/// <summary>A colour of a gradient. Bare colours are spread evenly; (offset, colour) pairs say where they lie.</summary>
public readonly record struct Stop(double? Offset, Color Color)
{
    public static implicit operator Stop(Color color) => new(null, color);

    public static implicit operator Stop(string hex) => new(null, hex);

    public static implicit operator Stop((double Offset, Color Color) pair) => new(pair.Offset, pair.Color);
}
