/*
 * Draws the rating badges and a few loose icons as layered vector marks, where the later term of a
 * + lies over the earlier one. Sprites pairs names with drawing functions, and Emblem adds the
 * foot disc and the ink, running its function only when the sprite itself is drawn. Shield joins
 * an outline, a rim, a field and a charge for every league but wood, which has Buckler. Swords,
 * laurels and wings come before the shield in each sum and so lie behind it. The outlines and
 * metals are shared constants, so changing one can alter several emblems.
 */
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The emblems of the ten leagues, each grander than the last, and the other signs of rating fights.</summary>
internal sealed class LeagueEmblems : IPainter
{
    private static readonly Color Iron = "#7f8ca3";
    private static readonly Color Bronze = "#cf8443";
    private static readonly Color Silver = "#d9e3f0";

    private static readonly Shape Round = Circle(0, -2, 36);
    private static readonly Shape Slab = "M-33 -30L-22 -39H22L33 -30V22L22 34H-22L-33 22Z";
    /// <summary>
    /// Wider and taller than WarriorGear.Heater, reaching 31 to each side against 21, so a charge
    /// sized for one does not suit the other.
    /// </summary>
    private static readonly Shape Heater = "M-31 -33Q-10 -32 0 -40Q10 -32 31 -33V0Q31 26 0 41Q-31 26 -31 0Z";
    private static readonly Shape Crest =
        "M-30 -26L-19 -36Q0 -28 19 -36L30 -26Q24 -10 30 6Q28 28 0 41Q-28 28 -30 6Q-24 -10 -30 -26Z";
    private static readonly Shape Hexagon = "M0 -40L32 -21V19L0 40L-32 19V-21Z";

    public IEnumerable<SpriteArt> Sprites() =>
        [
            Emblem("wood", Wood, Buckler),
            Emblem("stone", "#a9a59c", () => Shield(Slab, "#b9b4a8", "#5f7358", Turret())),
            Emblem("iron", Iron, () => Shield(Heater, Iron, "#39425e", Anvil().At(0, -2, .72)).Scaled(1.1)),
            Emblem("bronze", Bronze, () => Swords().Scaled(1.75) + Shield(Round, Bronze, "#7c3526", Stars(1, Bronze))),
            Emblem("silver", Silver, () => Swords().Scaled(1.75) + Shield(Heater, Silver, "#2f62b8", Stars(2, Silver))),
            Emblem("gold", Gold, () => Laurel(Gold) + Shield(Crest, Gold, "#b8382e", Sun(18).At(0, -3))),
            Emblem("emerald", "#3fd08a", () => Laurel(Green) + Shield(Hexagon, Gold, "#14513f", Gem("#3fd08a"))),
            Emblem("sapphire", "#4aa6ff", () => Wings(Silver) + Shield(Crest, Silver, "#1c2f78", Gem("#4aa6ff"))),
            Emblem("ruby", "#ff4f66", Ruby),
            Emblem("royal", Purple, Royal),
            Large("swords", Swords),
            Large("rating_crown", MenuSymbols.Crown),
            Icon("cup", Cup),
            Icon("eye", Eye),
        ];

    /// <summary>
    /// Copies the finished icon with another Scale; the name, the frame and the drawing stay as
    /// Icon made them.
    /// </summary>
    private static SpriteArt Large(string name, Func<Drawing> draw) => Icon(name, draw) with { Scale = 3 };

    /// <summary>The disc at its foot takes the division's number.</summary>
    private static SpriteArt Emblem(string name, Color color, Func<Drawing> draw) =>
        new(
            $"icons/league_{name}",
            Frame.Centred(120, 120),
            () => (draw() + Piece(Circle(0, 40, 16.5), color, 2) + Solid(Circle(0, 40, 12.8), Navy, 1)).Inked(2.2),
            Scale: 2.2
        );

    /// <summary>
    /// The outline is used twice: at full size in the rim's colour, then at .78 in the field's, so
    /// the rim is whatever the smaller face leaves uncovered. The charge comes last and is not
    /// clipped, so it must fit the face by its own size.
    /// </summary>
    private static Drawing Shield(Shape outline, Color rim, Color field, Drawing charge)
    {
        // Clipped to the outline because the slanting band of light runs past it at the upper
        // left.
        var gloss = Clip(outline, Fill("M-40 -45H20L-40 25Z", White, .13));
        var face = Solid(outline, Vertical(Light(field, .2), field, Shade(field, .35)), 1.6) + gloss;
        return Cel(outline, rim) + face.At(0, -.5, .78) + charge;
    }

    /// <summary>
    /// The discs and the rivets must keep the common centre (0, -4); moving one alone breaks the
    /// rings apart.
    /// </summary>
    private static Drawing Buckler()
    {
        // Five seams at x = -28, -14, 0, 14 and 28, longer than the board is high. They go to Cel
        // as its detail, which Cel clips to the disc.
        var planks = Repeat(5, i => Stroke(Line((i * 14 - 28, -44), (i * 14 - 28, 40)), Beam, 1.4));
        // Each rivet is turned about the origin, and only then is the ring moved to the shield's
        // centre. The radius 37.5 is midway between the board's 33 and the rim's 42.
        var rivets = Repeat(10, i => Solid(Circle(0, -37.5, 2), Steel, .6).Turned(i * 36)).At(0, -4);
        return Cel(Circle(0, -4, 42), Leather)
            + Cel(Circle(0, -4, 33), Wood, 3, 1.4, planks)
            + rivets
            + Piece(Circle(0, -4, 11), Steel);
    }

    private static Drawing Turret() =>
        Piece("M-15 -22h7v5h4.5v-5h7v5h4.5v-5h7v13l-4 3V20H-11V-6l-4 -3Z", Stone, 2)
        + Fill(Box(-2.5, -5, 5, 11, 2.5), Ink);

    /// <summary>
    /// Centres the row on x = 0 and shrinks the stars as their number grows. One star sits at 0 at
    /// full size; two sit at -10.5 and 10.5 at .62. Dividing by 2.0 matters, since whole division
    /// would push a pair off centre. Four or more would make the scale negative.
    /// </summary>
    private static Drawing Stars(int count, Color metal) =>
        Repeat(
            count,
            i => Piece(Star(0, 0, 20, 9.5), Light(metal), 2).At((i - (count - 1) / 2.0) * 21, -4, 1 - (count - 1) * .38)
        );

    private static Drawing Gem(Color color) =>
        (
            Solid("M-12 -19H12L24 -5L0 24L-24 -5Z", color, 1.4)
            + Fill("M-12 -18.4H0L-9 -5H-23Z", Light(color, .7))
            + Fill("M0 -18.4L9 -5H-9Z", Light(color, .45))
            + Fill("M9 -5H23L0 23Z", Shade(color, .4))
            + Fill("M-23 -5H-9L0 23Z", Light(color, .2))
            + Fill(Star(-10, -12, 8, 1.8, 4), White)
        ).At(0, -2, .72);

    /// <summary>
    /// Takes one half, placed where it belongs on the right, and lays its mirror image over it.
    /// </summary>
    private static Drawing Both(Drawing right) => right + right.Flipped();

    /// <summary>
    /// Seven pairs of leaves climb the right side and Both mirrors them. The step of .31 radians is
    /// close to the 18 degrees added to each turn, so the leaves keep following the curve; change
    /// the two together.
    /// </summary>
    private static Drawing Laurel(Color color)
    {
        Drawing Leaf() => Piece("M0 0Q-7 -9 0 -19Q7 -9 0 0Z", color, 1.5);
        return Both(
            Repeat(7, i => (Leaf().Turned(32) + Leaf().Turned(-14)).At(Polar(-.65 + i * .31, 41, 43), 1, -37 + i * 18))
        );
    }

    /// <summary>
    /// Feathers fan from a turn of 98 degrees up to 34. Each later one is larger and lighter and
    /// overlaps the one before, and the shade falls from .2 to exactly 0 at the fifth.
    /// </summary>
    private static Drawing Wings(Color color) =>
        Both(
            Repeat(
                5,
                i =>
                    Piece("M0 0Q-10 -24 0 -50Q11 -24 0 0Z", Shade(color, .2 - i * .05), 2)
                        .At(16, 14 - i * 2, .7 + i * .07, 98 - i * 16)
            )
        );

    private static Drawing Ruby() =>
        Swords().At(0, -6, 1.6) + Wings("#ff8a4a") + Shield(Hexagon, Gold, "#5e1428", Gem("#ff4f66"));

    /// <summary>
    /// The gem lies on the sun as one charge, and the crown comes last to cover the shield's top
    /// edge.
    /// </summary>
    private static Drawing Royal() =>
        Wings(Gold)
        + Shield(Heater, Gold, "#5b27a0", Sun(19).At(0, -1) + Gem("#e07cff").Scaled(.42)).At(0, 5)
        + MenuSymbols.Crown().At(0, -36, .72);

    /// <summary>
    /// One upright sword is turned 45 degrees about the origin and mirrored, so the blades cross
    /// there. At the 1.75 used behind shields, the tip reaches about 46 units out and up, inside
    /// the emblem's frame of 120.
    /// </summary>
    private static Drawing Swords() =>
        Both(
            (
                Piece("M-4.5 14V-28L0 -37L4.5 -28V14Z", Silver, 2, Stroke("M0 -30V12", Iron, 1))
                + Piece(Box(-2.6, 17, 5.2, 13, 1), Leather, 1)
                + Piece(Box(-12, 13, 24, 5.5, 2.5), Gold, 1.5)
                + Piece(Circle(0, 32, 4), Gold, 1)
            ).Turned(45)
        );

    /// <summary>
    /// The handles are drawn first so that the bowl hides their inner ends.
    /// </summary>
    private static Drawing Cup() =>
        Both(Rod("M14 -18H25Q26 -2 10 2", Gold, 3.6))
        + Piece("M-4 6H4V15Q12 16 13 21H-13Q-12 16 -4 15Z", Gold, 2)
        + Piece(Box(-16, 20, 32, 7, 2), Beam, 1.5)
        + Piece("M-17 -26H17V-12Q16 8 0 9Q-16 8 -17 -12Z", Gold)
        + Fill(Star(0, -11, 8.5, 3.8), Cream);

    private static Drawing Eye() =>
        Piece("M-28 0Q0 -32 28 0Q0 32 -28 0Z", Cream, 2)
        + Solid(Circle(0, 0, 12), Blue, 1.4)
        + Fill(Circle(0, 0, 5.5), Ink)
        + Fill(Circle(-4, -4, 2.6), White);
}
