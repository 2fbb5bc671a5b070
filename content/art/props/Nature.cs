/*
 * Builds plants, rocks, hills and stretches of ground as layered drawings, with up as negative y.
 * Oak, Bush, Mountain, Hill and Bough share one scheme: they fill a silhouette and clip loosely
 * drawn light and dark tones to that same shape. Light falls from the upper left, so highlights
 * sit left and shadows lean right. Pine and Redwood share Boughs, and Meadow strews Tuft and
 * Flowers. Random values are drawn during the call, so a shape needed twice has to be kept in a
 * variable.
 */
namespace Hexhold.Art;

/// <summary>Trees, rocks and ground cover. Everything stands on the origin with its shadow; a soldier is 36 units tall.</summary>
public static class Nature
{
    public static readonly IReadOnlyList<Color> Leaves = ["#5fa83c", "#6db33f", "#4f9d42", "#7cb83c"];
    public static readonly IReadOnlyList<Color> AutumnLeaves = ["#e9a230", "#dd8a30"];
    public static readonly IReadOnlyList<Color> Needles = ["#37905a", "#2f8458", "#44995a"];
    public static readonly Color Crag = "#c2ae98";

    private static readonly Color DeepLeaf = "#174a48";
    private static readonly Color SunLeaf = "#f2f57a";

    public static Drawing Oak(Color leaves)
    {
        // Serves as both the dark base and the clip. The large lighter puff lies up and to the
        // left, so the base stays visible as shade along the lower right.
        var crown = Puff(0, -26, 17, 14.5, 10);
        var tones =
            Fill(Puff(-3, -30, 14, 11), leaves)
            + Fill(Puff(7, -23, 6, 4, 6), Mix(leaves, DeepLeaf, .18))
            + Fill(Puff(-6, -34, 8, 5.5, 7), Mix(leaves, SunLeaf, .42))
            + Fill(Puff(5, -35, 3.5, 2.5, 5) + Puff(-11, -26, 3, 2.2, 5), Mix(leaves, SunLeaf, .3))
            + Stroke("M-9 -36q2 -2 4 -1M-3 -38q2 -1 3 0", Light(leaves, .7), 1.1)
            + Stroke("M-3 -25q2 2 4 0M5 -29q2 2 4 0", Mix(leaves, DeepLeaf, .45));
        return Shadow(7, 1, 22, 9)
            + Solid("M-5 1Q-2 -5 -3 -16H3Q2 -5 5 1Q0 3 -5 1Z", Horizontal("#a06a3a", "#5e3a28"))
            + Solid(crown, Mix(leaves, DeepLeaf, .5), 1.3, Mix(leaves, "#10262c", .82))
            + Clip(crown, tones);
    }

    public static Drawing Pine(Color needles, bool snowy = false) =>
        Shadow(7, 1, 19, 7.5) + Solid("M-2.5 1V-9H2.5V1Z", Beam) + Boughs(needles, snowy);

    /// <summary>A tall conifer on a bare red trunk.</summary>
    public static Drawing Redwood(Color needles) =>
        Shadow(8, 1, 21, 8)
        + Solid("M-6.5 1Q-3.5 -4 -3 -32H3Q3.5 -4 6.5 1Q0 4 -6.5 1Z", Cylinder("#b5502e"), 1.1)
        + Stroke("M-1 -3V-12M1.5 -8V-17", "#6e2c24", .7)
        + Boughs(needles, snowy: false).Scaled(.95, 1.05).At(0, -14);

    public static Drawing DeadTree(Color? bark = null) =>
        Shadow(6, 1, 16, 5)
        + Rod("M0 0Q-2 -12 2 -22L0 -32M1 -18L10 -24L12 -31M0 -12L-9 -19L-10 -27M-9 -19L-15 -20", bark ?? "#7a5240", 2.2)
        + Stroke("M0 0Q-1.5 -8 0 -14", bark ?? "#7a5240", 3.6);

    public static Drawing Stump() =>
        Shadow(2, 1, 9, 4, .3)
        + Solid("M-6 1Q-4 -1 -4 -6H4Q4 -1 6 1Q0 4 -6 1Z", Cylinder("#96602f"))
        + Solid(Oval(0, -6, 4, 2), "#f5d596", .8);

    public static Drawing Bush(Color leaves, bool flowering = false)
    {
        var bush = Puff(0, -5, 9, 5.5, 8);
        return Shadow(3, 0, 13, 5, .35)
            + Solid(bush, Mix(leaves, DeepLeaf, .4), 1, "#24482e")
            + Clip(bush, Fill(Puff(-2, -7, 7, 4, 7), leaves) + Fill(Puff(-4, -9, 3, 2, 5), Light(leaves)))
            + When(flowering, Fill(Circle(-5, -5, 1.3) + Circle(2, -8, 1.3) + Circle(4, -3, 1.3), "#ffd9e2"));
    }

    public static Drawing Reeds() =>
        Stroke("M0 0Q-2 -8 -7 -12M1 0V-16M2 0Q4 -8 8 -13M3 0q4 -3 8 -4", "#3c7a3c", 1.6)
        + Rod("M1 -13v-5M7.5 -12l2 -4", Leather, 2, .8);

    public static Drawing Rock(Color? color = null)
    {
        var stone = color ?? "#b3aca6";
        return Shadow(4, 0, 17, 6)
            + Solid("M-12 0L-11 -8L-4 -15L5 -14L11 -7L12 0L2 4Z", stone, 1.2)
            + Fill("M5 -13.4L10.5 -7L11.4 -.4L2 3.3L2 -7Z", Shade(stone, .35))
            + Fill("M-10.3 -8L-3.8 -14.4L4.8 -13.4L2 -7Z", Light(stone, .5))
            + Solid("M8 4L9 -1L14 -3L18 1L17 5L12 6Z", stone, 1)
            + Fill("M14 -2L17.4 1L16.5 4.6L13 5Z", Shade(stone));
    }

    /// <summary>A cluster of glowing crystals.</summary>
    public static Drawing Crystals(Color color)
    {
        // One upright shard serves three times: two smaller copies lean out by -32 and 34 degrees,
        // and the full-sized one is painted last to cover their feet.
        var shard =
            Solid("M-3 0L-4 -11L0 -17L4 -11L3 0Z", color)
            + Fill("M-2.6 0L-3.5 -11L0 -16.2V0Z", Light(color, .55))
            + Fill("M1.5 0V-11L3.6 -11L2.6 0Z", Shade(color));
        return Glow(0, -6, 17, 14, color) + shard.At(-3, 0, .72, -32) + shard.At(4, 0, .62, 34) + shard.At(0, 1);
    }

    /// <summary>A peak whose foot, 2 × <paramref name="w"/> wide, melts into the ground's colour.</summary>
    public static Drawing Mountain(double w, double h, bool snow = true, Color? rock = null, Color? foot = null)
    {
        var color = rock ?? Crag;
        var ground = foot ?? "#7fa548";
        // Turns shares of the size into units, with up as negative y: for w 60 and h 80, At(-.5,
        // .6) is (-30, -48).
        Point At(double x, double y) => (x * w, -y * h);
        Point Rough(double x, double y) => At(x + Between(-.04, .04), y + Between(-.03, .03));
        // Kept in arrays because Rough gives new points on each call, and the outline, the facets
        // and the ridge line have to meet. The facets pick points by index, such as left[3] and
        // right[2], so a point added here shifts them.
        Point[] left =
        [
            At(-1, 0),
            Rough(-.8, .24),
            Rough(-.64, .33),
            Rough(-.5, .6),
            At(-.33, .66),
            At(-.14, .94),
            At(0, 1),
        ];
        // Starts after the peak, which already ends the left side, so the joined line has it once.
        Point[] right = [At(.16, .9), Rough(.3, .64), Rough(.46, .58), At(.66, .3), At(.8, .24), At(1, 0)];
        Point[] ridge = [At(0, 1), At(-.03, .76), At(.1, .58), At(-.02, .38), At(.2, .14)];
        // The foot bulges below 0 by shares of w alone, so a taller peak gets no deeper base.
        var outline = Polygon([.. left, .. right, (w * .6, w * .2), (w * .15, w * .3), (-w * .45, w * .22)]);
        // Runs from right to left, since the snow polygon first goes along the top from left to
        // right; the other direction would make it cross itself.
        Point[] snowLine =
        [
            At(.5, .6),
            At(.3, .52),
            At(.2, .62),
            At(.08, .48),
            At(-.07, .63),
            At(-.2, .52),
            At(-.26, .64),
            At(-.5, .58),
        ];
        // The last layer fades in the ground's colour from 22% of the height downwards, and has to
        // stay last to cover the other facets.
        var facets =
            Fill(
                Polygon(left[3], left[4], At(-.3, .4), At(-.48, .16), (-w * .42, w * .2), At(-.6, .14), At(-.48, .4)),
                Shade(color, .2)
            )
            + Fill(Polygon(At(-.02, .38), At(-.2, .14), (-w * .14, w * .25), At(.02, .08)), Shade(color, .14))
            + Fill(Polygon([.. left[..4], At(-.58, .28), At(-.74, .14)]), Light(color, .45))
            + Fill(Polygon(left[4], At(-.08, .6), At(-.16, .36), At(-.34, .14), At(-.25, .42)), Light(color))
            + When(snow, Fill(Polygon([At(-1, 1.1), At(1, 1.1), .. snowLine]), "#fffdf6"))
            + Fill(Polygon([.. ridge, (w * .13, w * .32), (w * 1.1, w * .4), At(1, 1)]), "#3d3470", .42)
            + Fill(Polygon(right[2], At(.42, .3), At(.6, .06), (w * .58, w * .2), At(1.1, 0)), "#2d2450", .22)
            + Fill(Box(-w, -h * .22, 2 * w, h * .22 + w * .32), Vertical(Alpha(ground, 0), Alpha(ground, .85)));
        // Only the upper edge is stroked, as a line under the foot would undo the fade.
        return Shadow(w * .3, w * .08, w * 1.1, w * .4)
            + Fill(outline, color)
            + Clip(outline, facets)
            + Stroke(Line([.. left, .. right]), "#3e3148", 1.7)
            + Stroke(Line(ridge), "#4d4062", .9, .6);
    }

    public static Drawing Hill(double w, double h, Color? turf = null)
    {
        var color = turf ?? "#b4c655";
        Shape brow =
            $"M{-w} 0C{-w * .6} {-h * .4} {-w * .5} {-h} {-w * .05} {-h}C{w * .45} {-h} {w * .6} {-h * .4} {w} 0";
        // The brow stays open for its own stroke; this closes it below with a curve that sinks by
        // h * .275 at its middle, halfway to its control point.
        var hill = brow + $"Q0 {h * .55} {-w} 0Z";
        var tones =
            Fill($"M{w * .05} {-h}Q{w * .5} {-h * .35} {-w * .05} {h * .3}H{w}V{-h}Z", Mix(color, "#17404a", .8), .36)
            + Stroke($"M{-w * .55} {-h * .45}Q{-w * .38} {-h * .88} {-w * .1} {-h * .88}", Light(color, .75), 2, .7);
        return Shadow(w * .35, 2, w * .95, h * .42, .3)
            + Fill(hill, Vertical((0, Light(color, .28)), (.7, color), (1, Alpha(color, .2))))
            + Clip(hill, tones)
            + Stroke(brow, Mix(color, "#1c3a20", .68), 1.4)
            + Stroke($"M{-w * .3} {-h * .3}l1 3l2 -4l1 4M{-w * .05} {-h * .6}l1 3l2 -3", Shade(color));
    }

    public static Drawing Tuft(Color? color = null) =>
        Stroke("M-3 -3l1.6 3M0 -5v5M3.2 -3.5l-1.7 3.5", color ?? "#5c9738", 1.1, .8);

    public static Drawing Flowers(Color? petals = null)
    {
        // The cream tone fills two of the four places. The colour is picked before the loop, so a
        // clump has one colour.
        var color = petals ?? Pick<Color>("#fffbea", "#ffe05a", "#fffbea", "#f7b3d0");
        var flower = Fill(Oval(.5, 1.2, 1.6, 1.1), "#4f8a36", .6) + Fill(Oval(0, 0, 1.6, 1.3), color);
        return Repeat((int)Between(3, 7), _ => flower.At(Between(-11, 11), Between(-6, 6)));
    }

    /// <summary>Grass with patches, tufts and flowers, over a rectangle round the origin.</summary>
    public static Drawing Meadow(double width, double height)
    {
        // Density sets the count: 600 by 300 at 15000 each gives 12 drawings, and an area smaller
        // than areaEach gives none. Centres stay within the rectangle, but a drawing may hang over
        // its edge.
        Drawing Strew(double areaEach, Func<Drawing> draw) =>
            Repeat(
                (int)(width * height / areaEach),
                _ => draw().At(Between(-.5, .5) * width, Between(-.5, .5) * height)
            );
        Drawing Patch() =>
            Fill(Blob(0, 0, Between(70, 170), Between(40, 90)), Pick("#b9d25c", "#6aa845", "#aacb52", "#74b24c"));
        return Fill(Box(-width / 2, -height / 2, width, height), Grass)
            + Strew(15000, Patch).Blurred(22, .8)
            + Strew(
                5400,
                () => Fill(Blob(0, 0, Between(14, 48), Between(5, 15), 11, .32), Pick("#c5dc68", "#5f9f42"), .2)
            )
            + Strew(1800, () => Tuft(Pick("#5c9738", "#67a23c", "#c6e079")))
            + Strew(13000, () => Flowers());
    }

    /// <summary>Dirt roads that join where their courses meet.</summary>
    public static Drawing Roads(IEnumerable<IReadOnlyList<Point>> courses, double halfWidth)
    {
        var sampled = courses.Select(course => Sample(course, 11)).ToList();
        // Built once and kept, so that the three layers below follow the same edges.
        var beds = sampled.ConvertAll(course => Band(course, halfWidth, halfWidth * .16));
        var pebble = Fill(Oval(.6, .8, 2, 1.3), "#a98250") + Fill(Oval(0, 0, 1.8, 1.2), "#f8e8c0");
        // Between runs even if Chance says no, because C# works out arguments before the call.
        Drawing Pebble(Point place) => When(Chance(.5), pebble.At(place + Polar(Between(0, Tau), halfWidth * .6)));
        // Each layer covers all roads before the next begins. Where two roads cross, the dirt of
        // both hides the edge lines of either; painting road by road would leave a line across the
        // junction.
        return Each(beds, bed => Stroke(bed, "#c9cf6c", halfWidth)).Blurred(3, .6)
            + Each(beds, bed => Stroke(bed, "#b59456", 2.4))
            + Each(beds, bed => Fill(bed, Dirt))
            + Each(sampled, course => Fill(Band(course, halfWidth * .42, halfWidth * .2), "#efd39a", .7))
            + Each(sampled.SelectMany(course => course), Pebble);
    }

    /// <summary>
    /// The tiers go from the ground up and overlap, spanning -6 to -30, -17 to -38 and -28 to -47,
    /// so a hem covers the tip below it.
    /// </summary>
    private static Drawing Boughs(Color needles, bool snowy) =>
        Bough(needles, 16, 24, snowy).At(0, -6)
        + Bough(needles, 12.5, 21, snowy).At(0, -17)
        + Bough(needles, 8.5, 19, snowy).At(0, -28);

    private static Drawing Bough(Color needles, double w, double h, bool snowy)
    {
        Shape bough =
            $"M0 {-h}Q{-w * .35} {-h * .4} {-w} -1Q{-w * .7} 1 {-w * .52} -1Q{-w * .35} 4 0 1"
            + $"Q{w * .35} 4 {w * .52} -1Q{w * .7} 1 {w} -1Q{w * .35} {-h * .4} 0 {-h}Z";
        // The dark half comes after the snow to shade it as well, and reaches x 20, past the
        // widest bough of 16.
        var tones =
            Fill($"M0 {-h}L{-w * .42} -3L{-w - 3} 0Z", Mix(needles, "#e4f07a", .38))
            + When(snowy, Fill($"M{-w} {-h}H{w}V-5L{w * .4} -7L0 -4L{-w * .4} -7L{-w} -3Z", "#f4f8ff"))
            + Fill($"M0 {-h}L3 5H20V{-h}Z", "#12354a", .45);
        return Fill(bough, needles) + Clip(bough, tones) + Stroke(bough, Mix(needles, "#0e2029", .8), 1.1);
    }
}
