/*
 * Draws the small pictures for particles, ground marks, shots and bursts, which Sprites gathers
 * into one list. Most shapes are built around the origin with a radius of one world unit, so that
 * scaling a sprite by a radius in world units gives the right reach. Ground marks are drawn as
 * true circles and flattened afterwards. Bursts are cut into numbered frames by Animation, which
 * hands a time from 0 up to, but not including, 1 to a drawing function.
 */
using static Hexhold.Art.BattleArt;

namespace Hexhold.Art;

/// <summary>Shots, hits and marks on the ground. The white ones are tinted by the game.</summary>
internal sealed class BattleEffects : IPainter
{
    /// <summary>One world unit.</summary>
    private const double R = UnitsPerWorldUnit;

    /// <summary>Circles on the ground are seen from above at a slant.</summary>
    private const double Slant = 1 / 1.4;

    /// <summary>
    /// A square of 52 drawing units: the radius of 24 on either side of the centre, and 2 more for
    /// line widths and soft edges.
    /// </summary>
    private static readonly Frame Unit = Frame.Centred(2 * R + 4, 2 * R + 4);
    private static readonly Color Ember = "#ff7a1e";
    private static readonly Color Ice = "#9fe2ff";

    public IEnumerable<SpriteArt> Sprites() => [.. Particles(), .. GroundMarks(), .. Shots(), .. Bursts()];

    /// <summary>
    /// The plain white sprite fills a box twice as wide as its frame, so no edge of the box shows.
    /// In the shard, the colour stop .5 is given twice with different colours, which makes a hard
    /// ridge between the lit and the dark half instead of a gradient.
    /// </summary>
    private static IEnumerable<SpriteArt> Particles() =>
        [
            BattleSprite("shadow", Unit, () => Shadow(0, 0, R, R * .45, .5)),
            BattleSprite("white", Frame.Centred(R, R), () => Fill(Box(-R, -R, 2 * R, 2 * R), White)),
            BattleSprite("fx_glow", Unit, () => Glow(0, 0, R, R, White, 1)),
            BattleSprite(
                "fx_puff",
                Unit,
                () => Fill(Puff(0, 0, R * .8, R * .72, 8), RadialAt((.35, .3), .8, White, White, "#cfd0dc")).Blurred(.7)
            ),
            BattleSprite(
                "fx_spark",
                Unit,
                () => Glow(0, 0, R * .6, R * .6, White, .8) + Fill(Star(0, 0, R, R * .2, 4), White)
            ),
            BattleSprite(
                "fx_shard",
                Unit,
                () =>
                    Fill(
                        Polygon((0, -R), (R * .4, 0), (0, R), (-R * .4, 0)),
                        Horizontal((0, White), (.5, White), (.5, "#c4c8d8"), (1, "#c4c8d8"))
                    )
            ),
            BattleSprite("fx_plus", Unit, () => Rod("M-15 0H15M0 -15V15", White, 11, 4)),
            BattleSprite("fx_chevron", Unit, () => Rod("M-15 8L0 -8L15 8", White, 9, 4)),
            BattleSprite(
                "fx_flame",
                Unit,
                () =>
                    Glow(0, 2, 14, 14, Ember, .5)
                    + Tongue(Ember, 1)
                    + Tongue("#ffd040", .62).At(0, 4)
                    + Tongue(Cream, .3).At(0, 7)
            ),
            BattleSprite("fx_debris", Unit, () => Cel("M-5 -2L0 -5L5 -2L4 4L-3 4Z", "#b8a890", 1.2, .8)),
            BattleSprite(
                "fx_soul",
                Unit,
                () =>
                    Glow(0, 0, 15, 17, Ice, .6)
                    + Fill(
                        "M-6 -3Q-6 -11 0 -11Q6 -11 6 -3Q6 5 1 11Q2 6 -1 6L-4 8Q-6 3 -6 -3Z",
                        Vertical(White, Alpha(Ice, .7))
                    )
                    + Fill(Oval(-2.2, -4.4, 1.1, 1.6) + Oval(2.2, -4.4, 1.1, 1.6), Navy)
            ),
            BattleSprite("fx_icicles", Frame.Standing(76, 62, 18), () => Nature.Crystals(Ice).Scaled(1.7)),
        ];

    private static IEnumerable<SpriteArt> GroundMarks()
    {
        // Four times the usual 1.5 pixels per drawing unit, so a 52 unit frame bakes at 312
        // pixels. BattleSprite raises PixelsPerUnit by the same factor, which keeps the size in
        // the world unchanged.
        const double sharpness = 4;
        // Flattens the finished drawing as a whole, so marks are designed as circles: the rim,
        // 46.8 wide, ends up about 33.4 high.
        SpriteArt Mark(string name, Func<Drawing> draw) =>
            BattleSprite(name, Unit, () => draw().Scaled(1, Slant), sharpness);
        // The radius of 23.4 lets the widest stroke, 2.6, end at 24.7, inside the frame's 26. The
        // dashed ring depends on it too: its circumference of about 147 holds 16 pairs of a 5.6
        // dash and a 3.59 gap, so a new radius needs new lengths or the pattern breaks where it
        // closes.
        var rim = Circle(0, 0, R - .6);
        // Three signs take turns round the ring. Each is first moved up to 20.4 from the centre,
        // midway between the circles at 23.4 and 17.4, and only then turned, which carries it
        // round the centre; twelve steps of 30 degrees close the ring.
        var runes = Repeat(
            12,
            i =>
                Stroke(
                        ((string[])["M-1 -1.4L1 0L-1 1.4", "M0 -1.5V1.5M-1.2 -.4L1.2 .6", "M-1.2 1.2L0 -1.4L1.2 1.2"])[
                            i % 3
                        ],
                        White,
                        .55
                    )
                    .At(0, 3.6 - R)
                    .Turned(i * 30)
        );
        // The dot and the spot go round Mark: the dot has a frame of its own, and the spot needs
        // another sharpness, so it applies the slant to its shadow and disc itself.
        return
        [
            Mark("fx_ring", () => Stroke(rim, White, 2.6, .3) + Stroke(rim, White, 1.1)),
            Mark(
                "fx_range",
                () => Fill(rim, Radial((.8, Alpha(White, 0)), (1, Alpha(White, .3)))) + Stroke(rim, White, .4)
            ),
            BattleSprite("fx_dot", Frame.Centred(R / 2, R / 4), () => Fill(Circle(0, 0, R / 10), White), sharpness) with
            {
                KeepsMargins = true,
            },
            Mark("fx_dashes", () => Dashed(rim, White, 1.2, 5.6, 3.59)),
            Mark("fx_disc", () => Disc(rim)),
            // Hundreds lie under the warriors, each far too small for the large picture.
            BattleSprite(
                "fx_spot",
                Unit,
                () => Shadow(0, 0, R * .9, R * .9 * Slant, .6) + Disc(rim).Scaled(1, Slant),
                sharpness: .6
            ),
            Mark(
                "fx_rune",
                () =>
                    Fill(rim, White, .14)
                    + Stroke(rim + Circle(0, 0, R - 6.6), White, .8)
                    + runes
                    + Stroke(Star(0, 0, R - 6.6, R * .42, 6), White, .5, .8)
            ),
            Mark(
                "fx_target",
                () =>
                    Fill(rim, White, .2)
                    + Stroke(rim + Circle(0, 0, R * .45), White, 1.2)
                    + Repeat(4, i => Fill(Polygon((-3, -R), (3, -R), (0, -R * .62)), White).Turned(i * 90))
            ),
        ];
    }

    /// <summary>
    /// Shots with a direction point right, along positive x, with the tail or trail starting at x =
    /// -24, just inside the frame. A new one should keep to this to be turned the same way.
    /// </summary>
    private static IEnumerable<SpriteArt> Shots() =>
        [
            BattleSprite(
                "fx_arrow",
                Unit,
                () =>
                    Stroke("M-24 0H-12", White, 1.4, .35)
                    + (
                        Rod("M-12 0H10", "#f0d8a0", 1.3, 1)
                        + Solid("M9 -2.6L15 0L9 2.6Z", White, .6)
                        + Solid("M-14 -2.8H-10L-7 0L-10 2.8H-14L-12 0Z", Cream, .6)
                    )
            ),
            BattleSprite("fx_boulder", Unit, () => Cel(Blob(0, 0, 8, 7.5, 7, .12), "#a8a0a0", 2.2, 1.1)),
            BattleSprite("fx_fireball", Unit, () => Comet(Ember, "#ffe060")),
            BattleSprite(
                "fx_icebolt",
                Unit,
                () =>
                    Comet(Water, Ice)
                    + Solid("M-8 0L4 -4.6L18 0L4 4.6Z", Vertical((0, White), (.5, Ice), (.5, Water), (1, Sea)), .7)
            ),
            BattleSprite(
                "fx_skullbolt",
                Unit,
                () => Comet("#8a45d8", "#7df08a") + Costumes.Skull(default, "#7df08a").At(7, -.6, 1.05)
            ),
        ];

    /// <summary>
    /// Hits and slashes fade by 1 - t * t, slowly at first: over four frames the opacity is 1, .94,
    /// .75 and .44. Meanwhile the hit grows from .55 to about 1.08 of its size, and the slash
    /// swings from -25 to 35 degrees.
    /// </summary>
    private static IEnumerable<SpriteArt> Bursts() =>
        [
            .. Animation(
                "fx_hit",
                4,
                Unit,
                t =>
                    (Glow(0, 0, 15, 15, "#ffd860", .8) + Solid(Star(0, 0, 13, 4, 6), "#fffbe0", 1, "#ff9d2a"))
                        .At(0, 0, .55 + t * .7, t * 30)
                        .Faded(1 - t * t)
            ),
            .. Animation(
                "fx_slash",
                4,
                Frame.Centred(92, 92),
                t =>
                    Fill("M-6 -34Q40 -26 34 16Q24 -20 -6 -34Z", Linear((0, 0), (1, 1), Alpha(White, .2), White))
                        .Turned(t * 80 - 25)
                        .Faded(1 - t * t)
            ),
            .. Animation("fx_explosion", 6, Frame.Centred(124, 124), Explosion),
        ];

    /// <summary>
    /// Frame i is drawn at t = i / frames, so four frames show 0, .25, .5 and .75. The cast to
    /// double matters, as integer division would make every t zero. The same seed for all frames
    /// repeats the random shapes, so the burst evolves instead of flickering.
    /// </summary>
    private static IEnumerable<SpriteArt> Animation(string name, int frames, Frame frame, Func<double, Drawing> draw) =>
        Enumerable
            .Range(0, frames)
            .Select(i => BattleSprite($"{name}_{i}", frame, () => Seeded(2, () => draw((double)i / frames))));

    private static Drawing Explosion(double t)
    {
        // The root makes the blast rush out and then slow down: the reach is 12 at the start,
        // already 25 at t = .25, and about 35.7 in the last of six frames.
        var reach = 12 + 26 * Sqrt(t);
        // Seven puffs on an oval, flatter than it is wide, that rises by up to 10 units as time
        // passes, since y grows downwards.
        Drawing Billows(Color color, double spread, double size) =>
            Repeat(
                7,
                i =>
                    Fill(Puff(0, 0, size * Between(.8, 1.1), size * Between(.7, 1), 7), color)
                        .At(Polar(i * Tau / 7, reach * spread, reach * spread * .75) - (0, t * 10))
            );
        // The flames shrink towards nothing as t nears 1. The white flash is gone at t = .5, and
        // Max keeps its opacity from turning negative in the later frames.
        var fire =
            Billows(Ember, .62, 17 * (1 - t))
            + Billows("#ffd040", .36, 13 * (1 - t))
            + Glow(0, 0, 22, 20, White, Max(0, 1 - 2 * t));
        // The smoke turns from ember to grey by t of about .42, where Min holds it, and it keeps
        // swelling. It is added before the fire and so lies behind it.
        return (Billows(Mix(Ember, "#6a6068", Min(1, t * 2.4)), .9, 10 + 7 * t) + fire).Faded(1 - t * t * t);
    }

    /// <summary>
    /// The foot of the flame is at y = 11 before scaling. The layers of fx_flame are moved down by
    /// 0, 4 and 7 to make up for their smaller sizes, which puts their feet at 11, 10.8 and 10.3.
    /// </summary>
    private static Drawing Tongue(Color color, double size) =>
        Fill("M1 -13Q2 -6 7 -1Q11 10 0 11Q-10 10 -7 0L-4 -5L-3 -2Q-4 -9 1 -13Z", color).Scaled(size);

    /// <summary>
    /// The head is a half circle round x = 7, so the outer one ends at 14.6 and the inner one at
    /// 11.8. The outer colour starts transparent at the tail, which lets the trail fade out.
    /// </summary>
    private static Drawing Comet(Color outer, Color inner) =>
        Glow(6, 0, 16, 13, outer, .6)
        + Fill("M-24 0Q-6 -3 7 -7.6A7.6 7.6 0 0 1 7 7.6Q-6 3 -24 0Z", Horizontal(Alpha(outer, 0), outer, outer))
        + Fill("M-10 0L7 -4.8A4.8 4.8 0 0 1 7 4.8Z", inner);

    /// <summary>
    /// Takes an unflattened rim, as both callers apply the slant. The fill thickens from .18 at the
    /// centre to .6 at the edge, so the border reads clearly while the middle stays see-through.
    /// </summary>
    private static Drawing Disc(Shape rim) =>
        Fill(rim, Radial((0, Alpha(White, .18)), (.75, Alpha(White, .3)), (1, Alpha(White, .6))))
        + Stroke(rim, White, .7);
}
