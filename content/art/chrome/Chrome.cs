namespace Hexhold.Art;

/// <summary>What the pieces of the interface share. They are drawn in pixels of the virtual screen.</summary>
internal static class Chrome
{
    public static readonly Color Trough = "#1d1a30";
    public static readonly Paint NavyFace = Vertical("#3d4a74", "#232842");

    /// <summary>The colours of buttons and bars, with the words that name their sprites.</summary>
    public static readonly IReadOnlyList<(string Name, Color Color)> Colors =
    [
        ("green", Green),
        ("blue", Blue),
        ("red", Red),
        ("yellow", "#f2b52c"),
        ("orange", "#ee8526"),
        ("purple", "#9a4fd8"),
        ("grey", "#b4b1b0"),
        ("brown", "#a9713e"),
    ];

    /// <summary>A sprite drawn from its top-left corner, which stretches between its borders.</summary>
    public static SpriteArt Sliced(string name, int width, int height, Border border, Func<Drawing> draw) =>
        new($"ui/{name}", Frame.FromCorner(width, height), draw) { Border = border, KeepsMargins = true };

    /// <summary>A sprite drawn round its centre.</summary>
    public static SpriteArt Whole(string name, int width, int height, Func<Drawing> draw) =>
        new($"ui/{name}", Frame.Centred(width, height), draw);

    /// <summary>A navy plate in a brass rim.</summary>
    public static Drawing Plate(double x, double y, double width, double height, double radius) =>
        DropShadow(Box(x, y, width, height, radius), 3.5, 1.8)
        + Solid(Box(x, y, width, height, radius), Brass, 3, Ink)
        + Solid(Box(x + 4.5, y + 4.5, width - 9, height - 9, radius - 4.5), NavyFace, 1.5, Ink)
        + Stroke($"M{x + radius} {y + 8}H{x + width - radius}", "#8092c8", 1.8, .5);

    /// <summary>A coloured disc in a brass rim, round the origin.</summary>
    public static Drawing Disc(double radius, Color color)
    {
        var face = RadialAt((.42, .3), .75, Light(color, .3), color, Shade(color, .45));
        Shape gleam =
            $"M{-radius * .66} {-radius * .36}A{radius * .75} {radius * .75} 0 0 1 {radius * .1} {-radius * .745}";
        return DropShadow(Circle(0, 0, radius), radius * .05, radius * .025)
            + Solid(Circle(0, 0, radius), Brass, Max(2.4, radius * .05), Ink)
            + Solid(Circle(0, 0, radius * .84), face, Max(1.4, radius * .032), Ink)
            + Stroke(gleam, White, radius * .06, .4);
    }

    /// <summary>A glossy key that stands on a darker lip.</summary>
    public static Drawing Key(double x, double y, double width, double height, Color color, double radius)
    {
        var lip = radius * .42;
        return DropShadow(Box(x, y, width, height, radius), 3, 1.6, .38)
            + Solid(Box(x, y, width, height, radius), Shade(color, .42), 3, LineOf(color))
            + Fill(
                Box(x + 2, y + 2, width - 4, height - 4 - lip, radius - 2.5),
                Vertical(Light(color, .3), color, Shade(color, .08))
            )
            + Fill(Box(x + 7, y + 5.5, width - 14, (height - lip) * .36, radius * .62), White, .2);
    }

    /// <summary>The shadow inside the edge of something sunken.</summary>
    public static Drawing Sunken(Shape shape, Color color, double depth, double opacity) =>
        Clip(shape, Stroke(shape, color, depth * 2).At(0, depth * .3).Blurred(depth * .6, opacity));
}
