using SkiaSharp;

namespace Hexhold.Art;

/// <summary>An outline, held as SVG path data. A string converts to one, and <c>+</c> joins two.</summary>
public readonly record struct Shape(string Data)
{
    public static implicit operator Shape(string data) => new(data);

    public static Shape operator +(Shape a, Shape b) => new(a.Data + b.Data);

    public override string ToString() => Data;

    internal SKPath ToSkia() =>
        SKPath.ParseSvgPathData(Data ?? "") ?? throw new FormatException($"Not valid path data: {Data}");
}
