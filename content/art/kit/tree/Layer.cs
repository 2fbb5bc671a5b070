/*
 * Draws its content into a separate canvas layer, so that overlapping parts fade or blend as one
 * picture. The layer is laid down when the restore guard, declared first and so disposed last,
 * ends the scope. It passes no silhouette on, so ink must be applied before a drawing is faded,
 * blurred or tinted.
 */
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>A drawing painted apart, then faded, blurred, tinted or blended as a whole.</summary>
internal sealed class Layer(
    Drawing content,
    double opacity,
    double blur = 0,
    Color tint = default,
    SKBlendMode blend = SKBlendMode.SrcOver
) : Drawing(content.Hash.With(opacity, blur, (uint)tint.ToSkia(), (int)blend))
{
    internal override void Draw(SKCanvas canvas)
    {
        using var restore = new SKAutoCanvasRestore(canvas);
        using var blurring = blur > 0 ? SKImageFilter.CreateBlur((float)blur, (float)blur) : null;
        // The default tint has an alpha of 0 and means none. SrcATop keeps the content's own
        // transparency.
        using var tinting = tint.A > 0 ? SKColorFilter.CreateBlendMode(tint.ToSkia(), SKBlendMode.SrcATop) : null;
        using var paint = new SKPaint
        {
            Color = Alpha(White, opacity).ToSkia(),
            ImageFilter = blurring,
            ColorFilter = tinting,
            BlendMode = blend,
        };
        canvas.SaveLayer(paint);
        content.Draw(canvas);
    }
}
