/*
 * Draws each character in two weights as a distance field, packs the fields onto one sheet and
 * returns that sheet as a painting along with the glyph table. The packed page comes from the
 * cache when its key is known. Glyph cells count from the sheet's corner, not from the atlas page
 * on which the sheet later lands. The font's heights are read afresh on each run, outside the
 * cached page.
 */
using Hexhold.Art;
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>
/// Bakes both weights of the font into one sheet of distance fields, with a table of their glyphs. The sheet is a sprite
/// of the interface, so that a caption and its button are drawn from the same texture.
/// </summary>
internal static class FontBaker
{
    private const int Em = 48;
    private const int Spread = 10;
    private const int PageWidth = 1024;

    // The last two lines are for players' names in the larger languages of Europe: each letter more costs every start.
    private static readonly string Characters =
        Span(' ', '~')
        + (Span('А', 'я') + "Ёё\u00a0«»›‹…–—×•’“”№°±→∞")
        + (Span('À', 'Ö') + Span('Ø', 'ö') + Span('ø', 'ÿ') + "ЄєІіЇїЎўҐґ")
        + "ĂăĄąĆćČčĎďĐđĘęĚěĞğİıĹĺĽľŁłŃńŇňŐőŒœŔŕŘřŚśŞşŠšŤťŮůŰűŹźŻżŽžȘșȚț";

    public static (Painting Sheet, BakedFile Table) Bake(BakeCache cache)
    {
        var key = Fingerprint.Of(Characters).With(Em, Spread, PageWidth);
        var page = PackedPage.Read(cache.GetOrMake(key, () => PackedPage.Write([Pack()])))[0];
        using var font = InterFont.ExtraBold.Sized(Em);
        var metrics = font.Metrics;
        var heights = BakedFile.Row(-metrics.Ascent, metrics.Descent, Abs(metrics.CapHeight));
        var header = BakedFile.Row("font", Em, Spread, heights);
        var glyphs = page.Sprites.Select(glyph => BakedFile.Row("glyph", glyph.Name, glyph.Cells));
        // The drawing takes the page's key as its hash, so the later stages can recognise the
        // sheet without decoding it.
        var art = new SpriteArt("ui/font", new Frame(0, 0, page.Width, page.Height), () => new Sheet(key, page.Image));
        // Without KeepsMargins the atlas could trim clear edges off the sheet, and the glyph
        // positions in the table would no longer match.
        return (Painting.Of(art with { KeepsMargins = true }), BakedFile.Table("font.tsv", [header, .. glyphs]));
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
        // The height has no practical limit, so a glyph finds a place as long as it is narrower
        // than the page; the null-forgiving operator below relies on that.
        var packer = new SkylinePacker(PageWidth, int.MaxValue);
        // Tallest first for a tighter fit. The extra pixel each way leaves a clear column and row
        // between neighbours, which are pasted without extrusion.
        var placed = glyphs
            .OrderByDescending(glyph => glyph.Box.Height)
            .Select(glyph => (Glyph: glyph, Place: packer.TryPlace(glyph.Box.Size + new SKSizeI(1, 1))!.Value))
            .ToList();
        var page = new Raster(PageWidth, packer.Used.Height);
        List<(string, string)> rows = [];
        foreach (var ((name, field, box, advance), place) in placed)
        {
            page.Paste(field, SKRectI.Create(box.Size), place.X, place.Y, extrusion: 0);
            // The top changes sign because Skia's y grows downwards: a box that starts 40 above
            // the baseline has Top -40 and is written as 40.
            rows.Add((name, BakedFile.Row(place.X, place.Y, box.Width, box.Height, box.Left, -box.Top, advance)));
        }
        return new PackedPage(page.Width, page.Height, Qoi.Encode(page), rows);
    }

    private static Glyph Draw(int weight, char character)
    {
        var font = weight == 0 ? InterFont.ExtraBold : InterFont.SemiBold;
        using var outline = font.Outline(character, Em);
        // The bounds are rounded outwards and widened by the spread, so the field has room to fade
        // to 0. A character without an outline, such as the space, keeps an empty box and no
        // pixels but still gets a row for its advance.
        var box = outline.IsEmpty
            ? SKRectI.Empty
            : SKRectI.Inflate(SKRectI.Ceiling(outline.TightBounds, outwards: true), Spread, Spread);
        // The weight and character code together name the glyph: 'A' in the first weight is 0 and
        // 65.
        var name = BakedFile.Row(weight, (int)character);
        return new Glyph(name, DistanceField.Of(outline, box, Spread), box, font.Advance(character, Em));
    }

    /// <summary>
    /// Both ends are included.
    /// </summary>
    private static string Span(char first, char last) =>
        string.Concat(Enumerable.Range(first, last - first + 1).Select(code => (char)code));

    private sealed class Sheet(Fingerprint key, byte[] image) : Drawing(key)
    {
        internal override void Draw(SKCanvas canvas)
        {
            using var picture = Qoi.Decode(image).ToImage();
            canvas.DrawImage(picture, 0, 0, SKSamplingOptions.Default);
        }
    }

    private sealed record Glyph(string Name, Raster Field, SKRectI Box, float Advance);
}
