/*
 * Draws buildings and their parts by projecting three-dimensional positions to the screen with
 * Iso. Flat wall pictures are sheared onto the two visible sides by OnLeftWall and OnRightWall,
 * which Block and House use; Slope tiles the roofs of House and Shed, while Drum is the base for
 * Vat and Tower. Nothing sorts by depth: later terms of a + cover earlier ones, so each method
 * adds its far parts first, and callers placing several buildings must do the same.
 */
namespace Hexhold.Art;

/// <summary>
/// Walls, roofs and towers on 2:1 axes: x runs down to the right, y down to the left and z up, so a block shows its
/// lit left wall (along x) and its shaded right wall (along y). Doors and windows are drawn flat, from a wall's
/// bottom-left corner, and handed to the block or house.
/// </summary>
public static class Architecture
{
    public static readonly Color Slate = "#6a7896";
    public static readonly Color Shingle = "#5f9a8c";
    public static readonly Color Gloom = "#3a2836";

    /// <summary>
    /// How far a house roof reaches past the walls on each side, in ground units.
    /// </summary>
    private const double Eaves = 2;

    /// <summary>
    /// Ten steps along x give (10, 5) and ten along y give (-10, 5); height is subtracted because
    /// screen y grows downwards.
    /// </summary>
    public static Point Iso(double x, double y, double z = 0) => (x - y, (x + y) / 2 - z);

    /// <summary>
    /// The shear moves a point down by half its x, matching the x axis of Iso, and leaves uprights
    /// upright. Flat pictures stand on y 0 and rise into negative y.
    /// </summary>
    public static Drawing OnLeftWall(Drawing flat, double x, double y, double z = 0) =>
        flat.Transformed(1, .5, 0, 1, 0, 0).At(Iso(x, y, z));

    /// <summary>
    /// The shear lifts a point by half its x, which is the direction of falling y. Flat x therefore
    /// counts from the front corner towards the back, not from the back forwards.
    /// </summary>
    public static Drawing OnRightWall(Drawing flat, double x, double y, double z = 0) =>
        flat.Transformed(1, -.5, 0, 1, 0, 0).At(Iso(x, y, z));

    /// <summary>A level rectangle.</summary>
    public static Shape Slab(double x, double y, double width, double depth, double z = 0) =>
        Polygon(Iso(x, y, z), Iso(x + width, y, z), Iso(x + width, y + depth, z), Iso(x, y + depth, z));

    /// <summary>
    /// Both walls hang from the front edges, the left one starting at (x, y + depth) and the right
    /// one at the front corner (x + width, y + depth). The lid is added last to cover their upper
    /// edges, and z lifts the whole block.
    /// </summary>
    public static Drawing Block(
        double x,
        double y,
        double width,
        double depth,
        double height,
        Fabric fabric,
        Drawing? left = null,
        Drawing? right = null,
        double z = 0,
        Color? top = null
    ) =>
        OnLeftWall(fabric.Wall(width, height, 0, left, shaded: false), x, y + depth, z)
        + OnRightWall(fabric.Wall(depth, height, 0, right, shaded: true), x + width, y + depth, z)
        + Solid(Slab(x, y, width, depth, z + height), top ?? Light(fabric.Color, .4), .8, LineOf(fabric.Color));

    /// <summary>A house under a pitched roof, by default half-timbered, with a door, windows and the gable on the right.</summary>
    public static Drawing House(
        double x,
        double y,
        double width,
        double depth,
        double height,
        Color roof,
        Fabric? fabric = null,
        Drawing? left = null,
        Drawing? right = null,
        bool gableLeft = false,
        double z = 0,
        double? rise = null,
        bool chimney = false
    )
    {
        // Null means the default fittings, so a caller who wants a bare wall has to pass an empty
        // drawing.
        fabric ??= Fabric.HalfTimber;
        // Side windows appear only above a width of 23, where they clear the door: at 24 they are
        // centred on about 4 and 20, with the door from 9 to 15.
        left ??= Door(width / 2, 6, 9.5) + When(width > 23, Window(width * .17, -5) + Window(width * .83, -5));
        right ??= Window(depth / 2, -5);
        // Without a given rise, the roof's height follows the wall that carries the gable: a gable
        // 20 wide rises 13.6.
        var gable = rise ?? (gableLeft ? width : depth) * .68;
        var walls =
            OnLeftWall(fabric.Wall(width, height, gableLeft ? gable : 0, left, shaded: false), x, y + depth, z)
            + OnRightWall(
                fabric.Wall(depth, height, gableLeft ? 0 : gable, right, shaded: true),
                x + width,
                y + depth,
                z
            );
        var (eave, ridge) = (z + height, z + height + gable);
        var (x0, x1, y0, y1) = (x - Eaves, x + width + Eaves, y - Eaves, y + depth + Eaves);
        var (midX, midY) = (x + width / 2, y + depth / 2);
        // The stack starts 5 below the ridge and is 9 high, so it shows 4 above. It is added after
        // the near slope, which would otherwise hide its foot.
        Drawing Stack(double atX, double atY) =>
            When(chimney, Block(atX, atY, 4, 4, 9, Fabric.Plain(Stone), z: ridge - 5, top: "#54404a"));
        // Both cases go from back to front: far slope, walls, the far slope's edge along the
        // gable, near slope, chimney. With the gable on the left the ridge runs along y and the
        // near slope faces right, so it is shaded; otherwise the ridge runs along x and the near
        // slope keeps the full roof colour. Thatch is tested on the colour as passed in, since a
        // shaded copy would no longer compare equal.
        return gableLeft
            ? Solid(
                Polygon(Iso(midX, y0, ridge), Iso(midX, y1, ridge), Iso(x0, y1, eave), Iso(x0, y0, eave)),
                Light(roof, .2)
            )
                + walls
                + Rod(Line(Iso(midX, y1, ridge - .5), Iso(x0, y1, eave)), Light(roof, .15), 1.8)
                + Slope(
                    Iso(midX, y1, ridge),
                    Iso(midX, y0, ridge),
                    Iso(x1, y0, eave),
                    Iso(x1, y1, eave),
                    Shade(roof, .16),
                    roof == Thatch
                )
                + Stack(midX + 1, y + depth * .3)
            : Solid(
                Polygon(Iso(x0, midY, ridge), Iso(x1, midY, ridge), Iso(x1, y0, eave), Iso(x0, y0, eave)),
                Shade(roof, .4)
            )
                + walls
                + Rod(Line(Iso(x1, midY, ridge - .5), Iso(x1, y0, eave)), Shade(roof), 1.8)
                + Slope(
                    Iso(x0, midY, ridge),
                    Iso(x1, midY, ridge),
                    Iso(x1, y1, eave),
                    Iso(x0, y1, eave),
                    roof,
                    roof == Thatch
                )
                + Stack(x + width * .2, midY + 1);
    }

    /// <summary>A sagging roof plane, its corners given from the ridge round to the eave.</summary>
    public static Drawing Slope(
        Point ridgeStart,
        Point ridgeEnd,
        Point eaveEnd,
        Point eaveStart,
        Color color,
        bool thatched = false
    )
    {
        // Here u runs along the ridge and v from ridge to eave. The sag is zero at all four
        // corners, so the roof still meets its given points; in the very middle it is 1.3 + .6 =
        // 1.9 down.
        Point At(double u, double v) =>
            ridgeStart.Towards(ridgeEnd, u).Towards(eaveStart.Towards(eaveEnd, u), v)
            + (0, Sin(v * PI) * 1.3 + Sin(u * PI) * (1 - v) * 1.2);
        // Seven samples per side bend the outline with the sag. The four sides are walked in one
        // direction round the plane, which is why the last two run from 1 back to 0.
        static IEnumerable<Point> Edge(Func<double, Point> at) => Enumerable.Range(0, 7).Select(i => at(i / 6.0));
        var outline = Polygon([
            .. Edge(t => At(t, 0)),
            .. Edge(t => At(1, t)),
            .. Edge(t => At(1 - t, 1)),
            .. Edge(t => At(0, 1 - t)),
        ]);
        // Sizes follow the roof's length on screen: a ridge of 42 gets 7 tiles or 14 bundles of
        // thatch. The minimums keep small roofs from losing their pattern.
        var columns = Max(3, Round(ridgeStart.DistanceTo(ridgeEnd) / (thatched ? 3 : 6)));
        var rows = Max(2, Round(ridgeStart.DistanceTo(eaveStart) / (thatched ? 7 : 5)));
        // Row 0 lies at the ridge. Odd rows shift by half a tile, and columns start one tile early
        // to fill the left edge; the clip removes the overhang. Each tile starts slightly above
        // its row and its rounded tip reaches just past the next row's line, so no gap shows.
        Drawing Scale(double row, int column)
        {
            var (u, next) = ((column - 1 + row % 2 * .5) / columns, (column + row % 2 * .5) / columns);
            var (top, tip) = (row / rows - .1, (row + .7) / rows);
            Shape scale =
                $"M{At(u, top)}L{At(u, tip)}Q{At((u + next) / 2, tip + .68 / rows)} {At(next, tip)}L{At(next, top)}Z";
            return Solid(
                scale,
                Vary(Light(color, .22 * (1 - row / rows)), .09),
                thatched ? .45 : .6,
                Shade(color, thatched ? .2 : .38)
            );
        }
        // The lowered dark copy gives the roof its thickness. Rows are laid from the eave up, so
        // each row overlaps the one below as real tiles do.
        return Solid(outline, Shade(color, .5), .9, LineOf(color)).At(0, 1.8)
            + Fill(outline, Shade(color, .2))
            + Clip(outline, Repeat((int)rows, row => Repeat((int)columns + 1, column => Scale(rows - 1 - row, column))))
            + Stroke(outline, LineOf(color), .9)
            + Stroke(Line(Edge(t => At(t, .04))), Light(color, .55), 1.3);
    }

    /// <summary>An open shelter: a lean-to roof on posts over whatever stands inside.</summary>
    public static Drawing Shed(
        double x,
        double y,
        double width,
        double depth,
        double height,
        Color roof,
        Drawing? inside = null
    )
    {
        // A post from the ground up to the given height.
        Drawing Post(double atX, double atY, double top) =>
            Rod(Line(Iso(atX, atY), Iso(atX, atY, top)), Wood, 1.8, 1.3);
        // The roof falls towards the front: a shed 12 high and 20 deep is 18 high at the back. The
        // back post goes behind the contents and the two front posts before them.
        var back = height + depth * .3;
        return Fill(Slab(x, y, width, depth), Dusk, .25)
            + Post(x + width, y, back)
            + (inside ?? Drawing.Empty)
            + Post(x, y + depth, height)
            + Post(x + width, y + depth, height)
            + Slope(
                Iso(x - 1, y - 1, back),
                Iso(x + width + 1, y - 1, back),
                Iso(x + width + 1, y + depth + 1, height),
                Iso(x - 1, y + depth + 1, height),
                roof,
                roof == Thatch
            );
    }

    /// <summary>
    /// Here x is the middle of the door. The sides rise to height - width / 2 and a half circle
    /// does the rest, 7.5 plus 3.5 by default, so height should be at least half the width.
    /// </summary>
    public static Drawing Door(double x, double width = 7, double height = 11, Color? color = null)
    {
        Shape arch = $"M{x - width / 2} 0V{width / 2 - height}a{width / 2} {width / 2} 0 0 1 {width} 0V0Z";
        return Stroke(arch, "#efe4cc", 2.2)
            + Solid(arch, color ?? Beam, .8)
            + Stroke($"M{x} 0V{-height}", LineOf(color ?? Beam), .6);
    }

    /// <summary>
    /// The bars are fixed to this 11 by 16 opening and end just under its arch; another size needs
    /// new bars.
    /// </summary>
    public static Drawing Portcullis(double x) =>
        Door(x, 11, 16, Gloom) + Stroke("M-3 -6V-14M0 -6V-15M3 -6V-14M-5 -11H5M-5 -8H5", "#b49a78", .7).At(x, 0);

    /// <summary>
    /// The y given is the sill, so -5 puts the window five above the ground.
    /// </summary>
    public static Drawing Window(double x, double y, double width = 4, double height = 5) =>
        Solid(Box(x - width / 2, y - height, width, height), "#ffd968", 1, "#553326")
        + Stroke($"M{x} {y}v{-height}", "#553326", .6);

    /// <summary>
    /// The foot is at y and the slit is 6 high, 4.5 straight and 1.5 of arch.
    /// </summary>
    public static Drawing Slit(double x, double y) => Fill($"M{x - 1.5} {y}v-4.5a1.5 1.5 0 0 1 3 0v4.5Z", Gloom);

    /// <summary>
    /// Unlike a window, a banner hangs down from y, so y is its top edge.
    /// </summary>
    public static Drawing Banner(double x, double y, Color color, double width = 6, double height = 12) =>
        Solid($"M{x - width / 2} {y}h{width}v{height}l{-width / 2} -3l{-width / 2} 3Z", color, .7)
        + Fill(Circle(x, y + height * .36, width * .22), Gold);

    /// <summary>A flag on a pole that stands on the origin.</summary>
    public static Drawing Flag(Color color, double height = 15) =>
        Rod($"M0 0V{-height}", Beam, 1, 1.2)
        + Solid(
                "M.5 0Q5 -2.5 9 0T18 0L14 3.8L18 8Q13 10 9 7.5T.5 7.5Z",
                Horizontal(Light(color, .3), color, Shade(color, .2), color),
                .8
            )
            .At(0, 1 - height)
        + Solid(Circle(0, -height - 1, 1.5), Gold, .6);

    /// <summary>A round wall of masonry on the origin, open at the top.</summary>
    public static Drawing Drum(double radius, double height, Color? color = null, double? topRadius = null)
    {
        var (stone, top) = (color ?? Stone, topRadius ?? radius);
        Shape drum =
            $"M{-radius} 0A{radius} {radius / 2} 0 0 0 {radius} 0L{top} {-height}A{top} {top / 2} 0 0 1 {-top} {-height}Z";
        // One course is 5 high, with five upright joints spread over the visible front half and
        // moved by half a stone on odd rows. It uses the foot's radius throughout, and the clip
        // trims it where the drum narrows.
        Shape Course(int row) =>
            $"M{-radius} {-row * 5}A{radius} {radius / 2} 0 0 0 {radius} {-row * 5}"
            + string.Concat(
                Enumerable
                    .Range(0, 5)
                    .Select(i => $"M{Polar((i + .3 + row % 2 * .5) * PI / 5.2, radius, radius / 2) - (0, row * 5)}v-5")
            );
        var joints = Join(Enumerable.Range(0, (int)(height / 5) + 1).Select(Course));
        return Fill(drum, Cylinder(stone))
            + Clip(drum, Stroke(joints, Shade(stone, .5), .55, .45))
            + Stroke(drum, LineOf(stone), .9);
    }

    /// <summary>A drum closed by a level top, or holding a liquid.</summary>
    public static Drawing Vat(
        double radius,
        double height,
        Color color,
        Color? filling = null,
        double? topRadius = null
    )
    {
        // The lid hides the open mouth; a filling is a smaller oval on it, so a rim of the lid
        // stays visible.
        var top = topRadius ?? radius;
        return Drum(radius, height, color, top)
            + Solid(Oval(0, -height, top, top / 2), Light(color, .3), .8, LineOf(color))
            + (
                filling is { } inside
                    ? Solid(Oval(0, -height, top * .76, top * .36), Vertical(Shade(inside, .2), Light(inside, .2)), .6)
                    : Drawing.Empty
            );
    }

    public static Drawing Cone(double r, double h, Color color)
    {
        // The sides curve inwards, so the roof flares at the eaves. Origin is the middle of the
        // base.
        Shape cone = $"M{-r} 0Q{-r * .35} {-h * .38} 0 {-h}Q{r * .35} {-h * .38} {r} 0A{r} {r * .46} 0 0 1 {-r} 0Z";
        Drawing Course(double share)
        {
            // The power makes the courses shrink faster than on a straight cone, to follow the
            // curved sides: at .38 of the height the radius is about .54 of r.
            var radius = r * Pow(1 - share, 1.3);
            return Stroke(
                $"M{-radius} {-h * share}A{radius} {radius / 2} 0 0 0 {radius} {-h * share}",
                Shade(color, .5),
                .7,
                .65
            );
        }
        var tones =
            Fill($"M0 {-h}Q{r * .1} {-h * .3} {r * .35} {r}H{r + 2}V{-h}Z", Shade(color, .36))
            + Fill(
                $"M0 {-h}Q{-r * .3} {-h * .25} {-r * .85} {r * .3}L{-r * .42} {r * .5}Q{-r * .12} {-h * .3} 0 {-h}Z",
                Light(color, .36)
            )
            + Each([.18, .38, .58], Course);
        return Fill(cone, color) + Clip(cone, tones) + Stroke(cone, LineOf(color), .9);
    }

    /// <summary>A round tower under a pointed roof, or with battlements when it has no roof colour.</summary>
    public static Drawing Tower(
        double x,
        double y,
        double radius,
        double height,
        Color? roof = null,
        Color? flag = null,
        Drawing? fittings = null,
        Color? stone = null
    )
    {
        // The foot is 8 percent wider than the top. Fittings replace the default slit and are
        // placed from the tower's axis, because everything is built on the origin and moved to its
        // ground position last.
        var shaft =
            Drum(radius * 1.08, height, stone, radius) + (fittings ?? Slit(-radius * .2, radius * .4 - height * .5));
        var top = roof is { } color ? Spire(radius, color, flag) : Battlements(radius, stone ?? Stone, flag);
        return (shaft + top.At(0, -height)).At(Iso(x, y));
    }

    /// <summary>A row of merlons along x, or along y.</summary>
    public static Drawing Merlons(double x, double y, double z, int count, bool alongY = false, Color? stone = null)
    {
        var fabric = Fabric.Plain(stone ?? Stone);
        return Repeat(
            count,
            i =>
                alongY ? Block(x, y + i * 7, 2.5, 4, 3.5, fabric, z: z) : Block(x + i * 7, y, 4, 2.5, 3.5, fabric, z: z)
        );
    }

    /// <summary>A flat-topped block with merlons on all four sides.</summary>
    public static Drawing Bastion(
        double x,
        double y,
        double width,
        double depth,
        double height,
        Fabric fabric,
        Drawing? left = null,
        Drawing? right = null
    )
    {
        // The most merlons that fit: a side of 25 takes exactly 4, and one of 27 also takes 4,
        // with 2 left over at the far end. The two back rows are added before the two front rows,
        // which may overlap them.
        var (alongX, alongY) = ((int)((width + 3) / 7), (int)((depth + 3) / 7));
        return Block(x, y, width, depth, height, fabric, left, right, top: Shade(fabric.Color, .2))
            + Merlons(x, y, height, alongX, stone: fabric.Color)
            + Merlons(x, y, height, alongY, alongY: true, fabric.Color)
            + Merlons(x + width - 2.5, y, height, alongY, alongY: true, fabric.Color)
            + Merlons(x, y + depth - 2.5, height, alongX, stone: fabric.Color);
    }

    private static Drawing Spire(double radius, Color roof, Color? flag)
    {
        var height = radius * 2.3 + 3;
        // A dark band on the shaft comes first as the shadow of the roof, whose eaves reach 3
        // beyond the wall. The flagpole starts 2 below the tip, so no gap shows.
        return Fill($"M{-radius} 4A{radius} {radius / 2} 0 0 0 {radius} 4v-5H{-radius}Z", Dusk, .3)
            + Cone(radius + 3, height, roof)
            + (flag is { } cloth ? Flag(cloth, 11).At(0, 2 - height, .9) : Solid(Circle(0, -height, 1.4), Gold, .6));
    }

    private static Drawing Battlements(double radius, Color stone, Color? flag)
    {
        var rim = radius + 2.5;
        Drawing Merlon(double angle)
        {
            // The foot lies on an oval just inside the rim.
            var foot = Polar(angle, rim - 1.2, rim / 2 - .5);
            // Merlons facing the viewer, or directly opposite, are drawn wider than those at the
            // sides, which are seen edge on.
            var half = rim * (.16 + .1 * Abs(Sin(angle)));
            return Solid(
                Box(foot.X - half, foot.Y - 8, 2 * half, 5.5),
                foot.X > rim * .5 ? Shade(stone, .28) : Light(stone, .3),
                .7,
                LineOf(stone)
            );
        }
        // The flared drum fills the 4 units below the tower's top and the vat the 4 above. Sorting
        // by sine draws the merlons at the back first, since a larger sine means lower on the
        // screen and nearer.
        return Drum(radius, 4, Shade(stone, .2), rim).At(0, 4)
            + Vat(rim, 4, stone, "#7d6a66")
            + Each(Enumerable.Range(0, 8).Select(i => (i + .5) * Tau / 8).OrderBy(Sin), Merlon)
            + (flag is { } cloth ? Flag(cloth, 20).At(0, -4) : Drawing.Empty);
    }
}
