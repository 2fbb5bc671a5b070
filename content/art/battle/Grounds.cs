/*
 * Bakes one large picture per battlefield from its plan and theme. Paint stacks the layers from
 * the ground up: turf, roads, water, the shade under trees, bridges, then all that stands upright,
 * and a darkened edge on top. Trees, boulders, litter and bank plants are gathered as pairs of
 * place and drawing and sorted together, so that they overlap by position and not by kind. Places
 * are mostly found by random tries, which IsOpen checks against roads, rivers, bridges, obstacles
 * and plots.
 */
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

/// <summary>Each battlefield's ground with all that never moves, as one picture the size of the screen.</summary>
internal sealed class Grounds : IPainter
{
    private const double Width = 1280;
    private const double Height = 720;
    private const double TreeSpacing = 29;

    /// <summary>
    /// At 1.5 pixels per unit the picture measures 1920 by 1080. It shares PixelsPerUnit with the
    /// battle sprites, so positions from the plan match in both.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        FieldPlan.All.Select(field => new SpriteArt(
            $"grounds/{field.Name}",
            Frame.Centred(Width, Height),
            () => Paint(field, FieldTheme.Of(field)),
            BattleArt.Scale
        )
        {
            PixelsPerUnit = BattleArt.PixelsPerUnit,
        });

    private static Drawing Paint(FieldPlan field, FieldTheme theme)
    {
        // Found before anything is painted, because both the shade on the ground and the trees
        // themselves need the same places.
        var trees = TreePlaces(field);
        // The ovals are joined into one shape and filled once, so the shade stays even where
        // crowns crowd together.
        var undergrowth = Fill(
                Join(trees.Select(tree => Oval(tree.X + 4, tree.Y - 4, 34, 22))),
                Mix(theme.Ground, "#123a44", .55)
            )
            .Blurred(10, .55);
        var vignette = Fill(
            Box(-Width / 2, -Height / 2, Width, Height),
            RadialAt((.5, .5), .75, (.6, Alpha(Dusk, 0)), (1, Alpha(Dusk, .34)))
        );
        return Turf(theme)
            + Tracks(field, theme)
            + Waters(field, theme)
            + undergrowth
            + Each(field.Bridges, bridge => Bridge.Of(field, bridge).Whole().At(bridge.Centre))
            + BackToFront([
                .. trees.Select(place => (place, theme.Tree().Scaled(Between(1, 1.35)))),
                .. Boulders(field, theme),
                .. Litter(field, theme),
                .. Banksides(field, theme),
            ])
            + vignette;
    }

    /// <summary>
    /// Reaches a little past the picture at the sides, and 43 units past the bottom: things grow
    /// upwards from their place, so what is rooted below the edge can still show its top.
    /// </summary>
    private static Point Anywhere() => (Between(-.52, .52) * Width, Between(-.5, .56) * Height);

    private static Drawing Turf(FieldTheme theme)
    {
        Drawing Strew(int count, Func<Drawing> draw) => Repeat(count, _ => draw().At(Anywhere()));
        // Only the 64 large patches are blurred, which melts them into each other; the small
        // flecks and tufts on top stay crisp. The tints rely on patch 0 being light and patch 1
        // dark.
        return Fill(Box(-Width / 2, -Height / 2, Width, Height), theme.Ground)
            + Strew(64, () => Fill(Blob(0, 0, Between(70, 170), Between(40, 90)), Pick(theme.Patches))).Blurred(22, .8)
            + Strew(
                170,
                () =>
                    Fill(
                        Blob(0, 0, Between(14, 48), Between(5, 15), 11, .32),
                        Pick(Light(theme.Patches[0], .15), Shade(theme.Patches[1], .08)),
                        .22
                    )
            )
            + Strew(
                460,
                () => Tuft(Pick(Shade(theme.Patches[1], .12), theme.Patches[1], Light(theme.Patches[0], .25)))
            );
    }

    private static Drawing Tracks(FieldPlan field, FieldTheme theme)
    {
        // Roads, round ends and bridge approaches go into one list, so that they can be painted as
        // a single network. A road needs at least one point, since its first and last are read.
        List<Shape> beds =
        [
            .. field.Roads.Select(road => Band(road.Samples, road.HalfWidth * .8, 2.2)),
            .. field.Roads.SelectMany(road =>
                new[] { road.Points[0], road.Points[^1] }.Select(end =>
                    Oval(end.X, end.Y, road.HalfWidth * .8, road.HalfWidth * .68)
                )
            ),
            .. field.Bridges.Select(Approach),
        ];
        var pebble =
            Fill(Oval(.6, .8, 2.2, 1.4), Shade(theme.Road, .3)) + Fill(Oval(0, 0, 2, 1.3), Light(theme.Road, .6));
        // Each pass runs over all beds before the next begins. The fills therefore cover the
        // outlines of every other bed, and crossings open into each other without a line across
        // them.
        return Each(beds, bed => Stroke(bed, Mix(theme.Ground, theme.Road, .6), 16)).Blurred(4, .6)
            + Each(beds, bed => Stroke(bed, Shade(theme.Road, .2), 3))
            + Each(beds, bed => Fill(bed, theme.Road))
            + Each(field.Roads, road => Fill(Band(road.Samples, road.HalfWidth * .35, 2.5), Light(theme.Road, .35), .7))
            + AtEach(
                field
                    .Roads.SelectMany(road => road.Samples)
                    .Where(_ => Chance(.5))
                    .Select(place => place + Polar(Between(0, Tau), 8)),
                () => pebble
            );
    }

    /// <summary>Trodden ground, where the road widens to the bridge on either bank.</summary>
    private static Shape Approach(FieldPlan.Patch bridge)
    {
        var reach = bridge.Radii.X + 20;
        // The half width is 10 at both ends and swells smoothly to Radii.Y - 6, which it holds
        // from about 28 % to 72 % of the way. With Radii.Y = 40 that is 10 at the ends, 22 at
        // about 14 % and 34 in the middle.
        return Band(
            Sample([bridge.Centre - (reach, 0), bridge.Centre + (reach, 0)], 8),
            share => 10 + (bridge.Radii.Y - 16) * Pow(Sin(Min(1, 3.6 * Min(share, 1 - share)) * PI / 2), 2),
            1.5
        );
    }

    private static Drawing Waters(FieldPlan field, FieldTheme theme)
    {
        var ponds = field.Obstacles.Where(obstacle => obstacle.Kind == "Pond").ToList();
        // Gives the outline of all waters, widened or narrowed by a distance, from which banks,
        // shore and depths are layered. Max keeps a thin strip where a narrow river would vanish:
        // a half width of 18 less 20 gives 3 and not -2.
        List<Shape> Outlines(double grown) =>
            [
                .. field.Rivers.Select(river => Band(river.Samples, Max(3, river.HalfWidth + grown), 2.4)),
                // One seed for all layers of a pond, so that its shore runs along its water.
                .. ponds.Select(pond =>
                    Seeded(
                        (int)pond.Centre.X,
                        () =>
                            Blob(
                                pond.Centre.X,
                                pond.Centre.Y,
                                Max(4, pond.Radii.X + grown),
                                Max(3, pond.Radii.Y + grown),
                                9,
                                .11
                            )
                    )
                ),
            ];
        var edges = Outlines(0);

        // Where it freezes, all of this is ice, with cracks for ripples.
        var depths = field.IsFrozen ? White : "#1f5fb0";
        // Rivers get a ripple at each sample. Ponds get 14 each, on an oval of half their radii,
        // which keeps them off the shore.
        var ripples = field
            .Rivers.SelectMany(river => river.Samples)
            .Concat(
                ponds.SelectMany(pond =>
                    Enumerable
                        .Range(0, 14)
                        .Select(_ => pond.Centre + Polar(Between(0, Tau), pond.Radii.X * .5, pond.Radii.Y * .5))
                )
            );
        // From the shore inwards: foam, a pale shallow, the water's own colour from 8 units in and
        // a deeper one from 20. The blur covers the last two, so the depths blend while the
        // shoreline stays sharp.
        var surface =
            Each(edges, edge => Stroke(edge, White, 5, .8) + Stroke(edge, White, 15, .16))
            + Each(edges, edge => Fill(edge, Mix(theme.Water, "#b4f8e4", .55)))
            + (
                Each(Outlines(-8), shape => Fill(shape, theme.Water))
                + Each(Outlines(-20), shape => Fill(shape, Mix(theme.Water, depths, .42)))
            ).Blurred(4)
            + AtEach(
                ripples,
                () =>
                    Stroke(
                            field.IsFrozen
                                ? Pick("M0 0l12 -5l9 4l16 -6", "M0 0l10 3l5 9l12 4M10 3l9 -5")
                                : Pick("M0 0q4 3 8 0", "M0 0q4 3 8 0q4 3 8 0"),
                            "#eaffff",
                            1.4,
                            Between(.15, .65)
                        )
                        .At(Between(-22, 10), Between(-7, 7))
            );
        // Painted with the water and cut off at its edge, so that no shadow falls on the banks.
        // Paint adds the bridges later, at the same centres.
        var shadows = Each(field.Bridges, bridge => Bridge.Of(field, bridge).Shadow().At(bridge.Centre));
        // The surface lies lower than the land, which bares the far bank.
        return Each(Outlines(16), shape => Fill(shape, Shade(theme.Ground, .22))).Blurred(8, .6)
            + Each(Outlines(8), shape => Fill(shape, Light(theme.Road, .15)))
            + Each(edges, edge => Stroke(edge, Shade(theme.Road, .55), 3))
            + Each(edges, edge => Fill(edge, Shade(theme.Road, .32)))
            + Each(edges, edge => Clip(edge, surface.At(2, 6) + shadows));
    }

    /// <summary>In the woods, and in a border outside the walkable ground that no crown leans in from.</summary>
    private static List<Point> TreePlaces(FieldPlan field)
    {
        bool IsBorder(Point place)
        {
            // Lies between 0 and 24 and varies with the place, so the border wavers: it starts 596
            // to 620 from the centre at the sides. At the bottom it starts lower, at 338 to 362,
            // because crowns there reach up into the field.
            var ragged = 12 + 12 * Sin(place.X * .017 + 1) * Cos(place.Y * .02);
            return Abs(place.X) > 596 + ragged || place.Y < -276 - ragged || place.Y > 338 + ragged;
        }
        List<Point> places = [];
        // Throws places at random and keeps those that fit. So many tries fill the woods and
        // border until hardly a gap is left; fewer would leave them thin.
        for (var attempt = 0; attempt < 9000; attempt++)
        {
            var place = Anywhere();
            var belongs =
                IsBorder(place)
                || field.Obstacles.Any(obstacle => obstacle.Kind == "Woods" && obstacle.Covers(place - (0, 8), -4));
            // Vertical distance counts 1.25 times, so trees may stand 29 apart side by side but
            // about 23 apart in depth, which suits the slanted view. The costly comparison with
            // all other trees comes last.
            if (
                belongs
                && IsOpen(field, place, 12)
                && places.TrueForAll(other =>
                    new Point(other.X - place.X, (other.Y - place.Y) * 1.25).Length > TreeSpacing
                )
            )
                places.Add(place);
        }
        return places;
    }

    private static IEnumerable<(Point, Drawing)> Boulders(FieldPlan field, FieldTheme theme)
    {
        foreach (var crag in field.Obstacles.Where(obstacle => obstacle.Kind == "Rocks"))
        {
            List<Point> places = [];
            for (var attempt = 0; attempt < 200; attempt++)
            {
                // The root spreads places evenly over the oval's area; a plain random share would
                // crowd them round the centre.
                var reach = Sqrt(Between(0, 1));
                var place =
                    crag.Centre
                    + Polar(Between(0, Tau), (crag.Radii.X - 12) * reach, (crag.Radii.Y - 8) * reach)
                    + (0, 6);
                if (!places.TrueForAll(other => other.DistanceTo(place) > 22))
                    continue;
                places.Add(place);
                // Peaks stand only well inside the crag, 34 units in from its edge, and not far
                // behind its centre; lower rocks fill the rest, so the heap slopes down towards
                // its rim.
                var isPeak = crag.Covers(place, -34) && place.Y > crag.Centre.Y - 10 && Chance(.6);
                yield return (
                    place,
                    isPeak
                        ? Mountain(
                            Between(30, 42),
                            Between(46, 66),
                            field.IsFrozen || Chance(.3),
                            theme.Rock,
                            theme.Rock
                        )
                        : Rock(Vary(theme.Rock)).Scaled(Between(1.1, 1.9))
                );
            }
        }
    }

    /// <summary>
    /// A place that is taken is dropped and not tried again, so a crowded field gets fewer than 160
    /// things.
    /// </summary>
    private static IEnumerable<(Point, Drawing)> Litter(FieldPlan field, FieldTheme theme) =>
        Enumerable
            .Range(0, 160)
            .Select(_ => Anywhere())
            .Where(place => IsOpen(field, place, 8))
            .Select(place => (place, theme.Litter().Scaled(Between(.7, 1.05))));

    /// <summary>
    /// Keeps about a quarter of the points along both banks, 5 units outside the water, and none
    /// near a bridge. Of these, 60 % are reeds and the rest rocks; on ice there are only rocks.
    /// </summary>
    private static IEnumerable<(Point, Drawing)> Banksides(FieldPlan field, FieldTheme theme) =>
        field
            .Rivers.Select(river => Banks(river.Samples, _ => river.HalfWidth + 5))
            .SelectMany(banks => banks.Left.Concat(banks.Right))
            .Where(place => Chance(.24) && !field.Bridges.Any(bridge => bridge.Covers(place, 42)))
            .Select(place => (place, Chance(.6) && !field.IsFrozen ? Reeds() : Rock(theme.Rock).Scaled(.5)));

    /// <summary>
    /// Woods do not count as taken, since trees and litter belong there. Bridges keep a fixed
    /// distance of 30, whatever the margin. Plots keep an oval free, centred 6 units below them:
    /// with a margin of 12 it reaches 58 up and down and 69.6 to the sides.
    /// </summary>
    private static bool IsOpen(FieldPlan field, Point place, double margin) =>
        !field.Roads.Concat(field.Rivers).Any(course => course.IsWithin(margin, place))
        && !field.Obstacles.Any(obstacle => obstacle.Kind != "Woods" && obstacle.Covers(place, margin))
        && !field.Bridges.Any(bridge => bridge.Covers(place, 30))
        && field.Plots.All(plot => new Point((plot.X - place.X) / 1.2, plot.Y + 6 - place.Y).Length > margin + 46);
}
