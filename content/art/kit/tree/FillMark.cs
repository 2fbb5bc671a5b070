/*
 * Fills a path with a brush fitted to it; it has no silhouette of its own, so Inked adds no line
 * round a bare fill.
 */
using Hexhold.Baker;
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>The inside of a shape.</summary>
internal sealed class FillMark(Shape shape, Paint paint, double opacity)
    : Drawing(Fingerprint.Of(shape.Data).With(paint.Hash).With(opacity))
{
    internal override void Draw(SKCanvas canvas)
    {
        using var path = shape.ToSkia();
        using var brush = paint.ToSkia(path, opacity);
        canvas.DrawPath(path, brush);
    }
}
