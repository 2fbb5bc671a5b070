/*
 * Draws the icons of stackable items, each tied to its id by hand in one table. Sprites lists an
 * id and a drawing function for each, and Item turns the pair into an icon without calling the
 * function itself. Simple pictures are written in the table, longer ones have methods below, and
 * Bar, Three and Ingots serve several goods. Others are borrowed from classes such as Workshops
 * and Troops, so a change there shows here as well.
 */
using static Hexhold.Art.Clutter;
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The icons of goods, currencies and other stackable items, by item id.</summary>
internal sealed class Goods : IPainter
{
    private static readonly Shape Pelt =
        "M-8 -25L0 -21L8 -25L11 -17L24 -19L17 -5Q15 4 18 9L25 20L10 18L0 27L-10 18L-25 20L-18 9Q-15 4 -17 -5L-24 -19L-11 -17Z";

    /// <summary>
    /// Gear.Lines makes names of the same item_ form, the archer's from 71 to 123, so a new id must
    /// not be one that a line of equipment yields. Item 211 stacks its bars upwards: i from 0 to 2
    /// gives (-1, 13), (2, 5) and (-1, -3).
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Item(201, () => Ore("#6f7488", "#d9884e")),
            Item(
                202,
                () =>
                    Piece(
                        Pelt,
                        "#c98a4e",
                        4,
                        Fill(Blob(0, 0, 7, 16), "#f0d4a0") + Stroke("M-12 -8l2 4M12 2l-2 4M-11 8l2 3", Beam, 1.2)
                    )
            ),
            Item(203, Cloth),
            Item(204, () => AtEach([(-19, 14), (-2, 17), (-11, 1)], Timber)),
            Item(205, () => Pane().At(6, -4) + Pane().At(-6, 4)),
            Item(206, () => Ore("#a8886a", Gold)),
            Item(207, () => Nature.Rock("#c4c0bc").At(-5, 13, 1.8)),
            Item(208, Food),
            Item(211, () => Repeat(3, i => Bar(Vary("#ecbc72"), 34, 13, 4.5).At(i % 2 * 3 - 1, 13 - i * 8))),
            Item(212, () => Workshops.Chair().At(0, 19, 2.1)),
            Item(213, () => Three(() => Bar(Vary(Fabric.Brick.Color), 18, 11, 9))),
            Item(214, () => Ingots(Steel)),
            Item(215, () => Ingots(Extractors.Mithril) + Gear.Twinkle(17, -14, 8)),
            Item(216, Leatherwork),
            Item(217, () => Ingots(Gold) + Gear.Twinkle(-16, -12, 7)),
            Item(218, () => Workshops.Flask(Workshops.Potion).At(0, 24, 3)),
            Item(295, Hammer),
            Item(
                296,
                () => Bar("#ecbc72", 32, 11, 5).At(0, 12) + Bar(Stone, 14, 12, 10).At(9, 8) + Cog().At(-8, -9, .66)
            ),
            Item(297, () => Coin().Scaled(1.2)),
            Item(298, () => Crystal().Scaled(1.17)),
            Item(299, Hourglass),
            Item(301, Troops.Mercenary),
            Item(302, Troops.Volley),
            Item(303, Troops.DragonHead),
            Item(404, () => Piece(Star(0, 0, 29, 21, 8), "#4aa8f0") + Solid(Lettering("XP", 23), Cream, .8).At(0, 8.5)),
            Item(998, () => Troops.Archer().Flipped().At(9, -7, .72) + WarriorGear.Helmet(2).At(-9, 5, .8)),
            Item(999, () => Crate(10).At(7, 7, 2) + Sack().At(-14, 24, 2.6)),
        ];

    public static Drawing Hourglass()
    {
        Shape glass = "M-15 -21H15Q15 -6 3 0Q15 6 15 21H-15Q-15 6 -3 0Q-15 -6 -15 -21Z";
        // The sand is one closed outline: a funnel from y -11, a thread 2 wide from 0 to 11 and a
        // heap down to 21. The caps are added last and cover the glass's ends at -21 and 21.
        return Piece(glass, "#d4f0fc", 2, Fill("M-14 -11H14L1 0V11L14 21H-14L-1 11V0Z", Gold))
            + Piece(Box(-20, -27, 40, 7, 3) + Box(-20, 20, 40, 7, 3), Wood, 1.5);
    }

    private static SpriteArt Item(int id, Func<Drawing> draw) => Icon($"item_{id}", draw);

    /// <summary>
    /// Takes a function rather than a finished drawing, so that a Vary inside it can tint each
    /// brick differently. The raised one at (0, -1) comes last, to lie over the other two.
    /// </summary>
    private static Drawing Three(Func<Drawing> thing) => AtEach([(-12, 10), (11, 16), (0, -1)], thing);

    /// <summary>
    /// Block is given a corner, so half of each side is taken off to centre the bar on the origin.
    /// </summary>
    private static Drawing Bar(Color color, double length, double width, double height) =>
        Architecture.Block(-width / 2, -length / 2, width, length, height, Fabric.Plain(color));

    private static Drawing Ingots(Color metal) =>
        AtEach(
            [(-13, 15), (13, 15), (0, -2)],
            () =>
                Solid("M-15 6L-11 -6H11L15 6Z", Vertical(metal, Shade(metal)), 1.1)
                + Solid("M-11 -6L-7 -13H8L11 -6Z", Light(metal, .6), 1.1, LineOf(metal))
                + Gear.Gleam("M-8 -2L-10 3")
        );

    private static Drawing Ore(Color rock, Color vein)
    {
        // Each fleck gets its own scale, from .8 to 1.2, and its own turn, so one star shape makes
        // an uneven vein.
        var flecks = Each<Point>(
            [(-10, -4), (6, -12), (12, 6), (-4, 11)],
            place => Cel(Star(0, 0, 6, 4.6, 3), vein, 1.4, .8).At(place, Between(.8, 1.2), Between(0, 60))
        );
        var facets = Fill("M4 -24L2 0L26 10V-24Z", Dusk, .2) + Stroke("M4 -22L2 0L25 9M2 0L-14 21", Shade(rock, .45));
        return Piece("M-26 8L-19 -14L4 -23L22 -11L26 10L12 23L-14 22Z", rock, 4, facets + flecks);
    }

    /// <summary>
    /// The end disc is added after the log, and its radius of 8.5 exceeds half the log's thickness
    /// of 15, so it covers that end.
    /// </summary>
    private static Drawing Timber() =>
        Rod("M0 0l22 -12", "#96602f", 15)
        + Stroke("M3 -6l18 -10", "#c58c4d", 3)
        + Solid(Circle(0, 0, 8.5), "#f5d596", 1.2)
        + Stroke(Circle(0, 0, 4), "#c08d4e", 1.3);

    private static Drawing Pane() =>
        Piece("M-17 -16L17 -23V16L-17 23Z", "#a8e4f8", 2, Stroke("M-12 4L8 -16M-8 12L12 -8", White, 3, .75));

    private static Drawing Cloth()
    {
        // The bolt's parts are tints of this one colour, so changing it dyes everything anew but
        // the gold hem.
        Color dye = "#e8508a";
        return Piece("M-12 6L22 -10L27 14Q14 16 6 26Z", Light(dye, .15), 2, Dashed("M25 10Q12 12 4 22", Gold, 2, 3, 3))
            + Rod("M-17 3L15 -14", dye, 18)
            + Stroke("M-14 -4L12 -18", Light(dye, .5), 3)
            + Solid(Circle(-17, 3, 9.6), Light(dye, .4), 1.2)
            + Stroke("M-17 3a2 2 0 1 1 3 2a5 5 0 1 1 -1 -8", Shade(dye), 1.3);
    }

    private static Drawing Leatherwork() =>
        Piece("M-25 -12L10 -22L26 12L-12 24Z", Shade(Leather, .15))
        + Piece(Box(-22, -17, 42, 34, 6), "#a5602f", 3, Dashed(Box(-18, -13, 34, 26, 4), "#f0d4a0", 1.3, 2.5, 3))
        + Piece(Box(-6, -19, 10, 38, 2), Beam, 1.5)
        + Stroke(Box(-7, -5, 12, 10, 2), Gold, 2.6);

    private static Drawing Food()
    {
        // Sets four mirrored pairs of grains at y -2, -7.5, -13 and -18.5 up the stalk. Both ears
        // are added before the loaf, which hides the lower ends of their stalks.
        var ear =
            Rod("M0 22V-14", Thatch, 1.4, 1)
            + Repeat(4, i => Gear.Paired(Solid("M0 0Q-7 -1 -6 -8Q0 -6 0 0Z", "#ffdb60", .8)).At(0, -i * 5.5 - 2));
        return ear.At(-10, 0, 1, -22)
            + ear.At(6, -2, 1, 14)
            + Piece(
                "M-26 16Q-26 -3 0 -3Q26 -3 26 16Q26 25 0 25Q-26 25 -26 16Z",
                "#d9903e",
                4,
                Stroke("M-14 3l5 9M-3 0l5 10M9 1l5 9", "#fbe4b0", 3)
            );
    }
}
