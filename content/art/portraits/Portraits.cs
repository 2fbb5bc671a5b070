/*
 * Builds the list of round portrait sprites and the ring frames that fit the numbered ones.
 * Medallion paints a graded disc and clips a bust to it; the bust methods stack shared face and
 * gear parts with +, where a later part covers an earlier one, so the order of terms decides what
 * hides what. Sprites ties these together, naming avatars and frames by their position in the two
 * tables and handing each drawing over as a function rather than a finished picture.
 */
using static Hexhold.Art.Faces;
using static Hexhold.Art.Gear;

namespace Hexhold.Art;

/// <summary>Round portraits of the heroes, the enemy and the player's avatars, and the avatars' frames.</summary>
internal sealed class Portraits : IPainter
{
    /// <summary>
    /// Added to the position in Avatars: King, at 0, becomes avatar_2000 and Shieldmaiden, at 11,
    /// becomes avatar_2011.
    /// </summary>
    private const int FirstAvatar = 2000;
    private const int FirstFrame = 3000;
    /// <summary>
    /// The disc ends here, while the rims are centred on 79 so that their band overlaps the disc's
    /// edge.
    /// </summary>
    private const double Radius = 76;

    /// <summary>An avatar leaves room for its frame within the same box.</summary>
    private const double FramedBox = 188;

    private static readonly Color Blonde = "#f2c85a";

    /// <summary>
    /// Position is identity: a row inserted or removed in the middle renames the sprites after it,
    /// while a row added at the end leaves existing names alone.
    /// </summary>
    private static readonly (Color Backdrop, Func<Drawing> Draw)[] Avatars =
    [
        ("#4fb0d8", King),
        ("#e88aa8", Queen),
        ("#6a8cc8", Knight),
        ("#7cbc58", Huntress),
        ("#5a58b0", Wizard),
        ("#e0823c", Smith),
        ("#e8c060", Miller),
        ("#78b8c8", Northman),
        ("#58a888", Witch),
        ("#c8a0e0", Merchant),
        ("#58c0c8", Jester),
        ("#d87058", Shieldmaiden),
    ];

    /// <summary>
    /// Numbered by position from FirstFrame. Ornaments that circle the ring are drawn at its top,
    /// near y -79, then turned; count times step must make 360, as in 9 × 40 or 12 × 30. The laurel
    /// instead starts at the foot and takes nine steps from 14 to 150 degrees, paired on the other
    /// side, which leaves a gap at the top and room for the gem below.
    /// </summary>
    private static readonly Func<Drawing>[] Frames =
    [
        () => Rim(Wood) + Repeat(9, i => Stroke("M-10 -80Q0 -82 12 -79", Beam, 1.4, .7).Turned(i * 40)),
        () => Rim("#8a8c9c") + Repeat(12, i => Gem(0, -79, 3.2, Steel).Turned(i * 30)),
        () =>
            Rim("#dfe6f4")
            + Repeat(4, i => (Cel(Star(0, -79, 11, 13, 2), "#dfe6f4", 2) + Gem(0, -79, 4, Blue)).Turned(i * 90)),
        () => Rim(Gold) + Repeat(8, i => Gem(0, -79, 4.2, Red).Turned(i * 45)) + Crown(Gold, Red, 20).At(0, -60, .56),
        () => Rim(Gold) + Paired(Repeat(9, i => Laurel().At(0, 78).Turned(14 + i * 17))) + Gem(0, 79, 8, Red),
        () =>
            Rim("#9fe0f6")
            + Repeat(
                10,
                i => Cel(Star(0, -79, i % 2 == 0 ? 11 : 8, 6, 2), i % 2 == 0 ? "#c65cf0" : Cream, 2, 1.4).Turned(i * 36)
            ),
    ];

    /// <summary>
    /// Avatars and frames use the same centred FramedBox, so a frame laid over an avatar lines up
    /// without an offset.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Medallion("hero_warrior", "#4fb0d8", () => Shoulders(Blue) + HeroFigures.WarriorHead(0)),
            Medallion("hero_archer", "#7cbc58", () => Shoulders("#c9a066") + HeroFigures.ArcherHead(0)),
            Medallion("hero_necromancer", "#58a888", () => Shoulders("#5c4a78") + HeroFigures.NecromancerHead(0)),
            Medallion("enemy", "#c83038", Warlord),
            .. Avatars.Select(
                (avatar, i) => Medallion($"avatar_{FirstAvatar + i}", avatar.Backdrop, avatar.Draw, FramedBox)
            ),
            .. Frames.Select(
                (frame, i) =>
                    new SpriteArt(
                        $"portraits/frame_{FirstFrame + i}",
                        Frame.Centred(FramedBox, FramedBox),
                        () => frame().Inked(2),
                        1.25
                    )
            ),
        ];

    /// <summary>
    /// The default box is 2 × 76 + 4 = 156, two units clear of the disc on each side; avatars pass
    /// 188, which leaves 18.
    /// </summary>
    private static SpriteArt Medallion(string name, Color backdrop, Func<Drawing> bust, double box = 2 * Radius + 4)
    {
        var disc = Circle(0, 0, Radius);
        var sky = RadialAt((.42, .3), .75, Light(backdrop, .4), backdrop, Shade(backdrop, .4));
        // Inking comes before the shift and the clip, so lines follow the figure and not the cut,
        // and shoulders may run past the disc because the clip trims them to its curve.
        return new SpriteArt(
            $"portraits/{name}",
            Frame.Centred(box, box),
            () => Fill(disc, sky) + Clip(disc, bust().Inked(3).At(0, 5)),
            1.25
        );
    }

    /// <summary>
    /// The wide dark stroke covers radii 71.5 to 86.5 and the graded one on top 73.25 to 84.75,
    /// which leaves a dark edge of 1.75 on both sides.
    /// </summary>
    private static Drawing Rim(Color color) =>
        Stroke(Circle(0, 0, 79), LineOf(color), 15)
        + Stroke(Circle(0, 0, 79), Linear((.2, 0), (.8, 1), Light(color, .6), color, Shade(color, .35)), 11.5);

    /// <summary>
    /// The leaf is drawn upright and turned by -90 so that it lies along the ring where the frame
    /// places it, at the foot.
    /// </summary>
    private static Drawing Laurel() => Paired(Cel("M0 0Q-12 -4 -9 -17Q1 -12 0 0Z", Green, 1.5, 1.2)).At(6, 0, .9, -90);

    private static Drawing Ermine() =>
        Stroke("M-60 58Q0 84 60 58", Cream, 22) + Dashed("M-56 60Q0 84 56 60", Ink, 3.4, 1, 15);

    private static Drawing King() =>
        Shoulders(Red, Ermine()) + Man(Silver) + Fringe(Silver) + Beard(Silver) + Crown(Gold, Red);

    private static Drawing Queen() =>
        LongHair(Blonde)
        + Shoulders(Purple, Dashed("M-24 44Q0 74 24 44", Cream, 5, .1, 7))
        + Woman(Blonde, Blue)
        + Fringe(Blonde)
        + Crown(Gold, Water, 24).At(0, -14, .8);

    /// <summary>
    /// The eye holes stop at x -5 and 5, clear of the gold bar, which reaches only 3.5 from the
    /// middle.
    /// </summary>
    private static Drawing Knight() =>
        Plume(Red).At(0, -6, .7)
        + Shoulders(Steel)
        + ClosedHelm(Steel, "#2c2238")
        + Stroke("M0 -50V42", Gold, 7)
        + Fill("M-30 -8H-5V0H-28ZM30 -8H5V0H28Z", Ink);

    /// <summary>
    /// The eyes go on after the helm and must stay inside its slit, which at x -16 runs from about
    /// y -8.5 to 3.5.
    /// </summary>
    private static Drawing Warlord() =>
        Horns(Bone)
        + Shoulders("#4a4458")
        + ClosedHelm("#7a7488", "#1d1424")
        + Paired(Glow(-16, -4, 14, 8, "#ff5a3a", 1) + Fill("M-24 -7L-8 -2L-20 0Z", "#ffd23e"))
        + Cel("M-5 -56H5L4 20L0 26L-4 20Z", Red, 2);

    /// <summary>
    /// Shared by Knight and Warlord. One colour fills both the eye slit and the breathing holes,
    /// and callers paint their own details over the result.
    /// </summary>
    private static Drawing ClosedHelm(Color metal, Color slit) =>
        Form(
            "M-38 -22Q-36 -52 0 -54Q36 -52 38 -22V30Q20 44 0 48Q-20 44 -38 30Z",
            metal,
            8,
            Stroke("M-28 -28Q-24 -42 -12 -45", White, 4, .7)
        )
        + Solid("M-32 -11L0 -6L32 -11V1L0 6L-32 1Z", slit, 1.6)
        + Paired(Stroke("M-13 18v12M-20 16v11M-27 14v10", slit, 2.6));

    private static Drawing Huntress()
    {
        Color hair = "#4a3028";
        Color skin = "#c98a5e";
        return Shoulders(Leather, skin: skin)
            + Woman(hair, "#7a5020", skin, "#a8404a")
            + Fringe(hair)
            + Hood(ArcherGear.Woodland, Cream);
    }

    private static Drawing Wizard() =>
        LongHair(Silver)
        + Shoulders(Blue)
        + Man(Silver)
        + Beard(Silver, 76)
        + PointedHat(Blue, Gold)
        + Fill(Star(2, -52, 8, 3.4), Gold);

    /// <summary>
    /// The apron is passed into Shoulders as its trim, so the beard and head later cover it. The
    /// second outline in the headband is the knot at one side.
    /// </summary>
    private static Drawing Smith()
    {
        Color hair = "#3e3034";
        Color skin = "#d99a6a";
        return Shoulders("#c8bca8", Fill("M-30 40H-20V60H20V40H30V90H-30Z", Leather), skin)
            + Man(hair, Beam, skin, frown: 8)
            + Beard(hair, 52)
            + Form("M-35 -26Q0 -36 35 -26V-16Q0 -26 -35 -16ZM33 -22l18 -8l-3 12l6 9Z", Red, 2);
    }

    /// <summary>
    /// The brim comes before the crown, which hides its middle. The straw goes on last, and its ear
    /// at x 48 continues the rod that ends at 44.
    /// </summary>
    private static Drawing Miller()
    {
        Color hair = "#a8703c";
        var hat =
            Form("M-64 -20Q0 -54 64 -20Q40 -10 0 -20Q-40 -10 -64 -20Z", Thatch, 3)
            + Form(
                "M-30 -30Q-30 -62 0 -62Q30 -62 30 -30Q0 -22 -30 -30Z",
                Thatch,
                5,
                Stroke("M-32 -33Q0 -25 32 -33", Green, 7)
            );
        return Shoulders(Cream, Stroke("M-34 40V90M34 40V90", Blue, 10))
            + Man(hair, "#5a8a3a")
            + Fringe(hair)
            + hat
            + Rod("M8 28L44 20", Thatch, 1.6)
            + Solid(Oval(48, 19, 8, 3.4), Gold, 1.2);
    }

    /// <summary>
    /// Horns come first so that the helm, added last, covers their roots.
    /// </summary>
    private static Drawing Northman() =>
        Horns(Bone)
        + Shoulders("#8a7868")
        + Paired(Form(Puff(-46, 54, 24, 14), "#d8ccbc", 4))
        + Man(Blonde, frown: 12)
        + Beard(Blonde, 70)
        + Helm(Metal(1), Leather).At(0, 2, .92);

    private static Drawing Witch()
    {
        Color hair = "#4a3868";
        Color skin = "#bcd898";
        return LongHair(hair)
            + Shoulders(NecromancerGear.Night, skin: skin)
            + Woman(hair, Orange, skin, NecromancerGear.Violet)
            + Fringe(hair)
            + PointedHat("#54407c", Orange);
    }

    private static Drawing Merchant()
    {
        Color hair = "#3e3034";
        Color skin = "#b9784e";
        var turban = Form(
            "M-37 -12Q-56 -56 0 -64Q56 -56 37 -12Q14 -16 0 -26Q-14 -16 -37 -12Z",
            Cream,
            6,
            Stroke("M0 -26Q20 -36 30 -54M0 -26Q-24 -32 -40 -40M8 -32Q-10 -44 -24 -56", Shade(Cream), 1.6)
        );
        return Shoulders("#2f9a78", Dashed("M-30 44Q0 84 30 44", Gold, 6, .1, 8), skin)
            + Man(hair, Beam, skin)
            + Form("M-7 34H7L0 52Z", hair, 2)
            + Moustache(hair)
            + turban
            + Gem(0, -32, 7, Red)
            + Stroke(Circle(-36, 17, 5), Gold, 2.4);
    }

    private static Drawing Jester()
    {
        // One half of the cap, closed along x 0, so its mirrored copy meets it there without a
        // gap.
        Shape horn = "M0 -26L-35 -12Q-40 -34 -54 -26Q-56 -62 -22 -56Q-6 -52 0 -44Z";
        // Five points fan out along the front of the neck. The angles run from .5 to 2.64 with the
        // third at 1.57, straight down, and the tilt runs from -44 to 44 degrees to match.
        var collar = Repeat(
            5,
            i =>
                Form("M-11 0H11L0 26Z", i % 2 == 0 ? Gold : Red, 2)
                    .At(Polar(.5 + i * .535, 34, 14) + (0, 32), 1, (i - 2) * 22)
        );
        return Shoulders(Purple)
            + collar
            + Man(Ginger, "#5a8a3a", frown: -10)
            + Gem(0, 12, 6, Red)
            + Form(horn, Red, 4)
            + Form(Mirror(horn), Gold, 4)
            + Paired(Gem(-54, -22, 6, Cream));
    }

    /// <summary>
    /// The cheek stripes are left out of Paired and so mark one side only. The wings precede the
    /// helm, which covers their roots.
    /// </summary>
    private static Drawing Shieldmaiden() =>
        Shoulders(Steel)
        + Paired(Braid(Blonde, Red))
        + Woman(Blonde, Water)
        + Stroke("M14 10h12M15 15h9", Blue, 2.4)
        + Paired(Wing(White).At(-28, -26, 1.7))
        + Helm(Steel, Gold).At(0, -2, .84);
}
