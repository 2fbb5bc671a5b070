/*
 * Paints one interior, 700 by 344, whose wall meets the floor at y 262. Room stacks it from the
 * wall forward, a later term covering an earlier one. Hearth, Work and Blade are drawn around
 * their own origin and placed by their callers, while shelf and floor use the picture's
 * coordinates directly. The dusk gradient is laid before the hearth and the things in front, so
 * only the room behind them is darkened.
 */
using static Hexhold.Art.Clutter;

namespace Hexhold.Art;

/// <summary>The inside of the forge: a hearth at the left, and a long wall before which the anvils stand.</summary>
internal sealed class Smithy : IPainter
{
    private const double Width = 700;
    private const double Height = 344;
    private const double FloorLevel = 262;

    private static readonly Color Wall = "#6f5f6c";
    private static readonly Color Brick = "#c0623f";
    private static readonly Color Iron = "#7f8ca8";
    private static readonly Color Ember = "#ff8a2a";

    public IEnumerable<SpriteArt> Sprites() =>
        [new("pictures/smithy", Frame.FromCorner(Width, Height), Room, 2) { KeepsMargins = true }];

    /// <summary>
    /// The posts start above the top edge and end at y 266, 4 below the floor line, so no gap shows
    /// at either end. The hearth stands at y 270, which brings its flue to y 14, overlapping the
    /// ceiling beam that ends at 16.
    /// </summary>
    private static Drawing Room() =>
        Masonry(0, 0, Width, FloorLevel, Wall, 44)
        + Floor()
        + Each([218.0, 458, 692], x => Cel(Box(x - 8, -4, 16, FloorLevel + 8), Beam, 4, 1.2))
        + Shelf()
        + Cel(Box(-4, -4, Width + 8, 20), Beam, 4, 1.2)
        + Fill(Box(0, 0, Width, Height), Horizontal(Alpha(Dusk, 0), Alpha(Dusk, .35), Alpha(Dusk, .5)))
        + Glow(104, 200, 260, 210, Ember, .5)
        + Hearth().At(104, FloorLevel + 8)
        + Glow(104, 300, 130, 40, "#ffc04a", .5)
        + Barrel().At(24, 322, 3.6).Inked()
        + IngotPile(3, Steel).At(188, 332, 2.4).Inked()
        + Work().At(106, 296);

    /// <summary>
    /// Lays bricks in courses half as high as a brick is long. Bricks can overrun the given bounds,
    /// so a caller that needs a clean edge must clip, as Hearth does.
    /// </summary>
    private static Drawing Masonry(double left, double top, double width, double height, Color color, double length)
    {
        var course = length / 2;
        // Odd rows shift left by half a brick. Each block is 2 short of its cell both ways, and
        // the darker fill behind shows through as mortar.
        Drawing Block(int row, int column) =>
            Fill(
                Box(left + column * length - row % 2 * course, top + row * course, length - 2, course - 2, 3),
                Vary(color, .14)
            );

        // The casts round down, so one extra row and column make up the remainder, and a second
        // extra column makes up the half-brick shift. The room gets 12 rows and 17 columns: an odd
        // row starts at -22 and ends at 724, past 700.
        return Fill(Box(left, top, width, height), Shade(color, .45))
            + Repeat(
                (int)(height / course) + 1,
                row => Repeat((int)(width / length) + 2, column => Block(row, column))
            );
    }

    /// <summary>Carries the upper row of anvils.</summary>
    private static Drawing Shelf() =>
        Each([250.0, 342, 426, 490, 574, 660], x => Cel($"M{x - 4} 144h8v24l-8 -8Z", Beam, 2, 1.2))
        + Cel(Box(222, 136, 474, 11, 2), Wood, 3, 1.2);

    /// <summary>
    /// The boards are 40 apart at the wall and 56 at the front, so they fan out around x 345. The
    /// cross lines at 12, 32 and 60 widen their gaps towards the viewer.
    /// </summary>
    private static Drawing Floor() =>
        Fill(Box(0, FloorLevel, Width, Height - FloorLevel), Vertical("#5a4038", "#8a6446"))
        + Repeat(20, i => Stroke($"M{i * 40 - 30} {FloorLevel}L{i * 56 - 180} {Height}", Dusk, 1.2, .35))
        + Each([12.0, 32, 60], down => Stroke($"M0 {FloorLevel + down}H{Width}", Dusk, 1.2, .35));

    /// <summary>Stands on the origin, and its flue reaches the ceiling.</summary>
    private static Drawing Hearth()
    {
        Shape body = "M-84 0V-150L-46 -206V-256H46V-206L84 -150V0Z";
        Shape mouth = "M-56 -44V-92Q-56 -134 0 -134Q56 -134 56 -92V-44Z";
        // Coals and flames spill over the mouth's outline and rely on the clip below.
        var fire =
            Fill(mouth, Vertical("#3a1c28", "#a8321c", Ember))
            + Flame().At(-28, -46, 3.4)
            + Flame().Flipped().At(30, -46, 3.1)
            + Flame().At(0, -44, 5.2)
            + Repeat(
                16,
                _ =>
                    Solid(Blob(Between(-52, 52), Between(-50, -44), 7, 5), Pick<Color>("#4a2a30", "#d8481c", "#ffb43a"))
            );
        // The sill, from y -46, covers the mouth's lower edge at -44. The blades on the mantel are
        // turned by half their x, from -22 to 22, and so form a fan.
        return Clip(body, Masonry(-84, -256, 168, 256, Brick, 24))
            + Fill(body, Horizontal(Alpha(Sunlight, .16), Alpha(Dusk, 0), Alpha(Dusk, .35)))
            + Stroke(body, Ink, 2.2)
            + Rod(mouth, Stone, 10, 2.4)
            + Clip(mouth, fire)
            + Cel(Box(-92, -46, 184, 13, 3), Stone, 4)
            + Cel(Box(-92, -160, 184, 13, 3), Beam, 4)
            + Horseshoe().At(0, -222)
            + Each([-44.0, -16, 16, 44], x => Blade().At(x, -166, .62, x * .5));
    }

    private static Drawing Horseshoe() => Rod("M-9 -12Q-16 10 0 11Q16 10 9 -12", Gold, 5);

    /// <summary>A finished sword, point up, standing on its pommel.</summary>
    private static Drawing Blade() =>
        Cel("M-4 -14V-52L0 -60L4 -52V-14Z", Steel, 2, 1.4) + Rod("M0 -12V4", Leather, 4) + Rod("M-11 -13H11", Gold, 4);

    /// <summary>The master's anvil, with a blade glowing on it and the hammer that has just struck.</summary>
    private static Drawing Work()
    {
        var stump = Cel("M-30 6V30Q0 44 30 30V6Z", "#a86c38", 5) + Cel(Oval(0, 6, 30, 9), "#e8c088", 2);
        var anvil = Cel(
            "M-58 -36H-22V-41H50V-24Q24 -20 22 -8Q24 0 37 2V11H-28V2Q-12 -1 -11 -11Q-46 -14 -58 -36Z",
            Iron,
            5
        );
        var blade = Solid("M-34 -45L-24 -49H34V-41H-24Z", Horizontal("#fff3a8", "#ffb43a", "#e0481c"), 1.2);
        // The head is centred on the origin, so turning the hammer swings the handle and leaves
        // the head in place.
        var hammer = Rod("M0 0L46 0", Wood, 5) + Cel(Box(-10, -16, 20, 32, 3), Iron, 3);
        // Angles from PI to Tau point upwards, since y grows downwards, so the sparks fly up from
        // the blade.
        var sparks = Repeat(
            14,
            _ =>
                Fill(Star(0, 0, Between(2.5, 6), 1.1, 4), "#fff3a8")
                    .At(new Point(-6, -50) + Polar(Between(PI, Tau), Between(20, 70)))
        );
        // Stump and anvil are inked before glow and blade are added, which leaves the hot blade
        // without the heavy outline.
        return Shadow(6, 34, 56, 12)
            + (stump + anvil).Inked(2)
            + Glow(0, -45, 50, 20, "#ffc04a", .8)
            + blade
            + hammer.At(30, -68, 1, -24).Inked(1.6)
            + sparks;
    }
}
