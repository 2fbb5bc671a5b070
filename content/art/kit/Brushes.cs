namespace Hexhold.Art;

/// <summary>The marks that every picture is made of.</summary>
public static class Brushes
{
    private static readonly Color GroundShadow = "#1d2a35";

    public static Drawing Fill(Shape shape, Paint paint, double opacity = 1) => new FillMark(shape, paint, opacity);

    public static Drawing Stroke(Shape shape, Paint paint, double width = 1, double opacity = 1) =>
        new StrokeMark(shape, paint, width, opacity);

    public static Drawing Dashed(Shape shape, Paint paint, double width, double dash, double gap, double opacity = 1) =>
        new StrokeMark(shape, paint, width, opacity, dash, gap);

    /// <summary>A filled shape with a line round it, by default in a dark tone of the fill.</summary>
    public static Drawing Solid(Shape shape, Paint paint, double line = .9, Paint? linePaint = null) =>
        Fill(shape, paint) + Stroke(shape, linePaint ?? LineOf(paint.Base), line);

    /// <summary>A thick line with an outline of its own: a pole, a beam, a limb.</summary>
    public static Drawing Rod(Shape shape, Color color, double width = 2, double edge = 1.6) =>
        Stroke(shape, LineOf(color), width + edge) + Stroke(shape, color, width);

    /// <summary>An outlined shape in three tones: a lit rim, the body, and shade <paramref name="depth"/> deep.</summary>
    public static Drawing Cel(
        Shape shape,
        Color color,
        double depth = 4,
        double line = 1.6,
        Drawing? detail = null,
        double light = .5,
        double shade = .32
    )
    {
        var body = Fill(shape, Linear((.2, 0), (.8, 1), Light(color, .3), color, Shade(color, .14)));
        var lit = Fill(shape, Light(color, light)) + body.At(depth * .5, depth * .55);
        var tones = Clip(Shift(shape, -depth, -depth * .8), lit) + (detail ?? Drawing.Empty);
        return Fill(shape, Shade(color, shade)) + Clip(shape, tones) + Stroke(shape, LineOf(color), line);
    }

    public static Drawing Clip(Shape shape, Drawing content) => new Clipping(shape, content);

    public static Drawing Glow(double x, double y, double radiusX, double radiusY, Color color, double opacity = .5) =>
        Fill(Oval(x, y, radiusX, radiusY), Radial(color, Alpha(color, .6), Alpha(color, 0)), opacity);

    /// <summary>The soft oval under anything that stands; offset it to the right, away from the sun.</summary>
    public static Drawing Shadow(double x, double y, double radiusX, double radiusY, double opacity = .42) =>
        Fill(
            Oval(x, y, radiusX, radiusY),
            Radial((0, GroundShadow), (.62, Alpha(GroundShadow, .85)), (1, Alpha(GroundShadow, 0))),
            opacity
        );

    /// <summary>The blurred shadow that a flat shape casts on what lies behind it.</summary>
    public static Drawing DropShadow(Shape shape, double down = 4, double blur = 3, double opacity = .45) =>
        Fill(shape, "#1c1226").At(0, down).Blurred(blur, opacity);

    public static Drawing Layers(params IEnumerable<Drawing> layers) => new Stack([.. layers]);

    public static Drawing Repeat(int count, Func<int, Drawing> draw) =>
        Layers(Enumerable.Range(0, Max(0, count)).Select(draw));

    public static Drawing Each<T>(IEnumerable<T> items, Func<T, Drawing> draw) => Layers(items.Select(draw));

    /// <summary>A drawing made afresh at each of the places.</summary>
    public static Drawing AtEach(IEnumerable<Point> places, Func<Drawing> draw) =>
        Each(places, place => draw().At(place));

    /// <summary>Things standing on the ground, the farthest drawn first.</summary>
    public static Drawing BackToFront(params IEnumerable<(Point Place, Drawing Thing)> things) =>
        Each(things.OrderBy(thing => thing.Place.Y), thing => thing.Thing.At(thing.Place));

    public static Drawing When(bool condition, Drawing drawing) => condition ? drawing : Drawing.Empty;
}
