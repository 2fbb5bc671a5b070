/*
 * Builds heap sprites by crossing the table of goods with the five places a bundle can take: 19
 * goods by 5 steps make 95 sprites. Sprites turns a step into a count of bundles, and Heap lays
 * that many copies of the good's drawing over one shadow.
 */
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;

namespace Hexhold.Art;

/// <summary>The goods that wait beside a building, in five sizes of heap for each item id.</summary>
internal sealed class Piles : IPainter
{
    /// <summary>Where the next bundle goes as a heap grows: on the ground, then on top.</summary>
    private static readonly Point[] Places = [(0, 0), (9, 3), (-8, 4), (1, 8), (1, -5)];

    /// <summary>
    /// The name becomes part of the sprite's name, so it must be unique here. The bundle is a
    /// function, not a finished drawing, so those that pick colours at random can differ from one
    /// call to the next.
    /// </summary>
    private static readonly (string Name, Func<Drawing> Bundle)[] Goods =
    [
        ("201", () => OrePile(2, Extractors.IronOre)),
        ("202", () => Folded("#c98a4e")),
        ("203", () => Stacked(2, 5.6, 4.8, () => Workshops.ClothRoll(Pick<Color>("#e8508a", "#4aa8f0"))).At(-5, 2, .8)),
        ("204", () => LogPile(2).Scaled(.8)),
        ("205", () => Repeat(3, i => Block(-5, i * 2 - 3, 10, 1, 9, Fabric.Plain("#b8ecf8")))),
        ("206", () => OrePile(2, Gold)),
        ("207", () => BlockPile(2, Extractors.QuarryStone).Scaled(.8)),
        ("208", () => Sack().Scaled(1.15)),
        ("211", () => BoardPile().Scaled(.7)),
        ("212", () => Workshops.Chair().Scaled(.7)),
        ("213", () => BlockPile(2, Fabric.Brick.Color).Scaled(.75)),
        ("214", () => IngotPile(2, Steel)),
        ("215", () => IngotPile(2, Extractors.Mithril)),
        ("216", () => Folded(Leather)),
        ("217", () => IngotPile(2, Gold)),
        ("218", () => Workshops.Flask(Workshops.Potion).Scaled(.85)),
        ("297", () => CoinPile(4)),
        ("arms", () => Emblem(Blue).At(0, -7, .9)),
        ("crates", () => Crate(6)),
    ];

    public IEnumerable<SpriteArt> Sprites() =>
        from good in Goods
        from step in Enumerable.Range(0, Places.Length)
        select WorldArt.MapSprite(
            $"world/pile_{good.Name}_{step}",
            Frame.Standing(50, 28, 20),
            () => Heap(step + 1, good.Bundle)
        );

    /// <summary>
    /// Expects 1 to 5 bundles; a count beyond the length of Places makes the range throw.
    /// </summary>
    private static Drawing Heap(int bundles, Func<Drawing> bundle)
    {
        var places = Places[..bundles];
        // Ground bundles go from far to near, and those with a negative Y come last because they
        // lie on top. A full heap is drawn at Y 0, 3, 4, 8 and then -5; a plain sort by Y would
        // bury the top one.
        var lowestFirst = places
            .Where(place => place.Y >= 0)
            .OrderBy(place => place.Y)
            .Concat(places.Where(place => place.Y < 0));
        return Shadow(3, 2, 8 + bundles * 2.4, 4 + bundles * 1.2, .35) + AtEach(lowestFirst, bundle).Inked(1);
    }

    /// <summary>
    /// Three hides, each 2 units above the last, at -1, -3 and -5, with a small sideways shift and
    /// a colour varied per layer.
    /// </summary>
    private static Drawing Folded(Color hide) =>
        Repeat(
            3,
            i =>
                Cel("M-7 0L-3 -2L-2 -4L2 -3L6 -3L6 0L8 2L3 2L1 4L-2 2L-6 3Z", Vary(hide), 1, .7)
                    .At(Between(-.6, .6), -1 - i * 2)
        );
}
