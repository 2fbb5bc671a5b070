/*
 * Turns a sprite's description into a drawing first and into pixels only on demand. Of runs the
 * art's Draw, Rasterise replays the resulting drawing on a canvas, and the overload with a cache
 * does so only when PixelsHash has no entry yet. Both stages run inside Naming, so a failure names
 * its sprite.
 */
using Hexhold.Art;
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>A sprite whose drawing has been made, but not yet turned into pixels.</summary>
internal sealed record Painting(SpriteArt Art, Drawing Drawing)
{
    public int Width => (int)Round(Art.Frame.Width * Art.Scale);

    public int Height => (int)Round(Art.Frame.Height * Art.Scale);

    /// <summary>In pixels from the top-left corner.</summary>
    public Point Pivot => (Art.Frame.Pivot - (Art.Frame.Left, Art.Frame.Top)) * Art.Scale;

    public Fingerprint PixelsHash => Drawing.Hash.With(Art.Frame.Left, Art.Frame.Top, Width, Height, Art.Scale);

    /// <summary>
    /// Shifting the hash by 33 leaves 31 bits, so the cast to int never goes negative. The seed
    /// comes from the name alone, so renaming a sprite changes it.
    /// </summary>
    public static Painting Of(SpriteArt art) =>
        new(art, Naming(art, () => Seeded((int)(Fingerprint.Of(art.Name).Value >> 33), art.Draw)));

    /// <summary>Every painter's sprites whose names start with one of the prefixes, in the painters' order.</summary>
    public static List<Painting> PaintAll(params string[] prefixes)
    {
        var all = Bakery.FindAll<IPainter>().SelectMany(painter => painter.Sprites()).ToList();
        // Checked before the prefixes filter, so a clash stops the run even when neither twin is
        // wanted.
        if (all.CountBy(art => art.Name).FirstOrDefault(name => name.Value > 1).Key is { } twin)
            throw new InvalidOperationException($"Two sprites are named {twin}.");
        var wanted = all.FindAll(art => prefixes.Any(prefix => art.Name.StartsWith(prefix, StringComparison.Ordinal)));
        return [.. wanted.AsParallel().AsOrdered().Select(Of)];
    }

    public Raster Rasterise(BakeCache cache) => Qoi.Decode(cache.GetOrMake(PixelsHash, () => Qoi.Encode(Rasterise())));

    public Raster Rasterise() => Naming(Art, () => Raster.Drawn(Width, Height, Draw));

    private void Draw(SKCanvas canvas)
    {
        // Skia applies the later call to points first: at scale 2 with Left -10, x = -10 moves to
        // 0 and x = 0 to 20.
        canvas.Scale((float)Art.Scale);
        canvas.Translate((float)-Art.Frame.Left, (float)-Art.Frame.Top);
        Drawing.Draw(canvas);
    }

    private static T Naming<T>(SpriteArt art, Func<T> work)
    {
        try
        {
            return work();
        }
        catch (Exception cause)
        {
            throw new InvalidOperationException($"Could not paint {art.Name}.", cause);
        }
    }
}
