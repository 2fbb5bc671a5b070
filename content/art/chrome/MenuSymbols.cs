/*
 * Draws the pictures for menu buttons. Sprites gives each a name through Icon; simple pictures are
 * written in place or borrowed from the gear and scenery painters, and longer ones have a method
 * below. All are laid out round the origin, mostly from Piece, which takes a shape, its colour and
 * optional detail to lay on it.
 */
using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The pictures on the buttons of the map and of the options.</summary>
internal sealed class MenuSymbols : IPainter
{
    /// <summary>
    /// "ad" and "video" share one drawing but keep separate names, so either can change without the
    /// other.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Icon("map", Map),
            Icon("army", () => Gear.Paired(WarriorGear.Sword(2)) + WarriorGear.Shield(2).At(0, 3, .68)),
            Icon("sword", () => WarriorGear.Sword(2)),
            Icon("helmet", () => WarriorGear.Helmet(2)),
            Icon("boot", () => Gear.Boot(Leather, "#e2c08a", 0).At(-3, 0, 1.12)),
            Icon("trash", Bin),
            Icon("crate", () => Clutter.Crate(10).At(0, 13, 2.6)),
            Icon("ad", Screen),
            Icon("video", Screen),
            Icon("hexes", () => Hex("#b9d25c").At(0, -13) + Hex(Grass).At(-14, 11) + Hex(Blue).At(14, 11)),
            Icon("stamina", Qualities.Bolt),
            Icon("demolish", () => Clutter.OrePile(3, Stone).At(4, 19, 2.1) + Pickaxe().At(-2, -3, .85, -35)),
            Icon(
                "music",
                () => Piece("M-12 -19L22 -26V13A9 7.5 0 1 1 16 5.5V-13L-6 -8V19A9 7.5 0 1 1 -12 11.5Z", Gold, 2)
            ),
            Icon(
                "sound",
                () =>
                    Piece("M-26 -9H-15L2 -23V23L-15 9H-26Z", Cream) + Rod("M10 -9Q16 0 10 9M18 -18Q31 0 18 18", Gold, 4)
            ),
            Icon("language", Globe),
            Icon(
                "account",
                () =>
                    Piece("M-24 26Q-24 4 0 4Q24 4 24 26Z", Blue)
                    + Piece(Circle(0, -11, 15), Skin, 3, Fill("M-16 -12Q-4 -12 4 -19Q9 -12 16 -11V-28H-16Z", Leather))
            ),
            Icon("crown", Crown),
        ];

    private static Drawing Map()
    {
        // The shaded strip from -9 to 9 matches the two folds in the sheet's outline; if the folds
        // move, the strip must follow.
        var chart =
            Fill("M-9 -30V30H9V-30Z", Beam, .16)
            + Fill("M-30 8Q-14 6 -10 26H-30Z", Water)
            + Dashed("M-18 -10Q-6 -16 -2 0T14 4", Beam, 2, 2, 4)
            + Stroke("M12 -12l9 9M21 -12l-9 9", Red, 3.2);
        return Piece("M-27 -18L-9 -24L9 -18L27 -24V18L9 24L-9 18L-27 24Z", Parchment, 2, chart);
    }

    /// <summary>
    /// The handle comes first and the lid last, so the lid hides the handle's lower ends as well as
    /// the top of the bin.
    /// </summary>
    private static Drawing Bin() =>
        Rod("M-7 -19V-25H7V-19", Steel, 3)
        + Piece("M-18 -12H18L14 26H-14Z", Steel, 4, Stroke("M-8 -4l1 22M0 -4v22M8 -4l-1 22", Shade(Steel, .5), 2.4))
        + Piece(Box(-23, -20, 46, 9, 3), Steel, 2);

    /// <summary>
    /// Five holes in each row, 6 wide and 10 apart, run from -23 to 23 and so are centred on the
    /// screen.
    /// </summary>
    private static Drawing Screen() =>
        Piece(Box(-28, -22, 56, 44, 7), "#8a54d0")
        + Repeat(5, i => Fill(Box(i * 10 - 23, -18, 6, 4, 1) + Box(i * 10 - 23, 14, 6, 4, 1), Cream))
        + Solid("M-7 -10L11 0L-7 10Z", Cream, 1.2);

    /// <summary>
    /// A three-pointed star whose inner and outer radius are equal has six corners at the same
    /// distance, which is a regular hexagon.
    /// </summary>
    private static Drawing Hex(Color color) => Piece(Star(0, 0, 16, 16, 3), color, 2.5);

    /// <summary>
    /// Drawn upright with the head over the handle; the caller turns and scales it.
    /// </summary>
    private static Drawing Pickaxe() =>
        Piece(Box(-3, -22, 6, 50, 3), Wood, 2) + Piece("M-27 -10Q0 -38 27 -10Q0 -22 -27 -10Z", Steel, 2);

    /// <summary>
    /// The oval is as tall as the globe, so the meridians meet at the poles.
    /// </summary>
    private static Drawing Globe() =>
        Piece(
            Circle(0, 0, 27),
            Water,
            4,
            Stroke(Oval(0, 0, 13, 27) + "M0 -27V27M-27 0H27M-23 -15Q0 -8 23 -15M-23 15Q0 8 23 15", Cream, 2.2)
        );

    /// <summary>
    /// Also used by the map's towers and the victory emblem, which scale and ink it themselves. The
    /// band covers the foot of the points and the balls sit on the three tips, so the shapes must
    /// be changed together.
    /// </summary>
    public static Drawing Crown() =>
        Piece("M-21 18L-26 -13L-11 0L0 -20L11 0L26 -13L21 18Z", Gold)
        + Piece(Box(-23, 13, 46, 9, 3) + Circle(-25, -14, 3.6) + Circle(0, -22, 4) + Circle(25, -14, 3.6), Gold, 1.5)
        + Solid(Star(0, 4, 6.5, 4.6, 2), Red, 1);
}
