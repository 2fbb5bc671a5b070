/*
 * Paints full-page scenes by stacking drawings with +, where a later term covers an earlier one,
 * so the order of terms is the order of depth. Sprites pairs names with drawing methods, which run
 * only when called. The scenes start from Valley, which gives sky and land, and build on it with
 * helpers such as Honeycomb, Ridge, Column and Grove. Coordinates are page units with y growing
 * downwards. Between, Chance and Pick scatter the details, so those calls give ranges and choices
 * and not fixed spots.
 */
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

/// <summary>The logo, the loading screen and the pages of the introduction. Captions cover the lowest third.</summary>
internal sealed partial class Pictures : IPainter
{
    private const double Width = 1280;
    private const double Height = 720;

    /// <summary>
    /// The whole page as one shape, for skies and for washes that tint all that was painted before
    /// them.
    /// </summary>
    private static readonly Shape Canvas = Box(0, 0, Width, Height);
    private static readonly Paint Day = Vertical("#3f86d0", "#9cd4ee", "#fdeec0");

    public IEnumerable<SpriteArt> Sprites() =>
        [
            new("pictures/logo", Frame.Centred(640, 236), Logo, 1.5),
            Page("loading", Loading),
            Page("intro_1", RealmAtPeace),
            Page("intro_2", Invasion),
            Page("intro_3", LastTown),
            Page("intro_4", Muster),
            Page("intro_5", March),
            .. CampaignPages(),
        ];

    /// <summary>
    /// Suits drawings whose origin is the page's top left corner. The logo is built around (0, 0)
    /// and therefore has a centred frame instead.
    /// </summary>
    private static SpriteArt Page(string name, Func<Drawing> draw) =>
        new($"pictures/{name}", Frame.FromCorner(Width, Height), draw, 1.5);

    private static Drawing Logo()
    {
        // The word is moved down once, here, so that the shadow, outlines and faces made from it
        // below stay in register.
        var word = Shift(Lettering("HEXHOLD", 112), 0, 88);
        var crest =
            Solid(Star(0, 0, 84, 84, 3), Brass, 5, Ink)
            + Solid(Star(0, 0, 73, 73, 3), Vertical("#8fd4f4", Blue), 2.5, Ink)
            + Symbols.Town().Inked(2).At(0, -18, 1.6);
        var swords = Gear.Paired(WarriorGear.Sword(2).Inked(2).At(84, -18, 2.5, 22));
        // The wide ink stroke is laid twice, first 5 lower, and a brown copy of the word shows 4
        // below the bright face. Together they give the letters their thickness.
        return swords
            + crest.At(0, -24)
            + DropShadow(word, 10, 5, .6)
            + Stroke(word, Ink, 20).At(0, 5)
            + Stroke(word, Ink, 20)
            + Solid(word, "#a9601c", 8, "#a9601c").At(0, 4)
            + Solid(word, Vertical((0, "#fffbd8"), (.48, "#ffd65a"), (.52, Gold), (1, "#ee9426")), 3, "#fff0b0");
    }

    /// <summary>
    /// The road starts at y 740, below the page's edge at 720, so its cut end is out of sight. The
    /// column runs from (800, 566) in steps of (-46, 20), which puts the fourth soldier at (662,
    /// 626).
    /// </summary>
    private static Drawing Loading() =>
        Valley(Day, 430)
        + Roads(
            [
                [(560, 740), (640, 620), (800, 560), (930, 500)],
            ],
            20
        )
        + Grove(60, 440, 1220, 22)
        + Settlements.Castle(3, Blue).At(1020, 470, 2.7)
        + Extractors.Farm(2).At(730, 470, 1.3)
        + Column(Blue, (800, 566), (-46, 20), 4, 1.7)
        + HeroFigures.Archer.Dressed(2).At(130, 640, .8)
        + HeroFigures.Necromancer.Dressed(2).At(450, 630, .78)
        + HeroFigures.Warrior.Dressed(2).At(290, 690, .95);

    private static Drawing RealmAtPeace() =>
        Valley(Day, 250) + Honeycomb(_ => false) + Glow(120, 20, 520, 380, Sunlight, .55);

    /// <summary>
    /// Columns 2 to 7 have fallen, the castle's column 3 among them. The purple wash lies over land
    /// and ridge but under the clouds and the army. The army is mirrored as a group before it is
    /// moved, so a leader at (130, -60) lands at (910, 440).
    /// </summary>
    private static Drawing Invasion() =>
        Valley(Dawn, 250)
        + Honeycomb(column => column > 1)
        + Ridge("#9a6a50").Flipped().At(Width, 0)
        + Fill(Canvas, "#5a1838", .3)
        + Repeat(16, i => Cloud("#8a7098").At(Between(1060, 1330), 60 + i * 40, Between(1.6, 2.4)))
        + (
            Champions.Knight(new Pose(Motion.Move, 2, false)).Scaled(5.4).At(-40, -30)
            + Column(Red, (130, -60), (78, 4), 4, 3)
            + Column(Red, (110, 20), (88, 4), 4, 3.4)
        )
            .Flipped()
            .At(1040, 500);

    /// <summary>
    /// Even clouds go to the left edge and odd ones to the right, each 22 lower than the last from
    /// y 330 to 704, so the middle stays open for the castle at x 640.
    /// </summary>
    private static Drawing LastTown() =>
        Valley(Vertical("#2a3068", "#8a6aa8", "#fcc080"), 440)
        + Fill(Canvas, "#2a2458", .3)
        + Fill(Star(640, 300, 900, 120, 16), Radial(Alpha(Sunlight, .6), Alpha(Sunlight, 0)))
        + Glow(640, 300, 420, 320, "#ffe9a0", .7)
        + Cel("M90 780Q260 400 640 390Q1020 400 1190 780Z", Grass, 26, 2.5)
        + Roads(
            [
                [(620, 740), (500, 620), (480, 540), (540, 480)],
            ],
            17
        )
        + AtEach([(370, 480), (920, 480), (320, 530), (970, 540)], () => Oak(Pick(Leaves)).Scaled(2))
        + Architecture.Flag(Blue, 52).Inked(.6).At(760, 360, 5)
        + Settlements.Castle(1, Blue).At(640, 430, 3.2)
        + Repeat(
            18,
            i =>
                Cloud("#c0b8dc")
                    .At(i % 2 == 0 ? Between(-40, 170) : Between(1110, 1320), 330 + i * 22, Between(1.6, 2.3))
        );

    private static Drawing Muster() =>
        Valley(Day, 300)
        + Grove(20, 320, 1260, 30)
        + Roads(
            [
                [(-20, 470), (300, 480), (640, 520), (980, 480), (1300, 470)],
            ],
            24
        )
        + Settlements.Castle(2, Blue).At(640, 300, 1.9)
        + Extractors.Sawmill(3).At(190, 390, 2.8)
        + TownBuildings.Forge(3).At(1090, 400, 2.8)
        + HeroFigures.Archer.Dressed(1).At(480, 530, .66)
        + HeroFigures.Necromancer.Dressed(1).At(810, 530, .66)
        + HeroFigures.Warrior.Dressed(1).At(645, 560, .74);

    /// <summary>
    /// Columns 5 to 7 are scorched, so the castle in column 3 stands. The warrior's pose is passed
    /// twice, to the outfit and to the body, and both must be changed together.
    /// </summary>
    private static Drawing March() =>
        Valley(Day, 250)
        + Honeycomb(column => column > 4)
        + Ridge(Grass)
        + Beasts.Dragon(new Pose(Motion.Move, 1, false), Blue).At(430, 120, 1.9, 6)
        + Column(Blue, (470, 440), (-80, -2), 6, 2.8)
        + Soldiers.Cavalry(new Pose(Motion.Move, 2, false), Blue).At(440, 540, 3.3)
        + Column(Blue, (290, 530), (-88, 0), 4, 3.2)
        + Biped
            .Draw(HeroOutfits.Warrior(new Pose(Motion.Move, 2, false), Blue, 2), new Pose(Motion.Move, 2, false))
            .At(640, 520, 5);

    /// <summary>High ground at the lower left, from which an army looks over the realm.</summary>
    private static Drawing Ridge(Color turf)
    {
        // Runs past the left edge and down to y 800, so neither of those sides shows on the page.
        // Mirrored and moved by Width, as Invasion does, it becomes high ground at the lower
        // right.
        Shape ridge = "M-60 396Q380 384 640 440Q820 490 900 800H-60Z";
        // Some of these places, such as (850, 420), lie outside the outline, so the tufts are
        // handed to Cel as detail and not added as a layer of their own.
        var tufts = Repeat(70, _ => Tuft(Shade(turf)).At(Between(0, 860), Between(410, 720), 2));
        return DropShadow(ridge, -6, 14) + Cel(ridge, turf, 22, 3, tufts);
    }

    /// <summary>Sky, a far range and a meadow that starts at the horizon.</summary>
    private static Drawing Valley(Paint sky, double horizon)
    {
        // T mirrors the first control point, so the edge rises above the horizon on the left and
        // dips about 6 below it near x 960.
        Shape land = $"M0 {horizon}Q320 {horizon - 34} 640 {horizon - 6}T1280 {horizon - 14}V720H0Z";
        // The first fill covers the whole page, so sky and not a gap shows where the land dips
        // under the horizon. The mountains stand at i * 4 % 9 * 160, that is 0, 640, 1280, 480 and
        // so on: nine different places, but neighbours are not painted in turn. The meadow is made
        // 800 by 450 and scaled by 1.6 to fill the page before the land clips it.
        return Fill(Canvas, sky)
            + Fill(Box(0, 0, Width, horizon), sky)
            + Repeat(
                6,
                i =>
                    Fill(Puff(0, 0, 70, 20, 11), White, .5)
                        .At(i * 230 + Between(0, 120), Between(.12, .5) * horizon, Between(.7, 1.3))
            )
            + Repeat(9, i => Mountain(Between(52, 66), Between(60, 92)).At(i * 4 % 9 * 160, horizon, 2))
                .Tinted(sky.Base, .42)
            + Clip(land, Meadow(Width / 1.6, Height / 1.6).At(Width / 2, Height / 2, 1.6))
            + Stroke(land, "#6a9c48", 2, .6);
    }

    /// <summary>The realm as rows of hexes; the fallen columns are scorched.</summary>
    private static Drawing Honeycomb(Func<int, bool> hasFallen)
    {
        const double size = 1.62;
        Drawing Hex(int column, int row)
        {
            // Tested first, so a fallen column loses even its castle. The five tiles are plain
            // arguments, so all are built before Pick chooses one.
            if (hasFallen(column))
                return Scenery.Diorama(
                    "#d8845c",
                    Pick(Scenery.Barrens(0), Ablaze(), Camp(), Scenery.Barrens(1), Garrison.Watchtower(2, Red))
                );
            // With the offsets below, this tile lands at about (640, 412), the middle of the
            // page's width.
            if ((column, row) == (3, 1))
                return Scenery.Diorama(Grass, Settlements.Castle(3, Blue));
            // A step to the right adds 3 and a step down adds 2, modulo 7, which mixes the kinds
            // of land. Column 2 of row 1 gives 8 % 7 = 1, a farm; 4 and 6 fall through to
            // grassland.
            return ((column * 3 + row * 2) % 7) switch
            {
                0 or 5 => Scenery.Diorama("#5a9644", Scenery.Forest(column % 3)),
                1 => Scenery.Diorama("#c0cc58", Extractors.Farm(2)),
                2 => Scenery.Diorama("#9ccc62", Scenery.Pasture(row)),
                3 => Scenery.Diorama(Grass, Settlements.Village(1 + row % 3)),
                _ => Scenery.Diorama(Grass, Scenery.Grassland(column % 3)),
            };
        }
        // Odd rows shift by half a column. Columns lie 194.4 apart and rows 111.8, so tiles run
        // from x -40 to 1418 and down to y 747, past the page's edges. Nearer rows are painted
        // later and overlap farther ones.
        return Repeat(
            5,
            row =>
                Repeat(
                    8,
                    column =>
                        Hex(column, row).At(-40 + (column + row % 2 * .5) * 120 * size, 300 + row * 69 * size, size)
                )
        );
    }

    /// <summary>
    /// The tint reaches only the village, because smoke and flames are added after it.
    /// </summary>
    private static Drawing Ablaze() =>
        Settlements.Village(1).Tinted("#4a3038", .45)
        + AtEach([(4, -30), (-28, -6)], () => Clutter.Smoke("#4a4050").At(2, -16, 2) + Clutter.Flame().Scaled(1.6));

    private static Drawing Camp() =>
        (
            Clutter.Palisade(44, 24, PI, Tau)
            + Clutter.Tent(Red, flag: true).At(2, 0, 1.2)
            + Clutter.Tent(Red).At(-26, 12, .75)
        ).Inked() + Clutter.Campfire().At(20, 20);

    /// <summary>
    /// Each follower stands one more step from the leader. The pose number i * 3 % 8 gives 0, 3, 6,
    /// 1, 4, 7, so neighbours are out of step and none recurs within eight soldiers. A count of 0
    /// gives no soldiers, and a negative one throws in Range.
    /// </summary>
    private static Drawing Column(Color side, Point leader, Point step, int count, double size) =>
        BackToFront(
            Enumerable
                .Range(0, count)
                .Select(i =>
                    (
                        leader + step * i,
                        (
                            Shadow(2, 0, 11, 4) + Soldiers.Swordsman(new Pose(Motion.Move, i * 3 % 8, false), side)
                        ).Scaled(size)
                    )
                )
        );

    /// <summary>
    /// The random points come unsorted, and their depth order is left to BackToFront.
    /// </summary>
    private static Drawing Grove(double left, double y, double right, int trees) =>
        BackToFront(
            Enumerable
                .Range(0, trees)
                .Select(_ =>
                    (
                        new Point(Between(left, right), y + Between(-14, 14)),
                        (Chance(.6) ? Pine(Pick(Needles)) : Oak(Pick(Leaves))).Scaled(Between(1.1, 1.6))
                    )
                )
        );

    private static Drawing Cloud(Color color) => Cel(Puff(0, 0, 52, 28), color, 7, 0, shade: .2);
}
