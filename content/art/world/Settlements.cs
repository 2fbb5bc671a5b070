/*
 * Draws the realm's own buildings, each as a function of its look, a stage that the code reads as
 * 1, 2 or 3. Sprites hands these functions to Growing with the building's type, and a method turns
 * the look into sizes, materials and extra parts. Parts are summed from far to near, because later
 * ones cover earlier ones, and Yard or Lot supplies the ground beneath. Castle and Fort raise
 * their height in one variable and measure windows, banners and towers from it, so that fittings
 * follow when a wall grows.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The buildings from which the realm is run.</summary>
internal sealed class Settlements : IPainter
{
    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Growing(BuildType.Town, look => Castle(look, Blue).Scaled(1.06)),
            .. Growing(BuildType.Village, Village),
            .. Growing(BuildType.Store, Store),
            .. Growing(BuildType.RecruitingHouse, RecruitingHouse),
            .. Growing(BuildType.Fort, Fort),
        ];

    public static Drawing Castle(int look, Color side)
    {
        // The height that the rest of the castle is measured from: wards, gatehouse and corner
        // towers add a fixed amount to it.
        var wall = ByLook(look, 13, 16, 18);
        var stone = Fabric.Ashlar;
        // The tower stands above the wall by 9, 11 or 13, so its height is 22, 27 or 31. At look 1
        // it gets a null roof colour and so goes without a coloured roof.
        Drawing Corner(double x, double y) =>
            Tower(x, y, 7 + look * .7, wall + 7 + look * 2, look > 1 ? side : null as Color?);
        // The far walls and their corner tower go first, then the courtyard floor, so that keep
        // and wards stand in front of them.
        var back =
            Block(-27, -27, 54, 5, wall, stone)
            + Block(-27, -27, 5, 54, wall, stone)
            + Tower(-26, -26, 8, wall + 17, side)
            + Fill(Slab(-22, -22, 48, 48), "#a8916f");
        var keepHeight = ByLook(look, 32, 42, 50);
        // Heights on a wall are negative, so 13 - keepHeight stays 13 below the wall's top: -19 at
        // look 1 and -37 at look 3.
        var keepFront =
            Window(7, 13 - keepHeight, 3.5, 6)
            + Window(21, 13 - keepHeight, 3.5, 6)
            + Banner(14, 4 - keepHeight, side, 6, 14);
        // At look 1 a flag stands at the roof. Later looks put a tower there instead, 19 taller
        // than the keep's walls, and look 3 adds a second tower behind.
        var keep =
            When(look == 3, Tower(-16, 4, 7, 66, side, fittings: Window(-1, -54, 3, 5)))
            + House(-17, -17, 28, 24, keepHeight, side, stone, keepFront, Window(12, 12 - keepHeight, 4, 7), rise: 17)
            + (
                look == 1
                    ? Flag(side).At(Iso(9, -5, keepHeight + 16))
                    : Tower(
                        12,
                        -12,
                        8.5,
                        keepHeight + 19,
                        side,
                        look == 3 ? Gold : side,
                        Window(-1, -keepHeight - 5, 3, 5)
                    )
            );
        // The windows sit one unit above the height of the castle wall, as the near wall, painted
        // later, hides the lower part of these houses.
        var wards =
            House(-20, 8, 16, 12, wall + 6, look == 1 ? Thatch : Tile, left: Window(8, -wall - 1), gableLeft: true)
            + House(6, 2, 14, 15, wall + 7, Tile, left: Window(7, -wall - 1), gableLeft: true);
        // Both side corners come before the walls that run up to them, then the gatehouse and its
        // bridge, and last the nearest tower, which covers the joint of the two walls. The
        // gatehouse is 7 taller than the wall, and its merlons use the same sum.
        var front =
            Corner(26, -26)
            + Corner(-26, 26)
            + Block(23, -19, 5, 42, wall, stone, right: Banner(22, 2 - wall, side, 7, wall - 5))
            + Merlons(25.5, -17, wall, 6, alongY: true)
            + Block(-19, 23, 42, 5, wall, stone)
            + Merlons(-17, 25.5, wall, 6)
            + Block(-11, 23, 20, 8, wall + 7, stone, Portcullis(10))
            + Merlons(-10, 28.5, wall + 7, 3)
            + Solid(Slab(-6.5, 31, 11, 10), Wood)
            + Stroke(Line(Iso(-3, 31), Iso(-3, 41)) + Line(Iso(1, 31), Iso(1, 41)), Beam, .7)
            + Tower(26, 26, 9.5, wall + 9, flag: look == 3 ? side : null as Color?);
        return Yard(66, 35) + (back + keep + wards + front).Inked();
    }

    public static Drawing Village(int look)
    {
        // The last look swaps the single-floor hall for a townhouse whose upper walls end at 14 +
        // 13 = 27 instead of 14. That is why the smoke below starts 13 higher, at -60 and not -47.
        var hall =
            look == 3
                ? Workshops.Townhouse(24, 17, Tile)
                : House(-13, -9, 26, 17, 14, look == 1 ? Thatch : Tile, chimney: true);
        // C# evaluates the drawing before it calls When, so each part must be drawable at any
        // look, even where it is not shown. The haystack and fence fill the plot at look 1 that a
        // house takes from look 2 on.
        var cottages =
            When(look == 3, Tower(0, 0, 6.5, 40, Slate, fittings: Door(-1, 4, 7, Gloom).At(0, -25)).At(32, -12))
            + When(look > 1, House(-8, -7, 16, 14, 11, Thatch).At(-29, -14))
            + hall.At(4, -13)
            + When(look > 1, House(-10, -8, 20, 16, 12, look == 3 ? Tile : Thatch).At(29, 13))
            + House(-9, -10, 18, 20, 13, Thatch, gableLeft: true).At(-27, 10)
            + When(look == 1, Haystack().At(30, 10) + Fence((14, 24), (40, 18)))
            + Well().At(0, 26);
        return Lot(look, cottages) + Smoke().At(-2, look == 3 ? -60 : -47);
    }

    public static Drawing Store(int look)
    {
        // Both grow with the look, and the barn below uses 14 - depth as its start, so its front
        // stays at y = 14 and the extra depth goes backwards: -12, -22, then -24.
        var (depth, height) = ByLook(look, (26, 16), (36, 19), (38, 26));
        // The doors span 6 to 22, which centres them at 14, half of the barn's width of 28; the
        // loft window shares that centre.
        var doors =
            Solid(Box(6, -14, 16, 14), Beam) + Stroke("M6 0L22 -14M22 0L6 -14M14 0V-14M6 0V-14H22V0", "#f1d9a8");
        var barn = House(
            -18,
            14 - depth,
            28,
            depth,
            height,
            look == 1 ? Thatch : Tile,
            look == 3 ? Fabric.Ashlar : Fabric.Planks,
            doors + Window(14, -height - 3, 5, 5),
            Window(8, -7) + Window(depth - 8, -7),
            gableLeft: true
        );
        return Lot(
            look,
            When(look == 3, Tower(0, 0, 9, 36, Tile, Blue).At(-31, -8))
                + barn
                + When(look > 1, Crate().At(38, 5) + Crate().At(30, 9) + Crate().At(34, 0))
                + Crate().At(20, 16)
                + AtEach([(6, 22), (14, 25)], Barrel)
                + AtEach([(-39, 11), (-31, 18)], () => Sack())
                + When(look == 3, Stacked(3, 7.5, 7, () => Crate()).At(36, 22, .85))
        );
    }

    public static Drawing Fort(int look)
    {
        // The first look is a wooden camp with none of the stone parts below, so it returns early.
        // Lot is given 2 here, not the fort's own look.
        if (look == 1)
        {
            // The far half of the fence, from PI to Tau, goes behind the tower and tent.
            var camp = Palisade(46, 25, PI, Tau) + Lookout().At(10, -4) + Tent(Blue).At(-21, 6, .8);
            // The near half comes in two arcs, so that it covers them. The gap from 1.25 to 1.9
            // radians is the entrance, close to PI / 2, which points straight at the viewer.
            return Lot(2, (camp + Palisade(46, 25, .1, 1.25) + Palisade(46, 25, 1.9, PI - .1)).At(0, 4));
        }
        var stone = Fabric.Granite;
        var keepHeight = look == 2 ? 34 : 48;
        // Taking off half of 11 centres the bastion on the point given. It rises to 19 or 25,
        // above the walls' 13.
        Drawing Corner(double x, double y) =>
            Bastion(x - 5.5, y - 5.5, 11, 11, look == 2 ? 19 : 25, stone, Slit(5.5, -11), Slit(5.5, -11));
        // The turret on the keep is drawn as if on the ground and lifted by keepHeight, so it must
        // come after the keep. It is a low 2 units at look 2 and 12 at look 3.
        return Lot(
            look,
            Block(-22, -22, 44, 4, 13, stone)
                + Block(-22, -22, 4, 44, 13, stone)
                + Bastion(
                    -13,
                    -13,
                    25,
                    25,
                    keepHeight,
                    stone,
                    Banner(12.5, 3 - keepHeight, Blue, 9, 16),
                    Slit(8, 12 - keepHeight) + Slit(17, 12 - keepHeight)
                )
                + Tower(-1, -1, 6, 2 + (look - 2) * 10, Slate, Blue, Drawing.Empty, stone.Color).At(0, -keepHeight)
                + Corner(21, -21)
                + Corner(-21, 21)
                + Block(19, -15, 4, 32, 13, stone)
                + Merlons(20.5, -13, 13, 4, alongY: true, stone.Color)
                + Block(-15, 19, 32, 4, 15, stone, Door(14, 10, 12))
                + Merlons(-13, 20.5, 15, 4, stone: stone.Color)
                + Corner(21, 21)
        );
    }

    /// <summary>A wooden watchtower.</summary>
    public static Drawing Lookout()
    {
        // The foot is set 1.3 times as far out as the top, so legs splay: 7 at height 28 becomes
        // 9.1 on the ground, which is about where the braces start.
        Shape Leg(double x, double y) => Line(Iso(x * 1.3, y * 1.3), Iso(x, y, 28));
        var slot = Fill(Box(2.5, -10, 13, 5), Gloom);
        var braces =
            Line(Iso(-9, 9, 3), Iso(7, 7, 24), Iso(9, -9, 3)) + Line(Iso(-7, 7, 24), Iso(9, 9, 3), Iso(7, -7, 24));
        // The nearest leg is drawn after the braces so that it crosses over them. The cabin starts
        // at 27, one below the legs' tops, which leaves no gap.
        return Rod(Leg(-7, 7) + Leg(7, -7), Beam, 2.6)
            + Rod(braces, Wood, 1.3, 1.2)
            + Rod(Leg(7, 7), Wood, 2.6)
            + House(-9, -9, 18, 18, 12, Blue, Fabric.Planks, slot, slot, gableLeft: true, z: 27, rise: 11)
            + Flag(Blue, 11).At(0, -50, .9);
    }

    private static Drawing RecruitingHouse(int look)
    {
        // The door is at the middle of the 32-wide front, with a banner 10 units to either side.
        // The tent at look 1 does not use this.
        var front = Door(16, 8, 11) + Banner(6, -15, Blue, 5, 11) + Banner(26, -15, Blue, 5, 11);
        var hall =
            look == 1
                ? Tent(Blue, flag: true).At(0, -4, 1.35)
                : House(
                    -22,
                    -22,
                    32,
                    20,
                    18,
                    Blue,
                    look == 2 ? Fabric.Logs : Fabric.Ashlar,
                    front,
                    Emblem(Red).At(10, -17, .8)
                );
        // The first dummy stands at the left at look 1 and moves to the middle afterwards, as the
        // small tent then takes the left side.
        return Lot(
            look,
            When(look == 3, Tower(0, 0, 8, 44, flag: Blue).At(-26, -14))
                + hall.At(4, 0)
                + When(look > 1, Tent(Blue, flag: look == 2).At(-33, 12, .75))
                + SpearRack().At(35, 10)
                + Dummy().At(look == 1 ? -27 : -6, look == 1 ? 17 : 25)
                + Dummy().At(12, 24)
                + When(look == 3, Target().At(29, 27, .8))
        );
    }
}
