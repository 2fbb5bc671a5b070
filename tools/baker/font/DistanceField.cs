/*
 * Cuts an outline into short straight pieces and gives each pixel its distance to the nearest one,
 * positive inside and negative outside. Every pixel is compared with every piece, so the cost
 * grows with the box's area times the outline's length.
 */
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>An outline as a signed distance field, which the game can draw sharp at any size and with any outline.</summary>
internal static class DistanceField
{
    private const float SampleStep = .25f;

    /// <summary>128 on the outline, 255 at <paramref name="spread"/> inside and 0 as far outside, in every channel.</summary>
    public static Raster Of(SKPath outline, SKRectI box, int spread)
    {
        var edge = Trace(outline);
        var field = new Raster(box.Width, box.Height);
        for (var i = 0; i < field.Pixels.Length; i++)
        {
            // Measured at the pixel's centre, in the outline's own coordinates.
            var point = new Vector2(box.Left + i % box.Width + .5f, box.Top + i / box.Width + .5f);
            var distance = DistanceTo(edge, point) * (outline.Contains(point.X, point.Y) ? 1 : -1);
            // With a spread of 10, a point 5 inside gives 191.75, rounded to 192; the
            // multiplication copies that byte into all four channels.
            field.Pixels[i] = (uint)Clamp(Round(128 + distance * 127.5 / spread), 0, 255) * 0x01010101;
        }
        return field;
    }

    private static List<(Vector2 From, Vector2 Along)> Trace(SKPath outline)
    {
        List<(Vector2 From, Vector2 Along)> edge = [];
        using var measure = new SKPathMeasure(outline, forceClosed: true);
        do
        {
            // Rounding up keeps each piece within SampleStep along the curve.
            var steps = (int)Ceiling(measure.Length / SampleStep);
            Vector2 At(int step) => measure.GetPosition(measure.Length * step / steps);
            for (var step = 0; step < steps; step++)
                edge.Add((At(step), At(step + 1) - At(step)));
        } while (measure.NextContour());
        return edge;
    }

    private static float DistanceTo(List<(Vector2 From, Vector2 Along)> edge, Vector2 point)
    {
        var nearest = float.MaxValue;
        foreach (var (from, along) in edge)
        {
            // The clamp holds the nearest point between the piece's ends, and the tiny floor
            // avoids dividing by zero when a piece has no length.
            var share = Clamp(Vector2.Dot(point - from, along) / Max(along.LengthSquared(), 1e-9f), 0, 1);
            nearest = Min(nearest, Vector2.DistanceSquared(point, from + along * share));
        }
        return MathF.Sqrt(nearest);
    }
}
