/*
 * Paints the town's background as one large sprite, with everything that stands on the land except
 * the buildings. Draw lays flat layers first: meadow, shade under the woods, roads, the paved
 * square and the wall's shadow. It then gathers trees, walls, plants and landmarks as pairs of a
 * point and a drawing, which BackToFront places and orders by depth. Woods and Greenery try random
 * places and keep those that pass their distance tests, so their counts are not fixed. Coordinates
 * are sprite units around the centre, with y growing downwards.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.Nature;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The walled town without its buildings: streets to every plot, the square, the walls and the country outside.</summary>
internal sealed class TownGround : IPainter
{
    private const double WallHeight = 20;

    /// <summary>
    /// The streets, the cobbles, the fountain and the space kept free of plants hang on this point,
    /// so they move together.
    /// </summary>
    private static readonly Point Square = (0, 38);
    private static readonly Point Farm = (-385, 205);

    /// <summary>From the gate's left post, clockwise round the town, to its right post.</summary>
    private static readonly Point[] WallCorners =
    [
        (-26, 214),
        (-160, 208),
        (-292, 178),
        (-348, 70),
        (-340, -60),
        (-305, -138),
        (-190, -166),
        (-70, -176),
        (70, -176),
        (190, -166),
        (305, -138),
        (340, -60),
        (348, 70),
        (292, 178),
        (160, 208),
        (26, 214),
    ];

    /// <summary>
    /// Sampled points of these lines also serve as the ends of the lanes to the plots and as places
    /// where no plant may grow.
    /// </summary>
    private static readonly Point[][] Streets =
    [
        [(0, 270), (2, 200), (-2, 120), Square, (-14, -8), (-44, -26)],
        [(-258, 62), (-200, 70), (-100, 62), Square + (0, 10), (100, 64), (200, 76), (254, 72)],
        [(-196, 68), (-190, 10), (-200, -40), (-240, -58)],
        [(-196, -36), (-140, -54), (-80, -30), (-20, 4)],
        [(196, 74), (194, 10), (204, -34), (250, -48)],
        [(200, -32), (140, -46), (84, -24), (20, 14)],
        [(-190, 136), (-166, 158), (-100, 162), (0, 166), (100, 164), (172, 160), (204, 128)],
    ];

    public IEnumerable<SpriteArt> Sprites()
    {
        var size = TownPlots.GroundSize * (float)UnitsPerWorldUnit;
        return
        [
            MapSprite("town/ground", Frame.Centred(size.X, size.Y), () => Draw(size.X, size.Y), 2.75) with
            {
                KeepsMargins = true,
            },
        ];
    }

    /// <summary>
    /// Plots are measured with y upwards, the picture with y downwards, hence the minus sign.
    /// </summary>
    private static Point PlaceOf(Vector2 plot) => new Point(plot.X, -plot.Y) * UnitsPerWorldUnit;

    private static Drawing Draw(double width, double height)
    {
        var plots = TownPlots.Positions.Values.Select(PlaceOf).ToList();
        var paving = Streets.SelectMany(street => Sample(street)).ToList();
        // Each plot gets a straight lane to the nearest sampled point of a street, so a moved plot
        // stays connected.
        var lanes = plots.Select(plot => new[] { plot, paving.MinBy(plot.DistanceTo) });
        // Kept as a list because it is used twice: the blurred shade and the trees must share the
        // same places.
        var woods = Woods(width, height);
        return Meadow(width + 4, height + 4)
            + Each(woods, tree => Fill(Oval(tree.X + 4, tree.Y - 4, 32, 21), "#2f7046")).Blurred(9, .55)
            + Roads([.. Streets, .. lanes], 9)
            + Cobbles(74, 37).At(Square)
            + Stroke(Line(WallCorners), "#1d2a35", 12).At(7, 3).Blurred(4, .3)
            + BackToFront([.. woods.Select(Tree), .. Walls(), .. Greenery(plots, paving), .. Landmarks()]);
    }

    private static IEnumerable<(Point, Drawing)> Landmarks() =>
        [
            (Square, Fountain()),
            (Farm, Extractors.Farm(2).Scaled(.9)),
            ((0, 215), Gate()),
            ((-240, -205), Mountain(52, 80)),
            ((-300, -196), Mountain(36, 50, snow: false)),
            ((120, -208), Mountain(46, 64)),
            .. new Point[] { (-58, 22), (58, 22), (-46, 74), (46, 74) }.Select(place => (place, Lantern())),
            ((132, 96), Shadow(4, 1, 16, 6) + Well().Inked(1)),
            ((-128, 92), (Haystack() + Haystack().At(14, 5, .75)).Inked(1)),
            .. new Point[] { (-200, -104), (-186, -96), (-212, -92) }.Select(place => (place, Sheep())),
        ];

    private static Drawing Cobbles(double radiusX, double radiusY)
    {
        var square = Oval(0, 0, radiusX, radiusY);
        Drawing Ring(int ring)
        {
            // Ring 0 has 10 stones and ring 7 has 45. Radius and count both grow with ring + 2, so
            // the gap between stones is the same in each ring. The ring * .5 below turns each ring
            // by a further half stone, which staggers the joints.
            var (share, count) = ((ring + 2) / 9.6, (ring + 2) * 5);
            return Repeat(
                count,
                i =>
                    Fill(Oval(0, 0, 4.2, 2.1), Vary("#dccba8"))
                        .At(Polar((i + ring * .5) * Tau / count, radiusX * share, radiusY * share))
            );
        }
        return Fill(square, "#b3a184")
            + Clip(square, Repeat(8, Ring))
            + Stroke(square, "#8f7c64", 4)
            + Dashed(square, Stone, 2.6, 6, 3.4);
    }

    /// <summary>
    /// The parts are stacked by their heights: the upper bowl stands at y -18 and is 4 high, so the
    /// jets start at -22. The water is added after Inked and gets no outline.
    /// </summary>
    private static Drawing Fountain() =>
        Shadow(7, 3, 30, 13)
        + (Vat(21, 6, Stone, Water) + Vat(3, 13, Stone).At(0, -6) + Vat(4, 4, Stone, Shallows, 10).At(0, -18)).Inked()
        + Stroke("M0 -22Q-1 -38 -8 -28M0 -22Q1 -38 8 -28M-9 -21q-4 5 -4 14M9 -21q4 5 4 14", "#dffaff", 1.6, .85);

    private static Drawing Lantern() =>
        Shadow(3, 0, 7, 2.5)
        + (
            Rod("M0 0V-18", "#5a5468", 1.3, 1) + Solid("M-2.6 -18L-3.4 -24L0 -27L3.4 -24L2.6 -18Z", "#ffe68a", 1, Ink)
        ).Inked(.6)
        + Glow(0, -22, 9, 9, "#ffe070");

    private static Drawing Gate()
    {
        var arch =
            Door(26, 22, 25, Gloom)
            + Stroke("M19 -12V-21M23.5 -12V-24M28.5 -12V-24M33 -12V-21M16 -15H36", "#b49a78", .9);
        // The wall is 52 long, the gap between the first and last wall corner, and the towers come
        // after it to cover its ends.
        return (
            Battlement(52, 32, arch).At(-26, 0) + AtEach([(-28, 2), (28, 2)], () => Tower(0, 0, 11, 36, Blue, Blue))
        ).Inked();
    }

    /// <summary>
    /// Merlons 5 wide stand every 9 units from the left end. A length of 120 gives 13 + 1 = 14, and
    /// the last spans 117 to 122, slightly past the end, where a corner tower covers it.
    /// </summary>
    private static Drawing Battlement(double length, double height, Drawing? fittings = null) =>
        Solid(Box(0, -height - 4, length, 4), Shade(Stone, .25), .8, LineOf(Stone))
        + Fabric.Ashlar.Wall(length, height, 0, fittings, shaded: false)
        + Repeat((int)(length / 9) + 1, i => Solid(Box(i * 9, -height - 4.5, 5, 4.5), Light(Stone), .7, LineOf(Stone)));

    private static IEnumerable<(Point, Drawing)> Walls()
    {
        // Pairs each corner with the next. Zip stops at the shorter sequence, so 16 corners give
        // 15 walls and the gate's gap stays open.
        foreach (var (from, to) in WallCorners.Zip(WallCorners.Skip(1)))
        {
            // Ordering the ends by x keeps along.X from being negative. A vertical wall has
            // along.X = 0 and takes the steep branch, so the slope below is not divided by zero.
            var (left, right) = from.X < to.X ? (from, to) : (to, from);
            var along = right - left;
            var farEnd = left.Y < right.Y ? left : right;
            // A wall that runs away from the viewer shows only its walkway.
            var wall =
                Abs(along.Y) > along.X
                    ? Rod(Line(default(Point), along), Shade(Stone, .3), 9).At(0, -6)
                        + Rod(Line(default(Point), along), Shade(Stone, .12), 9).At(0, 3 - WallHeight)
                        + AtEach(
                            [(-4, 0), (4, 0)],
                            () => Dashed(Line(default(Point), along), Light(Stone), 2.6, 2.5, 5).At(0, 2 - WallHeight)
                        )
                    : Battlement(along.X, WallHeight).Transformed(1, along.Y / along.X, 0, 1, 0, 0);
            // The point sets the depth, one unit behind the wall's far end, and the shift inside
            // the drawing undoes it, so the wall still starts at left. For (-348, 70) to (-340,
            // -60) the point is (-340, -61) and the shift (-8, 131), which add up to (-348, 70).
            yield return (farEnd - (0, 1), wall.Inked().At(left - farEnd + (0, 1)));
        }
        // The slice drops the two gate posts, leaving 14 towers. Indices 1, 4, 7 and 10 get a blue
        // roof; i % 13 turns the last index, 13, into 0 and leaves that tower without one. The 2
        // units added to y bring each tower in front of the walls that meet there.
        foreach (var (i, corner) in WallCorners[1..^1].Index())
            yield return (
                corner + (0, 2),
                Shadow(8, 2, 20, 8) + Tower(0, 0, 10, 30, i % 13 % 3 == 1 ? Blue : null as Color?).Inked()
            );
    }

    private static List<Point> Woods(double width, double height)
    {
        var wall = Sample(WallCorners);
        List<Point> trees = [];
        for (var attempt = 0; attempt < 4000; attempt++)
        {
            // The range goes past the sides and the lower edge of the picture, so the woods do not
            // stop short of its border.
            Point place = (Between(-.52, .52) * width, Between(-.5, .58) * height);
            var nearest = wall.MinBy(place.DistanceTo);
            // Trees rise upwards from their foot, so those below the front wall need more distance
            // or they would cover it.
            var clearance = place.Y > 150 ? 46 : 22;
            // Comparing distances from the origin works as an outside test only while the wall
            // rings the origin.
            var outside = place.Length > nearest.Length && place.DistanceTo(nearest) > clearance;
            var onRoad = Abs(place.X) < 50 && place.Y > 0;
            if (
                outside
                && !onRoad
                && place.DistanceTo(Farm + (0, 16)) > 62
                && trees.All(tree => tree.DistanceTo(place) > 21)
            )
                trees.Add(place);
        }
        return trees;
    }

    private static (Point, Drawing) Tree(Point place)
    {
        // Above y -40 three trees in four are pines, below it one in five. Autumn colours fall
        // only on oaks: .8 * .15, or 12 in 100, of the lower trees.
        var tree = Chance(place.Y < -40 ? .75 : .2)
            ? Pine(Pick(Needles))
            : Oak(Pick(Chance(.15) ? AutumnLeaves : Leaves));
        return (place, tree.Scaled(Between(.85, 1.15)));
    }

    private static List<(Point Place, Drawing)> Greenery(List<Point> plots, List<Point> paving)
    {
        List<(Point Place, Drawing)> plants = [];
        for (var attempt = 0; attempt < 700; attempt++)
        {
            Point place = (Between(-318, 318), Between(-135, 150));
            // True when the place lies outside an ellipse around the other point: 60 units to the
            // side with a radius of 66 gives .91, which is too close.
            bool ClearOf(Point other, double radiusX, double radiusY) =>
                new Point((place.X - other.X) / radiusX, (place.Y - other.Y) / radiusY).Length > 1;
            // Each plot keeps two ellipses free, one around it and one below, since a plant in
            // front would rise over the building. For a plot at (0, 0), the place (0, 70) passes
            // the first, 62 / 52, but fails the second, 2 / 48. The castle gets a wider ellipse,
            // and the last test spaces the plants already kept.
            var isFree =
                plots.All(plot => ClearOf(plot + (0, 8), 66, 52) && ClearOf(plot + (0, 72), 48, 48))
                && ClearOf(Square, 90, 60)
                && ClearOf(PlaceOf(TownPlots.Positions[BuildType.Castle]), 96, 60)
                && paving.All(stone => ClearOf(stone, 18, 17))
                && plants.All(plant => ClearOf(plant.Place, 26, 20));
            if (isFree)
                plants.Add(
                    (
                        place,
                        Chance(.45)
                            ? Oak(Pick(Chance(.2) ? AutumnLeaves : Leaves)).Scaled(Between(.65, .85))
                            : Bush(Pick(Leaves), Chance(.5))
                    )
                );
        }
        return plants;
    }
}
