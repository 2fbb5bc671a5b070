/*
 * Checks the path from sprite art to baked atlas: packing, trimming, borders, caching and
 * failures. Most tests paint small shapes, bake them through a real BakeCache in a temporary
 * directory, and compare the text table that comes last among the baked files. xUnit makes a new
 * instance for each test, so each starts with an empty cache.
 */
using System.Text;
using CsCheck;
using Hexhold.Art;
using SkiaSharp;
using static Hexhold.Art.Brushes;
using static Hexhold.Art.Shapes;

namespace Hexhold.Baker.Tests;

public sealed class AtlasTests : IDisposable
{
    /// <summary>
    /// Red is in the lowest byte and alpha in the highest.
    /// </summary>
    private const uint OpaqueRed = 0xff0000ff;

    private readonly DirectoryInfo _cache = Directory.CreateTempSubdirectory("hexhold-bake-");

    public void Dispose() => _cache.Delete(recursive: true);

    [Fact]
    public void PackedRectanglesStayOnThePageAndApart() =>
        Gen.Select(Gen.Int[1, 60], Gen.Int[1, 60], (width, height) => new SKSizeI(width, height))
            .Array[1, 80]
            .Sample(sizes =>
            {
                var packer = new SkylinePacker(200, 200);
                List<SKRectI> taken = [];
                foreach (var size in sizes)
                {
                    // Up to 80 rectangles of up to 60 by 60 can exceed the page, so a refusal is
                    // allowed. The first one fits on the empty page, which keeps the list from
                    // being empty for Max below.
                    if (packer.TryPlace(size) is not { } place)
                        continue;
                    var area = SKRectI.Create(place, size);
                    Assert.DoesNotContain(taken, other => other.IntersectsWith(area));
                    taken.Add(area);
                }
                Assert.Equal(new SKSizeI(taken.Max(area => area.Right), taken.Max(area => area.Bottom)), packer.Used);
                Assert.True(SKRectI.Create(200, 200).Contains(SKRectI.Create(packer.Used)));
            });

    [Fact]
    public void ATrimmedSpriteKeepsItsPivotAndItsFullBox()
    {
        var files = Bake(
            new SpriteArt("world/post", Frame.Standing(20, 30, 10), () => Fill(Box(-2, -10, 4, 10), "#f00"), Scale: 2)
            {
                PixelsPerUnit = 24,
            }
        );

        // At scale 2 the 4 by 10 box paints 8 by 20 pixels, and a clear pixel on each side makes
        // 10 by 22. Two more pixels around that give the 14 by 26 page. The pivot is 5 21 within
        // the trimmed sprite and 20 60 within the full 40 by 80 box, so that box starts at -15
        // -39.
        Assert.Equal(
            "page 0 world_0.qoi 14 26|sprite world/post 0 2 2 10 22 5 21 -15 -39 40 80 0 0 0 0 24|",
            TableOf(files)
        );
        var page = Qoi.Decode(files[0].Bytes);
        // The sprite starts at 2 2 with its clear edge, so in row 3 the pixel at column 2 is empty
        // and the one at column 3 is painted.
        Assert.Equal([0, OpaqueRed], page.Pixels.AsSpan(3 * page.Width + 2, 2).ToArray());
    }

    [Fact]
    public void ASpriteThatShrinksToFitIsAsLargeAsItsPaint()
    {
        var files = Bake(
            new SpriteArt("town/post", Frame.Standing(20, 30, 10), () => Fill(Box(-2, -10, 4, 10), "#f00"))
            {
                ShrinksToFit = true,
            }
        );

        // The full box, 0 0 6 12, is the trimmed size itself: 4 by 10 of paint and its clear edge.
        Assert.Contains("town/post 0 2 2 6 12 3 11 0 0 6 12 ", TableOf(files));
    }

    [Fact]
    public void ASlicedSpriteIsUntrimmedPremultipliedAndExtruded()
    {
        var files = Bake(
            new SpriteArt("ui/panel", Frame.FromCorner(10, 6), () => Fill(Box(0, 0, 4, 6), "#f00", .5))
            {
                Border = new(1, 2, 3, 4),
            }
        );

        // The paint covers only 4 of the 10 columns, yet the full width is kept, as the borders
        // are measured from the frame's edges.
        Assert.Equal(
            "page 0 interface_0.qoi 14 10|sprite ui/panel 0 2 2 10 6 5 3 0 0 10 6 1 2 3 4 100|",
            TableOf(files)
        );
        // Half-opaque red has its colour multiplied by alpha, 0x80 in both. The sprite starts at 2
        // 2, so paint in the page's corner shows that its edge is repeated outwards.
        Assert.Equal(0x80000080, Qoi.Decode(files[0].Bytes).Pixels[0]);
    }

    [Fact]
    public void OnlyAChangedSpriteAndItsAtlasAreMadeAgain()
    {
        static SpriteArt Dot(string name, double radius, double x = 0) =>
            new(name, Frame.Centred(20, 20), () => Fill(Circle(0, 0, radius), "#f00").At(x, 0));
        var first = Bake(Dot("ui/a", 3), Dot("ui/b", 4), Dot("town/c", 5));
        var cached = _cache.GetFiles().Length;

        var again = Bake(Dot("ui/a", 3), Dot("ui/b", 4), Dot("town/c", 5));
        Assert.Equal(first.Select(file => file.Bytes), again.Select(file => file.Bytes));
        Assert.Equal(cached, _cache.GetFiles().Length);

        var changed = Bake(Dot("ui/a", 3), Dot("ui/b", 4, x: 2), Dot("town/c", 5));
        Assert.NotEqual(TableOf(first), TableOf(changed));
        // One new file for the moved dot and one for its atlas; the older files stay in the cache.
        Assert.Equal(cached + 2, _cache.GetFiles().Length);
    }

    [Fact]
    public void ChanceDependsOnlyOnTheSpritesName()
    {
        // The art is the same for each name, so a differing hash can come only from the name.
        static Fingerprint Tree(string name) =>
            Painting.Of(new SpriteArt(name, default, () => Nature.Oak("#5a3"))).PixelsHash;

        Assert.Equal(Tree("world/a"), Tree("world/a"));
        Assert.NotEqual(Tree("world/a"), Tree("world/b"));
    }

    /// <summary>
    /// In turn: a name under an unknown prefix, a path that does not parse, and a frame too large
    /// to bake.
    /// </summary>
    [Theory]
    [InlineData("elsewhere/dot", "M0 0h4v4Z", 8)]
    [InlineData("ui/garbled", "M0 0?4", 8)]
    [InlineData("pictures/huge", "M0 0h4v4Z", 5000)]
    public void ASpriteThatCannotBeBakedIsNamed(string name, string path, int width)
    {
        var failure = Assert.ThrowsAny<Exception>(() =>
            Bake(new SpriteArt(name, Frame.Centred(width, 8), () => Fill(path, "#f00")))
        );

        Assert.Contains(name, failure.Message);
    }

    private List<BakedFile> Bake(params SpriteArt[] sprites) =>
        AtlasBaker.Bake(sprites.Select(Painting.Of), new BakeCache(_cache.FullName));

    private static string TableOf(List<BakedFile> files) =>
        Encoding.UTF8.GetString(files[^1].Bytes).Replace('\t', ' ').Replace('\n', '|');
}
