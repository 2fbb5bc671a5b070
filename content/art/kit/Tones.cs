/*
 * Derives colours by mixing channels, and wraps the gradient factories of Paint in shorter calls.
 * Light, Shade and LineOf are Mix towards a fixed colour, and Vary picks between the first two by
 * chance, so it needs a seed. Gradient positions are shares of the painted path's box, not units
 * of the drawing.
 */
namespace Hexhold.Art;

/// <summary>Colours derived from others, and gradients.</summary>
public static class Tones
{
    public static Color Mix(Color from, Color to, double share)
    {
        // Channels are clamped before the cast, so a share outside 0 to 1 cannot wrap round. From
        // 100 to 200, a share of .3 gives 130.
        byte Channel(byte a, byte b) => (byte)Clamp(Round(a + (b - a) * share), 0, 255);
        // Opacity comes from the first colour alone.
        return new Color(Channel(from.R, to.R), Channel(from.G, to.G), Channel(from.B, to.B), from.A);
    }

    public static Color Shade(Color color, double share = .3) => Mix(color, Dusk, share);

    public static Color Light(Color color, double share = .35) => Mix(color, Sunlight, share);

    /// <summary>The colour of the line drawn round a fill.</summary>
    public static Color LineOf(Color color) => Mix(color, new Color(0x24, 0x12, 0x26), .7);

    public static Color Alpha(Color color, double opacity) =>
        color with
        {
            A = (byte)Round(255 * Clamp(opacity, 0, 1)),
        };

    /// <summary>A little lighter or darker by chance, as one brick is beside the next.</summary>
    public static Color Vary(Color color, double amount = .1)
    {
        var share = Between(-amount, amount);
        // Lighter steps are made half as strong again: .1 lightens by .15, while -.1 darkens by
        // .1.
        return share > 0 ? Light(color, share * 1.5) : Shade(color, -share);
    }

    public static Paint Vertical(params Stop[] stops) => Paint.Linear((0, 0), (0, 1), stops);

    public static Paint Horizontal(params Stop[] stops) => Paint.Linear((0, 0), (1, 0), stops);

    public static Paint Linear(Point from, Point to, params Stop[] stops) => Paint.Linear(from, to, stops);

    /// <summary>
    /// The circle touches the middle of each side of the box, so the corners take the last colour.
    /// </summary>
    public static Paint Radial(params Stop[] stops) => Paint.Radial((.5, .5), .5, stops);

    public static Paint RadialAt(Point centre, double radius, params Stop[] stops) =>
        Paint.Radial(centre, radius, stops);

    /// <summary>The bands of light on an upright cylinder.</summary>
    public static Paint Cylinder(Color color) =>
        Horizontal(
            (0, color),
            (.1, Light(color)),
            (.32, Light(color)),
            (.36, color),
            (.62, color),
            (.68, Shade(color, .28)),
            (1, Shade(color, .38))
        );
}
