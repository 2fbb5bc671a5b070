/*
 * Supplies the sprites of the campaign map: keeps, bosses, road marks, prizes, the harbour and a
 * dragon's eight frames, and the badges among the stencils. Sprites pairs each name and frame with
 * a function that builds the drawing when it is called. Most entries go through OnMap, which ties
 * their pixels to the map's world units, while Badge makes its sprite directly. In a drawing,
 * later terms of a sum lie over earlier ones, so the order of the terms matters.
 */
using static Hexhold.Art.Architecture;
using static Hexhold.Art.CampaignPlan;

namespace Hexhold.Art;

/// <summary>What stands and moves on the campaign's map.</summary>
internal sealed class CampaignTowers : IPainter
{
    /// <summary>
    /// Towers and bosses share this frame, so one can take the other's place on the same spot
    /// without a shift.
    /// </summary>
    private static readonly Frame Standing = Frame.Standing(170, 140, 40);
    /// <summary>
    /// The bosses do not move on the map, so each is drawn in this one idle pose, at frame 0.
    /// </summary>
    private static readonly Pose Rest = new(Motion.Idle, 0, false);

    /// <summary>
    /// The name is the key under which a sprite is found, so renaming one here also means changing
    /// whoever asks for it. The dragon's names end in the frame number, 0 to 7, which is also the
    /// frame of its pose.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            OnMap("campaign/tower", Standing, () => Clutter.Yard(40, 20) + Keep(Slate, "#b4b0b8", hasFlag: false)),
            OnMap("campaign/tower_own", Standing, () => Keep(Blue, Stone)),
            OnMap("campaign/tower_enemy", Standing, () => Keep(Red, "#d8c4ac")),
            Boss("mammoth", 1.2, () => Beasts.Mammoth(Rest)),
            Boss("giant", 1.9, () => Champions.Giant(Rest)),
            Boss("knight", 1.55, () => Champions.Knight(Rest)),
            Boss("icemage", 1.65, () => Champions.IceMage(Rest)),
            Small(
                "plate",
                () =>
                    Solid(Box(-21, -14, 42, 28, 12), Brass, 1.6, Ink)
                    + Solid(Box(-18, -11, 36, 22, 9), Vertical("#47527e", Navy), .8)
            ),
            Small("lock", () => Symbols.Lock().Inked(2).Scaled(.55)),
            Small("crown", () => MenuSymbols.Crown().Inked(2.8).Scaled(.42)),
            Small("road", () => Solid(Circle(0, 0, 3.2), Cream, 1.2, "#8a6a44")),
            Small(
                "road_open",
                () => Solid(Circle(0, 0, 4.8), Vertical("#9cd4ff", Blue), 1.6, White) + Stroke(Circle(0, 0, 6), Ink, .9)
            ),
            Small("spark", () => Glow(0, 0, 14, 14, Gold, .8) + Fill(Star(0, 0, 12, 3, 4), Sunlight)),
            Small("drop_gold", () => Prize(Symbols.Coin())),
            Small("drop_score", () => Prize(Symbols.Piece(Star(0, 2, 29, 15), Gold))),
            OnMap("campaign/light", Frame.Centred(220, 220), Halo, 1),
            OnMap("campaign/harbour", Frame.Centred(220, 200), Harbour),
            .. Enumerable
                .Range(0, 8)
                .Select(frame =>
                    OnMap(
                        $"campaign/dragon_{frame}",
                        Frame.Centred(180, 180),
                        () => Beasts.Dragon(new Pose(Motion.Move, frame, false), Red).Scaled(.62)
                    )
                ),
            Badge("your", () => Shield(Blue)),
            Badge("friend", () => Shield(Green)),
            Badge("empty", () => Rod("M-14 70V-6", Beam, 6, 4) + Solid("M-11 -4L40 12L-11 30Z", Parchment, 3.5, Ink)),
        ];

    /// <summary>
    /// The frame is centred, so these drawings are laid out round the origin and must fit within 32
    /// units of it on each side.
    /// </summary>
    private static SpriteArt Small(string name, Func<Drawing> draw) =>
        OnMap($"campaign/{name}", Frame.Centred(64, 64), draw);

    /// <summary>
    /// Not made with OnMap, so no PixelsPerUnit is set from the map's scale.
    /// </summary>
    private static SpriteArt Badge(string name, Func<Drawing> draw) =>
        new($"stencils/badge_{name}", Frame.Centred(180, 159), draw);

    /// <summary>Every side's keep has the same outline, so that it covers the grey one.</summary>
    private static Drawing Keep(Color side, Color stone, bool hasFlag = true) =>
        Seeded(
            7,
            () =>
                (
                    AtEach([(-21, -3), (21, -3)], () => Tower(0, 0, 9, 26, side, stone: stone))
                    + Tower(
                        0,
                        3,
                        16,
                        44,
                        side,
                        hasFlag ? side : null as Color?,
                        Door(-1, 11, 15).At(0, 8) + Banner(-2, -32, side, 10, 17),
                        stone
                    )
                ).Inked()
        );

    /// <summary>
    /// Builds from the ground up: shadow, base, figure, then the skull on the front of the base.
    /// The figure is mirrored before it is moved and scaled, so its offset is not mirrored with it.
    /// The scale differs from boss to boss because the figures come in different sizes.
    /// </summary>
    private static SpriteArt Boss(string name, double scale, Func<Drawing> figure) =>
        OnMap(
            $"campaign/boss_{name}",
            Standing,
            () =>
                Shadow(8, 6, 52, 22)
                + Vat(36, 7, "#b4a8b0", "#8a3a44").At(0, 7).Inked()
                + figure().Flipped().At(0, 2, scale)
                + Symbols.Skull().Inked(2.4).At(0, 22, .42)
        );

    /// <summary>
    /// The glow comes first so that it shines from behind the symbol, and the symbol alone gets the
    /// ink.
    /// </summary>
    private static Drawing Prize(Drawing symbol) => Glow(0, 0, 28, 28, Sunlight, .9) + symbol.Inked(2.4).Scaled(.58);

    /// <summary>
    /// The star's colour fades to fully transparent gold at its rim, so the rays have no hard ends.
    /// The round glow brightens the middle, where the rays meet.
    /// </summary>
    private static Drawing Halo() =>
        Fill(Star(0, 0, 108, 40, 14), Radial(Sunlight, Alpha("#ffe070", .75), Alpha(Gold, 0)))
        + Glow(0, 0, 78, 78, "#ffe9a0", .9);

    /// <summary>
    /// The yard is laid first as ground. Only the tower, tent and barrel are inked together; the
    /// oaks are added outside that group, and the lock comes last so that nothing covers it.
    /// </summary>
    private static Drawing Harbour() =>
        Clutter.Yard(52, 22).At(4, 0)
        + (
            Tower(-8, -4, 12, 56, Orange, Orange, stone: Plaster)
            + Clutter.Tent(Orange).At(32, 8, .9)
            + Clutter.Barrel().At(-34, 8)
        ).Inked()
        + AtEach([(-66, -2), (70, -4)], () => Nature.Oak(Nature.AutumnLeaves[0]).Scaled(.7))
        + Symbols.Lock().Inked(2).At(-8, 14, .55);

    /// <summary>A ring for the portrait, which lies behind it.</summary>
    private static Drawing Shield(Color color) =>
        (
            Solid("M-44 30L-52 76L-24 64L0 76L24 64L52 76L44 30Z", color, 4, Ink)
            + Solid(Circle(0, -10, 64), Brass, 5, Ink)
        ).Erased(Fill(Circle(0, -10, 49), White)) + Stroke(Circle(0, -10, 50), color, 7);
}
