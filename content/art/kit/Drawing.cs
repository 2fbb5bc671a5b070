using Hexhold.Baker;
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>An immutable vector picture, y down. <c>a + b</c> lays b over a; <see cref="Brushes"/> makes the marks.</summary>
public abstract class Drawing
{
    public static readonly Drawing Empty = new Stack([]);

    private protected Drawing(Fingerprint hash) => Hash = hash;

    /// <summary>Equal for drawings that look alike, which is what lets the baker skip unchanged sprites.</summary>
    internal Fingerprint Hash { get; }

    public static Drawing operator +(Drawing below, Drawing above) => new Stack([below, above]);

    /// <summary>Scaled, turned clockwise by degrees, then moved.</summary>
    public Drawing At(double x, double y, double scale = 1, double angle = 0)
    {
        var (sin, cos) = SinCos(double.DegreesToRadians(angle));
        return Transformed(cos * scale, sin * scale, -sin * scale, cos * scale, x, y);
    }

    public Drawing At(Point place, double scale = 1, double angle = 0) => At(place.X, place.Y, scale, angle);

    public Drawing Scaled(double x, double? y = null) => Transformed(x, 0, 0, y ?? x, 0, 0);

    public Drawing Turned(double degrees) => At(0, 0, 1, degrees);

    /// <summary>Mirrored left to right about the origin.</summary>
    public Drawing Flipped() => Scaled(-1, 1);

    /// <summary>Under the matrix that takes (x, y) to (a·x + c·y + e, b·x + d·y + f).</summary>
    public Drawing Transformed(double a, double b, double c, double d, double e, double f) =>
        new Placement(this, new SKMatrix((float)a, (float)c, (float)e, (float)b, (float)d, (float)f, 0, 0, 1));

    public Drawing Faded(double opacity) => new Layer(this, opacity);

    public Drawing Blurred(double radius, double opacity = 1) => new Layer(this, opacity, radius);

    /// <summary>With every colour mixed towards one; at a share of 1 only the silhouette is left.</summary>
    public Drawing Tinted(Color color, double share = 1) => new Layer(this, 1, tint: Alpha(color, share));

    /// <summary>Rubbed out wherever the eraser has paint.</summary>
    public Drawing Erased(Drawing eraser) => new Layer(this + new Layer(eraser, 1, blend: SKBlendMode.DstOut), 1);

    /// <summary>With a dark silhouette line round every opaque, outlined mark.</summary>
    public Drawing Inked(double width = 1.5, Color? color = null) => new Inking(this, width, color ?? Ink);

    internal abstract void Draw(SKCanvas canvas);

    /// <summary>Draws only the outlines, <paramref name="extra"/> wider and in one colour.</summary>
    internal virtual void DrawSilhouette(SKCanvas canvas, double extra, Color color) { }
}
