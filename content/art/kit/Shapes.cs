/*
 * Builds outlines as SVG path text, mostly by working out points and printing them, since a Point
 * prints as path data. Smooth draws the curve for Blob and Band, Banks gives Band its two sides,
 * and Polar places points round an oval. Mirror and Shift instead parse the text, move the path in
 * Skia and write it back. Blob, Puff and Banks draw on Jitter, so they throw when no seed is set.
 */
using Hexhold.Baker;
using SkiaSharp;

namespace Hexhold.Art;

/// <summary>The outlines that painters build from.</summary>
public static class Shapes
{
    public static Shape Circle(double x, double y, double radius) => Oval(x, y, radius, radius);

    public static Shape Oval(double x, double y, double radiusX, double radiusY)
    {
        Point radii = (radiusX, radiusY);
        Point left = (x - radiusX, y);
        Point right = (x + radiusX, y);
        // Two half arcs are needed, because an SVG arc that ends where it starts draws nothing.
        return $"M{left}A{radii} 0 1 0 {right}A{radii} 0 1 0 {left}Z";
    }

    /// <summary>A rectangle from its top-left corner, with optionally rounded corners.</summary>
    public static Shape Box(double x, double y, double width, double height, double radius = 0)
    {
        var (w, h) = ((float)width, (float)height);
        // Capped at half the shorter side, so the straight runs never turn negative: a 10 by 6 box
        // with radius 5 gets 3, and its upright sides shrink to 0.
        var r = (float)Min(radius, Min(width, height) / 2);
        if (r <= 0)
            return $"M{new Point(x, y)}h{w}v{h}h{-w}Z";
        var arc = $"a{r} {r} 0 0 1";
        return $"M{new Point(x + r, y)}h{w - 2 * r}{arc} {r} {r}v{h - 2 * r}{arc} {-r} {r}"
            + $"h{2 * r - w}{arc} {-r} {-r}v{2 * r - h}{arc} {r} {-r}Z";
    }

    public static Shape Line(params IEnumerable<Point> points) => "M" + string.Join('L', points);

    public static Shape Polygon(params IEnumerable<Point> points) => Line(points) + "Z";

    /// <summary>
    /// Corners alternate between the two radii, starting straight up at -PI / 2. Five points make
    /// ten corners, 36 degrees apart.
    /// </summary>
    public static Shape Star(double x, double y, double outer, double inner, int points = 5) =>
        Polygon(
            Enumerable
                .Range(0, 2 * points)
                .Select(i => new Point(x, y) + Polar(i * PI / points - PI / 2, i % 2 == 0 ? outer : inner))
        );

    /// <summary>A curve through the points.</summary>
    public static Shape Smooth(IReadOnlyList<Point> points, bool closed = true)
    {
        var count = points.Count;
        // A closed curve wraps round, so -1 is the last point; an open one repeats its end points
        // instead.
        Point At(int i) => points[closed ? (i + count) % count : Clamp(i, 0, count - 1)];
        // Each handle is a sixth of the way between the point's two neighbours. With (0, 0), (6,
        // 0), (12, 6), the handle leaving the middle point is at (8, 1).
        string Segment(int i) =>
            $"C{At(i) + (At(i + 1) - At(i - 1)) * (1 / 6.0)} {At(i + 1) - (At(i + 2) - At(i)) * (1 / 6.0)} {At(i + 1)}";
        var segments = Enumerable.Range(0, closed ? count : count - 1).Select(Segment);
        return $"M{points[0]}{string.Concat(segments)}{(closed ? "Z" : "")}";
    }

    /// <summary>An irregular oval.</summary>
    public static Shape Blob(double x, double y, double radiusX, double radiusY, int points = 9, double wobble = .18)
    {
        double Wobbled(double radius) => radius * Between(1 - wobble, 1 + wobble);
        Point At(int i) => new Point(x, y) + Polar(i * Tau / points, Wobbled(radiusX), Wobbled(radiusY));
        // The points are put in a list first, because Smooth reads each several times and must get
        // the same random place every time.
        return Smooth([.. Enumerable.Range(0, points).Select(At)]);
    }

    /// <summary>A scalloped oval: foliage, wool, smoke, cloud.</summary>
    public static Shape Puff(double x, double y, double radiusX, double radiusY, int lobes = 9)
    {
        Point At(int i) =>
            new Point(x, y)
            + Polar((i + Between(-.2, .2)) * Tau / lobes, radiusX * Between(.92, 1.08), radiusY * Between(.92, 1.08));
        var points = Enumerable.Range(0, lobes).Select(At).ToArray();
        string Lobe(Point to, int i)
        {
            // A radius of .58 of the gap is just over the half that an arc needs to span it, so
            // each lobe is slightly flatter than a half circle.
            var radius = (float)(to.DistanceTo(points[(i + lobes - 1) % lobes]) * .58);
            return $"A{radius} {radius} 0 0 1 {to}";
        }
        // Starts at the last point, since the first lobe runs from there to point 0.
        return $"M{points[^1]}{string.Concat(points.Select(Lobe))}Z";
    }

    /// <summary>The point at an angle (radians, clockwise from the right) on an oval round the origin.</summary>
    public static Point Polar(double angle, double radiusX, double? radiusY = null) =>
        new(Cos(angle) * radiusX, Sin(angle) * (radiusY ?? radiusX));

    /// <summary>Points about <paramref name="step"/> apart along the open curve through the given ones.</summary>
    public static List<Point> Sample(IReadOnlyList<Point> points, double step = 10)
    {
        Point At(int i) => points[Clamp(i, 0, points.Count - 1)];
        List<Point> samples = [];
        for (var i = 0; i < points.Count - 1; i++)
        {
            var (a, b, c, d) = (At(i - 1), At(i), At(i + 1), At(i + 2));
            // At least one sample for each stretch, however short. A gap of 25 with a step of 10
            // gives two.
            var count = Max(1, (int)(b.DistanceTo(c) / step));
            for (var j = 0; j < count; j++)
            {
                var t = (double)j / count;
                // The same curve as an open Smooth. At t = 0 this is b; c is left to the next
                // stretch, and the final point is added after the loop.
                samples.Add(b + ((c - a) + ((a * 2 - b * 5 + c * 4 - d) + (b * 3 - a - c * 3 + d) * t) * t) * (t / 2));
            }
        }
        samples.Add(points[^1]);
        return samples;
    }

    /// <summary>The two banks of a course, whose half width is given for each share (0 to 1) of its length.</summary>
    public static (List<Point> Left, List<Point> Right) Banks(
        IReadOnlyList<Point> course,
        Func<double, double> halfWidth,
        double wobble = 0
    )
    {
        List<Point> left = [];
        List<Point> right = [];
        for (var i = 0; i < course.Count; i++)
        {
            var along = course[Min(course.Count - 1, i + 1)] - course[Max(0, i - 1)];
            // A quarter turn to the left of the course, with its height squashed to .85: on a
            // level course, a half width of 20 reaches only 17 up or down.
            var across = Polar(Atan2(along.Y, along.X) - PI / 2, 1, .85);
            // The course needs at least two points, as a single one would make this share 0 / 0.
            var width = halfWidth(i / (course.Count - 1.0));
            // Chance is asked even when the wobble is 0, so a seed must be set for plain bands
            // too.
            left.Add(course[i] + across * (width + Between(-wobble, wobble)));
            right.Add(course[i] - across * (width + Between(-wobble, wobble)));
        }
        return (left, right);
    }

    /// <summary>A road or river along a course.</summary>
    public static Shape Band(IReadOnlyList<Point> course, Func<double, double> halfWidth, double wobble = 0)
    {
        var (left, right) = Banks(course, halfWidth, wobble);
        // Turned round so that the outline goes out along one bank and comes back along the other
        // without crossing itself.
        right.Reverse();
        return Smooth([.. left, .. right]);
    }

    public static Shape Band(IReadOnlyList<Point> course, double halfWidth, double wobble = 0) =>
        Band(course, _ => halfWidth, wobble);

    public static Shape Join(IEnumerable<Shape> shapes) => string.Concat(shapes);

    /// <summary>The shape mirrored left to right about the origin.</summary>
    public static Shape Mirror(Shape shape) => Transformed(shape, SKMatrix.CreateScale(-1, 1));

    public static Shape Shift(Shape shape, double x, double y) =>
        Transformed(shape, SKMatrix.CreateTranslation((float)x, (float)y));

    /// <summary>The outlines of a text in the game's bold font, centred on the origin and standing on y = 0.</summary>
    public static Shape Lettering(string text, double size)
    {
        var font = InterFont.ExtraBold;
        // Starts half the total advance to the left. Advances of 10, 20 and 10 put the letters at
        // -20, -10 and 10.
        var pen = -text.Sum(letter => font.Advance(letter, (float)size)) / 2;
        Shape letters = "";
        foreach (var letter in text)
        {
            using var path = font.Outline(letter, (float)size, pen);
            letters += path.ToSvgPathData();
            pen += font.Advance(letter, (float)size);
        }
        return letters;
    }

    private static Shape Transformed(Shape shape, SKMatrix matrix)
    {
        using var path = shape.ToSkia();
        path.Transform(matrix);
        return path.ToSvgPathData();
    }
}
