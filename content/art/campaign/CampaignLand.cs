/*
 * Paints the campaign's map, and for each zone a bank of cloud over the same frame. Draw first
 * samples the coast, rivers and roads into points, then uses these both to paint the ground and to
 * decide, through IsFree, where Growth may put peaks and plants. ZoneAt gives the number that
 * picks an entry of Lands, and several methods also test for particular numbers, so the order of
 * Lands must match the plan. Landmarks have fixed places, and whatever grows has to keep clear of
 * them.
 */
using static Hexhold.Art.CampaignPlan;
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

/// <summary>The campaign's map: meadows, forest, barrens, mountains and snow, and a bank of cloud for each.</summary>
internal sealed class CampaignLand : IPainter
{
    private const double RiverWidth = 11;
    private const double RoadWidth = 8;

    /// <summary>
    /// The outline follows the coast from left to right and closes round the top at y -560. The
    /// first point isn't repeated at the end: Draw adds it before sampling, and Contains joins the
    /// ends itself.
    /// </summary>
    private static readonly Point[] Shore =
    [
        (-900, -330),
        (-790, -280),
        (-745, -190),
        (-700, -120),
        (-735, -30),
        (-700, 50),
        (-725, 130),
        (-745, 220),
        (-690, 300),
        (-590, 325),
        (-510, 375),
        (-400, 385),
        (-290, 405),
        (-180, 370),
        (-90, 330),
        (10, 345),
        (110, 335),
        (200, 365),
        (320, 375),
        (420, 335),
        (465, 255),
        (530, 195),
        (630, 170),
        (730, 135),
        (900, 120),
        (900, -560),
        (-900, -560),
    ];

    /// <summary>
    /// Each river is listed from source to mouth, since Streams widens it along the way and puts
    /// shallows at its last point. That point lies a little beyond the coast, so the water runs
    /// into the sea. The second river starts on a point of the first, (150, 170), as its branch.
    /// </summary>
    private static readonly Point[][] Rivers =
    [
        [(190, -480), (150, -380), (185, -270), (160, -160), (190, -50), (165, 60), (150, 170), (135, 260), (150, 360)],
        [(150, 170), (140, 230), (90, 275), (55, 355)],
        [
            (-450, -480),
            (-400, -370),
            (-430, -260),
            (-405, -130),
            (-450, -50),
            (-530, 10),
            (-535, 110),
            (-490, 200),
            (-480, 290),
            (-470, 390),
        ],
    ];

    private static readonly Point Tarn = (265, -345);

    /// <summary>By zone.</summary>
    private static readonly Land[] Lands =
    [
        new(["#8dbf4a", "#b9d25c", "#9cc850"], "#6aa845", 30, Meadowland),
        new(["#5a9644", "#6aa845", "#4c8c46"], "#3f7a40", 21, Woodland),
        new(["#d9b878", "#e4ca8c", "#c4a86c"], "#a88c54", 34, Wasteland),
        new(["#9aa868", "#b0ac88", "#8c9c64"], "#748450", 31, Highland),
        new(["#e8f0fa", "#f8fbff", "#cfdcf2"], "#b4c4e4", 29, Snowfield),
    ];

    /// <summary>
    /// The drawings are functions, so nothing is painted when the class is initialised; Draw calls
    /// them. The places alone serve IsFree.
    /// </summary>
    private static readonly (Point Place, Func<Drawing> Draw)[] Landmarks =
    [
        ((-660, 70), () => Settlements.Village(2).Scaled(.8)),
        ((-385, 335), () => Extractors.Farm(2).Scaled(.75)),
        ((-200, 200), () => Scenery.Pasture(0).Scaled(.85)),
        ((-190, 310), () => Settlements.Village(1).Scaled(.7)),
        ((-640, -230), () => Extractors.Sawmill(2).Scaled(.75)),
        ((-340, -95), () => Lairs.BearsDen().Scaled(.55)),
        ((105, -215), () => Lairs.Cemetery().Scaled(.8)),
        ((60, 70), () => Scenery.OldColumns(0).Scaled(.85)),
        ((-60, 275), () => Scenery.Swamp(0).Scaled(.9)),
        ((405, 175), () => Lairs.MammothsGraveyard().Scaled(.65)),
        ((690, 20), () => Lairs.GiantsCircle().Scaled(.7)),
        ((680, -210), () => Settlements.Castle(3, Red).Scaled(1.05)),
    ];

    public IEnumerable<SpriteArt> Sprites() =>
        [
            OnMap("pictures/campaign_map", Frame.Centred(Width, Height), Draw, 2),
            .. Lands.Select(
                (_, zone) => OnMap($"stencils/zone_{zone}", Frame.Centred(Width, Height), () => CloudBank(zone), .4)
            ),
        ];

    private static Drawing Draw()
    {
        // Repeating the first point makes the sampled line come back to its start. The jitter
        // roughens the coast, and this same rough line is used for painting and for the tests
        // below.
        var coast = Sample([.. Shore, Shore[0]], 16).ConvertAll(point => point + (Between(-3, 3), Between(-3, 3)));
        var rivers = Rivers.Select(river => Sample(river, 12)).ToList();
        // Joined lists do for tests of distance, but the rivers also stay separate, since Streams
        // needs the start and end of each.
        var (water, road) = (
            rivers.SelectMany(river => river).ToList(),
            Courses.SelectMany(course => Sample(course, 8)).ToList()
        );
        var (land, island) = (Smooth(coast), Blob(Island.X, Island.Y, 104, 52, 15, .16));

        // The height of what stands at a place, so that nothing hides a road or a tower.
        bool IsFree(Point place, double radius, double height)
        {
            // True if the other point lies outside the box that a thing covers, from a little
            // below its foot up to its top. For radius 9, height 20 and margin 8, a thing at (0,
            // 0) blocks x from -17 to 17 and y from -28 to 9.8.
            bool Misses(Point other, double margin) =>
                Abs(other.X - place.X) > radius + margin
                || other.Y > place.Y + margin + radius * .2
                || other.Y < place.Y - height - margin;
            // Water is tested as if it lay higher by .4 of the height, which keeps things further
            // back from a river in front of them. Water more than a radius behind the foot may be
            // hidden. Sites are tested twice, at the foot and 50 above it, to keep the tower in
            // view.
            return Contains(coast, place)
                && coast.All(point => point.DistanceTo(place) > radius + 10)
                && water.All(point => Misses(point - (0, height * .4), RiverWidth) || point.Y < place.Y - radius)
                && road.All(point => Misses(point, RoadWidth))
                && Sites.All(site => Misses(site.Place, 42) && Misses(site.Place - (0, 50), 26))
                && Landmarks.All(mark => Misses(mark.Place, 38))
                && Misses(Tarn, 50);
        }

        // Order matters here: the soil covers the inner half of the strokes that Ocean centres on
        // the coast, the streams break through the coast's outline, and bridges lie on top of both
        // road and water. What stands upright comes last, sorted by place so that nearer things
        // overlap farther ones.
        return Ocean(
                land + island,
                point =>
                    !Contains(coast, point)
                    && coast.All(shore => shore.DistanceTo(point) > 50)
                    && point.DistanceTo(Island) > 150
            )
            + Cliffs(land + island)
            + Fill(island, Vertical("#b9d25c", "#e4ca8c"))
            + Clip(land, Soil())
            + Stroke(land + island, "#f4e6b4", 2.4)
            + Streams(rivers, land)
            + Roads(Courses, RoadWidth)
            + Bridges(water)
            + BackToFront([.. Growth(IsFree), .. Landmarks.Select(mark => (mark.Place, mark.Draw()))]);
    }

    /// <summary>
    /// Strokes from wide to narrow make the water paler towards the land; half of each, such as 65
    /// of the 130, reaches out to sea. The repeated zeros are weights: six picks in eight give the
    /// first kind of wave.
    /// </summary>
    private static Drawing Ocean(Shape land, Func<Point, bool> isOpenWater) =>
        Fill(Box(-Width, -Height, 2 * Width, 2 * Height), Sea)
        + Stroke(land, Water, 130).Blurred(22)
        + Stroke(land, Shallows, 52).At(0, 8).Blurred(9)
        + Stroke(land, White, 17, .85).At(0, 11)
        + Each(Spots(62).Where(isOpenWater), place => Scenery.Waves(Pick(0, 0, 0, 0, 0, 0, 1, 2)).At(place, .7))
        + Scenery.Waves(3).At(480, 385)
        + Scenery.Waves(3).At(-765, 40, .9);

    /// <summary>
    /// These copies are shifted down and then covered by the land itself, so that just their lower
    /// rims show as a cliff.
    /// </summary>
    private static Drawing Cliffs(Shape land) =>
        Solid(land, "#8f6650", 1.6).At(0, 13)
        + Fill(land, "#c9975c").At(0, 8)
        + Dashed(land, "#8f6650", 5, 1, 9, .6).At(0, 6);

    private static Drawing Soil()
    {
        // Chance is asked only once the zone fits, so a quarter of the spots in zone 0 get
        // flowers, and those that fail fall through to a tuft in the zone's colour.
        Drawing Cover(Point place) =>
            ZoneAt(place) == 0 && Chance(.25) ? Flowers().At(place, .8)
            : ZoneAt(place) is 2 or 4 && Chance(.6)
                ? Stroke("M-9 0q9 -5 18 0", Lands[ZoneAt(place)].Cover, 1.3, .6).At(place)
            : Tuft(Lands[ZoneAt(place)].Cover).At(place, .8);

        return Fill(Box(-Width, -Height, 2 * Width, 2 * Height), Grass)
            + Each(Spots(44), place => Fill(Blob(place.X, place.Y, 52, 44), Pick(Lands[ZoneAt(place)].Soils)))
                .Blurred(11)
            + Each(
                Spots(46),
                place => Fill(Blob(place.X, place.Y, Between(8, 20), Between(4, 8)), Lands[ZoneAt(place)].Cover, .13)
            )
            + Each(Spots(27), Cover);
    }

    private static Drawing Streams(List<List<Point>> rivers, Shape land)
    {
        var tarn = Blob(Tarn.X, Tarn.Y, 56, 26);
        // Lays one colour along all the rivers before the next is begun. Finishing one river at a
        // time would draw the branch's banks across the water of the river it leaves. The width
        // grows from 7.7 at the source to about 13.2 at the mouth, give or take the 1.6 of the
        // wave, plus the extra.
        Drawing Lay(double extra, Color color) =>
            Each(
                rivers,
                river =>
                    Fill(
                        Band(
                            river,
                            share => RiverWidth * (.7 + share * .5) + Sin(share * river.Count / 2.3) * 1.6 + extra,
                            .8
                        ),
                        color
                    )
            );
        Drawing Ripple(Point place) =>
            When(Chance(.35), Stroke("M-4 0q2 2 4 0q2 2 4 0", White, 1.1, .7).At(place + (Between(-3, 3), 0)));
        // The banks are clipped to the land but the water isn't, so a river opens into the sea
        // without brown edges.
        return Clip(land, Lay(4.5, "#e4d09c") + Lay(1.2, "#7a6a50"))
            + Lay(0, Shallows)
            + Lay(-3.5, Water)
            + Each(rivers, river => Fill(Oval(river[^1].X, river[^1].Y + 8, 25, 15), Shallows).Blurred(4))
            + Each(rivers.SelectMany(river => river), Ripple)
            + Solid(tarn, Vertical("#9cd8f0", "#d8f4ff"), 2, "#7a9cc8")
            + Stroke("M-30 4l16 -7l12 8l20 -9M-2 5l4 9", White, 1.4).At(Tarn);
    }

    private static Drawing Bridges(List<Point> water)
    {
        Drawing Bridge(List<Point> road)
        {
            // Finds the sampled point of the road that is nearest to any water, so a course gets
            // one bridge at most.
            var (index, gap) = road.Select((point, i) => (i, Gap: water.Min(point.DistanceTo))).MinBy(step => step.Gap);
            // Beyond this gap the road doesn't cross a river. The end points are ruled out because
            // the direction below needs a neighbour on both sides.
            if (gap > RiverWidth || index == 0 || index == road.Count - 1)
                return Drawing.Empty;
            // The line from the point before to the point after gives the road's direction; (3, 3)
            // turns the deck by 45 degrees.
            var along = road[index + 1] - road[index - 1];
            // Nine planks of 5 run from -22.5 to 22.5, centred on zero, so the deck turns about
            // the crossing itself.
            var deck =
                Repeat(9, i => Solid(Box(i * 5 - 22.5, -10, 5, 20), Vary(Wood), .6))
                + Rod("M-23 -10H23M-23 10H23", Beam, 2);
            return (DropShadow(Box(-22, -10, 44, 20), 4, 2) + deck).At(
                road[index],
                1,
                double.RadiansToDegrees(Atan2(along.Y, along.X))
            );
        }

        return Each(Courses, course => Bridge(Sample(course, 4)));
    }

    /// <summary>Peaks first, and then what grows between them.</summary>
    private static List<(Point Place, Drawing)> Growth(Func<Point, double, double, bool> isFree)
    {
        List<(Point Place, Drawing)> things = [];
        // Zones 3 and 4, highland and snow, are the ones with peaks.
        foreach (var place in Spots(50).Where(place => ZoneAt(place) >= 3 && Chance(.8)))
        {
            var (size, isSnowy) = (Between(34, 58), ZoneAt(place) == 4);
            if (isFree(place, size * .7, size * 1.1))
                things.Add(
                    (
                        place,
                        Mountain(
                            size,
                            size * Between(1.3, 1.7),
                            isSnowy || size > 46,
                            isSnowy ? "#a8aec8" : Crag,
                            Lands[ZoneAt(place)].Soils[0]
                        )
                    )
                );
        }

        // Taken while the list holds nothing but peaks; later it would include plants, and they
        // would push each other away.
        var peaks = things.ConvertAll(peak => peak.Place);
        // The zone is read 22 away in a random direction, so plants of neighbouring zones mingle
        // along the border instead of stopping at a line. Each zone scatters its own spots, as the
        // spacing differs.
        foreach (var (zone, land) in Lands.Index())
        foreach (var place in Spots(land.Spacing).Where(place => ZoneAt(place + Polar(Between(0, Tau), 22)) == zone))
        {
            // Things grow in clumps, with glades between.
            var isThick =
                Sin(place.X / 47 + 2 * Sin(place.Y / 61)) + Cos(place.Y / 39 + place.X / 90) > (zone == 1 ? -1.1 : .35);
            // The waves above sum to between -2 and 2. A sum of 0 is thick in the woods, where the
            // limit is -1.1, but a glade elsewhere, where it is .35. One glade spot in five still
            // goes on to the other tests, and Grow then gets false and picks something sparser.
            if ((isThick || Chance(.2)) && peaks.All(peak => peak.DistanceTo(place) > 34) && isFree(place, 9, 20))
                things.Add((place, land.Grow(isThick)));
        }
        return things;
    }

    private static Drawing Meadowland(bool isThick) =>
        isThick ? Oak(Pick(Chance(.15) ? AutumnLeaves : Leaves)).Scaled(Between(.55, .75))
        : Chance(.3) ? Hill(22, 14)
        : Bush(Pick(Leaves), Chance(.6)).Scaled(.7);

    private static Drawing Woodland(bool isThick) =>
        !isThick
            ? Stump().Scaled(.7)
            : (Chance(.7) ? Pine(Pick(Needles)) : Oak(Pick(Chance(.3) ? AutumnLeaves : Leaves))).Scaled(
                Between(.6, .85)
            );

    /// <summary>
    /// Each chance applies to what the one before left over. In a glade that makes 40% hills, 30%
    /// rocks and 30% bushes; in a clump half are dead trees and the rest divide likewise.
    /// </summary>
    private static Drawing Wasteland(bool isThick) =>
        isThick && Chance(.5) ? DeadTree().Scaled(Between(.65, .9))
        : Chance(.4) ? Hill(Between(18, 28), 14, "#dcb474")
        : Chance(.5) ? Rock("#c4a888").Scaled(Between(.5, .8))
        : Bush("#b4b050").Scaled(.6);

    private static Drawing Highland(bool isThick) =>
        isThick ? Pine(Pick(Needles)).Scaled(Between(.5, .7)) : Rock().Scaled(Between(.5, .8));

    private static Drawing Snowfield(bool isThick) =>
        isThick ? Pine(Pick(Needles), snowy: true).Scaled(Between(.55, .75))
        : Chance(.4) ? Crystals("#8fdcf8").Scaled(.7)
        : Rock("#b4bcd4").Scaled(.6);

    /// <summary>White, for the game to tint. The island and the open sea stay clear.</summary>
    private static Drawing CloudBank(int zone)
    {
        Drawing Cloud()
        {
            var puff = Puff(0, 0, Between(44, 60), Between(28, 36), 7);
            // The lit copy is moved up and to the left, then clipped to the puff, which leaves a
            // darker edge below without spilling over the outline.
            var lit = Fill(puff, Vertical(White, "#f4f6fc", "#dde3f6")).At(-4, -9, .94);
            return Fill(puff, "#8c98cc").At(2, 4, 1.04) + Fill(puff, "#b4bfe6") + Clip(puff, lit);
        }

        // This uses the plain corners of Shore and the exact zone, without the jitter of the
        // painted coast or the mingling of the plants.
        bool IsCovered(Point place) => ZoneAt(place) == zone && Contains(Shore, place);

        // The haze leaves no hole where two zones meet.
        return Each(Spots(24).Where(IsCovered), place => Fill(Circle(place.X, place.Y, 24), "#c4cdee"))
            + BackToFront(Spots(60).Where(IsCovered).Select(place => (place, Cloud())));
    }

    /// <summary>
    /// Counts the sides that a ray to the right of the point crosses; an odd number means inside.
    /// For a square from 0 to 10, (5, 5) crosses one side and is inside, (15, 5) none. An empty
    /// outline contains nothing.
    /// </summary>
    private static bool Contains(IReadOnlyList<Point> outline, Point point)
    {
        var isInside = false;
        // Starting with the last point as the partner of the first includes the closing side.
        for (int i = 0, last = outline.Count - 1; i < outline.Count; last = i++)
        {
            var (a, b) = (outline[i], outline[last]);
            // The first test passes only if the ends lie on different sides of the point's height,
            // so a level side never reaches the division by b.Y - a.Y.
            isInside ^= a.Y > point.Y != b.Y > point.Y && point.X < a.X + (point.Y - a.Y) / (b.Y - a.Y) * (b.X - a.X);
        }
        return isInside;
    }

    /// <param name="Soils">The ground's colours, the commonest first.</param>
    /// <param name="Cover">The colour of its tufts.</param>
    /// <param name="Spacing">How far apart things grow.</param>
    /// <param name="Grow">What stands in a clump, or alone.</param>
    private sealed record Land(Color[] Soils, Color Cover, double Spacing, Func<bool, Drawing> Grow);
}
