using static Hexhold.Art.Symbols;

namespace Hexhold.Art;

/// <summary>What the icons of equipment share. An item's id is ten times its line plus its tier, 1 to 3.</summary>
internal static class Gear
{
    public static readonly Color Bone = "#f6ead0";
    public static readonly Color Ghostlight = "#6af0b8";

    public static IEnumerable<SpriteArt> Lines(int firstLine, params Func<int, Drawing>[] lines) =>
        from line in lines.Index()
        from tier in Enumerable.Range(1, 3)
        select Icon($"item_{(firstLine + line.Index) * 10 + tier}", () => line.Item(tier));

    public static T ByTier<T>(int tier, params ReadOnlySpan<T> choices) => choices[tier - 1];

    public static Color Metal(int tier) => ByTier<Color>(tier, "#a0a4b0", "#c8d6e6", "#9fe0f6");

    public static Drawing Paired(Drawing left) => left + left.Flipped();

    public static Drawing Gem(double x, double y, double radius, Color color) =>
        Solid(Circle(x, y, radius), RadialAt((.35, .3), .75, Light(color, .7), color, Shade(color)), .9);

    public static Drawing Gleam(Shape line) => Stroke(line, White, 2, .75);

    public static Drawing Twinkle(double x, double y, double size = 6) => Fill(Star(x, y, size, size * .25, 4), White);

    /// <summary>A wing that opens to the upper left of the origin.</summary>
    public static Drawing Wing(Color color) =>
        Piece(
            "M0 3Q-10 4 -12 -3Q-17 -5 -16 -11Q-20 -15 -18 -23Q-10 -14 0 -9Z",
            color,
            1.5,
            Stroke("M-12 -3L-3 -2M-16 -11L-4 -6", Shade(color, .4), .9)
        );

    /// <summary>A pendant, drawn round the origin, hung on a cord.</summary>
    public static Drawing Necklace(Color cord, Drawing pendant) =>
        Rod("M0 0C-30 -14 -18 -28 0 -28C18 -28 30 -14 0 0", cord, 2.2, 1.4) + pendant.At(0, 10);

    public static Drawing Pair(Func<double, Drawing> boot) => boot(.2).At(6, -3, .92) + boot(0).At(-8, 3, .95);

    /// <summary>A boot that points right, darkened by <paramref name="shade"/> when it is the far one.</summary>
    public static Drawing Boot(Color color, Color cuff, double shade, Drawing? detail = null) =>
        Piece(
            "M-12 -16H6L5 5Q10 10 18 12Q23 16 21 23H-13Q-15 12 -11 4Z",
            Shade(color, shade),
            3,
            (detail ?? Drawing.Empty) + Stroke("M-14 22H22", "#3d2a2c", 5)
        ) + Piece("M-15 -23H9L8 -12Q-3 -9 -14 -12Z", Shade(cuff, shade), 2);

    public static Drawing Arrow(Color feathers) =>
        Rod("M-24 0H18", "#ecc98c", 2)
        + Solid("M16 -5L28 0L16 5L18 0Z", Vertical(White, Steel), 1)
        + Solid("M-28 -5H-21L-16 0L-21 5H-28L-24 0Z", feathers, 1);

    public static Drawing Feather(Color color) =>
        Piece("M0 16Q-13 2 0 -20Q13 2 0 16Z", color, 2, Stroke("M0 4l-6 -6M0 -3l5 -6M0 9l6 -6", Shade(color, .4), .9))
        + Rod("M0 20V-10", Cream, .9, .8);
}
