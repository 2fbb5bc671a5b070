/*
 * Draws flat house walls from a colour and a pattern function. Wall works out the outline, calls
 * Pattern with the colour, width, eaves height and gable top, and clips the result to the outline.
 * The private methods draw the patterns, and may therefore run past the edges.
 */
namespace Hexhold.Art;

/// <summary>What a wall is made of: a colour and the pattern laid over it.</summary>
public sealed record Fabric(Color Color, Func<Color, double, double, double, Drawing> Pattern)
{
    public static readonly Fabric Ashlar = new(Stone, (color, w, _, top) => Courses(color, w, top, 7, 4.5));
    /// <summary>
    /// Must stay below Ashlar, since static fields are set in textual order. The copy keeps
    /// Ashlar's pattern, which receives the new colour only when a wall is drawn.
    /// </summary>
    public static readonly Fabric Granite = Ashlar with { Color = "#b4b0b4" };
    public static readonly Fabric Brick = new("#cf6a48", (color, w, _, top) => Courses(color, w, top, 5, 3));
    public static readonly Fabric Planks = new(Wood, (color, w, _, top) => Boards(color, w, top));
    public static readonly Fabric Logs = new("#b0743c", (color, w, _, top) => Trunks(color, w, top));
    public static readonly Fabric HalfTimber = new(Plaster, (_, w, h, top) => Framing(w, h, top));

    public static Fabric Plain(Color color) => new(color, (_, _, _, _) => Drawing.Empty);

    /// <summary>A flat wall to the right of and above the origin, with a gable of the given rise.</summary>
    public Drawing Wall(double width, double height, double gable, Drawing? fittings, bool shaded)
    {
        var top = height + gable;
        var wall = Polygon((0, 0), (0, -height), (width / 2, -top), (width, -height), (width, 0));
        var weathering = Vertical(
            (0, Alpha(Dusk, .16)),
            (.3, Alpha(Dusk, 0)),
            (.8, Alpha(Dusk, 0)),
            (1, Alpha(Dusk, .1))
        );
        // Weathering and shade come after the fittings, so that these darken with the wall.
        var face =
            Pattern(Color, width, height, top)
            + (fittings ?? Drawing.Empty)
            + Fill(Box(0, -top, width, top), weathering)
            + When(shaded, Fill(wall, "#35215f", .38));
        // The outline stays outside the clip, which would cut away half its thickness.
        return Fill(wall, Color) + Clip(wall, face) + Stroke(wall, LineOf(Color), .8);
    }

    private static Drawing Joints(Color color, double width, double top) =>
        Fill(Box(0, -top, width, top), Shade(color, .24));

    private static Drawing Courses(Color color, double width, double top, double length, double height)
    {
        // Odd rows shift right by half a stone, so the count starts one stone left of the wall. A
        // width of 20 with length 7 gives 2 + 2 = 4 stones, and row 1 runs from -3.5 to 24.5.
        Drawing Block(int row, int i) =>
            Fill(
                Box((i - 1 + row % 2 * .5) * length + .3, -(row + 1) * height + .3, length - .6, height - .6),
                Vary(color, .11)
            );
        return Joints(color, width, top)
            + Repeat((int)(top / height) + 1, row => Repeat((int)(width / length) + 2, i => Block(row, i)));
    }

    private static Drawing Boards(Color color, double width, double top) =>
        Joints(color, width, top)
        + Repeat((int)(width / 4) + 1, i => Fill(Box(i * 4 + .3, -top, 3.4, top), Vary(color, .11)));

    private static Drawing Trunks(Color color, double width, double top) =>
        Repeat(
            (int)(top / 3.6) + 1,
            row => Fill(Box(0, -(row + 1) * 3.6, width, 3.6), Vertical(Light(color), Vary(color), Shade(color, .4)))
        );

    private static Drawing Framing(double width, double height, double top)
    {
        Shape beams =
            $"M1 -3V{-height}M{width - 1} -3V{-height}M0 {-height}H{width}M0 -3H{width}M{width / 2} {-height}V{-top}";
        if (width > 23)
            beams += $"M{width * .33} -3V{-height}M{width * .67} -3V{-height}";
        return Fill(Box(0, -3, width, 3), "#b1a595") + Stroke(beams, Beam, 1.5);
    }
}
