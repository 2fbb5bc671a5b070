using static Hexhold.Art.Gear;
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The archer's equipment: a hunter's, a ranger's, then the enchanted.</summary>
internal sealed class ArcherGear : IPainter
{
    public static readonly Color Woodland = "#4a9a48";

    private static readonly Color Ember = "#f0582e";

    /// <summary>
    /// The order is the numbering: Bow becomes items 71 to 73, Quiver 81 to 83, and so on to Amulet
    /// at 121 to 123. Moving an entry gives its icons to other items.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        Lines(7, tier => Bow(tier, nocked: true), Quiver, Headwear, Cloak, Boots, Amulet);

    /// <summary>
    /// A nocked bow has its string pulled back to x -14 and an arrow on it; otherwise the string is
    /// straight. Everything is built upright, then turned 45 degrees anticlockwise, so the arrow
    /// points to the upper right.
    /// </summary>
    public static Drawing Bow(int tier, bool nocked)
    {
        var stave = ByTier(
            tier,
            "M-7 -27Q26 0 -7 27L-8 23Q17 0 -8 -23Z",
            "M-9 -32Q-4 -33 -2 -27Q16 -18 12 0Q16 18 -2 27Q-4 33 -9 32L-7 25Q9 15 6 0Q9 -15 -7 -25Z",
            "M-12 -33Q-3 -34 0 -28L10 -29L8 -22L18 -19L13 -13Q15 -6 12 0Q15 6 13 13L18 19L8 22L10 29L0 28Q-3 34 -12 33L-7 25Q9 15 6 0Q9 -15 -7 -25Z"
        );
        return (
            Stroke(nocked ? "M-7 -25L-14 0L-7 25" : "M-7 -25V25", "#fff4dc", 1.1)
            + Piece(stave, ByTier(tier, Wood, "#f2e2c0", Ember), 2)
            + Solid(Box(4.5, -6, 8.5, 12, 2), ByTier(tier, Leather, Woodland, Gold), 1)
            + When(nocked, Arrow(ByTier(tier, Cream, Woodland, Gold)).At(5, 0, .85))
        ).At(-1, 1, .86, -45);
    }

    public static Drawing Quiver(int tier)
    {
        // Fans tier + 1 arrows around the centre: at tier 1 they stand at x -3 and 3, at 86.5 and
        // 93.5 degrees. Dividing by 2.0 keeps the half that integer division would drop at odd
        // tiers. A turn of about 90 points the heads down into the tube, which is added later and
        // hides them.
        var arrows = Repeat(
            tier + 1,
            i =>
                Arrow(ByTier(tier, Cream, Woodland, Orange))
                    .At((i - tier / 2.0) * 6, -8 + i % 2 * 3, .85, 90 + (i - tier / 2.0) * 7)
        );
        var pattern = ByTier(
            tier,
            Dashed("M3 -6V26", "#e2c08a", 1.2, 2, 3),
            Solid("M0 0Q8 8 0 19Q-8 8 0 0Z", "#b9e070", .8),
            Clutter.Flame().At(0, 18)
        );
        var tube = Piece("M-12 -10H12L9 24Q0 32 -9 24Z", ByTier(tier, "#b9834e", "#3f7a44", "#8a2c34"), 3, pattern);
        return (
            Rod("M-10 -6Q-28 8 -8 22", Leather, 2.4)
            + arrows
            + tube
            + Piece(Box(-13.5, -12, 27, 7, 2), ByTier(tier, Bone, Leather, Gold), 1.5)
        ).At(0, 3, .9, 28);
    }

    private static Drawing Headwear(int tier)
    {
        if (tier == 1)
        {
            return Feather(Red).At(-12, -9, .9, -38)
                + Piece("M-22 12Q-14 -14 2 -16Q14 -6 22 10Z", "#7c9a44", 4)
                + Piece("M-27 4Q0 10 29 12Q4 22 -23 18Z", "#5f7a38", 2);
        }
        var cloth = tier == 2 ? Woodland : "#9a6a44";
        var beak = Piece("M-8 -12Q0 -16 8 -12Q5 -2 0 3Q-5 -2 -8 -12Z", Gold, 1.5) + Paired(Gem(-12, -12, 2.6, Orange));
        // The tier 3 feathers come before the hood, which covers their inner ends; the opening and
        // the ornament go on top.
        return When(tier == 3, Paired(Feather(Cream).At(-18, -10, .75, -30)))
            + Piece("M0 -27Q22 -18 21 8L27 20Q12 22 0 28Q-12 22 -27 20L-21 8Q-22 -18 0 -27Z", cloth, 4)
            + Solid("M0 -12Q17 -2 11 11L0 18L-11 11Q-17 -2 0 -12Z", "#2c2238", 2.4, tier == 2 ? Light(cloth) : Cream)
            + (tier == 3 ? beak : Gem(0, 21, 3, Steel));
    }

    private static Drawing Cloak(int tier)
    {
        var cloth = ByTier(tier, "#a88458", "#3f8450", "#3f9a40");
        Drawing Leaf() => Solid("M0 -6Q6 1 0 8Q-6 1 0 -6Z", Pick<Color>("#8ed04e", "#6db33f", "#e9b230"), .7);
        // ByTier takes finished values, so all three patterns are evaluated whatever the tier. The
        // leaves climb from y 22 to -14 in rows 9 apart, and a leaf is 14 tall, so each row
        // overlaps the one below like shingles. Odd rows shift by half a step, 4.5.
        var pattern = ByTier(
            tier,
            Solid(Box(11, 8, 8, 8), "#7c5c44", .7),
            Stroke("M-28 19Q-14 26 -6 22M28 19Q14 26 6 22", Gold, 3),
            Repeat(5, row => Repeat(7, i => Leaf().At(i * 9 - 27 + row % 2 * 4.5, 22 - row * 9)))
        );
        return Piece(
                "M-10 -20H10Q22 -8 28 21Q14 29 0 25Q-14 29 -28 21Q-22 -8 -10 -20Z",
                cloth,
                4,
                pattern + Fill("M0 -14Q8 8 8 28H-8Q-8 8 0 -14Z", Shade(cloth, .65))
            )
            + Piece(
                "M-15 -17Q-14 -28 0 -28Q14 -28 15 -17Q6 -11 0 -12Q-6 -11 -15 -17Z",
                Light(cloth, .12),
                2,
                Fill(Oval(0, -20, 7, 3.6), Shade(cloth, .65))
            )
            + Gem(0, -12, 2.6 + tier * .5, ByTier(tier, Wood, Steel, Gold));
    }

    /// <summary>
    /// Pair calls this twice, with a shade of .2 for the far boot and 0 for the near one. The
    /// lacing and the wing take no shade, so they look the same on both.
    /// </summary>
    private static Drawing Boots(int tier) =>
        Pair(shade =>
            Boot(
                ByTier(tier, "#c9a070", "#6a5a3c", "#e4f4f0"),
                ByTier(tier, Cream, Woodland, Shallows),
                shade,
                Stroke(tier == 1 ? "M-11 4Q-2 9 5 5" : "M-4 -9l9 4l-9 4l9 4l-7 4", tier == 3 ? Water : "#f0dcb0", 1.3)
            ) + When(tier == 3, Wing(White).At(-7, 6, .8))
        );

    /// <summary>
    /// Gear.Feather is drawn tip up, so turns of 200 and 165 degrees make the tier 1 pair hang
    /// down.
    /// </summary>
    private static Drawing Amulet(int tier) =>
        tier switch
        {
            1 => Necklace(
                Leather,
                Feather("#5ab0e8").At(-7, 3, .75, 200) + Feather(Cream).At(6, 4, .75, 165) + Gem(0, -10, 4, Red)
            ),
            2 => Necklace(
                Woodland,
                Piece("M-12 -3Q-13 14 0 19Q13 14 12 -3Z", Gold, 3, Gleam("M-7 3q0 6 3 9"))
                    + Piece(
                        "M-15 0Q-14 -12 0 -12Q14 -12 15 0Q0 4 -15 0Z",
                        "#b9782c",
                        2,
                        Dashed("M-12 -3H12M-8 -7H10", Beam, 1.4, 1, 3.4)
                    )
            ),
            _ => Necklace(
                Gold,
                Piece("M-23 2Q0 -22 23 2Q0 26 -23 2Z", Gold, 2)
                    + Gem(0, 2, 10, "#22c070")
                    + Fill(Oval(0, 2, 2.2, 7), Ink)
                    + Twinkle(-5, -3, 4)
            ),
        };
}
