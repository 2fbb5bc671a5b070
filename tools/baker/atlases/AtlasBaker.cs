/*
 * Sorts sprites by name, groups them by atlas and turns each group into one or more page images
 * plus rows for a shared table. PagesOf asks the cache first; only on a miss does Pack rasterise
 * the sprites, cut them into pieces and call FillPage until no piece waits. Sprites with equal
 * pixels become one piece with several table rows. Page numbers restart in each atlas, while the
 * index in the table runs on through all of them.
 */
using SkiaSharp;

namespace Hexhold.Baker;

/// <summary>Packs sprites into pages and writes the table that tells the engine where each one lies.</summary>
internal static class AtlasBaker
{
    private const int LargestPage = 4096;

    /// <summary>The pages, then the table.</summary>
    public static List<BakedFile> Bake(IEnumerable<Painting> paintings, BakeCache cache)
    {
        // Ordinal order makes the packing independent of the order in which paintings arrive.
        // Grouping works because Atlas is a record: two made for the same name compare equal.
        var atlases = paintings
            .OrderBy(painting => painting.Art.Name, StringComparer.Ordinal)
            .GroupBy(painting => Atlas.Of(painting.Art.Name))
            .ToList()
            .AsParallel()
            .AsOrdered()
            .Select(group => (Atlas: group.Key, Pages: PagesOf(group.Key, [.. group], cache)));
        List<BakedFile> files = [];
        List<string> pageRows = [];
        List<string> spriteRows = [];
        foreach (var (atlas, pages) in atlases)
        {
            foreach (var (number, page) in pages.Index())
            {
                // The page's place in the whole list, which its sprite rows repeat to point at it.
                var index = files.Count;
                var file = new BakedFile($"{atlas.Name}_{number}.qoi", page.Image);
                files.Add(file);
                pageRows.Add(BakedFile.Row("page", index, file.Name, page.Width, page.Height));
                spriteRows.AddRange(page.Sprites.Select(row => BakedFile.Row("sprite", row.Name, index, row.Cells)));
            }
        }
        return [.. files, BakedFile.Table("sprites.tsv", [.. pageRows, .. spriteRows])];
    }

    private static List<PackedPage> PagesOf(Atlas atlas, List<Painting> paintings, BakeCache cache)
    {
        // The key takes in the atlas's settings, each sprite's pixels and the text of its art,
        // since the stored pages hold table cells as well as pixels.
        var key = Fingerprint.Of(atlas.ToString());
        foreach (var painting in paintings)
            key = key.With(painting.PixelsHash).With(painting.Art.ToString());
        return PackedPage.Read(cache.GetOrMake(key, () => PackedPage.Write(Pack(atlas, paintings, cache))));
    }

    private static List<PackedPage> Pack(Atlas atlas, List<Painting> paintings, BakeCache cache)
    {
        // Sprites that look alike, such as a beast on each side, share their pixels.
        var pieces = paintings
            .GroupBy(painting => (painting.PixelsHash, painting.Art.Border, painting.Art.KeepsMargins))
            .ToList()
            .AsParallel()
            .AsOrdered()
            .Select(alike => Cut(atlas, [.. alike], cache))
            .ToList();
        // Tallest first, so that low pieces fill in after high ones and the skyline stays flatter.
        var waiting = pieces.OrderByDescending(piece => piece.Size.Height).ToList();
        List<PackedPage> pages = [];
        // Ends because every call places at least one piece: Cut refuses those larger than a page,
        // and the page is at least as wide as the widest one waiting.
        while (waiting.Count > 0)
            pages.Add(FillPage(atlas, waiting));
        return pages;
    }

    private static Piece Cut(Atlas atlas, List<Painting> alike, BakeCache cache)
    {
        var painting = alike[0];
        var raster = painting.Rasterise(cache);
        // A border is measured from the picture's own edges, so bordered art keeps its full size.
        var trims = atlas.Trims && !painting.Art.KeepsMargins && painting.Art.Border == default;
        var part = trims ? raster.PaintedBounds() : new SKRectI(0, 0, raster.Width, raster.Height);
        var size = new SKSizeI(part.Width + 2 * atlas.Padding, part.Height + 2 * atlas.Padding);
        if (Max(size.Width, size.Height) > LargestPage)
            throw new InvalidOperationException($"{painting.Art.Name} is larger than a page.");
        return new Piece(alike, raster, part, size);
    }

    /// <summary>Takes from <paramref name="waiting"/> all that fit on one page.</summary>
    private static PackedPage FillPage(Atlas atlas, List<Piece> waiting)
    {
        // The side of a square that holds the total area, with a tenth to spare: a hundred pieces
        // of 64 by 64 give 640, then 704. The height may still grow to the limit.
        var squareSide = Sqrt(waiting.Sum(piece => (double)piece.Size.Width * piece.Size.Height)) * 1.1;
        var width = (int)Clamp(squareSide, waiting.Max(piece => piece.Size.Width), LargestPage);
        var packer = new SkylinePacker(width, LargestPage);
        Dictionary<Piece, SKPointI> places = [];
        foreach (var piece in waiting)
        {
            // The packer places the padded size; the padding is added here because the table and
            // Paste want the corner of the picture itself. A piece that does not fit is passed
            // over, and smaller ones after it may still go in.
            if (packer.TryPlace(piece.Size) is { } place)
                places[piece] = new SKPointI(place.X + atlas.Padding, place.Y + atlas.Padding);
        }
        // Changes the caller's list, which is how Pack knows what is left for the next page.
        waiting.RemoveAll(places.ContainsKey);

        var page = new Raster(packer.Used.Width, packer.Used.Height);
        foreach (var (piece, place) in places)
            page.Paste(piece.Raster, piece.Part, place.X, place.Y, atlas.Padding);
        var sprites = places.SelectMany(pair =>
            pair.Key.Alike.Select(painting => (painting.Art.Name, pair.Key.Cells(painting, pair.Value)))
        );
        return new PackedPage(page.Width, page.Height, Qoi.Encode(page), [.. sprites]);
    }

    private sealed record Piece(List<Painting> Alike, Raster Raster, SKRectI Part, SKSizeI Size)
    {
        /// <summary>
        /// Cells count from the corner of the cut part. If trimming took 5 columns from the left, a
        /// pivot at 32 becomes 27 and the untrimmed box starts at -5. Art that shrinks to fit
        /// reports the part itself as its box.
        /// </summary>
        public string Cells(Painting painting, SKPointI place)
        {
            var pivot = painting.Pivot - (Part.Left, Part.Top);
            var border = painting.Art.Border;
            var box = painting.Art.ShrinksToFit
                ? SKRectI.Create(Part.Size)
                : SKRectI.Create(-Part.Left, -Part.Top, Raster.Width, Raster.Height);
            return BakedFile.Row(
                BakedFile.Row(place.X, place.Y, Part.Width, Part.Height),
                BakedFile.Row((float)pivot.X, (float)pivot.Y),
                BakedFile.Row(box.Left, box.Top, box.Width, box.Height),
                BakedFile.Row(border.Left, border.Top, border.Right, border.Bottom),
                (float)painting.Art.PixelsPerUnit
            );
        }
    }
}
