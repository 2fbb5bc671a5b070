using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>The pictures on the buttons of the map and of the options.</summary>
internal sealed class MenuSymbols : IPainter
{
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Icon("map", Map),
            Icon("army", () => Sword().Turned(42) + Sword().Turned(-42) + Shield().At(0, 3, .68)),
            Icon("sword", () => Sword().Turned(45)),
            Icon("helmet", Helmet),
            Icon("boot", Boot),
            Icon("trash", Bin),
            Icon("crate", () => Clutter.Crate(10).At(0, 13, 2.6)),
            Icon("ad", Screen),
            Icon("video", Screen),
            Icon("move", () => Piece("M-26 24Q-26 -12 4 -12V-24L28 -3L4 18V6Q-16 4 -26 24Z", "#7ed63e")),
            Icon("hexes", () => Hex("#b9d25c").At(0, -13) + Hex(Grass).At(-14, 11) + Hex(Blue).At(14, 11)),
            Icon("stamina", () => Piece("M7 -29L-19 4H-2L-8 29L19 -8H3Z", "#ffd23e")),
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

    public static Drawing Sword()
    {
        Color blade = "#dbe7f5";
        var edges = Horizontal(
            (0, Light(blade, .7)),
            (.5, Light(blade, .5)),
            (.5, Shade(blade, .2)),
            (1, Shade(blade))
        );
        return Solid("M-5 8V-25L0 -35L5 -25V8Z", edges, 1.2)
            + Rod("M0 12V25", Leather, 4.5)
            + Piece("M-14 5Q0 10 14 5Q16 13 7 13H-7Q-16 13 -14 5Z", Gold, 1.5)
            + Piece(Circle(0, 28, 4.2), Gold, 1.5);
    }

    private static Drawing Shield()
    {
        Shape shield = "M-21 -20Q-9 -20 0 -27Q9 -20 21 -20Q24 14 0 28Q-24 14 -21 -20Z";
        return Piece(shield, Gold, 2) + Piece(shield, Blue, 4).Scaled(.78) + Sun(11).At(0, -2);
    }

    private static Drawing Map()
    {
        var chart =
            Fill("M-9 -30V30H9V-30Z", Beam, .16)
            + Fill("M-30 8Q-14 6 -10 26H-30Z", Water)
            + Dashed("M-18 -10Q-6 -16 -2 0T14 4", Beam, 2, 2, 4)
            + Stroke("M12 -12l9 9M21 -12l-9 9", Red, 3.2);
        return Piece("M-27 -18L-9 -24L9 -18L27 -24V18L9 24L-9 18L-27 24Z", Parchment, 2, chart);
    }

    private static Drawing Helmet() =>
        (
            Piece("M-2 -17Q-6 -31 8 -29Q22 -27 25 -12Q16 -20 6 -15Z", Blue, 2)
            + Solid("M-15 0H15V20H-15Z", "#2c2238", 1)
            + Piece("M-19 18V-1Q-19 -19 0 -20Q19 -19 19 -1V18L6 26V11L14 7V2H3V13H-3V2H-14V7L-6 11V26Z", Steel, 4)
            + Piece("M-20 -5Q0 -9 20 -5V0Q0 -3 -20 0Z", Gold, 1.2)
            + Piece("M-2.5 -21H2.5L3 12L0 15L-3 12Z", Gold, 1.2)
        ).At(0, 2);

    private static Drawing Boot() =>
        (
            Piece(
                "M-12 -16H6L5 5Q10 10 18 12Q23 16 21 23H-13Q-15 12 -11 4Z",
                Leather,
                3,
                Stroke("M-14 22H22", "#3d2a2c", 5) + Stroke("M-12 3L6 6", Shade(Leather, .5), 3.5)
            )
            + Solid(Box(-4, 2, 5, 5, 1), Gold, .8)
            + Piece("M-15 -23H9L8 -12Q-3 -9 -14 -12Z", "#e2c08a", 2)
        ).At(-3, 0, 1.12);

    private static Drawing Bin() =>
        Rod("M-7 -19V-25H7V-19", Steel, 3)
        + Piece("M-18 -12H18L14 26H-14Z", Steel, 4, Stroke("M-8 -4l1 22M0 -4v22M8 -4l-1 22", Shade(Steel, .5), 2.4))
        + Piece(Box(-23, -20, 46, 9, 3), Steel, 2);

    private static Drawing Screen() =>
        Piece(Box(-28, -22, 56, 44, 7), "#8a54d0")
        + Repeat(5, i => Fill(Box(i * 10 - 23, -18, 6, 4, 1) + Box(i * 10 - 23, 14, 6, 4, 1), Cream))
        + Solid("M-7 -10L11 0L-7 10Z", Cream, 1.2);

    private static Drawing Hex(Color color) => Piece(Star(0, 0, 16, 16, 3), color, 2.5);

    private static Drawing Pickaxe() =>
        Piece(Box(-3, -22, 6, 50, 3), Wood, 2) + Piece("M-27 -10Q0 -38 27 -10Q0 -22 -27 -10Z", Steel, 2);

    private static Drawing Globe() =>
        Piece(
            Circle(0, 0, 27),
            Water,
            4,
            Stroke(Oval(0, 0, 13, 27) + "M0 -27V27M-27 0H27M-23 -15Q0 -8 23 -15M-23 15Q0 8 23 15", Cream, 2.2)
        );

    private static Drawing Crown() =>
        Piece("M-21 18L-26 -13L-11 0L0 -20L11 0L26 -13L21 18Z", Gold)
        + Piece(Box(-23, 13, 46, 9, 3) + Circle(-25, -14, 3.6) + Circle(0, -22, 4) + Circle(25, -14, 3.6), Gold, 1.5)
        + Solid(Star(0, 4, 6.5, 4.6, 2), Red, 1);
}
