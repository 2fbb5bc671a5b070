using Hexhold.Baker;
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>Drawings laid over each other, the first at the bottom.</summary>
internal sealed class Stack(Drawing[] layers)
    : Drawing(layers.Aggregate(Fingerprint.Of(nameof(Stack)), (hash, layer) => hash.With(layer.Hash)))
{
    private Drawing[] Layers => layers;

    internal override void Draw(SKCanvas canvas)
    {
        foreach (var layer in Flattened())
            layer.Draw(canvas);
    }

    internal override void DrawSilhouette(SKCanvas canvas, double extra, Color color)
    {
        foreach (var layer in Flattened())
            layer.DrawSilhouette(canvas, extra, color);
    }

    // A loop of += nests as deep as it is long, which is too deep for recursion.
    private IEnumerable<Drawing> Flattened()
    {
        var pending = new Stack<Drawing>([this]);
        while (pending.TryPop(out var next))
        {
            if (next is not Stack stack)
            {
                yield return next;
                continue;
            }
            for (var i = stack.Layers.Length - 1; i >= 0; i--)
                pending.Push(stack.Layers[i]);
        }
    }
}
