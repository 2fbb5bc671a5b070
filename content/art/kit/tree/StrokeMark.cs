/*
 * Strokes a path either with its own paint or, for the outline pass of Inking, wider and in one
 * colour. Both ways share the private Draw, so the dashes match.
 */
using Hexhold.Baker;
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>A line along a shape, with round ends and joins; dashed when it has a gap.</summary>
internal sealed class StrokeMark(
    Shape shape,
    Paint paint,
    double width,
    double opacity,
    double dash = 0,
    double gap = 0
) : Drawing(Fingerprint.Of(shape.Data).With(paint.Hash).With(width, opacity, dash, gap))
{
    internal override void Draw(SKCanvas canvas) => Draw(canvas, paint, width);

    internal override void DrawSilhouette(SKCanvas canvas, double extra, Color color)
    {
        // A see-through line is left out, as the dark copy beneath would show through it. Half of
        // the extra width shows on each side.
        if (opacity >= 1)
            Draw(canvas, color, width + extra);
    }

    private void Draw(SKCanvas canvas, Paint linePaint, double lineWidth)
    {
        // Skia draws a stroke of width 0 as a hairline, not as nothing.
        if (lineWidth <= 0)
            return;
        using var path = shape.ToSkia();
        using var pen = linePaint.ToSkia(path, opacity);
        using var dashes = gap > 0 ? SKPathEffect.CreateDash([(float)dash, (float)gap], 0) : null;
        pen.Style = SKPaintStyle.Stroke;
        pen.StrokeWidth = (float)lineWidth;
        pen.StrokeCap = SKStrokeCap.Round;
        pen.StrokeJoin = SKStrokeJoin.Round;
        pen.PathEffect = dashes;
        canvas.DrawPath(path, pen);
    }
}
