using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>Bakes both weights of the font into one page of distance fields, with a table of their glyphs.</summary>
internal static class FontBaker
{
    private const int Em = 48;
    private const int Spread = 10;
    private const int PageWidth = 1024;

    private static readonly string Characters = Span(' ', '~') + Span('А', 'я') + "Ёё\u00a0«»›‹…–—×•’“”№°±→∞";

    public static List<BakedFile> Bake(BakeCache cache)
    {
        var key = Fingerprint.Of(Characters).With(Em, Spread, PageWidth);
        var page = PackedPage.Read(cache.GetOrMake(key, () => PackedPage.Write([Pack()])))[0];
        using var font = InterFont.ExtraBold.Sized(Em);
        var metrics = font.Metrics;
        var heights = BakedFile.Row(-metrics.Ascent, metrics.Descent, Abs(metrics.CapHeight));
        var header = BakedFile.Row("font", Em, Spread, heights, page.Width, page.Height);
        var glyphs = page.Sprites.Select(glyph => BakedFile.Row("glyph", glyph.Name, glyph.Cells));
        return [new BakedFile("font.qoi", page.Image), BakedFile.Table("font.tsv", [header, .. glyphs])];
    }

    private static PackedPage Pack()
    {
        var glyphs = Enumerable
            .Range(0, 2)
            .SelectMany(weight => Characters.Select(character => (weight, character)))
            .AsParallel()
            .AsOrdered()
            .Select(glyph => Draw(glyph.weight, glyph.character))
            .ToList();
        var packer = new SkylinePacker(PageWidth, int.MaxValue);
        var placed = glyphs
            .OrderByDescending(glyph => glyph.Box.Height)
            .Select(glyph => (Glyph: glyph, Place: packer.TryPlace(glyph.Box.Size + new SKSizeI(1, 1))!.Value))
            .ToList();
        var page = new Raster(PageWidth, packer.Used.Height);
        List<(string, string)> rows = [];
        foreach (var ((name, field, box, advance), place) in placed)
        {
            page.Paste(field, SKRectI.Create(box.Size), place.X, place.Y, extrusion: 0);
            rows.Add((name, BakedFile.Row(place.X, place.Y, box.Width, box.Height, box.Left, -box.Top, advance)));
        }
        return new PackedPage(page.Width, page.Height, Qoi.Encode(page), rows);
    }

    private static Glyph Draw(int weight, char character)
    {
        var font = weight == 0 ? InterFont.ExtraBold : InterFont.SemiBold;
        using var outline = font.Outline(character, Em);
        var box = outline.IsEmpty
            ? SKRectI.Empty
            : SKRectI.Inflate(SKRectI.Ceiling(outline.TightBounds, outwards: true), Spread, Spread);
        var name = BakedFile.Row(weight, (int)character);
        return new Glyph(name, DistanceField.Of(outline, box, Spread), box, font.Advance(character, Em));
    }

    private static string Span(char first, char last) =>
        string.Concat(Enumerable.Range(first, last - first + 1).Select(code => (char)code));

    private sealed record Glyph(string Name, Raster Field, SKRectI Box, float Advance);
}
