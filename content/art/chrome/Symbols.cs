/*
 * Draws the icons of the interface from short paths and hands them out as sprites. Sprites builds
 * the list, and Icon wraps each drawing function without calling it, so a picture is made only
 * when its SpriteArt asks for it. Piece gives the parts their shared three-toned look. Within a
 * drawing, + lays the right-hand part over the left-hand one, so the order of the terms decides
 * what hides what. Town also appears in WindowIcon, so a change to it shows there too.
 */
namespace Hexhold.Art;

/// <summary>The plain symbols of the interface, each drawn within 32 units of the origin.</summary>
internal sealed class Symbols : IPainter
{
    /// <summary>
    /// Points right, from x -22 to its tip at 25. Three icons use it, arrow_left through Mirror,
    /// while the up and down arrows have paths of their own and must be edited separately.
    /// </summary>
    private static readonly Shape Arrow = "M-22 -9H0V-22L25 0L0 22V9H-22Z";
    private static readonly Shape Cross = "M-16 -16L16 16M16 -16L-16 16";

    /// <summary>A 96-pixel sprite under "icons/", with the silhouette line that all icons share.</summary>
    public static SpriteArt Icon(string name, Func<Drawing> draw) =>
        new($"icons/{name}", Frame.Centred(64, 64), () => draw().Inked(2.2), Scale: 1.5);

    /// <summary>A three-toned part of an icon.</summary>
    public static Drawing Piece(Shape shape, Color color, double depth = 3, Drawing? detail = null) =>
        Cel(shape, color, depth, 1.2, detail);

    /// <summary>
    /// The factors bring smaller symbols up to the size of the rest: the coin's radius of 23
    /// becomes 27.6 and the crystal's 24 becomes 28.1, both short of the 32 that the frame allows.
    /// Each name ends up in a sprite's path, so it must be unique in this list.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Icon("coin", () => Coin().Scaled(1.2)),
            Icon("crystal", () => Crystal().Scaled(1.17)),
            Icon("hammer", Hammer),
            Icon("plus", () => Rod("M-19 0H19M0 -19V19", Cream, 12)),
            Icon("minus", () => Rod("M-19 0H19", Cream, 12)),
            Icon("close", () => Rod(Cross, Cream, 11)),
            Icon("check", () => Piece("M-26 2L-17 -7L-7 4L18 -22L27 -13L-7 22Z", "#7ed63e")),
            Icon("lock", Lock),
            Icon("clock", Clock),
            Icon("gear", Cog),
            Icon("pause", () => Piece(Box(-18, -21, 13, 42, 3) + Box(5, -21, 13, 42, 3), Cream, 2)),
            Icon("arrow_left", () => Piece(Mirror(Arrow), Cream)),
            Icon("arrow_right", () => Piece(Arrow, Cream)),
            Icon("arrow_up", () => Piece("M-9 22V0H-22L0 -25L22 0H9V22Z", Cream)),
            Icon("arrow_down", () => Piece("M-9 -22V0H-22L0 25L22 0H9V-22Z", Cream)),
            Icon("arrow_upgrade", () => Piece("M-11 25V0H-25L0 -27L25 0H11V25Z", "#7ed63e", 4)),
            Icon("arrow_next", () => Piece(Arrow, "#7ed63e")),
            Icon("back", () => Piece("M-27 -6L-5 -25V-14Q26 -14 26 9Q26 20 16 25Q21 2 -5 2V13Z", Cream)),
            Icon("star", () => Piece(Star(0, 2, 29, 15), Gold)),
            Icon("star_empty", () => Piece(Star(0, 2, 29, 15), "#5d6180")),
            Icon("skull", () => Skull().Scaled(1.15)),
            Icon("info", () => Sign("i", Blue)),
            Icon("question", () => Sign("?", Blue)),
            Icon("warning", Warning),
            Icon("town", Town),
            Icon("forge", Anvil),
            Icon("food", Drumstick),
        ];

    public static Drawing Coin() =>
        Piece(Circle(0, 0, 23), Gold)
        + Stroke(Circle(0, 0, 16.5), "#c4801c", 2)
        + Solid("M-10 7L-12 -7L-5 -1L0 -10L5 -1L12 -7L10 7Z", "#fff0a8", 1.3, "#b87418");

    /// <summary>
    /// The first shape is the whole stone in its middle purple. The facets laid on it leave the
    /// upper right and the lower middle bare, and they stop at y -18.4 and x 23, just inside the
    /// outline at 19 and 24.
    /// </summary>
    public static Drawing Crystal() =>
        Solid("M-12 -19H12L24 -5L0 24L-24 -5Z", "#c65cf0", 1.2)
        + Fill("M-12 -18.4H0L-9 -5H-23Z", "#f3c4ff")
        + Fill("M0 -18.4L9 -5H-9Z", "#e49cff")
        + Fill("M9 -5H23L0 23Z", "#8232bd")
        + Fill("M-23 -5H-9L0 23Z", "#d980fa")
        + Fill(Star(-10, -12, 8, 1.8, 4), White);

    public static Drawing Hammer()
    {
        // The bands run from y -26 to -8, the full height of the head's box, so they must change
        // with it.
        var bands = Stroke("M-10 -26v18M10 -26v18", Shade(Steel, .4), 1.4);
        // The handle comes first so that the head covers its top, where the two overlap from y -14
        // to -8. Turning the sum keeps them in line.
        return (Piece(Box(-3.5, -14, 7, 44, 3), Wood, 2) + Piece(Box(-17, -26, 34, 18, 3), Steel, 3, bands)).At(
            -2,
            2,
            1,
            35
        );
    }

    /// <summary>
    /// The shackle's ends reach down to y 0, and the body, which starts at y -4, is added later to
    /// hide them. The slot of the keyhole starts at y 9, inside the circle that ends at 12.4, so no
    /// gap shows.
    /// </summary>
    public static Drawing Lock() =>
        Rod("M-11 0V-12a11 11 0 0 1 22 0V0", Steel, 5.5)
        + Piece(Box(-19, -4, 38, 30, 6), Gold)
        + Fill(Circle(0, 8, 4.4), Ink)
        + Fill(Box(-1.8, 9, 3.6, 10), Ink);

    /// <summary>
    /// Inside Fill, + joins the eyes and the nose into one shape of one colour, whereas between
    /// drawings it stacks layers.
    /// </summary>
    public static Drawing Skull() =>
        Piece("M-20 -3Q-20 -23 0 -23Q20 -23 20 -3Q20 8 11 11V21H-11V11Q-20 8 -20 -3Z", "#fff6e2")
        + Fill(Oval(-8.5, -1, 5.5, 6) + Oval(8.5, -1, 5.5, 6) + "M0 6l3 6h-6Z", Ink)
        + Stroke("M-4 16v5M4 16v5", Ink, 1.6);

    /// <summary>The player's emblem.</summary>
    public static Drawing Sun(double radius) =>
        Solid(Star(0, 0, radius, radius * .62, 10), Gold, radius * .07)
        + Solid(Circle(0, 0, radius * .48), Vertical("#fff0a0", "#f0a020"), radius * .06);

    /// <summary>
    /// The side towers are drawn round their own origin and set at x -17 and 17, over the ends of
    /// the wall. The gate comes last so that nothing covers it.
    /// </summary>
    public static Drawing Town() =>
        Piece("M-18 -2H18V23H-18Z", Stone)
        + Piece(Box(-8, -12, 16, 16), Stone)
        + Piece("M-11 -11L0 -29L11 -11Z", Blue, 2)
        + AtEach(
            [(-17, 0), (17, 0)],
            () =>
                Piece(Box(-6.5, -4, 13, 28), Stone)
                + Piece("M-9 -3L0 -19L9 -3Z", Blue, 2)
                + Fill(Box(-1.5, 4, 3, 7, 1), Ink)
        )
        + Solid("M-6 23V13a6 6 0 0 1 12 0V23Z", Beam, 1);

    /// <summary>
    /// The hot bar ends at y -11, exactly on the top edge of the anvil, so the two must move
    /// together.
    /// </summary>
    public static Drawing Anvil() =>
        Piece(
            "M-28 -8H-11V-11H25V-2Q12 0 11 8Q12 14 20 16V23H-14V16Q-5 14 -5 6Q-22 4 -28 -8Z",
            "#93a1ba",
            3,
            Stroke("M-9 -9H24", White, 2, .8)
        )
        + Solid(Box(-4, -17, 22, 6, 2), Vertical("#ffe873", "#ff7a2a"), 1)
        + Fill(Star(-12, -22, 7, 2, 4) + Star(14, -25, 5, 1.5, 4), "#ffe873");

    public static Drawing Clock() =>
        Piece(Circle(0, 0, 27), Gold)
        + Solid(Circle(0, 0, 20.5), Vertical(White, Parchment), 1.2)
        + Repeat(4, hour => Stroke("M0 -18v3", Beam, 2).Turned(hour * 90))
        + Stroke("M0 -12V0L9 6", Ink, 3.4);

    public static Drawing Cog()
    {
        (double Turn, double Radius)[] tooth = [(-.26, 20), (-.16, 27), (.16, 27), (.26, 20)];
        // Eight teeth stand PI / 4, about .785 radians, apart, and each spans .52, which leaves
        // .265 bare between neighbours. The corners must follow each other in rising order of
        // angle, or the outline would cross itself: the first tooth ends at .26 and the second
        // gives .525, .625, .945 and 1.045.
        var teeth = Enumerable
            .Range(0, 8)
            .SelectMany(i => tooth.Select(corner => Polar(i * PI / 4 + corner.Turn, corner.Radius)));
        return Piece(Polygon(teeth), Steel) + Solid(Circle(0, 0, 9), Navy, 1.4);
    }

    private static Drawing Sign(string letter, Color color) =>
        Piece(Circle(0, 0, 27), color) + Solid(Lettering(letter, 44), Cream, .6).At(0, 16);

    private static Drawing Warning() =>
        Piece("M-4 -24Q0 -30 4 -24L28 19Q30 25 23 25H-23Q-30 25 -28 19Z", Gold)
        + Fill(Lettering("!", 40), Ink).At(0, 18);

    private static Drawing Drumstick()
    {
        var bone = Rod("M0 6V22", "#fff3dc", 6) + Solid(Circle(-4, 25, 4.5) + Circle(4, 25, 4.5), "#fff3dc", 1);
        var cuts = Stroke("M-8 -10l8 -5M-5 -2l9 -6", "#8a3c1c", 1.6);
        // The bone starts at y 6 and the meat ends at y 12, so the meat, added second, hides the
        // joint.
        return (bone + Piece("M0 -27C22 -27 20 0 6 12H-6C-20 0 -22 -27 0 -27Z", "#d4702e", 4, cuts)).Turned(40);
    }
}
