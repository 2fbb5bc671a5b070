/*
 * Draws the surfaces that the interface is laid out on: wooden windows, paper panels, cards,
 * pills, tabs, speech bubbles and ribbons, and also the map pin and the anvil. Sliced sprites
 * stretch between their borders, so corners and ornaments must stay inside those borders and the
 * part between must be plain enough to stretch. Framed, Paper, BrassRim and Chrome's Plate are the
 * shared recipes, each building from the back to the front. A change to one of them alters each
 * sprite that uses it.
 */
using static Hexhold.Art.Chrome;

namespace Hexhold.Art;

/// <summary>Windows, panels, ribbons, tabs and speech bubbles.</summary>
internal sealed class Panels : IPainter
{
    private static readonly Color Sepia = "#7a4a22";
    private static readonly Color PaperEdge = "#7a5630";
    /// <summary>
    /// Bubble and arrow share this colour, so that no seam shows where they join.
    /// </summary>
    private static readonly Color BubblePaper = "#fffaea";
    /// <summary>
    /// Framed uses it twice, as the wood and as a stroke that trims the light edge, so the two must
    /// be the same paint.
    /// </summary>
    private static readonly Paint Timber = Vertical("#a5693a", "#8a5430", "#6d4026");

    public IEnumerable<SpriteArt> Sprites() =>
        [
            Sliced("window", 420, 420, 130, Window),
            Sliced("window_small", 160, 160, 48, () => Framed(Box(4, 3, 152, 150, 26), Box(17, 16, 126, 124, 14), 4.5)),
            Sliced("parchment", 120, 120, 36, () => Paper(Box(2, 2, 116, 116, 18), Parchment, 7)),
            Sliced("inset", 96, 96, 30, () => Paper(Box(2, 2, 92, 92, 18), "#e3c896", 6)),
            Sliced("row", 64, 48, 20, () => Fill(Box(0, 0, 64, 48, 15), "#b98d52", .26)),
            Sliced("card", 96, 96, 30, () => Card(selected: false)),
            Sliced("card_selected", 96, 96, 30, () => Card(selected: true)),
            Sliced("navy", 96, 96, 32, () => Plate(3, 2, 90, 87, 21)),
            Sliced("navy_inset", 64, 64, 22, () => Solid(Box(1, 1, 62, 62, 15), "#1f2238", 2, "#161428")),
            Sliced("frame", 96, 96, 32, () => BrassRim(Box(7, 7, 82, 82, 18), 8)),
            Sliced("divider", 64, 6, new Border(8, 0, 8, 0), () => Fill(Box(0, 1.5, 64, 3, 1.5), "#b08c58", .6)),
            Sliced("pill", 96, 60, 28, () => Plate(3, 2, 90, 52, 21)),
            Sliced("pill_dark", 48, 32, 15, () => Solid(Box(1.5, 1.5, 45, 29, 12), NavyFace, 2.4, Ink)),
            Sliced(
                "pill_light",
                48,
                32,
                15,
                () => Solid(Box(1.5, 1.5, 45, 29, 12), Vertical(Cream, Parchment), 2, PaperEdge)
            ),
            Sliced("tab_on", 96, 64, new Border(24, 24, 24, 8), () => Tab(2, Vertical("#58a0f0", "#2a62b8"), Ink)),
            Sliced(
                "tab_off",
                96,
                64,
                new Border(24, 24, 24, 8),
                () => Tab(8, Vertical("#d9b880", "#b9925a"), PaperEdge)
            ),
            Sliced("input", 96, 72, 24, () => Paper(Box(2, 2, 92, 68, 15), "#fffaea", 4)),
            Sliced("bubble", 96, 96, 32, Bubble),
            Whole("bubble_arrow", 44, 28, BubbleTip),
            Whole("bubble_arrow_up", 44, 28, () => BubbleTip().Turned(180)),
            Whole("pin", 104, 124, Pin),
            Ribbon("ribbon", Blue),
            Ribbon("ribbon_red", "#d23a36"),
            Ribbon("ribbon_green", "#4ca530"),
            Ribbon("ribbon_gold", "#e89a22"),
            Ribbon("ribbon_grey", "#8a8a96"),
            Ribbon("ribbon_purple", "#9446d4"),
            Whole("anvil", 220, 180, AnvilOnStump),
        ];

    /// <summary>
    /// The shadow stays outside the inked group and so gets no outline.
    /// </summary>
    private static Drawing AnvilOnStump()
    {
        // The oval top is drawn after the body and hides its straight upper edge.
        var stump =
            Cel("M-50 22V62Q0 84 50 62V22Z", "#a86c38", 7, 2, Stroke("M-30 40v24M-6 46v26M22 42v22", Beam, 2))
            + Cel(Oval(0, 22, 50, 16), "#e8c088", 3, 2);
        // The foot reaches down to 30, within the stump's top, which spans 6 to 38, so the anvil
        // stands on the wood and not behind it.
        var iron = Cel(
            "M-96 -56H-36V-64H82V-36Q40 -30 36 -6Q40 10 62 14V30H-46V14Q-20 8 -18 -12Q-76 -18 -96 -56Z",
            "#7f8ca8",
            8,
            2.4,
            Stroke("M-30 -57H76M-84 -51H-40", White, 4, .7)
        );
        return Shadow(8, 66, 84, 20) + (stump + iron).Inked(3);
    }

    private static Drawing Window()
    {
        const double size = 420;
        var outer = Box(10, 10, size - 20, size - 20, 34);
        // Four lines of alternating light and dark, at heights 15 to 28.8, lie in the wood between
        // the outer edge at 10 and the inner one at 37. Random ends within 50 units keep them from
        // looking ruled.
        Drawing Grain(double from, double to) =>
            Repeat(
                4,
                i =>
                    Stroke(
                        $"M{Between(from, from + 50)} {15 + i * 4.6}H{Between(to - 50, to)}",
                        i % 2 == 0 ? "#d09a5c" : "#4a2a1c",
                        1.5,
                        .33
                    )
            );
        // Moves the window's centre to the origin, turns the strip by a quarter for each side, and
        // moves it back. It relies on the window being square.
        Drawing OnAllSides(Drawing top) =>
            Repeat(4, side => top.At(-size / 2, -size / 2).At(size / 2, size / 2, 1, side * 90));
        // Scaled by 1.42, the ornament reaches about 104 units from the window's edge, inside the
        // border of 130, so it is not stretched.
        var corner = Corner().At(10, 10, 1.42);
        // Mirroring about x = 0 and moving by the full size takes the corner at (10, 10) to (410,
        // 10). The same is done below with y for the lower pair.
        var upper = corner + corner.Flipped().At(size, 0);
        return Framed(outer, Box(37, 37, size - 74, size - 74, 18), 7.5, OnAllSides(Grain(60, 360)))
            + upper
            + upper.Scaled(1, -1).At(0, size);
    }

    /// <summary>
    /// The clip keeps the inner 4.5 units of the light stroke, and the timber stroke covers the
    /// outer 2.5 of those, which leaves a thin highlight just inside the edge. The brass rim
    /// straddles the inner shape, and the paper laid afterwards covers its inner half. Without
    /// grain, as in the small window, the wood stays plain.
    /// </summary>
    private static Drawing Framed(Shape outer, Shape inner, double rim, Drawing? grain = null) =>
        DropShadow(outer, 4, 2, .5)
        + Fill(outer, Timber)
        + Clip(outer, Stroke(outer, "#e0a868", 9, .55) + Stroke(outer, Timber, 5) + (grain ?? Drawing.Empty))
        + Stroke(outer, Ink, 4)
        + BrassRim(inner, rim)
        + Fill(inner, Vertical("#f9ecce", Parchment, "#f0dcb2"))
        + Sunken(inner, "#d9ae6a", rim * 3.4, .4)
        + Sunken(inner, Sepia, rim, .45)
        + Stroke(inner, Ink, 1.8);

    /// <summary>
    /// Drawn for the top-left corner, with two equal arms; Window mirrors it for the others.
    /// </summary>
    private static Drawing Corner() =>
        Cel("M-4 14Q-4 -4 14 -4H58L66 8L56 20H32Q20 20 20 32V56L8 66L-4 58Z", Gold, 3, 1.4).Inked()
        + Solid(Circle(50, 8, 3.4) + Circle(8, 50, 3.4), "#ffe9a0", 1.2, "#8a5a1c")
        + Solid(Star(11, 11, 9, 6.4, 2), Vertical("#b8f4ff", "#1f8fd8"), 1.4);

    /// <summary>
    /// The ink is 4.5 wider than the brass, so 2.25 shows on either side of it.
    /// </summary>
    private static Drawing BrassRim(Shape shape, double width) =>
        Stroke(shape, Ink, width + 4.5) + Stroke(shape, Brass, width);

    /// <summary>
    /// The edge is stroked after the inner shadow so that the shadow does not dull it.
    /// </summary>
    private static Drawing Paper(Shape shape, Color color, double depth) =>
        Fill(shape, color) + Sunken(shape, Sepia, depth, .36) + Stroke(shape, PaperEdge, 2.6);

    /// <summary>
    /// Selection changes only the edge, so a card keeps its size and face when chosen.
    /// </summary>
    private static Drawing Card(bool selected)
    {
        var card = Box(5, 4, 86, 84, 18);
        return DropShadow(card, 3, 1.8, .35)
            + Fill(card, Vertical("#fff8e4", "#f6e5c0"))
            + (selected ? Stroke(card, Ink, 8) + Stroke(card, "#ffd23e", 5) : Stroke(card, "#9a7444", 2.6));
    }

    /// <summary>
    /// The box is 84 high in a sprite of 64, so its rounded bottom falls outside the frame and the
    /// tab stands flush on what is below. A larger top makes the tab lower, as for the one that is
    /// off.
    /// </summary>
    private static Drawing Tab(double top, Paint face, Color line) =>
        Solid(Box(2, top, 92, 84, 15), face, 2.8, line) + Stroke($"M18 {top + 4.5}H78", White, 2, .3);

    private static Drawing Bubble()
    {
        var body = Box(4.5, 4.5, 87, 87, 24);
        return DropShadow(body, 2, 1.4, .4) + Solid(body, BubblePaper, 3, Ink);
    }

    /// <summary>
    /// The fill starts 3.5 units above the outline and the top has no line, so that, laid over the
    /// bubble's edge, it opens the edge into the arrow.
    /// </summary>
    private static Drawing BubbleTip() =>
        Fill("M-18 -13H18V-9.5L0 11L-18 -9.5Z", BubblePaper) + Stroke("M-18 -9.5L0 11L18 -9.5", Ink, 3);

    private static Drawing Pin()
    {
        // The large arc of radius 45 between (-13, 33) and (13, 33) has its centre near (0, -10),
        // which is where the green ring is centred.
        Shape pin = "M-13 33A45 45 0 1 1 13 33L0 54Z";
        return DropShadow(pin, 3, 2)
            + Solid(pin, Vertical(White, "#f7e4b8"), 4, Ink)
            + Stroke(Circle(0, -10, 38), "#7cc63e", 4.4);
    }

    /// <summary>
    /// The cloth is drawn round x = 0 and moved by 280, half the width, because Sliced starts at
    /// the corner. Borders of 210 leave the middle from 210 to 350 to stretch, inside the band's
    /// straight part from 204 to 356.
    /// </summary>
    private static SpriteArt Ribbon(string name, Color color) =>
        Sliced(name, 560, 130, new Border(210, 0, 210, 0), () => RibbonCloth(color).At(280, 0));

    // Only the ends curve, so that the straight middle can stretch to any title.
    private static Drawing RibbonCloth(Color color)
    {
        // The left tail, with a darker piece for the fold behind the band. It is mirrored for the
        // right.
        var tail =
            Solid("M-140 38H-274L-244 79L-274 120H-118V84Z", Vertical(Shade(color, .12), Shade(color, .45)), 2)
            + Solid("M-172 103L-118 120V94Z", Shade(color, .75), 2);
        // Gives the path's points without a leading command, so the caller puts M before it.
        // Edge(7) is at height 7 in the middle and 17 at both ends.
        static string Edge(double y) => $"-172 {y + 10}Q-128 {y} -76 {y}H76Q128 {y} 172 {y + 10}";
        Shape band = $"M{Edge(7)}V103Q128 93 76 93H-76Q-128 93 -172 103Z";
        // The band follows the tails in order to cover their inner ends.
        var cloth = tail + tail.Flipped() + Solid(band, Vertical(Light(color, .24), color, Shade(color, .2)), 2);
        // The gold lines run 9 units inside the upper and lower edge with the same curve, and are
        // clipped so that they end with the band.
        return DropShadow(band, 7, 3, .35)
            + cloth.Inked(3.6)
            + Clip(band, Stroke($"M{Edge(16)}M{Edge(84)}", Gold, 3.8))
            + AtEach([(-142, 55), (142, 55)], () => Symbols.Sun(17));
    }
}
