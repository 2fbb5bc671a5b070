/*
 * Lists the shop's sprites, each with a name and a function that draws it, so that listing them
 * paints nothing. The private methods supply the larger drawings: Square builds the whole backdrop
 * from back to front, starting at the upper left corner, while the others make a single mark or
 * icon.
 */
using static Hexhold.Art.Symbols;
using static Hexhold.Art.Wares;

namespace Hexhold.Art;

/// <summary>The shop's square and awning, the marks on its offers, and the buttons that lead to it and to the quests.</summary>
internal sealed class Marketplace : IPainter
{
    private const double Width = 1280;
    private const double Height = 720;

    /// <summary>In the order of the offers' tags.</summary>
    private static readonly Color[] Tags = [Green, Purple, Orange, Red, Blue];

    /// <summary>
    /// The names tag_1 to tag_5 come from the places in Tags, so its order decides which name gets
    /// which colour. The awning is drawn twice: the copy 10 lower, tinted and blurred, is its
    /// shadow.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            new("pictures/market", Frame.FromCorner(Width, Height), Square),
            new(
                "shop/awning",
                Frame.FromCorner(1920, 190),
                () => Awning(15, 128, 164, Red).Tinted(Ink).At(0, 10).Blurred(6, .45) + Awning(15, 128, 164, Red)
            ),
            new("shop/sale", Frame.Centred(150, 150), () => Cel(Star(0, 0, 70, 58, 14), Red, 5, 2).Inked(2)),
            new("shop/chest", Frame.Centred(80, 68), () => Chest(Beam).Inked(1.6).At(0, 26), Scale: 4),
            new("shop/purse", Frame.Centred(270, 270), FullPurse),
            .. Tags.Select(
                (color, i) => new SpriteArt($"shop/tag_{i + 1}", Frame.FromCorner(230, 70), () => Tag(color))
            ),
            Icon("gift", () => Gift(Red).At(0, 27, .88)),
            Icon("quests", Scroll),
            Icon("stall", Stall),
        ];

    private static Drawing Tag(Color color) =>
        (Solid("M4 52L16 66V52Z", Shade(color, .55), 1) + Cel("M4 5H224L204 29L224 53H4Z", color, 4, 1.6)).Inked(1.6);

    private static Drawing FullPurse() =>
        Glow(0, 0, 134, 134, "#ffd65a", .7)
        + Shadow(10, 92, 110, 18)
        + (Purse(Leather).At(-10, 84, 3.5) + GoldHeap(22).At(62, 98, 2.4)).Inked(3);

    private static Drawing Scroll() =>
        Piece(Box(-18, -21, 36, 42), Parchment, 2, Stroke("M-11 -10H11M-11 -2H11M-11 6H2", Beam, 2.2))
        + Piece(Box(-23, -28, 46, 10, 5) + Box(-23, 17, 46, 10, 5), Thatch, 2)
        + Piece(Star(14, 13, 11, 9, 9), Red, 2);

    /// <summary>
    /// Five stripes of 11 make 55, so a shift of -27.5 centres the awning.
    /// </summary>
    private static Drawing Stall() =>
        Rod("M-21 -10V10M21 -10V10", Wood, 4)
        + Coin().At(0, 4, .46)
        + Piece(Box(-25, 10, 50, 16, 2), Wood, 2)
        + Awning(5, 11, 20, Red).At(-27.5, -27);

    private static Drawing Square()
    {
        Color[] cloths = [Red, Blue, Gold, Green, Purple];
        // Odd rows start 29 further left, half a step; 24 steps of 58 still reach past the right
        // edge at 1280.
        var cobbles = Repeat(
            16,
            row =>
                Repeat(
                    24,
                    i => Solid(Box(i * 58 - row % 2 * 29, 400 + row * 21, 54, 18, 8), Vary("#c8a880"), 1, "#8a6a54")
                )
        );
        // Castles fall at places 1, 4 and 7; the others get Village(1) or Village(3).
        var houses = Repeat(
            8,
            i => (i % 3 == 1 ? Settlements.Castle(2, Blue) : Settlements.Village(1 + i % 3)).At(i * 185, 380, 2.4)
        );
        var tents = AtEach(
            [(20, 520), (1260, 520), (-10, 700), (1290, 700)],
            () => Clutter.Tent(Pick(cloths), flag: true).Inked(.6).Scaled(4.4)
        );
        // Two garlands hang side by side: y is 130 at flags 0, 16 and 32 and sinks to 176 at 8 and
        // 24.
        var bunting = Repeat(
            33,
            i =>
                Solid("M-14 0H14L0 30Z", cloths[i % cloths.Length], 1.5)
                    .At(i * 40, 130 + 46 * Abs(Sin(i * PI / 16)), 1, Between(-6, 6))
        );
        return Fill(Box(0, 0, Width, 420), Vertical("#3f6ab8", "#9cc8ee", "#ffe0a8"))
            + Fill(Box(0, 380, Width, Height), "#a08060")
            + cobbles
            + houses
            + tents
            + bunting
            + Fill(Box(0, 0, Width, Height), Radial(Alpha(Dusk, .15), Alpha(Dusk, .5)));
    }
}
