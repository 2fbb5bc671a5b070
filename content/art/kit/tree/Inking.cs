using SkiaSharp;

namespace Hexhold.Art;

/// <summary>A drawing over a copy of itself with fat dark lines, of which only the silhouette shows.</summary>
internal sealed class Inking(Drawing content, double width, Color ink)
    : Drawing(content.Hash.With(width, (uint)ink.ToSkia()))
{
    internal override void Draw(SKCanvas canvas)
    {
        content.DrawSilhouette(canvas, width, ink);
        content.Draw(canvas);
    }

    internal override void DrawSilhouette(SKCanvas canvas, double extra, Color color) =>
        content.DrawSilhouette(canvas, width + extra, color);
}
