/*
 * Composes a ground scene for each boss, one method to a lair, out of the shared architecture,
 * clutter and nature pieces. The methods are independent and share only colours. Terms joined with
 * + are painted in turn, so backdrops and ground shadows come first and foreground pieces last.
 * Inked is applied to bracketed groups, and what should stay out of that outline is added outside
 * the brackets.
 */
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

/// <summary>Where the six bosses live.</summary>
internal static class Lairs
{
    public static readonly Color Snow = "#e8f0fa";

    private static readonly Color Bone = "#f6ecd4";
    private static readonly Color Ice = "#9adcf4";

    public static Drawing GiantsCircle()
    {
        // The lintel rests on the posts because its z is their height. It spans x -17 to 17 over
        // posts that end at -14 and 14, so it juts out by 3 at each end.
        static Drawing Trilith(double height)
        {
            var stone = Fabric.Plain("#aaa4a8");
            return Block(-14, -4, 8, 8, height, stone)
                + Block(6, -4, 8, 8, height, stone)
                + Block(-17, -5, 34, 10, 7, stone, z: height, top: "#9ab862");
        }
        // Drawn upwards from the end of its handle at the origin, the point by which it is placed
        // and tilted.
        var club = Cel(
            "M-2 0L-8 -34Q0 -46 8 -34L2 0Z",
            "#96602f",
            3,
            1,
            Fill(Circle(-3, -33, 1.5) + Circle(3, -27, 1.5) + Circle(2, -37, 1.5), Steel)
        );
        return Shadow(8, 2, 56, 26)
            + (
                Trilith(36).At(18, -14)
                + Trilith(28).At(-29, 0)
                + club.At(30, 22, 1, 22)
                + Campfire().At(2, 14, 1.3)
                + Symbols.Skull().At(-18, 24, .26)
            ).Inked()
            + Rock().At(46, 20, .6);
    }

    public static Drawing MammothsGraveyard()
    {
        // Only the left tusk is drawn; its mirror image, placed at the same point, makes the pair.
        var tusk = Cel("M-30 10Q-44 -26 -4 -48Q-30 -22 -19 10Q-25 14 -30 10Z", Bone, 3, 1);
        return Mountain(36, 52, true, "#b4c4dc", Snow).At(6, -14)
            + Pine(Needles[1], snowy: true).At(-44, -4, .8)
            + Pine(Needles[1], snowy: true).At(46, 0, .7)
            + Shadow(4, 16, 40, 12, .25)
            + (
                tusk.At(0, 10)
                + tusk.Flipped().At(0, 10)
                + Repeat(4, i => Rod("M0 0Q-6 -9 2 -15", Bone, 2, 1.4).At(i * 6 - 8, 24 + i, 1 - i * .1))
            ).Inked(1.2);
    }

    public static Drawing Cemetery()
    {
        // The crypt's door wall is 22 wide, so x 11 centres the door and the skull. At 22 up, the
        // skull lies above the 18 high wall, in the gable. The slits at 8 and 18 are 5 either side
        // of the middle of the 26 long wall.
        var tomb = Door(11, 10, 14, "#58e0a0") + Symbols.Skull().At(11, -22, .17);
        var crypt = House(
            -11,
            -14,
            22,
            26,
            18,
            "#54486c",
            Fabric.Granite,
            tomb,
            Slit(8, -7) + Slit(18, -7),
            gableLeft: true
        );
        // The gravestones are listed from left to right, not by depth; BackToFront takes their
        // positions to settle the overlaps.
        return DeadTree("#54485a").At(-38, -6, 1.25)
            + Shadow(14, -4, 38, 17)
            + (crypt + Gravestone(cross: true).At(-11, -25, .7)).At(9, -8).Inked()
            + Glow(-3, -6, 22, 18, "#70ffb8", .45)
            + BackToFront(
                ((-34, 14), Gravestone()),
                ((-14, 24), Gravestone(true)),
                ((12, 28), Gravestone()),
                ((32, 18), Gravestone(true)),
                ((46, 6), Gravestone())
            );
    }

    /// <summary>
    /// The cave mouth must follow the mountain, and the glow and eyes must follow the mouth, or
    /// they would be covered. Both eyes mirror each other about x -5, which is also the centre of
    /// the glow, so shift them together.
    /// </summary>
    public static Drawing BearsDen() =>
        Pine(Needles[0]).At(-30, -16)
        + Pine(Needles[2]).At(38, -12, .95)
        + Mountain(45, 50, false, "#a8967e").At(0, 8)
        + Solid("M-22 17Q-23 -12 -5 -13Q13 -12 13 19Z", Vertical("#1d1424", "#3c2a30"), 2, "#5a4a48")
        + Glow(-5, 1, 12, 6, "#ffb040", .4)
        + Fill("M-11 -1l5 2q-4 3 -5 -2ZM1 -1l-5 2q4 3 5 -2Z", "#ffd23e")
        + Stroke("M17 -12l5 11M21 -14l5 11M25 -14l4 9", "#f0e4c8", 1.2)
        + Pine(Needles[1]).At(-44, 20, .7)
        + Rod("M4 29l12 -3M-14 27l8 4", Bone, 2, 1.3)
        + Rock().At(34, 24, .7);

    public static Drawing KnightsKeep()
    {
        // A copy with its own colour, so the shared Ashlar fabric stays as it is. Towers take only
        // the colour from it.
        var basalt = Fabric.Ashlar with { Color = "#77728a" };
        Drawing Turret(double x, double y) => Tower(x, y, 8, 36, Red, stone: basalt.Color);
        // Two tall turrets stand at the side corners and the walls run from them to the front
        // corner. The tower there comes last to cover the joint, and is 24 high against 36, which
        // leaves more of the keep in view.
        return Yard(50, 27, "#a08878")
            + (
                Bastion(-14, -14, 25, 25, 52, basalt, Banner(12.5, -48, Red, 10, 20), Window(12, -38, 4, 8))
                + Flag(Red, 22).At(0, -54)
                + Turret(17, -17)
                + Turret(-17, 17)
                + Block(14, -11, 5, 28, 17, basalt)
                + Block(-11, 14, 30, 5, 19, basalt, Portcullis(12))
                + Tower(17, 17, 8, 24, stone: basalt.Color)
            ).Inked();
    }

    /// <summary>
    /// The glow and the star are both fixed at 86 above the origin, over the tower's tip. They do
    /// not follow the tower's height of 50, so a taller or shorter tower needs both moved.
    /// </summary>
    public static Drawing IceSpire() =>
        Solid(Blob(0, 10, 50, 24, 11, .08), Vertical("#7cc4ec", "#c4ecfc"), 1.6, White)
        + Stroke("M-38 14l12 -3l6 5M8 26l9 -4l14 1", White, 1, .8)
        + Shadow(10, 4, 42, 17, .2)
        + Crystals(Ice).At(-26, -4, 2)
        + Crystals("#b8c8ff").At(28, -2, 1.6)
        + (
            Vat(19, 7, Snow).At(0, 8)
            + Tower(
                0,
                0,
                11,
                50,
                "#5a78e0",
                fittings: Door(-3, 8, 13, "#2c3c80").At(0, 5) + Solid(Oval(-2, -32, 3, 5), Cream),
                stone: "#c4e8f8"
            )
        ).Inked(1.5, "#2c3c68")
        + Glow(0, -86, 16, 16, Ice, .9)
        + Solid(Star(0, -86, 7, 2.6, 6), White, .7, Water)
        + Crystals(Ice).At(-22, 24)
        + Crystals(Ice).At(26, 24, .8);
}
