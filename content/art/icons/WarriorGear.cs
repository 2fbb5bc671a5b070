/*
 * Draws six pieces of equipment in three tiers and lends them to other painters: Troops and
 * Qualities reuse the swords and helmets, and NecromancerGear the shield outline. Sprites passes
 * the six functions to Lines, and each builds its drawing from the tier alone, with no state but
 * two constant shapes. Tier 1 often has a design of its own, returned early, while tiers 2 and 3
 * share one and differ in trim and ornaments. Changing a size here therefore also shifts icons
 * elsewhere.
 */
using static Hexhold.Art.Gear;
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The warrior's equipment: iron, steel, then mithril and gold.</summary>
internal sealed class WarriorGear : IPainter
{
    /// <summary>
    /// Shield and the top necromancer's ward both draw it over a larger ground to leave a border,
    /// so a new outline must suit both.
    /// </summary>
    public static readonly Shape Heater = "M-21 -20Q-9 -20 0 -27Q9 -20 21 -20Q24 14 0 28Q-24 14 -21 -20Z";
    /// <summary>
    /// Also the heart of the health and recovery icons in Qualities, not only of the top amulet.
    /// </summary>
    public static readonly Shape Heart = "M0 23C-36 -2 -20 -32 0 -13C20 -32 36 -2 0 23Z";

    public IEnumerable<SpriteArt> Sprites() => Lines(1, Sword, Shield, Helmet, Armour, Boots, Amulet);

    /// <summary>
    /// The sword is built upright and turned 45 degrees at the end, so a caller that wants it
    /// vertical must turn it back, as Troops does.
    /// </summary>
    public static Drawing Sword(int tier)
    {
        var metal = Metal(tier);
        // Two stops at the same .5 make a sharp change instead of a blend: the left half of the
        // blade is light, the right half dark, and the ridge falls between them.
        var edges = Horizontal(
            (0, Light(metal, .7)),
            (.5, Light(metal, .5)),
            (.5, Shade(metal, .15)),
            (1, Shade(metal, .28))
        );
        // The first blade is clearly shorter, with its tip at -28 against -37 and -38. All three
        // end at y = 8, where the guard covers them.
        var blade = ByTier(
            tier,
            "M-5 8V-19L0 -28L5 -19V8Z",
            "M-5 8V-27L0 -37L5 -27V8Z",
            "M-5 8L-7 0L-5 -4L-7 -25L0 -38L7 -25L5 -4L7 0L5 8Z"
        );
        var guard = ByTier(
            tier,
            Box(-11, 7, 22, 6, 2),
            "M-14 5Q0 10 14 5Q16 13 7 13H-7Q-16 13 -14 5Z",
            "M-18 -1Q-10 9 0 6Q10 9 18 -1Q19 14 5 14H-5Q-19 14 -18 -1Z"
        );
        var fittings = tier == 1 ? "#8a8490" : Gold;
        // The guard and the pommel are joined into one shape and follow the grip, so they hide
        // both its ends. The twinkle is added after the turn, so its place is in the finished
        // icon's coordinates, not the upright sword's.
        return (
                Solid(blade, edges, 1.2)
                + When(tier == 3, Stroke("M0 2V-24", "#2a9ae8", 2.4, .9))
                + Rod("M0 12V25", tier == 3 ? Blue : Leather, 4.5)
                + Piece(guard + Circle(0, 28, 4.2), fittings, 1.5)
                + When(tier > 1, Gem(0, 10, 3, tier == 2 ? Red : Water))
            ).At(-1, 1, 1, 45) + When(tier == 3, Twinkle(4, -21));
    }

    public static Drawing Shield(int tier)
    {
        if (tier == 1)
        {
            // Eight rivets stand 45 degrees apart at radius 23.5, midway between the wood's 21 and
            // the rim's 26.
            return Piece(Circle(0, 0, 26), "#9aa6b8", 2)
                + Piece(Circle(0, 0, 21), Wood, 3, Stroke("M-11 -22V22M0 -22V22M11 -22V22", Beam, 1.2))
                + Piece(Circle(0, 0, 7), Steel, 2)
                + Repeat(8, i => Fill(Circle(0, 23.5, 1.2), Ink).Turned(i * 45));
        }
        var lion =
            Piece(Star(0, 0, 14, 10, 9), "#e08a22", 1.5)
            + Piece("M-7 -6Q0 -10 7 -6Q8 4 0 9Q-8 4 -7 -6Z", "#ffd968", 1.2)
            + Fill(Oval(-3, -2, 1.3, 1) + Oval(3, -2, 1.3, 1) + "M-2.2 2h4.4L0 4.6Z", Ink);
        // The bars are longer than the shield is wide or high, so they leave no gap at its edges.
        var cross = Stroke("M0 -30V30M-30 -5H30", Cream, 8);
        // The same outline twice, at full size and at .8, leaves a metal border about 4 units wide
        // at the sides.
        return Piece(Heater, tier == 2 ? Steel : Gold, 2)
            + Piece(Heater, tier == 2 ? Blue : "#c8303c", 4, When(tier == 2, cross)).Scaled(.8)
            + When(tier == 3, lion.At(0, -2));
    }

    public static Drawing Helmet(int tier)
    {
        var metal = Metal(tier);
        if (tier == 1)
        {
            // The leather flaps come first, under the dome, and the band with its nose guard
            // closes the joint. The five rivets run from x = -18 to 18.
            return Piece("M-21 2V20L-13 23V4ZM21 2V20L13 23V4Z", Leather, 2)
                + Piece("M-22 4Q-22 -18 0 -24Q22 -18 22 4Z", metal, 4, Gleam("M-15 -5Q-12 -14 -6 -17"))
                + Piece("M-24 0H24V7H3V20H-3V7H-24Z", "#7c7f90", 1.5)
                + Repeat(5, i => Fill(Circle(i * 9 - 18, 3.5, 1.2), Cream));
        }
        // Only tiers 2 and 3 get this far: a red plume for the second, a mirrored pair of wings
        // for the third.
        var crest =
            tier == 2
                ? Piece("M-2 -17Q-6 -31 8 -29Q22 -27 25 -12Q16 -20 6 -15Z", Red, 2)
                : Paired(Wing(White).At(-12, -5, .95));
        // The dark block stands for the inside of the helmet and shows through the slits in the
        // visor drawn over it; without it, the background would show there.
        return (
            crest
            + Solid("M-15 0H15V20H-15Z", "#2c2238", 1)
            + Piece(
                "M-19 18V-1Q-19 -19 0 -20Q19 -19 19 -1V18L6 26V11L14 7V2H3V13H-3V2H-14V7L-6 11V26Z",
                metal,
                4,
                Gleam("M-13 -8Q-11 -14 -6 -16")
            )
            + Piece("M-20 -5Q0 -9 20 -5V0Q0 -3 -20 0Z", tier == 2 ? Steel : Gold, 1.2)
            + Piece("M-2.5 -21H2.5L3 12L0 15L-3 12Z", tier == 2 ? Steel : Gold, 1.2)
            + When(tier == 3, Gem(0, -5, 3.4, Blue))
        ).At(0, 2);
    }

    public static Drawing Armour(int tier)
    {
        var metal = Metal(tier);
        var belt = Solid(Box(-15, 10, 30, 5, 1), Beam, 1) + Solid(Box(-3.5, 9, 7, 7, 1), tier == 1 ? Steel : Gold, 1);
        if (tier == 1)
        {
            // Twelve rows, four units apart, from y = -20 to 24. Odd rows start 2 further right,
            // about half the 4.1 from one mark to the next, so the rows interlock like mail.
            var rings = Repeat(
                12,
                row => Dashed($"M{row % 2 * 2 - 28} {row * 4 - 20}h58", Shade(metal, .5), 1.8, .1, 4)
            );
            return Piece(
                    "M-8 -23Q0 -14 8 -23L19 -19L28 -3L19 2L15 -4L18 25Q0 29 -18 25L-15 -4L-19 2L-28 -3L-19 -19Z",
                    metal,
                    4,
                    rings
                ) + belt;
        }
        var trim = tier == 2 ? Shade(metal) : Gold;
        // Only the left one is described; Paired adds the other. The type is written out because
        // both branches are strings.
        Shape pauldron =
            tier == 2
                ? "M-11 -21Q-27 -24 -28 -6Q-19 -3 -14 -9Z"
                : "M-10 -20Q-20 -22 -28 -27Q-30 -14 -28 -5Q-19 -2 -14 -9Z";
        // The order hides the seams: the skirt begins at y = 12 under a breastplate that ends at
        // 13, and the belt, from 10 to 15, covers the joint. The faint dusk over the right half
        // shades the side away from the light.
        return Piece("M-14 12H14L19 24Q0 30 -19 24Z", metal, 3, Stroke("M-6 14L-8 28M6 14L8 28", LineOf(metal)))
            + Piece(
                "M-17 -20L-8 -23Q0 -14 8 -23L17 -20Q21 -2 14 13H-14Q-21 -2 -17 -20Z",
                metal,
                4,
                Fill("M0 -30V30H30V-30Z", Dusk, .13) + Stroke("M-9 -22Q0 -11 9 -22", trim, 4) + Gleam("M-11 -6q0 6 2 9")
            )
            + Paired(Piece(pauldron, metal, 3, Stroke("M-28 -7Q-19 -4 -14 -10", trim, 4)))
            + belt
            + When(tier == 3, Sun(8).At(0, -3));
    }

    private static Drawing Boots(int tier)
    {
        var plates =
            Stroke("M-12 4L6 6M4 22Q4 12 10 9M11 22Q11 14 16 11", LineOf(Metal(tier)), 1.1) + Gleam("M-7 -8V0");
        var strap = Stroke("M-12 3L6 6", Shade(Leather, .5), 3.5) + Solid(Box(-4, 2, 5, 5, 1), Steel, .8);
        // The + binds tighter than the choice, so the star and the gem belong to the metal boots
        // alone. Being inside the function given to Pair, they are drawn along with the boot.
        return Pair(shade =>
            tier == 1
                ? Boot(Leather, "#e2c08a", shade, strap)
                : Boot(Metal(tier), tier == 2 ? Steel : Gold, shade, plates)
                    + When(tier == 3, Solid(Star(-15, 14, 6, 2.4), Gold, .9) + Gem(-3, -16, 3, Blue))
        );
    }

    /// <summary>
    /// The second tier is a medal, not a necklace: its ribbons come first and the disc covers their
    /// lower ends. The third draws the heart at .8 in gold and at .6 in red, which leaves a gold
    /// edge.
    /// </summary>
    private static Drawing Amulet(int tier) =>
        tier switch
        {
            1 => Necklace(
                Leather,
                Piece("M-7 -8H7Q9 8 -5 19Q-1 6 -7 -8Z", Bone, 2) + Piece(Box(-8, -13, 16, 7, 2), "#8a8490", 1.5)
            ),
            2 => Piece("M-19 -27H-7L7 0H-5ZM19 -27H7L-7 0H5Z", Blue, 2)
                + Piece(Circle(0, 11, 17), Gold)
                + Piece(Star(0, 11.5, 12, 5.5), "#fff0a8", 1.2),
            _ => Necklace(
                Gold,
                Piece(Heart, Gold, 2).Scaled(.8)
                    + Piece(Heart, "#ee3050", 4, Gleam("M-17 -7Q-16 -14 -10 -14")).Scaled(.6)
            ),
        };
}
