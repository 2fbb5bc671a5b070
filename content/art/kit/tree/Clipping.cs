using SkiaSharp;

namespace Hexhold.Art;

/// <summary>The part of a drawing that lies inside a shape.</summary>
internal sealed class Clipping(Shape shape, Drawing content) : Drawing(content.Hash.With(shape.Data))
{
    internal override void Draw(SKCanvas canvas)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        using var path = shape.ToSkia();
        canvas.ClipPath(path, antialias: true);
        content.Draw(canvas);
    }
}
