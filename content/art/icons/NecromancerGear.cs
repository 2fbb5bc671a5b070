/*
 * Draws six pieces of equipment, each in three tiers, from functions that take the tier and return
 * a drawing. Sprites hands these functions to Lines in the same order as WarriorGear does: weapon,
 * shield, head, body, feet, neck. Each function switches on 1 and 2 and lets any other number fall
 * to the top tier, or picks colours through ByTier. Parts meant to lie behind come first in each
 * sum. When is an ordinary method, so the drawing passed to it is built even if the tier does not
 * show it.
 */
using static Hexhold.Art.Gear;
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The necromancer's equipment: a novice's, an adept's, then that of the night itself.</summary>
internal sealed class NecromancerGear : IPainter
{
    /// <summary>
    /// Also the ground of the dragon medallion in Troops, so a change here shows there.
    /// </summary>
    public static readonly Color Violet = "#7a48b8";
    public static readonly Color Night = "#463a70";

    /// <summary>
    /// The long arc of radius 11 is the moon's back, and the return arc of 8.5 cuts the bite. Its
    /// ends lie about 16.1 apart, so the return radius cannot go below about 8.1 and still join
    /// them as written. The top ward and the middle diadem share it.
    /// </summary>
    private static readonly Shape Crescent = "M3 -11A11 11 0 1 0 11 3A8.5 8.5 0 0 1 3 -11Z";

    public IEnumerable<SpriteArt> Sprites() => Lines(13, Staff, Ward, Diadem, Robe, Shoes, Amulet);

    /// <summary>
    /// Built upright, then shrunk and tilted by 38 degrees as a whole, so the coordinates inside
    /// are those of a vertical staff.
    /// </summary>
    public static Drawing Staff(int tier)
    {
        // Every head is made to sit at the shaft's upper end, (0, -10). The skull's glowing eyes
        // are placed in the staff's own units, so they must be moved by hand if the skull's .52
        // changes.
        var head = tier switch
        {
            1 => Rod("M0 -10Q-12 -16 -8 -27Q0 -35 7 -27Q9 -19 0 -21", "#8a6448", 4.6)
                + Rod("M0 2l7 -6", "#8a6448", 2.6),
            2 => Skull().At(0, -22, .52)
                + Fill(Circle(-4.4, -22.5, 1.5) + Circle(4.4, -22.5, 1.5), Ghostlight)
                + Piece(Box(-5, -11, 10, 5, 2), Steel, 1),
            _ => Glow(0, -22, 17, 17, Ghostlight, .9)
                + Paired(Piece("M0 -7Q-20 -14 -9 -34Q-12 -17 0 -13Z", Gold, 1.5))
                + Gem(0, -23, 7.5, Ghostlight),
        };
        // Both shafts, crooked and straight, run from y = 33 to -10, and the head follows so that
        // it covers the joint.
        return (
            Rod(tier == 1 ? "M0 33Q4 16 -1 8T0 -10" : "M0 33V-10", ByTier(tier, "#8a6448", Beam, Night), 4.4) + head
        ).At(-2, 2, .94, 38);
    }

    /// <summary>
    /// The ribs of the first ward narrow as they go down: their ends are at x = 14, 12 and 10 to
    /// each side, nine units apart in height. In the second, a three-pointed star with equal inner
    /// and outer radii gives six corners at one distance, a hexagon. The third lays
    /// WarriorGear.Heater at .78 over the gold.
    /// </summary>
    public static Drawing Ward(int tier) =>
        tier switch
        {
            1 => Rod("M-21 -21L21 21M21 -21L-21 21", Bone, 5)
                + Piece(Circle(0, 0, 22), "#6a5a58")
                + Repeat(
                    3,
                    i => Rod($"M{i * 2 - 14} -7Q-6 -14 0 -9Q6 -14 {14 - i * 2} -7", Bone, 2.6, 1.2).At(0, i * 9)
                )
                + Rod("M0 -16V16", Bone, 3, 1.2),
            2 => Piece(Star(0, 0, 28, 28, 3), Steel, 2)
                + Piece(Star(0, 0, 22, 22, 3), Violet)
                + Glow(0, 0, 18, 18, Ghostlight)
                + Stroke("M0 -14L11 0L0 14L-11 0ZM0 -3V3", Ghostlight, 2.8, .99),
            _ => Piece("M0 -28L9 -21L25 -25L22 -6Q20 16 0 29Q-20 16 -22 -6L-25 -25L-9 -21Z", Gold, 2)
                + Piece(WarriorGear.Heater, Night, 4).Scaled(.78)
                + Solid(Crescent, Cream, .8).At(-1, 0)
                + Twinkle(7, -8, 4.5),
        };

    private static Drawing Diadem(int tier)
    {
        // The type is named because three bare strings would otherwise make this a string and not
        // a Color.
        var metal = ByTier<Color>(tier, "#8a8c9c", "#dfe6f4", "#5a4c88");
        var back = Rod("M-24 8Q0 -6 24 8", Shade(metal), 3.6);
        // Gold at the top tier, so that the band stands out from spikes made of the darker metal.
        var band = Piece("M-26 5Q0 17 26 5V12Q0 26 -26 12Z", tier == 3 ? Gold : metal, 1.6);
        // The far side of the ring goes first in all three, so the front hides its ends. The final
        // shifts of -9, -2 and 4 offset the growing height: the low band moves up and the tall
        // spikes move down.
        return tier switch
        {
            1 => (back + band + Piece(Star(0, 13, 11, 7, 2), metal, 1.5) + Gem(0, 13, 3.4, Violet)).At(0, -9),
            2 => (
                back
                + Paired(Rod("M-20 9Q-14 -2 -6 8", metal, 2, 1.4))
                + band
                + Piece(Crescent, Cream, 1.6).At(0, -2, 1.25, -45)
                + Gem(0, 15, 3.6, Blue)
            ).At(0, -2),
            _ => Glow(0, -4, 28, 24, Ghostlight)
                + (
                    back
                    + Piece("M-25 8L-28 -18L-16 0L-13 -23L-6 -2L0 -30L6 -2L13 -23L16 0L28 -18L25 8Q0 22 -25 8Z", metal)
                    + band
                    + Gem(0, 5, 4.6, Ghostlight)
                ).At(0, 4),
        };
    }

    private static Drawing Robe(int tier)
    {
        var cloth = ByTier(tier, "#857c90", Violet, Night);
        // Shown only above tier 1, so in practice it is steel at tier 2 and gold at tier 3.
        var trim = Stroke("M-7 -22L0 -8L7 -22M0 -8V28M-20 24Q0 30 20 24", tier == 2 ? Steel : Gold, 2.6);
        // The raised collar precedes the robe to stand behind the neck. The last term is a choice:
        // skulls on both shoulders at the top tier, a darker mantle of the same cloth below it.
        return When(tier == 3, Piece("M-8 -16L-17 -29L0 -24L17 -29L8 -16Z", "#a03058", 2))
            + Piece(
                "M-7 -23Q0 -17 7 -23L17 -19L29 6L19 11L13 -2L19 25Q0 30 -19 25L-13 -2L-19 11L-29 6L-17 -19Z",
                cloth,
                4,
                When(tier > 1, trim) + When(tier == 3, Twinkle(-9, 15, 3) + Twinkle(9, 10, 2.4))
            )
            + Rod(tier == 1 ? "M-12 2H12M3 2l2 13" : "M-12 2H12", ByTier(tier, Thatch, Night, "#a03058"), 2.4, 1.2)
            + (
                tier == 3
                    ? Paired(Skull().At(-18, -16, .3))
                    : Piece("M-17 -19L-7 -24Q0 -15 7 -24L17 -19Q0 -3 -17 -19Z", Shade(cloth, .2), 1.5)
            );
    }

    private static Drawing Shoes(int tier)
    {
        // The shade sets both the tone and the height: 0 puts the sandal at y = 2, while .1 would
        // darken it and lift it to -2, as if it stood farther off.
        static Drawing Sandal(double shade) =>
            Piece(
                    "M-14 -4Q-4 2 4 -5Q10 6 20 8Q25 12 22 18H-14Z",
                    Shade("#a08868", shade),
                    3,
                    Stroke("M4 -3L-2 16M11 3L6 16", Cream, 1.8) + Stroke("M-15 17H23", "#3d2a2c", 4)
                )
                .At(0, shade * -40 + 2);
        var curl = Rod("M18 17Q27 14 22 7", Violet, 2.4, 1.4) + Gem(21, 6, 2, Gold);
        var wisps = Stroke("M-12 12q8 -8 2 -18M0 16q6 -6 0 -14", White, 1.6, .8);
        // The curl is inside the function given to Pair, so it goes with each boot drawn, and it
        // comes first so that the boot covers its root. The twinkle stays outside and appears
        // once.
        return tier switch
        {
            1 => Pair(Sandal),
            2 => Pair(shade => curl + Boot(Violet, Gold, shade)),
            _ => Glow(0, 4, 30, 26, Ghostlight) + Pair(shade => Boot("#8cecc8", Night, shade, wisps)) + Twinkle(21, -2),
        };
    }

    private static Drawing Amulet(int tier)
    {
        // Used by the second tier alone, where it is lowered by 1 towards the discs' centre at y =
        // 2.
        var raven = Fill("M-11 4L-3 -3Q-3 -9 3 -8L10 -6L5 -4Q6 5 -1 6L0 10H-3L-4 6Z", Ink);
        return tier switch
        {
            1 => Necklace(Leather, Rod("M-14 -2L14 14M14 -2L-14 14", Bone, 3.2, 1.4) + Skull().At(0, 2, .5)),
            2 => Necklace(
                Steel,
                Piece(Circle(0, 2, 17), Steel, 2) + Piece(Circle(0, 2, 13), "#b890e8", 2) + raven.At(0, 1)
            ),
            _ => Necklace(
                Gold,
                Glow(0, 4, 20, 16, Purple, .8)
                    + Piece("M-5 -8H5L14 5L0 18L-14 5Z", "#b860f0", 3, Fill("M-5 -8L-6 5L0 20L-14 5Z", White, .35))
                    + Piece(Box(-6, -13, 12, 6, 2), Gold, 1)
            ),
        };
    }
}
