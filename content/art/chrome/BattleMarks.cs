/*
 * Draws what lies over a battle and its outcome: the drag arrow, aiming circles, reward cards,
 * emblems and damage digits. The cards are laid out from their top-left corner and moved by half
 * their size into a centred frame; the emblems are laid out small and enlarged by Sprites. Shared
 * pieces such as CardFrame, CrossedSwords and DashedRing keep related sprites alike.
 */
using static Hexhold.Art.Chrome;

namespace Hexhold.Art;

/// <summary>What the interface lays over a battle: the drag arrow, aiming circles, damage digits and reward cards.</summary>
internal sealed class BattleMarks : IPainter
{
    /// <summary>
    /// Keeps the top 84 and bottom 24 of 150 units unstretched. The head ends at 66 and the rounded
    /// tail begins at 132, so only straight shaft, from 84 to 126, grows with the drag.
    /// </summary>
    private static readonly Border ArrowEnds = new(0, 84, 0, 24);
    /// <summary>
    /// In corner coordinates of a 240 by 320 sprite, hence the shift by (-120, -160) in Sprites.
    /// </summary>
    private static readonly Shape Card = Box(6, 4, 228, 306, 22);
    /// <summary>
    /// Lies 11 units inside Card on all four sides, which leaves the brass rim visible.
    /// </summary>
    private static readonly Shape CardFace = Box(17, 15, 206, 284, 13);

    public IEnumerable<SpriteArt> Sprites() =>
        [
            Sliced("drag_arrow_blue", 96, 150, ArrowEnds, () => DragArrow("#3a96f5")),
            Sliced("drag_arrow_grey", 96, 150, ArrowEnds, () => DragArrow(Grey)),
            Whole(
                "target_ring",
                256,
                256,
                () => Stroke(Circle(0, 0, 112), "#ffe070", 14).Blurred(5, .35) + DashedRing(112, "#ffe070", 7, 14)
            ),
            Whole("aim_area", 256, 256, AimArea),
            Whole("aim_rune", 256, 256, AimRune),
            Whole(
                "reward_card",
                240,
                320,
                () => (CardFrame(Radial("#fffaea", Parchment, "#e9cc94")) + CardRays(.5)).At(-120, -160)
            ),
            Whole("reward_card_back", 240, 320, () => CardBack().At(-120, -160)),
            Whole("emblem_victory", 460, 350, () => VictoryEmblem().Scaled(4.2)),
            Whole("emblem_defeat", 460, 350, () => DefeatEmblem().Scaled(4.2)),
            .. Enumerable.Range(0, 10).Select(digit => Whole($"digit_{digit}", 36, 48, () => Digit(digit))),
        ];

    private static Drawing VictoryEmblem()
    {
        // The stem is at the origin, so a turn swings the leaf about its stem.
        static Drawing Leaf(double turn) =>
            Symbols.Piece("M0 0Q-5.5 -6 0 -14Q5.5 -6 0 0Z", Gold, 1.6).At(0, 0, 1, turn);
        // Six pairs of leaves follow an arc, each pair turned 15 degrees further than the last and
        // a little smaller, from full size down to .8. This makes one half of the wreath.
        var laurel = Repeat(
            6,
            i => (Leaf(i * 15 - 85) + Leaf(i * 15 - 25)).At(Polar(PI * (.72 + i * .088), 38, 36) + (0, 8), 1 - i * .04)
        );
        // Mirroring gives the other half. The swords then lie over the laurel, the shield over the
        // swords and the crown on top.
        return (laurel + laurel.Flipped()).Inked(1.1)
            + CrossedSwords().At(0, 6)
            + WarriorGear.Shield(2).At(0, 12, .85).Inked(1.2)
            + MenuSymbols.Crown().At(0, -20, .66).Inked(1.2);
    }

    /// <summary>
    /// Uses the same swords and the same enlargement as the victory emblem, so the two match in
    /// size.
    /// </summary>
    private static Drawing DefeatEmblem() => CrossedSwords().At(0, 4) + Symbols.Skull().At(0, 5, .8).Inked(1.2);

    private static Drawing CrossedSwords()
    {
        // The guard is drawn last because it spans 27 to 31.5 and so hides both the blade's end at
        // 28 and the grip's start at 30.
        var sword =
            Symbols.Piece("M-3.6 28V-44L0 -53L3.6 -44V28Z", Steel, 3)
            + Symbols.Piece(Box(-2.2, 30, 4.4, 13), Beam, 1.2)
            + Symbols.Piece(Box(-10, 27, 20, 4.5, 2) + Circle(0, 44, 3.4), Gold, 1.2);
        return Gear.Paired(sword.At(0, 0, 1, 52)).Inked(1.2);
    }

    private static Drawing DragArrow(Color color)
    {
        var arrow = (Shape)"M48 8L88 66L63 60V132Q63 143 48 143Q33 143 33 132V60L8 66Z";
        // The dark stroke is 12 wide and the white one over it 5, so 3.5 units of dark edge show
        // outside the white.
        return Stroke(arrow, Shade(color, .75), 12)
            + Solid(arrow, Horizontal(Light(color, .2), color, Shade(color, .12)), 5, White);
    }

    /// <summary>
    /// Fits a whole number of dashes, so none is cut where the ring closes. Radius 112 with 14
    /// dashes gives a period of about 50.3: 30.2 of dash and 20.1 of gap. The count must be above
    /// zero.
    /// </summary>
    private static Drawing DashedRing(double radius, Color color, double width, int dashes)
    {
        var period = Tau * radius / dashes;
        return Dashed(Circle(0, 0, radius), color, width, period * .6, period * .4);
    }

    private static Drawing AimArea() =>
        Fill(Circle(0, 0, 123), Radial((0, Alpha(White, .16)), (.75, Alpha(White, .24)), (1, Alpha(White, .55))))
        + Stroke(Circle(0, 0, 123), White, 5);

    /// <summary>
    /// Sixteen marks, 22.5 degrees apart, alternate between a diamond and a zigzag. They stay in
    /// the band between the circles of radius 92 and 120.
    /// </summary>
    private static Drawing AimRune() =>
        Stroke(Circle(0, 0, 120) + Circle(0, 0, 92), White, 3.5)
        + Stroke(Star(0, 0, 90, 52, 8), White, 2.5, .8)
        + DashedRing(38, White, 3, 8)
        + Repeat(
            16,
            i => Stroke(i % 2 == 0 ? "M0 -113l5 7l-5 7l-5 -7Z" : "M-4 -112v12l8 -12v12", White, 2.4).Turned(i * 22.5)
        );

    private static Drawing CardFrame(Paint face) =>
        DropShadow(Card, 4, 2) + Solid(Card, Brass, 3.5, Ink) + Solid(CardFace, face, 2, Ink);

    /// <summary>
    /// The rays reach 240 units, far beyond the card, so they are clipped to its face and leave the
    /// rim clean.
    /// </summary>
    private static Drawing CardRays(double opacity) =>
        Clip(CardFace, Fill(Star(120, 140, 240, 40, 14), Radial(White, Alpha(White, 0)), opacity));

    /// <summary>
    /// The four stars sit on the corners of the gold line, which runs from (29, 27) to (211, 287).
    /// Move them together.
    /// </summary>
    private static Drawing CardBack() =>
        CardFrame(Radial("#4a90e8", "#2a5cb0", "#223a80"))
        + CardRays(.22)
        + Stroke(Box(29, 27, 182, 260, 8), Gold, 2.5, .8)
        + AtEach([(29, 27), (211, 27), (29, 287), (211, 287)], () => Solid(Star(0, 0, 9, 6, 2), Gold, 1))
        + Symbols.Sun(58).Inked(2).At(120, 157);

    /// <summary>
    /// The figure is shifted before it is painted, so outline and fill use the same shape. The ink
    /// goes under the white, and only its outer half shows.
    /// </summary>
    private static Drawing Digit(int digit)
    {
        var figure = Shift(Lettering($"{digit}", 44), 0, 16);
        return Stroke(figure, Ink, 6.5) + Fill(figure, White);
    }
}
