/*
 * Holds one colour or a list of gradient stops behind a single type, so that marks need not know
 * which they paint with. The conversions and the Linear and Radial factories go through the
 * private constructor, which also works out the hash. Nothing reaches Skia until a mark calls
 * ToSkia with its own path, as a gradient is fitted to that path's bounds.
 */
using Hexhold.Baker;
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>A colour, or a gradient laid over the bounding box (0 to 1 on both axes) of whatever it paints.</summary>
public sealed class Paint
{
    private readonly Stop[] _stops;
    private readonly Point _from;
    private readonly Point _to;
    private readonly double _radius;

    private Paint(Stop[] stops, Point from = default, Point to = default, double radius = 0)
    {
        (_stops, _from, _to, _radius) = (stops, from, to, radius);
        Hash = Fingerprint.Of(from.X, from.Y, to.X, to.Y, radius);
        // A bare stop is hashed with an offset of -1, which keeps it apart from one placed at 0.
        foreach (var stop in stops)
            Hash = Hash.With(stop.Offset ?? -1, (uint)stop.Color.ToSkia());
    }

    /// <summary>The middle colour, from which outlines are derived.</summary>
    public Color Base => _stops[_stops.Length / 2].Color;

    internal Fingerprint Hash { get; }

    public static implicit operator Paint(Color color) => new([color]);

    public static implicit operator Paint(string hex) => new([hex]);

    internal static Paint Linear(Point from, Point to, Stop[] stops) => new(stops, from, to);

    internal static Paint Radial(Point centre, double radius, Stop[] stops) => new(stops, centre, radius: radius);

    /// <summary>
    /// The caller owns the result and must dispose it.
    /// </summary>
    internal SKPaint ToSkia(SKPath path, double opacity)
    {
        var paint = new SKPaint { IsAntialias = true };
        // Under a gradient the shader gives the colours and the paint only its alpha, so white
        // serves to carry the opacity.
        var color = _stops.Length == 1 ? Base.ToSkia() : SKColors.White;
        paint.Color = color.WithAlpha((byte)Round(color.Alpha * Clamp(opacity, 0, 1)));
        if (_stops.Length > 1)
        {
            using var gradient = Gradient(path.TightBounds);
            paint.Shader = gradient;
        }
        return paint;
    }

    private SKShader Gradient(SKRect box)
    {
        const SKShaderTileMode clamp = SKShaderTileMode.Clamp;
        var colors = Array.ConvertAll(_stops, stop => stop.Color.ToSkia());
        var offsets = _stops.Select((stop, i) => (float)(stop.Offset ?? i / (_stops.Length - 1.0))).ToArray();
        // The floor of .01 keeps the matrix invertible for a path without height or width, such as
        // a level line.
        var toBox = SKMatrix.CreateScaleTranslation(Max(box.Width, .01f), Max(box.Height, .01f), box.Left, box.Top);
        var from = new SKPoint((float)_from.X, (float)_from.Y);
        var to = new SKPoint((float)_to.X, (float)_to.Y);
        return _radius > 0
            ? SKShader.CreateRadialGradient(from, (float)_radius, colors, offsets, clamp, toBox)
            : SKShader.CreateLinearGradient(from, to, colors, offsets, clamp, toBox);
    }
}
