/*
 * Keeps the lower outline of the filled area as steps sorted by X, each reaching to the next step
 * or the page's edge. TryPlace tests a rectangle's left side at each step, and Take raises the
 * outline under the chosen place.
 */
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>Fills one page with rectangles, each as near the top as it fits.</summary>
internal sealed class SkylinePacker(int width, int height)
{
    private readonly List<(int X, int Y)> _skyline = [(0, 0)];

    /// <summary>The part of the page that is taken.</summary>
    public SKSizeI Used { get; private set; }

    public SKPointI? TryPlace(SKSizeI size)
    {
        SKPointI? best = null;
        for (var i = 0; i < _skyline.Count && _skyline[i].X + size.Width <= width; i++)
        {
            var y = 0;
            for (var j = i; j < _skyline.Count && _skyline[j].X < _skyline[i].X + size.Width; j++)
                y = Max(y, _skyline[j].Y);
            // The strict comparison keeps the leftmost of equally high places.
            if (y + size.Height <= height && (best is null || y < best.Value.Y))
                best = new SKPointI(_skyline[i].X, y);
        }
        if (best is { } place)
            Take(SKRectI.Create(place, size));
        return best;
    }

    private void Take(SKRectI area)
    {
        // Read before the steps go, as it is the height that resumes right of the area: a 10 by 5
        // rectangle on an empty page leaves (0, 5) and (10, 0).
        var after = _skyline.FindLast(step => step.X <= area.Right).Y;
        var first = _skyline.FindIndex(step => step.X == area.Left);
        _skyline.RemoveAll(step => step.X >= area.Left && step.X <= area.Right);
        _skyline.InsertRange(first, [(area.Left, area.Bottom), (area.Right, after)]);
        Used = new SKSizeI(Max(Used.Width, area.Right), Max(Used.Height, area.Bottom));
    }
}
