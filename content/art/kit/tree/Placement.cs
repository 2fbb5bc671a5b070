/*
 * Applies a matrix to the canvas while its content draws, and restores the canvas afterwards, so
 * nested placements multiply. The outline pass does the same but also corrects the line's width.
 */
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>A drawing moved, turned, scaled or skewed.</summary>
internal sealed class Placement(Drawing content, SKMatrix matrix)
    : Drawing(content.Hash.With(matrix.ScaleX, matrix.SkewY, matrix.SkewX, matrix.ScaleY, matrix.TransX, matrix.TransY))
{
    internal override void Draw(SKCanvas canvas)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Concat(matrix);
        content.Draw(canvas);
    }

    internal override void DrawSilhouette(SKCanvas canvas, double extra, Color color)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        canvas.Concat(matrix);
        // An enlarged part keeps the line of the whole.
        var scale = Sqrt(Abs(matrix.ScaleX * matrix.ScaleY - matrix.SkewX * matrix.SkewY));
        // At a scale of 2, an extra of 1.5 is passed on as .75 and comes out as 1.5 again. Below 1
        // it shrinks with the part.
        content.DrawSilhouette(canvas, extra / Max(1, scale), color);
    }
}
