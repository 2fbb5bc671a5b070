/*
 * Draws plain shapes, gradients and glows, nearly all in white so that a tint gives them their
 * colour, and a few finished marks such as the spinner and the pointer. The sliced shapes are laid
 * out from the corner, the others round the origin.
 */
using static Hexhold.Art.Chrome;

namespace Hexhold.Art;

/// <summary>Plain white shapes for the game to tint, glows, and the marks that draw the eye.</summary>
internal sealed class Lights : IPainter
{
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Sliced("white", 8, 8, 0, () => Fill(Box(0, 0, 8, 8), White)),
            Sliced("clear", 8, 8, 0, () => Drawing.Empty),
            Sliced("rounded", 48, 48, 20, () => Fill(Box(0, 0, 48, 48, 18), White)),
            Sliced("circle", 128, 128, 0, () => Fill(Circle(64, 64, 63), White)),
            Sliced("fade", 8, 64, 0, () => Fill(Box(0, 0, 8, 64), Vertical(Alpha(White, 0), White))),
            Sliced("vignette", 256, 144, 0, Vignette),
            Whole("glow", 256, 256, () => Glow(0, 0, 128, 128, White, 1)),
            Whole("rays", 512, 512, Rays),
            Whole(
                "sparkle",
                64,
                64,
                () => Glow(0, 0, 22, 22, White, .7) + Fill("M0 -30Q3 -3 30 0Q3 3 0 30Q-3 3 -30 0Q-3 -3 0 -30Z", White)
            ),
            Whole("spinner", 96, 96, Spinner),
            Whole("pointer", 80, 96, () => Cel("M-16 -42H16V-2H34L0 42L-34 -2H-16Z", Gold, 6, 2).Inked(4)),
        ];

    /// <summary>
    /// Clear up to .55 of the gradient, so the middle of the screen stays untouched, then darkening
    /// to full at its end.
    /// </summary>
    private static Drawing Vignette()
    {
        Color night = "#1b2440";
        return Fill(
            Box(0, 0, 256, 144),
            RadialAt((.5, .5), .74, (0, Alpha(night, 0)), (.55, Alpha(night, 0)), (1, night))
        );
    }

    private static Drawing Rays()
    {
        // Twelve wedges, one every 30 degrees. Each is .26 radians wide, about 15 degrees, so rays
        // and gaps are nearly equal.
        var wedges = Enumerable
            .Range(0, 12)
            .Select(i => Polygon((0, 0), Polar(i * PI / 6 - .13, 256), Polar(i * PI / 6 + .13, 256)));
        // Joined into one shape, the wedges share a single gradient that fades from the common
        // centre.
        return Fill(Join(wedges), Radial(White, Alpha(White, .5), Alpha(White, 0)));
    }

    /// <summary>
    /// Each dot is turned 36 degrees about the origin from the last, growing from radius 4.5 to 9
    /// and from .2 opacity to about 1, which suggests movement even when still.
    /// </summary>
    private static Drawing Spinner() =>
        Repeat(10, i => Solid(Circle(0, -35, 4.5 + i * .5), Gold, 2, Ink).Faded(.2 + i * .089).Turned(i * 36));
}
