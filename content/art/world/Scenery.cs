/*
 * Composes the scenery of the map's terrains from the trees, rocks and clutter drawn elsewhere.
 * The terrain methods take a variant number and turn it into a mirrored layout, another mix or
 * other sizes, while random choices vary the details between calls. Forest and RedwoodForest share
 * Wood, which scatters trees over fixed spots, and most of the others list pairs of place and
 * drawing for BackToFront. Fringe and Diorama work on scenery handed to them: one repeats a thing
 * near the hex's edge, the other sets a finished drawing on a block of ground.
 */
using static Hexhold.Art.Nature;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>What stands on a hex of each terrain, as the map's camera sees it: 120 units wide and about 90 deep.</summary>
internal static class Scenery
{
    /// <summary>
    /// Rough rows from far to near, in units around the hex's centre. Wood shrinks them by .88 and
    /// shifts them a little, so (-44, 19) starts from about (-38.7, 16.7).
    /// </summary>
    private static readonly Point[] WoodSpots =
    [
        (-12, -27),
        (15, -28),
        (-40, -13),
        (-8, -9),
        (18, -11),
        (43, -12),
        (-27, 4),
        (4, 7),
        (32, 6),
        (-44, 19),
        (-15, 22),
        (16, 23),
        (43, 20),
        (-1, 36),
    ];

    public static Drawing Forest(int variant)
    {
        // The chance that a tree is a pine: variant 0 is nearly all oak, 1 nearly all pine, and
        // any other number gives a mix.
        var pineShare = variant switch
        {
            0 => .12,
            1 => .85,
            _ => .45,
        };
        // The function runs once per tree, so kind and colour are chosen anew each time. In
        // variant 0 about .88 * .14, or 12 in 100 trees, are autumn oaks.
        return Wood(() => Chance(pineShare) ? Pine(Pick(Needles)) : Oak(Pick(Chance(.14) ? AutumnLeaves : Leaves)));
    }

    /// <summary>
    /// The share of redwoods falls with the variant, from .72 to .62 to .52, and the rest are oaks
    /// in autumn colours.
    /// </summary>
    public static Drawing RedwoodForest(int variant) =>
        Wood(() =>
            Chance(.72 - variant * .1)
                ? Redwood(Pick<Color>("#2f7a58", "#b8502e", "#c9682e"))
                : Oak(Pick<Color>("#d8582e", "#e0832e"))
        );

    /// <summary>Low, workable heights.</summary>
    public static Drawing Highland(int variant, Color rock, Func<Drawing> find)
    {
        // Variant 1 is the mirror image: negating the x offsets swaps left and right while depths
        // stay as they are.
        var side = variant == 1 ? -1 : 1;
        Drawing Peak(double width, double height) =>
            Mountain(width, height * Between(.9, 1.1), snow: false, rock, "#9aa45e");
        // The pairs are not listed by depth, as (47, 6) follows (-2, 27), so the ordering is left
        // to BackToFront. Find is called three times, at falling sizes, so it must give a drawing
        // that stands on its own foot.
        return BackToFront(
            ((21 * side, -6), Peak(27, 31)),
            ((-14 * side, 7), Peak(34, 38 + variant * 3)),
            ((25 * side, 20), variant == 1 ? Peak(20, 20) : Hill(24, 15)),
            ((-38 * side, 20), find()),
            ((-2 * side, 27), find().Scaled(.85)),
            ((47 * side, 6), find().Scaled(.7)),
            ((-20 * side, 29), Rock(rock).Scaled(.55))
        );
    }

    public static Drawing Peaks(int variant)
    {
        var side = variant == 1 ? -1 : 1;
        // The third mountain dominates, with a height of 80, 89 or 98 for variants 0 to 2. The one
        // behind it carries snow except in variant 0.
        return BackToFront(
            ((27 * side, -9), Mountain(33, Between(56, 68), snow: variant != 0)),
            ((-33 * side, -6), Mountain(25, Between(36, 46), snow: false)),
            ((-6 * side, 13), Mountain(Between(46, 52), 80 + variant * 9)),
            ((31 * side, 25), Mountain(24, Between(28, 38), snow: false)),
            ((-36 * side, 30), Pine(Needles[0]).Scaled(.55)),
            ((-22 * side, 36), Pine(Needles[1]).Scaled(.48))
        );
    }

    public static Drawing Grassland(int variant) =>
        variant switch
        {
            0 => BackToFront(
                ((28, -8), Oak(Leaves[1]).Scaled(.72)),
                ((-30, 14), Bush(Leaves[0], true)),
                ((14, 24), Bush(Leaves[2]).Scaled(.75))
            ),
            1 => BackToFront(
                ((8, -12), Hill(32, 22)),
                ((-20, 8), Hill(27, 17)),
                ((34, 14), Bush(Leaves[1])),
                ((4, 26), Rock().Scaled(.5))
            ),
            _ => BackToFront(
                ((-30, -6), Bush(Leaves[3])),
                ((-18, -12), Oak(Leaves[0]).Scaled(.62)),
                ((28, 18), Rock().Scaled(.6)),
                ((0, 14), Flowers())
            ),
        };

    /// <summary>
    /// An odd variant skips the first sheep, so variants 0 and 2 have four and variant 1 has three.
    /// The negative x scale from Pick turns a sheep to face the other way without changing its
    /// size.
    /// </summary>
    public static Drawing Pasture(int variant) =>
        Repeat(7, _ => Flowers("#a8c0ff").At(Between(-36, 36), Between(-20, 24)))
        + Clutter.Field(-14, -8, 28, 12, "#9cb4ff").At(variant == 1 ? 12 : -8, -14)
        + BackToFront(
            new Point[] { (-36, 2), (28, 8), (-2, 16), (-26, 20) }
                .Skip(variant % 2)
                .Select(place =>
                    (place + (Between(-4, 4), Between(-3, 3)), Clutter.Sheep().Scaled(Pick(1.15, -1.15), 1.15))
                )
        )
        + Clutter.Fence((12, 30), (42, 20));

    /// <summary>The remains of an old mint town.</summary>
    public static Drawing OldColumns(int variant)
    {
        // The shaft is lifted by 3, the height of its base block, so it stands on the base and not
        // inside it.
        static Drawing Column(double height) =>
            Shadow(5, 1, 13, 5)
            + (
                Architecture.Block(-5, -5, 10, 10, 3, Fabric.Plain(Stone))
                + Architecture.Vat(4.6, height, "#f4ecdc").At(0, -3)
            ).Inked(1);
        // The three columns do not grow together, so that each variant looks differently ruined:
        // heights are 22, 28, 11, then 25, 22, 15, then 28, 16, 19.
        return Repeat(6, _ => Flowers("#ffd23e").At(Between(-36, 36), Between(-16, 26)))
            + BackToFront(
                ((-22, -6), Column(22 + variant * 3)),
                ((4, -14), Column(28 - variant * 6)),
                ((28, 2), Column(11 + variant * 4)),
                ((-4, 16), Clutter.CoinPile(3).Inked(1) + Clutter.CoinPile(1).Inked(1).At(8, 3)),
                ((-34, 16), Bush(Leaves[1]).Scaled(.8))
            );
    }

    /// <summary>
    /// Variant 0 has a dead tree on the left, variant 1 moves it to the right and the rock to the
    /// left, and variant 2 puts a low hill in the tree's place.
    /// </summary>
    public static Drawing Barrens(int variant) =>
        BackToFront(
            ((variant == 1 ? 22 : -22, -6), variant == 2 ? Hill(28, 17, "#dcb474") : DeadTree().Scaled(.9)),
            ((variant == 1 ? -26 : 28, 8), Rock("#c4a888").Scaled(.75)),
            ((Between(-14, 10), 24), Bush("#b4b050").Scaled(.7))
        );

    public static Drawing Swamp(int variant)
    {
        // Depth is .42 of the width given, which makes the water seem to lie flat. The glint and
        // the lily pad scale their positions with the pool, but the pad keeps its own size.
        static Drawing Pool(double size) =>
            Solid(Blob(0, 0, size, size * .42), Vertical("#3f7468", "#6aa890"), 1.4, "#4a6238")
            + Stroke($"M{-size * .4} 1h{size * .4}", "#c8f0d8", 1, .6)
            + Solid(Oval(size * .35, -1, 3.4, 1.8), "#8ccc50", .6);
        var side = variant == 1 ? -1 : 1;
        // Pools and tree follow the mirroring, while the reeds keep the same five places in every
        // variant. The tree grows from 1 to 1.2 across variants 0 to 2.
        return Pool(24).At(-18 * side, -8)
            + Pool(27).At(14 * side, 15)
            + Pool(13).At(-32 * side, 18)
            + DeadTree("#5e5444").At(24 * side, -8, 1 + variant * .1)
            + AtEach([(-42, -2), (2, -8), (42, 16), (-12, 28), (-20, -18)], Reeds);
    }

    /// <summary>
    /// The switch binds tighter than the plus, so its result is added to the four wave lines. Just
    /// variants 1 to 3 add something: a rock, a pair of birds or a boat. Any other number gives
    /// open water, so raising the number of variants makes those extras rarer.
    /// </summary>
    public static Drawing Waves(int variant) =>
        Repeat(
            4,
            i => Stroke("M0 0q4 3 8 0q4 3 8 0", "#e2fbff", 1.4, Between(.3, .65)).At(Between(-36, 20), i * 11 - 14)
        )
        + variant switch
        {
            1 => (Stroke(Oval(3, 1, 19, 7), White, 1.8, .7) + Rock()).At(4, 10, .7),
            2 => AtEach([(-12, -18), (10, -26)], () => Stroke("M-7 0Q-3.5 -4.5 0 0Q3.5 -4.5 7 0", White, 1.8)),
            3 => Boat().At(0, 14, .72),
            _ => Drawing.Empty,
        };

    /// <summary>The little that is left round a hex's edge once something is built on it.</summary>
    public static Drawing Fringe(Func<Drawing> thing) =>
        AtEach([(-30, -22), (32, -22), (-47, -10), (48, -9)], () => thing().Scaled(Between(.5, .62)));

    /// <summary>A hex cut out of the map, for the windows that describe it.</summary>
    public static Drawing Diorama(Color ground, Drawing scenery)
    {
        const double squash = .72;
        // The corners are flattened to match the slanted view, and only their Y changes. The
        // cliffs below pick corners 2, 3 and 4 by index, so they depend on the order of
        // HexCorners.
        var top = HexCorners.Select(corner => new Point(corner.X, corner.Y * squash)).ToArray();
        Drawing Cliff(Point from, Point to, Color color) =>
            Solid(Polygon(from, to, to + (0, 11), from + (0, 11)), color, 1.2);
        var face = RadialAt((.4, .4), .7, Light(ground, .2), ground, Shade(ground, .1));
        // The cliffs come first so that the top face covers their upper edge. Their drop of 11
        // units is added after the flattening and is not shrunk by it.
        return (
                Cliff(top[2], top[3], "#8f6650") + Cliff(top[3], top[4], "#c9975c") + Solid(Polygon(top), face, 1.2)
            ).Inked() + scenery.At(0, -2, .9);
    }

    private static Drawing Boat()
    {
        var sail = Cel(
            "M-13 -43H13Q21 -28 14 -15Q0 -19 -12 -15Q-6 -28 -13 -43Z",
            "#fff3d8",
            3,
            .9,
            Fill("M-3 -44h7q7 14 2 29h-7q5 -15 -2 -29Z", Tile)
        );
        var hull = Cel(
            "M-27 -14Q-20 -8 0 -8Q20 -8 29 -16Q25 4 10 4H-14Q-24 2 -27 -14Z",
            Palette.Wood,
            3,
            .9,
            Stroke("M-25 -5Q0 1 26 -6", Beam, .8)
        );
        // Wake and shadow lie under the boat. The mast starts at -6, within the hull, and the hull
        // is painted last to hide its foot.
        return Stroke("M-34 5q30 9 62 -2M-44 9q10 3 20 2", White, 1.6, .7)
            + Shadow(4, 3, 30, 7, .3)
            + (Rod("M0 -6V-48", Beam, 1.6) + sail + hull).Inked();
    }

    /// <summary>
    /// A spot is kept with a chance of .92, so about 13 of the 14 hold a tree. Places are shifted
    /// at random, so the depth order has to be settled after the shift, not from the order of
    /// WoodSpots.
    /// </summary>
    private static Drawing Wood(Func<Drawing> tree) =>
        BackToFront(
            WoodSpots
                .Where(_ => Chance(.92))
                .Select(spot => (spot * .88 + (Between(-4, 4), Between(0, 6)), tree().Scaled(Between(.56, .74))))
        );
}
