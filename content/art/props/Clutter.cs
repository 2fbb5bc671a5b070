/*
 * Composes small vector props from path, fill and solid primitives and returns each as a Drawing
 * for a scene to place, scale and tint. Terms joined with + are painted in that order, so shadows
 * and far sides come first and details last. With y pointing down, things that stand on the ground
 * rise into negative y. The piles share Stacked, which calls a function for each item, so that
 * random tints and turns differ from one item to the next.
 */
using static Hexhold.Art.Architecture;

namespace Hexhold.Art;

/// <summary>The small things that stand round buildings. Each stands on the origin.</summary>
public static class Clutter
{
    private static readonly Color Rail = "#d6a365";

    /// <summary>The trodden ground under a building, with the building's shadow on it.</summary>
    public static Drawing Yard(double radiusX, double radiusY, Color? earth = null)
    {
        // Tufts take angles from 0 to PI, which with y pointing down is the front half of the rim.
        // The specks need no test to stay on the ground: at the extreme, .7 of both radii gives
        // .49 + .49 = .98, just inside the oval.
        var color = earth ?? Dirt;
        return Fill(Blob(0, 4, radiusX, radiusY, 13, .07), color).Blurred(2.2, .8)
            + Fill(Blob(0, 4, radiusX * .86, radiusY * .84, 17, .1), color, .8)
            + Repeat(7, _ => Nature.Tuft().At(Polar(Between(0, PI), radiusX * .95, radiusY * .98) + (0, 4)))
            + Repeat(
                9,
                _ =>
                    Fill(
                        Oval(Between(-.7, .7) * radiusX, 4 + Between(0, .7) * radiusY, Between(1, 2.4), 1),
                        Shade(color, .25),
                        .7
                    )
            )
            + Shadow(radiusX * .2, -2, radiusX * .84, radiusY * .68, .22);
    }

    public static Drawing Crate(double size = 7)
    {
        // With size 7 the frame runs from .8 to 6.2 both ways. Z returns the pen to (.8, -.8), so
        // the L after it draws the diagonal from that corner without another move.
        var brace = Stroke($"M.8 -.8H{size - .8}V{.8 - size}H.8ZL{size - .8} {.8 - size}", Beam, .8);
        return Block(-size / 2, -size / 2, size, size, size, Fabric.Plain("#dba35c"), brace, brace);
    }

    public static Drawing Barrel() =>
        Solid("M-4 0Q-5.5 -5 -4 -10H4Q5.5 -5 4 0Q0 2.5 -4 0Z", Cylinder(Wood), .8)
        + Stroke("M-4.6 -2.5Q0 0 4.6 -2.5M-4.6 -7Q0 -4.5 4.6 -7", "#4c4656", 1, .95)
        + Solid(Oval(0, -10, 4, 1.8), Light(Wood), .7);

    public static Drawing Sack(Color? cloth = null) =>
        Solid("M-4 0Q-6 -5 -2 -8L-3 -10H3L2 -8Q6 -5 4 0Q0 2 -4 0Z", Cylinder(cloth ?? "#ecd7a4"), .8)
        + Stroke("M-2 -8h4", Beam);

    public static Drawing Haystack() =>
        Cel(
            "M-8 0Q-9 -11 0 -14Q9 -11 8 0Q0 4 -8 0Z",
            Thatch,
            2.5,
            .9,
            Stroke("M-4 -3l1 -5M1 -1v-5M4 -5l-1 -4", Shade(Thatch), .7)
        );

    /// <summary>A rail fence through the given points.</summary>
    public static Drawing Fence(params IReadOnlyList<Point> corners) =>
        Repeat(
            corners.Count - 1,
            side =>
            {
                var (from, to) = (corners[side], corners[side + 1]);
                var rail = Rod(Line(from, to), Rail, 1.1, 1.2);
                // Posts stand about 11 units apart: a side of 30 gives Round(2.73) = 3 spans and 4
                // posts. The minimum of 1 keeps a very short side from dividing by zero below, and
                // the cast to double keeps the fractions there.
                var spans = (int)Max(1, Round(from.DistanceTo(to) / 11));
                return rail.At(0, -2.5)
                    + rail.At(0, -6)
                    + Repeat(spans + 1, i => Rod("M0 0v-8", Wood, 1.7, 1.3).At(from.Towards(to, (double)i / spans)));
            }
        );

    /// <summary>Sharpened stakes along part of an oval; angles are radians clockwise from the right.</summary>
    public static Drawing Palisade(double radiusX, double radiusY, double from, double to)
    {
        // Counts the gaps, so one more stake than this is set and both ends get one. From 0 to PI
        // with radiusX 40 it is 23 + 1 = 24, or 25 stakes 7.5 degrees apart. It relies on "to" not
        // being less than "from".
        var count = (int)((to - from) * radiusX / 5.4) + 1;
        var places = Enumerable
            .Range(0, count + 1)
            .Select(i => Polar(from + (to - from) * i / count, radiusX, radiusY));
        // Smaller y is farther away, so sorting lets nearer stakes overlap those behind.
        return AtEach(
            places.OrderBy(place => place.Y),
            () => Solid($"M-2.6 0V{-Between(10, 13)}L0 -17L2.6 -11V0Q0 1.5 -2.6 0Z", Cylinder("#a9713e"), .8)
        );
    }

    public static Drawing Log(Color? bark = null, Color? heart = null) =>
        Rod("M0 -3l17 -8.5", bark ?? "#96602f", 5.2)
        + Stroke("M2 -5.5l14 -7", Light(bark ?? "#96602f", .3), 1.2, .95)
        + Solid(Oval(0, -3, 3, 3.2), heart ?? "#f5d596", .8)
        + Stroke(Circle(0, -3, 1.2), "#c08d4e", .6);

    /// <summary>A pyramid of things, with <paramref name="bottom"/> of them in its lowest row along x.</summary>
    public static Drawing Stacked(int bottom, double spacing, double rowHeight, Func<Drawing> thing) =>
        Repeat(
            bottom,
            row =>
                Repeat(bottom - row, i => thing().At(Iso((i + (row + 1 - bottom) / 2.0) * spacing, 0, row * rowHeight)))
        );

    /// <summary>
    /// With bottom 3, Stacked puts logs at -6, 0 and 6 along x, then at -3 and 3 one row up, then
    /// one at 0. A log runs right and up from its near end, so the last shift brings the pile back
    /// over the origin.
    /// </summary>
    public static Drawing LogPile(int bottom = 3, Color? bark = null, Color? heart = null) =>
        Stacked(bottom, 6, 5, () => Log(bark, heart)).At(-7, 4);

    public static Drawing BoardPile(int layers = 3, Color? wood = null) =>
        Repeat(
            layers,
            i =>
                Block(
                    -4 + Between(-.8, .8),
                    -10 + Between(-1, 1),
                    8,
                    20,
                    2,
                    Fabric.Plain(Vary(wood ?? "#ecbc72")),
                    z: i * 2
                )
        );

    public static Drawing BlockPile(int bottom, Color color) =>
        Stacked(bottom, 6.4, 4.5, () => Block(-3, -4, 6, 8, 4.5, Fabric.Plain(Vary(color))));

    public static Drawing IngotPile(int bottom, Color metal) =>
        Stacked(bottom, 4.8, 2.8, () => Block(-2, -5, 4, 10, 2.8, Fabric.Plain(metal), top: Light(metal, .6)));

    /// <summary>
    /// A three-pointed star with radii as close as 4.4 and 3.7 makes a six-cornered lump. Lumps are
    /// wider than the spacing of 5.5, so they overlap and leave no holes.
    /// </summary>
    public static Drawing OrePile(int bottom, Color ore) =>
        Stacked(bottom, 5.5, 4, () => Cel(Star(0, 0, 4.4, 3.7, 3), Vary(ore), 1.4, .7).At(0, -3, 1, Between(0, 60)));

    public static Drawing CoinPile(int height = 4) =>
        Repeat(
            height,
            i =>
                (
                    Solid("M-4 -1.6V0A4 2 0 0 0 4 0V-1.6Z", Cylinder(Gold), .6)
                    + Solid(Oval(0, -1.6, 4, 2), Light(Gold), .6)
                ).At(Between(-.4, .4), -i * 1.7)
        );

    /// <summary>
    /// Puffs drift right faster and faster, at x 0, 2.1, 6.4 and 12.9, and fade from .85 to .34. A
    /// sixth puff would have an opacity of 0, so a longer trail needs a smaller step.
    /// </summary>
    public static Drawing Smoke(Color? color = null) =>
        Repeat(
            4,
            i =>
                Fill(Blob(i * i * 1.1 + i, -i * 6.5, 2.2 + i * 1.2, 1.9 + i, 8, .12), color ?? "#fffaf0", .85 - i * .17)
        );

    public static Drawing Flame() =>
        Glow(0, -4, 18, 13, "#ffc04a", .7)
        + Solid("M0 0Q-8 -3 -3 -10L-2 -7Q-1 -12 2 -15Q2 -9 5 -7Q7 -1 0 0Z", "#ff8a2a", .7, "#b83a1c")
        + Fill("M0 -.5Q-4 -3 0 -8Q4 -3 0 -.5Z", "#ffe873");

    public static Drawing Campfire() => Rod("M-6 1L6 -2M-6 -2L6 1", Beam, 2.2) + Flame();

    public static Drawing Tent(Color color, bool flag = false)
    {
        Shape tent = "M-18 0L-15 -13Q-5 -19 0 -31Q5 -19 15 -13L18 0Q0 10 -18 0Z";
        // Stripes and shadow are drawn loosely past the tent's edge; the clip below cuts them, so
        // only the outline has to be exact.
        var cloth =
            Fill("M0 -31L-11 -10L-13 8H-6L-4 -10ZM0 -31L4 -10L6 8H13L11 -10Z", "#f1dcb8")
            + Fill("M0 -31L5 -10L7 9H20V-31Z", Dusk, .33)
            + Stroke("M-16 -12Q0 -5 16 -12", Dusk, 2.2, .35);
        return Fill(tent, color)
            + Clip(tent, cloth)
            + Stroke(tent + "M-15 -13Q0 -6 15 -13", LineOf(color))
            + Fill("M-8 4L-2 -8L3 5Z", "#2c1a24")
            + When(flag, Flag(color, 12).At(0, -30, .9));
    }

    public static Drawing Well() =>
        Vat(5.5, 4, Stone, Water) + Rod("M-5 -3v-8M5 -3v-8", Beam, 1, 1) + Solid("M-7.5 -10L-5 -15H5L7.5 -10Z", Tile);

    /// <summary>Rows of a crop on a bed of earth, placed on the building axes.</summary>
    public static Drawing Field(double x, double y, double width, double depth, Color? crop = null)
    {
        // No crop means gold ears on straw-coloured stalks, while a given colour turns the stalks
        // green. Passing the default gold explicitly therefore does not give the same field as
        // null.
        var ears = crop ?? "#ffdb60";
        Drawing Row(double at) =>
            Solid(
                Polygon(Iso(x, at), Iso(x + width, at), Iso(x + width, at, 5), Iso(x, at, 5)),
                crop is null ? "#d69a2c" : "#5f9f42",
                .6
            )
            + Repeat(
                (int)(width / 2.4) + 1,
                i => Fill(Oval(0, 0, 1.25, 2.5), Vary(ears, .16)).At(Iso(x + i * 2.4, at, Between(5, 6.5)))
            );
        return Solid(Slab(x - 2, y - 2, width + 4, depth + 4), "#9a6a3a", 1, "#6b4a2c")
            + Repeat((int)(depth / 5.5) + 1, row => Row(y + row * 5.5));
    }

    public static Drawing Windmill(Color roof, double height = 30, Color? sails = null)
    {
        var sail =
            Solid(Box(1, -27, 7.5, 18), sails ?? "#fff6df", .8, "#5a3a2c")
            + Stroke("M1 -22h7.5M1 -17h7.5M1 -12h7.5", "#b99468", .6)
            + Rod("M0 0V-28", Beam, 1.3, 1);
        // Four copies stand at 28, 118, 208 and 298 degrees, and the hub hides where they meet.
        // The wheel is slanted as a whole below, where 3 - height makes it rise with the tower.
        var wheel = Repeat(4, i => sail.Turned(i * 90 + 28)) + Solid(Circle(0, 0, 2.4), Gold);
        return Drum(14, height, Plaster, 10)
            + Door(-3, 6, 10).At(0, 6)
            + Cone(15, 24, roof).At(0, -height)
            + wheel.Transformed(.8, .25, 0, .95, -8, 3 - height);
    }

    public static Drawing Target() =>
        Rod("M-5 2L0 -14L5 3", Beam, 1.4, 1.2)
        + Solid(Oval(1.2, -10.5, 7, 8), Shade(Thatch, .2))
        + Solid(Oval(0, -10, 7, 8), "#fff3d6")
        + Stroke(Oval(0, -10, 4.1, 4.8), "#e2703a", 1.9)
        + Fill(Oval(0, -10, 1.6, 1.9), "#e2703a")
        + Stroke("M0 -10l-7 2", Beam);

    public static Drawing SpearRack() =>
        Repeat(
            3,
            i =>
                (Rod("M0 0l1 -18", Wood, 1, 1) + Solid("M-.7 -18l1.9 -6l1.5 6Z", "#eef3f8", .6)).At(
                    i * 5 - 5,
                    2.5 - i * 2.5
                )
        ) + Rod("M-8 -5.5l17 -8.5", Beam, 1.5, 1);

    /// <summary>A straw man for sword practice.</summary>
    public static Drawing Dummy() =>
        Rod("M0 0V-14M-7 -12H7", Wood, 1.5, 1.2)
        + Solid(Oval(0, -10, 3.6, 5), Cylinder(Thatch), .8)
        + Solid(Circle(0, -17.5, 3), "#ecd7a4", .8);

    /// <summary>A shield before crossed swords, centred on the origin.</summary>
    public static Drawing Emblem(Color color) =>
        Rod("M-7 -7L7 7M7 -7L-7 7", "#eef3f8", 1.5, 1.2)
        + Solid("M-4.5 -4.5H4.5V0Q4.5 4 0 6Q-4.5 4 -4.5 0Z", color, 1.1, Gold);

    public static Drawing Anvil(Color? metal = null) =>
        Vat(4.5, 4, "#96602f")
        + Cel("M-9 -12H7V-9Q2 -9 2.5 -6L5 -4H-4L-1.5 -6Q-2 -9 -9 -12Z", metal ?? "#8390aa", 1.2, .8);

    /// <summary>
    /// Four full diameters, 45 degrees apart, make eight spokes. The wooden rim covers their ends
    /// and leaves .7 of the dark ring showing on either side.
    /// </summary>
    public static Drawing Wheel(double radius) =>
        Stroke(Circle(0, 0, radius), LineOf(Wood), 3)
        + Repeat(4, i => Stroke($"M{-radius} 0H{radius}", "#e2b06a", .9).Turned(i * 45))
        + Stroke(Circle(0, 0, radius), Wood, 1.6)
        + Solid(Circle(0, 0, 1.2), Steel, .5);

    /// <summary>
    /// Rungs follow the rails' lean of .28 across per unit up. A height of 30 gives 6 - 1 = 5
    /// rungs, from (1.4, -5) to (7, -25), so none sits at the foot or the top.
    /// </summary>
    public static Drawing Ladder(double height) =>
        Repeat((int)(height / 5) - 1, i => Stroke("M0 0l6 3", Beam, 1.3).At(new Point(.28, -1) * (5 + i * 5)))
        + Rod($"M0 0l{height * .28} {-height}M6 3l{height * .28} {-height}", "#e2b06a", 1.2, 1.2);

    /// <summary>A wooden crane whose jib reaches left, with a load on its rope.</summary>
    public static Drawing Crane(double height, Drawing load) =>
        Rod($"M0 0V{-height}M8 {6 - height}L-22 {-8 - height}M0 {16 - height}L-11 {-2 - height}", Wood, 2.2)
        + Stroke($"M-21 {-7 - height}v13", "#5a4030", .8)
        + load.At(-21, 11 - height);

    public static Drawing Sheep() =>
        Shadow(2, 0, 9, 3)
        + Stroke("M-3 0v-3M3 0v-3", Ink, 1.4)
        + Solid(Puff(0, -6, 5.5, 3.5, 8), Vertical(White, "#dcd4d8"), .8)
        + Solid(Oval(-6.5, -7, 2.4, 2.8), "#4a3c48", .6);

    /// <summary>A horse facing right, its legs swung apart by <paramref name="stride"/> degrees.</summary>
    public static Drawing StandingHorse(Color coat, double stride = 0)
    {
        // Drawn hanging from the hip at the origin, so that the swing turns it about the hip.
        // Raised by 11.5 with a length of 11.8, it puts the hoof on the ground when the swing is
        // 0.
        static Drawing Leg(double x, Color color, double swing) =>
            (
                Solid("M-2.4 -1H2.4L1.3 6L1.6 11H-1.6L-1.4 6Z", color, .7)
                + Solid(Box(-1.8, 9.6, 3.8, 2.2), "#3d2c30", .5)
            ).At(x, -11.5, 1, swing);
        Shape body =
            "M-13 -16Q-13 -22 -5 -21H4Q7 -29 12 -31L13 -34L15 -30.5Q18 -28 22 -23Q22 -19.5 18.5 -20L14 -22"
            + "Q13 -16 12 -13Q10 -9 4 -9.5H-7Q-13 -9.5 -13 -16Z";
        // The far legs are shaded and come first; the body comes later to cover the hips. Diagonal
        // legs swing together: with stride 20 the far hind and near fore turn by -20, the other
        // two by 20.
        return Leg(-6, Shade(coat), -stride)
            + Leg(10, Shade(coat), stride)
            + Solid("M-12 -19Q-21 -21 -21 -8Q-16 -10 -12 -15Z", "#4b3028", .7)
            + Leg(-9, coat, stride)
            + Leg(7, coat, -stride)
            + Solid(body, Vertical(Light(coat, .25), coat, Shade(coat, .25)), .8)
            + Solid("M12.5 -31.5Q5 -31 2 -21L5.5 -21Q8 -27 12.5 -29Z", "#4b3028", .6)
            + Fill(Circle(15.6, -26.6, .8), Ink);
    }

    public static Drawing Gravestone(bool cross = false) =>
        Shadow(3, 0, 9, 3.5, .35)
        + (
            cross
                ? Cel("M-1.8 0V-9H-5.5V-12.5H-1.8V-16.5H1.8V-12.5H5.5V-9H1.8V0Z", "#c4c0c4", 1.2, .9)
                : Cel("M-5 0V-9a5 5 0 0 1 10 0V0Z", "#b4b0b8", 1.8, .9, Stroke("M-2 -8h4M-2 -5h4", "#6a6478", .8))
        );
}
