/*
 * Draws six military buildings, each from a look of 1 to 3 and the colour of its owner. Each
 * method first derives sizes from the look, then builds the main parts, and last sets them on a
 * Lot or Yard with props that depend on the look. Positions on the ground are given in a slanted
 * projection through Iso, House, Block and Tower, and nothing sorts the parts by depth: the far
 * ones must come first in each sum. Fittings on a wall use negative y for up, so offsets such as 1
 * - height hang from the top.
 */
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The military buildings, in three looks and any side's colour.</summary>
internal static class Garrison
{
    public static Drawing Barracks(int look, Color side)
    {
        var fabric = look == 1 ? Fabric.HalfTimber : Fabric.Ashlar;
        // Gives walls of 18, 21 and 24. The window and banner below subtract this height, so they
        // keep their distance from the eaves as the walls grow.
        var height = 15 + look * 3;
        // The towers stand behind the main house and the gabled wing in front of it, hence this
        // order.
        return Lot(
            look,
            Tower(-21, -8, 8, 30 + look * 6, flag: side)
                + When(look == 3, Tower(20, -17, 8, 40, side))
                + House(
                    -22,
                    -15,
                    44,
                    24,
                    height,
                    side,
                    fabric,
                    Slit(5, -8) + Slit(39, -8),
                    Window(12, 1 - height, 4, 6) + Banner(12, 5 - height, side, 8, 11)
                )
                + House(
                    -10,
                    9,
                    21,
                    9,
                    height,
                    side,
                    fabric,
                    Door(10.5, 10, 12),
                    Drawing.Empty,
                    gableLeft: true,
                    rise: 12
                )
                + OnLeftWall(Emblem(side), .5, 19, height + 1)
                + SpearRack().At(29, 20)
                + Barrel().At(-38, 9)
                + When(look > 1, Dummy().At(8, 29))
        );
    }

    public static Drawing Archery(int look, Color side)
    {
        var slot = Fill(Box(3, -10, 13, 5), Gloom);
        // The loft's base is 15, 26 or 37 high. The same value lifts the cabin through z and the
        // flag through its y, so the three rise together.
        var height = 4 + look * 11;
        // The cabin is 19 wide on a base of 15 and starts 2 units earlier on both axes, so it juts
        // out 2 units on each side.
        var loft =
            Block(-27, -8, 15, 15, height, look == 1 ? Fabric.Logs : Fabric.Ashlar, Door(7.5, 6, 10), Slit(7, -7))
            + House(-29, -10, 19, 19, 12, side, Fabric.Planks, slot, slot, gableLeft: true, z: height, rise: 13)
            + Flag(side, 12).At(-19, -33 - height);
        var hall =
            look == 1
                ? Shed(-10, -24, 22, 15, 14, side, Haystack().At(16, -6))
                : House(-12, -26, 26, 18, 11 + look * 3, side);
        // The hall precedes the loft because it stands further back.
        return Lot(
            look,
            (hall + loft).At(0, 4)
                + Target().At(34, 16)
                + When(look > 1, Target().At(14, 25))
                + When(look == 3, Target().At(-6, 29))
                + Haystack().At(-35, 17, .8)
        );
    }

    public static Drawing Stable(int look, Color side)
    {
        // Gives 28, 36 and 44. The barn starts at 18 - length, so its right end stays at 18 and it
        // grows to the left.
        var length = 20 + look * 8;
        // Two, three or four stalls, 10 units apart. The last one at look 3 spans 33 to 41 of the
        // 44 available, so a change of spacing must be checked against length. The light box
        // covers the lower part of the opening as a half door.
        var stalls = Repeat(
            look + 1,
            i => Door(0, 8, 13, Gloom).At(7 + i * 10, 0) + Solid(Box(3 + i * 10, -5.5, 8, 5.5), "#d9a560", .6)
        );
        var horseshoe = Stroke("M8 -22q-3 8 3 8t3 -8", Gold, 2) + Window(11, -4);
        var barn =
            House(18 - length, -22, length, 22, 19, side, look == 3 ? Fabric.Ashlar : Fabric.Planks, stalls, horseshoe)
            + When(
                look > 1,
                House(
                    -6,
                    -15,
                    9,
                    8,
                    8,
                    side,
                    Fabric.Plain(Plaster),
                    Slit(4.5, -1),
                    Drawing.Empty,
                    gableLeft: true,
                    z: 32
                ) + Flag(side, 11).At(9, -51)
            );
        // The fence is added after the Lot, so it passes in front of the barn and the horses.
        return Lot(
                look,
                barn
                    + Haystack().At(41, 7)
                    + StandingHorse("#f1e6d4").Flipped().At(-18, 19, .78)
                    + When(look == 3, StandingHorse("#a5673a").At(12, 23, .72))
            ) + Fence(Iso(-22, 20), Iso(-22, 30), Iso(30, 30), Iso(30, 4));
    }

    public static Drawing Watchtower(int look, Color side)
    {
        var height = 26 + look * 10;
        // Only look 3 passes a roof colour. The null is typed as Color? because Color also
        // converts from string, and a bare null could be taken for a string instead of for no
        // colour.
        var shaft = Tower(
            0,
            0,
            11 + look,
            height,
            look == 3 ? side : null as Color?,
            side,
            Banner(-3, 14 - height, side, 10, 8 + look * 4)
        );
        // The shaft starts at y -5 on a plinth 7 high, so its foot is sunk into the plinth.
        // Plinth, shaft and door are summed before Inked, which treats them as one shape.
        return Yard(38, 21)
            + (
                Vat(16 + look, 7, Shade(Stone, .12), topRadius: 14 + look) + shaft.At(0, -5) + Door(-5, 8, 13).At(0, 8)
            ).Inked()
            + Nature.Rock().At(26, 13, .55);
    }

    public static Drawing Trebuchet(int look, Color side)
    {
        var timber = look == 3 ? Beam : Wood;
        // One side frame at depth y: two legs meeting at height 30, a ground beam and a crossbar.
        // It is called for y -7 and 7, behind and in front of the throwing arm.
        Drawing Trestle(double y) =>
            Rod(
                Line(Iso(-15, y, 2), Iso(0, y, 30), Iso(15, y, 2))
                    + Line(Iso(-20, y, 1), Iso(20, y, 1))
                    + Line(Iso(-8, y, 14), Iso(8, y, 14)),
                timber,
                2.6
            );
        // The line between these ends passes x = 0 at a height of about 31, close to the axle at
        // 30. Moving one end alone lifts the arm off its axle.
        var (tip, butt) = (Iso(-27, 0, 52), Iso(11, 0, 23));
        var engine =
            Trestle(-7)
            + Rod(Line(tip, butt), Light(Wood, .2), 3)
            + Stroke($"M{tip}q-6 6 -3 15", Beam, .9)
            + Nature.Rock().At(tip + (-3, 20), .3)
            + Block(6, -4, 11, 8, 11, Fabric.Plain(side), Fill(Circle(5.5, -5.5, 2), Gold), z: 10)
            + Rod(Line(Iso(0, -7, 30), Iso(0, 7, 30)), Steel, 2)
            + Trestle(7);
        // Gives 0, 5 and 10. At look 1 the platform is left out and the engine stands on the
        // ground; When still receives a built Block, as C# evaluates arguments first.
        var height = (look - 1) * 5;
        return Lot(
            look,
            When(look > 1, Block(-23, -15, 46, 30, height, Fabric.Ashlar))
                + When(look == 3, Flag(side, 30).At(Iso(20, -13, height)))
                + engine.At(0, -height, .9 + look * .08)
                + Stacked(look == 1 ? 2 : 3, 6.5, 5, () => Cel(Circle(0, -3.5, 3.8), "#b3aca6", 1.4, .8)).At(-28, 22)
        );
    }

    public static Drawing Ballista(int look, Color side)
    {
        // Bow, string and bolt share these points, which keeps them joined when one is moved.
        var (left, right, nock) = (Iso(3, -22, 14), Iso(3, 22, 14), Iso(-13, 0, 13));
        var bolt =
            Rod(Line(nock, Iso(22, 0, 17)), "#f2d8a0", 1.5, 1.2)
            + Solid(Polygon(Iso(20, -3.5, 17), Iso(30, 0, 18), Iso(20, 3.5, 17)), "#eef3f8", .8);
        var engine =
            Vat(6, 9, Beam, topRadius: 4)
            + Rod(Line(Iso(-20, 0, 10), Iso(17, 0, 14)), Wood, 4.5)
            + Stroke(Line(left, nock, right), Cream, .9)
            + Rod($"M{left}Q{Iso(22, 0, 15)} {right}", look == 3 ? Steel : side, 3.2)
            + bolt
            + OnLeftWall(Wheel(4), -17, 3, 10);
        var height = look * 8 - 2;
        // For the stone platform, 14 or 22 high, the banner starts at 13 - height and is height -
        // 3 long, so its lower end stays at y 10.
        var platform =
            look == 1
                ? Vat(22, height, Wood)
                : Vat(24, height, Stone, "#b09a84", 23) + Banner(-7, 13 - height, side, 8, height - 3);
        // The engine is raised by the platform's height from the same y of 4, which puts it on
        // top.
        return Lot(
            look,
            When(look > 1, Flag(side, 26).At(8, -height - 6))
                + platform.At(0, 4)
                + engine.At(0, 4 - height, 1.05)
                + SpearRack().At(-34, 18, .85)
                + When(look == 3, Crate().At(34, 18))
        );
    }
}
