/*
 * Paints the map's ground tiles, together with its grid line, blob shadow and clouds. Meadow cells
 * are windows cut from one large repeating drawing, built once and shared through Meadow. Sea,
 * borders and haze go through RegionTiles instead: hex centres become outline loops in Outlines,
 * and a painter for each kind turns the loops into a Drawing. Neighbouring tiles are painted
 * separately, so whatever crosses an edge must come out alike on both sides, either from the
 * shared drawing or from values that depend on the outline alone.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The flat layers of the map, seen from above: the meadow, the sea with its coast, the borders and the haze.</summary>
internal sealed class GroundTiles : IPainter
{
    private const int CellWidth = 120;
    private const int CellDepth = 96;
    private const int MeadowWidth = LandscapeTiling.MeadowColumns * CellWidth;
    private const int MeadowDepth = LandscapeTiling.MeadowRows * CellDepth;

    /// <summary>The camera looks down at a slant, so whatever should seem upright is drawn this much taller.</summary>
    private const double Upright = 1.4;

    /// <summary>
    /// Every cell must crop the same picture or the seams would show. The fixed seed repeats the
    /// random choices from run to run, and Lazy builds the drawing once, on first use.
    /// </summary>
    private static readonly Lazy<Drawing> Meadow = new(() => Seeded(7, EndlessMeadow));

    /// <summary>
    /// The blue border has a wash of alpha 0, so only its band and glow show, while red land is
    /// also tinted. The cloud bed is painted larger than its frame, 140 by 120 against 120 by 96,
    /// so no bare edge is left. The four clouds differ only by the random choices made while
    /// drawing.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. from row in Enumerable.Range(0, LandscapeTiling.MeadowRows)
            from column in Enumerable.Range(0, LandscapeTiling.MeadowColumns)
            select MeadowCell(column, row),
            .. RegionTiles("sea", 1.75, SeaWithCoast),
            .. RegionTiles("border_blue", 1.75, loops => Territory(loops, Blue, Alpha(Blue, 0))),
            .. RegionTiles("border_red", 1.75, loops => Territory(loops, Red, Alpha("#f28462", .46))),
            .. RegionTiles("haze", .5, loops => Fill(Rounded(loops), "#24385a").Blurred(7, .16)),
            MapSprite("world/grid_line", Frame.Centred(8, 6), GridLine, 2) with
            {
                KeepsMargins = true,
            },
            MapSprite(
                "world/cloud_bed",
                Frame.Centred(CellWidth, CellDepth),
                () => Fill(Box(-70, -60, 140, 120), "#aebbe2"),
                .25
            ) with
            {
                KeepsMargins = true,
            },
            MapSprite("world/shadow", Frame.Centred(26, 26), () => Shadow(0, 0, 12, 5.4, .5), 3),
            .. Enumerable.Range(0, 4).Select(i => MapSprite($"world/cloud_{i}", Frame.Centred(230, 170), Clouds, 1.5)),
        ];

    /// <summary>Warms ground as it is painted; a wash over the player's land would cost a layer of the whole screen.</summary>
    public static Drawing Sunlit(Drawing ground) => ground.Tinted("#f4f6a0", .1);

    private static SpriteArt MeadowCell(int column, int row)
    {
        // Odd rows are shifted by half a cell, and y is negative because drawings count downwards.
        // Column 1 of row 1 has its centre at (180, -96); moving the meadow by the opposite amount
        // brings that point to the middle of the frame.
        var centre = new Point((column + row % 2 * .5) * CellWidth, -row * CellDepth);
        return MapSprite(
            $"world/meadow_{row * LandscapeTiling.MeadowColumns + column}",
            Frame.Centred(CellWidth, CellDepth),
            () => Sunlit(Meadow.Value.At(centre * -1)),
            1.75
        ) with
        {
            KeepsMargins = true,
        };
    }

    private static Drawing EndlessMeadow()
    {
        // Scatters things over one period of the meadow, then lays that same picture down nine
        // times, shifted by -1, 0 or 1 periods each way. What sticks out over one side therefore
        // comes in again at the opposite side, and cells on the rim find ground beyond it. Drawing
        // afresh for each copy would break the repeat.
        static Drawing Strew(int count, Func<Drawing> draw)
        {
            var once = Repeat(count, _ => draw().At(Between(0, MeadowWidth), -Between(0, MeadowDepth)));
            return Repeat(9, i => once.At((i % 3 - 1) * MeadowWidth, (i / 3 - 1) * MeadowDepth));
        }
        // The base covers the same three by three periods as the copies. Broad patches come first
        // and plants last. The calls draw on the same seeded choices, so a changed count or order
        // rearranges what follows.
        return Fill(Box(-MeadowWidth, -2 * MeadowDepth, 3 * MeadowWidth, 3 * MeadowDepth), "#93c24c")
            + Strew(
                34,
                () =>
                    Glow(0, 0, Between(70, 150), Between(60, 110), Pick("#b9d25c", "#6aa845", "#b0cf54", "#7ab44c"), .7)
            )
            + Strew(
                60,
                () => Fill(Blob(0, 0, Between(14, 44), Between(7, 19), 11, .32), Pick("#c5dc68", "#5f9f42"), .18)
            )
            + Strew(130, () => Nature.Tuft(Pick("#5c9738", "#67a23c", "#c6e079")).Scaled(1, Upright))
            + Strew(16, () => Nature.Flowers().Scaled(1, Upright));
    }

    /// <summary>One tile for each way in which a region can take some of the four hexes that a tile touches.</summary>
    private static IEnumerable<SpriteArt> RegionTiles(
        string name,
        double scale,
        Func<List<List<Point>>, Drawing> draw
    ) =>
        from index in Enumerable.Range(0, LandscapeTiling.RegionTileCount)
        let centres = LandscapeTiling.HexesInside(index).Select(hex => new Point(hex.X, -hex.Y) * UnitsPerWorldUnit)
        select MapSprite(
            $"world/{name}_{index}",
            Frame.Centred(CellWidth / 2, CellDepth),
            () => draw(Outlines(centres)),
            scale
        ) with
        {
            KeepsMargins = true,
        };

    /// <summary>The clockwise loops round a set of hexes.</summary>
    private static List<List<Point>> Outlines(IEnumerable<Point> centres)
    {
        // Lists the six sides of every hex as directed edges. A side shared by two hexes appears
        // once in each direction, which works only if both hexes compute equal corner points.
        var edges = centres
            .SelectMany(centre =>
                Enumerable.Range(0, 6).Select(i => (From: centre + HexCorners[i], To: centre + HexCorners[(i + 1) % 6]))
            )
            .ToList();
        // An edge whose reverse is also present lies inside the region and is dropped: two
        // adjoining hexes have 12 edges, of which 10 remain. At most one remaining edge leaves a
        // corner, since only three hexes meet there, so the corner can be the key. A centre given
        // twice would make ToDictionary throw.
        var next = edges
            .Where(edge => !edges.Contains((edge.To, edge.From)))
            .ToDictionary(edge => edge.From, edge => edge.To);
        List<List<Point>> loops = [];
        // Follows edges from corner to corner, removing each as it goes. The walk stops on
        // returning to its start, whose key is already gone; edges still left belong to another
        // loop. No hexes give no loops.
        while (next.Count > 0)
        {
            loops.Add([]);
            for (var corner = next.Keys.First(); next.Remove(corner, out var following); corner = following)
                loops[^1].Add(corner);
        }
        return loops;
    }

    private static Shape Rounded(List<List<Point>> loops)
    {
        const double bend = .16;
        // Cuts a corner by starting .16 of the way back along one side and curving to .16 along
        // the next. Adding Count before subtracting 1 keeps the index from going negative: with
        // six corners, corner 0 looks back to 5.
        static string Corner(List<Point> loop, int i) =>
            $"{loop[i].Towards(loop[(i + loop.Count - 1) % loop.Count], bend)}Q{loop[i]} {loop[i].Towards(loop[(i + 1) % loop.Count], bend)}";
        return string.Concat(loops.Select(loop => $"M{string.Join('L', loop.Select((_, i) => Corner(loop, i)))}Z"));
    }

    // The line keeps inside its region, clear of the tile's hard edge, so that two borders can run side by side.
    private static Drawing Territory(List<List<Point>> loops, Color side, Color wash)
    {
        var land = Rounded(loops);
        // Each narrower stroke covers the middle of the one before, leaving five bands. Clipping
        // keeps the inner half, so the widest reaches 7.5 into the land, and the erased stroke
        // then takes away the outermost 1.
        var lines =
            Stroke(land, LineOf(side), 15)
            + Stroke(land, side, 12.6)
            + Stroke(land, Light(side, .65), 9.6)
            + Stroke(land, side, 7)
            + Stroke(land, LineOf(side), 4.2);
        return Clip(land, Fill(land, wash) + Stroke(land, Light(side, .05), 28).Blurred(5, .5) + lines)
            .Erased(Stroke(land, White, 2));
    }

    private static Drawing SeaWithCoast(List<List<Point>> loops)
    {
        const double cliffHeight = 16;
        // Each side is replaced by four displaced points and the corners are dropped, so a hexagon
        // of 6 corners becomes 24 points for Smooth to join.
        var coasts = loops.ConvertAll(Roughened);
        var sea = Join(coasts.Select(coast => Smooth(coast)));
        // Loops run clockwise, so a piece of coast heading right has the water below it and shows
        // its cliff to the viewer. Other pieces, and those advancing 7 or less, get none. The
        // shade varies by a sine of the piece's direction and length, so adjoining tiles give a
        // shared piece the same colour.
        Drawing Cliff(Point from, Point to)
        {
            var foot = new Point(0, cliffHeight);
            var color = Light(
                to.Y > from.Y ? "#94694e" : "#c4925a",
                Sin((to.X - from.X) * 9 + (to.Y - from.Y) * 5) * .14 + .1
            );
            var face = Polygon(from - (0, 4), to - (0, 4), to + foot, from.Towards(to, .5) + foot * 1.15, from + foot);
            return When(
                to.X - from.X > 7,
                Solid(face, color, 1.1, "#6a4638")
                    + Stroke(Line(from.Towards(to, .2), from.Towards(to, .7)), "#6a4638", 1, .4).At(0, 9)
            );
        }
        // The foam is moved down by the cliff's height plus 1, to lie at the cliff's foot. Along
        // the near shore that carries it out of the sea, where the clip removes it: its widest
        // stroke reaches only 12 to a side, less than the shift of 17. The cliffs are painted over
        // the foam.
        var water =
            Fill(sea, Sea)
            + (Stroke(sea, Water, 40) + Stroke(sea, Shallows, 20)).Blurred(5)
            + (Stroke(sea, Shallows, 24, .4) + Stroke(sea, White, 15, .3) + Stroke(sea, White, 7, .9)).At(
                0,
                cliffHeight + 1
            )
            + Each(coasts, coast => Repeat(coast.Count, i => Cliff(coast[i], coast[(i + 1) % coast.Count])));
        return Stroke(sea, "#d9dc84", 16, .6)
            + Clip(sea, water)
            + Stroke(sea, "#4c7434", 3.4)
            + Stroke(sea, "#b9d862", 2.4).At(.6, -1.6);
    }

    // The wobble depends only on an edge's direction, so neighbouring tiles agree on it.
    private static List<Point> Roughened(List<Point> loop) =>
        [
            .. from i in Enumerable.Range(0, loop.Count)
            let along = loop[(i + 1) % loop.Count] - loop[i]
            from share in new[] { .12, .37, .63, .88 }
            select loop[i] + along * share + Polar(along.X * .7 + along.Y * 1.3 + share * 11, 2.6),
        ];

    /// <summary>
    /// The line is 10 long in a frame 8 wide, so it runs off both ends and shows no tips.
    /// </summary>
    private static Drawing GridLine() =>
        Fill(Box(-5, -2, 10, 2), "#2c5a30", .3) + Fill(Box(-5, 0, 10, 2), "#f0f8c0", .26);

    private static Drawing Clouds()
    {
        static Drawing Billow()
        {
            var width = Between(38, 54);
            var height = width * Between(.55, .64);
            // The pale puff is smaller, moved up and left, and clipped to the body, which leaves a
            // darker rim at the lower right.
            var billow = Puff(0, 0, width, height);
            return Shadow(-2, height * .6, width * 1.05, height * .7, .13)
                + Solid(billow, Vertical("#e8edfa", "#c6d2ee", "#a0b0dc"), 1.3, Vertical("#c0cbea", "#8c9cce"))
                + Clip(billow, Fill(Puff(-7, -10, width * .84, height * .72, 8), Vertical("#fffefa", "#e6ebf9")));
        }
        // Mirrors the arrangement at random. The billows are listed from top to bottom, so lower
        // ones overlap those above.
        var side = Pick(1, -1);
        return AtEach(
            [(-24 * side, Between(-22, -14)), (32 * side, Between(-6, 2)), (Between(-20, 4) * side, 20)],
            Billow
        );
    }
}
