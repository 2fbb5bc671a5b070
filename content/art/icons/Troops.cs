/*
 * Draws warriors for the unit icons and round medallions for abilities. Sprites names each
 * picture, and Medallion sets one on a coloured disc and cuts it to that disc. Mercenary serves
 * both kinds, shrunk to .86 for its medallion. The figures are stacked from back to front: weapon,
 * horns or plume first, then the face, then the helmet whose opening shows it. Face puts the eyes
 * at fixed points, so the headgear has to be shaped around them.
 */
using static Hexhold.Art.Gear;
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The icons of warriors, and the round medallions of battle abilities.</summary>
internal sealed class Troops : IPainter
{
    public static readonly Color DragonHide = "#e8542e";

    public IEnumerable<SpriteArt> Sprites() =>
        [
            Icon("unit_swordsman", Swordsman),
            Icon("unit_archer", Archer),
            Icon("unit_cavalry", Horse),
            Icon("unit_mercenaries", Mercenary),
            Medallion("mercenaries", "#3f9a6a", () => Mercenary().Scaled(.86)),
            Medallion("arrows", "#d08a2c", () => Volley().Scaled(.86)),
            Medallion("dragon", NecromancerGear.Violet, () => DragonHead().At(0, 3, .95)),
            Medallion("hero", "#4fb0d8", () => WarriorGear.Helmet(3).Scaled(.85)),
        ];

    /// <summary>
    /// The string and the bow share the ends (16, -25) and (16, 25); move them together. The hooded
    /// figure comes after and covers part of the bow.
    /// </summary>
    public static Drawing Archer() =>
        Stroke("M16 -25V25", Cream, 1.1)
        + Rod("M16 -25Q37 0 16 25", Wood, 3.4)
        + (
            Piece("M-2 -25Q20 -18 18 8L22 22H-24L-19 8Q-22 -10 -24 -22Q-12 -27 -2 -25Z", ArcherGear.Woodland, 4)
            + Face("M0 -11Q16 -4 11 10L0 17L-11 10Q-16 -4 0 -11Z")
        ).At(-5, 1, .95);

    /// <summary>
    /// The horns go first so that the helmet hides their roots. Its brim ends at y = 0 and its nose
    /// guard is 2.5 to each side, which just clears the eyes that Face sets at 5.5 and y = 3.
    /// </summary>
    public static Drawing Mercenary() =>
        Paired(Piece("M-12 -2Q-28 -6 -22 -26Q-19 -14 -9 -13Z", Bone, 2))
        + Face(Box(-13, -4, 26, 22, 8))
        + Piece("M-14 7Q0 14 14 7Q14 22 0 28Q-14 22 -14 7Z", "#c96a2c", 2)
        + Piece("M-16 0Q-16 -18 0 -19Q16 -18 16 0H2.5V8H-2.5V0Z", Metal(1), 3);

    /// <summary>
    /// All three arrows share one angle, and the middle one is listed last to lie on top.
    /// </summary>
    public static Drawing Volley() => AtEach([(-14, 3), (14, -3), (0, 0)], () => Arrow(Blue).At(0, 0, .86, 62));

    public static Drawing DragonHead()
    {
        var hide = DragonHide;
        // Passed to the head as its detail, so it takes its place in the hide's layer and not over
        // the teeth or the near horn.
        var throat =
            Fill("M-4 12Q-10 22 -6 32H8L2 16Z", "#ffd27a")
            + Stroke("M-14 6q3 3 6 0M-16 14q3 3 6 0", Shade(hide, .4), 1.2);
        // The dark mouth comes before the hide, whose outline leaves a gap between the jaws
        // through which it shows; the teeth then go over both. One horn is drawn before the hide
        // and one after, which puts them on the far and near sides of the head.
        return (
            Piece("M-2 -14Q-10 -26 -24 -28Q-16 -20 -13 -8Z", Bone, 1.5)
            + Solid("M-14 -10L-27 -10L-20 -2L-30 4L-21 8L-29 18L-19 18L-22 28L-10 24Z", Gold, 1)
            + Solid("M4 0L25 2L20 14L2 10Z", "#6a1424", 1)
            + Piece(
                "M-18 30Q-24 4 -14 -10Q-4 -20 8 -13L14 -8L24 -8Q31 -8 30 1L12 2L4 4Q10 11 23 12Q22 18 14 18L2 16Q0 22 6 30Z",
                hide,
                3,
                throat
            )
            + Fill("M13 2l2 5l2 -5ZM20 1.5l2 5l2 -5ZM15 11.5l2 -4l2 4.5Z", White)
            + Piece("M4 -14Q0 -25 -9 -30Q-5 -20 -4 -13Z", Bone, 1.5)
            + Solid("M0 -8L10 -5Q4 0 0 -8Z", "#fff06a", 1)
            + Fill(Circle(25, -4, 1.3) + Oval(5, -5, .8, 2), Ink)
        ).Scaled(.96);
    }

    /// <summary>
    /// The disc of radius 32 leaves one unit of the 66-wide frame free all round. The picture is
    /// inked before it is clipped, so whatever passes the edge is cut off together with its
    /// outline.
    /// </summary>
    private static SpriteArt Medallion(string name, Color color, Func<Drawing> draw) =>
        new(
            $"icons/ability_{name}",
            Frame.Centred(66, 66),
            () =>
                Fill(Circle(0, 0, 32), RadialAt((.42, .3), .75, Light(color, .3), color, Shade(color, .45)))
                + Clip(Circle(0, 0, 32), draw().Inked(2)),
            Scale: 2.2
        );

    /// <summary>
    /// The eyes do not follow the outline, so any shape passed in must enclose the points 5.5 to
    /// each side at y = 3. The shade is .18, softer than Cel's usual .32.
    /// </summary>
    private static Drawing Face(Shape outline) =>
        Cel(outline, Skin, 2.5, 1.2, shade: .18) + Fill(Oval(-5.5, 3, 1.7, 2.4) + Oval(5.5, 3, 1.7, 2.4), Ink);

    /// <summary>
    /// Sword already turns its drawing by 45 degrees, so the -45 here sets the blade upright again.
    /// The helmet's opening starts at y = -2 and is 12 wide to each side, leaving both eyes in
    /// view.
    /// </summary>
    private static Drawing Swordsman() =>
        WarriorGear.Sword(1).At(19, 0, .86, -45)
        + (
            Piece("M-20 26Q-20 12 0 12Q20 12 20 26Z", Blue)
            + Piece("M-2 -17Q-2 -30 -12 -27Q-22 -24 -22 -12Q-14 -19 -6 -15Z", Blue, 2)
            + Face(Box(-14, -6, 28, 24, 10))
            + Piece(
                "M-18 13V-2Q-17 -19 0 -20Q17 -19 18 -2V13L12 15V-2H-12V15Z",
                Steel,
                3,
                Gleam("M-12 -8Q-10 -14 -5 -16")
            )
        ).At(-6, 1, .98);

    /// <summary>
    /// The mane lies behind the head, and the bridle and collar are details of the head's piece.
    /// The collar's stroke of 8 at y = 23 has its upper edge at 19, just where the gold line runs.
    /// </summary>
    private static Drawing Horse() =>
        Piece("M2 -23Q-22 -22 -26 22L-14 24Q-14 -6 2 -14Z", "#4b3028", 2)
        + Piece(
            "M-18 27Q-18 -10 -2 -19L1 -29L7 -19Q16 -14 28 4Q28 13 19 12L7 5Q5 14 12 27Z",
            "#b9773e",
            4,
            Stroke("M21 -3L15 10M18 3Q4 2 -2 -16", Blue, 2.8)
                + Stroke("M-20 23H14", Blue, 8)
                + Stroke("M-20 19H12", Gold, 1.6)
        )
        + Fill(Oval(9, -9, 1.8, 2.2) + Circle(24, 5, 1.2), Ink);
}
