/*
 * Draws the buildings that process goods, along with small pieces such as flasks, chairs and cloth
 * rolls that other painters reuse. Sprites hands a method per building to Growing, and the method
 * reads its look as a stage from 1 to 3. It works out a few sizes from the look, builds the main
 * parts around the origin, then moves them into place inside Lot, listed roughly from far to near.
 * Premises gives a shared main house to those without a hall of their own. Smoke is added outside
 * Lot, on top of all else, at a point worked out from the part that it rises from.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The buildings that turn one kind of goods into another.</summary>
internal sealed class Workshops : IPainter
{
    public static readonly Color Mahogany = "#a8482e";
    public static readonly Color Potion = "#7ce85a";

    private static readonly Color Soot = "#8a8490";

    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Growing(BuildType.WoodProcessingWorkshop, Joinery),
            .. Growing(BuildType.Cabinetry, Cabinetry),
            .. Growing(BuildType.BrickFactory, Brickworks),
            .. Growing(BuildType.AlchemyLaboratory, Laboratory),
            .. Growing(BuildType.SteelSmelter, SteelSmelter),
            .. Growing(BuildType.GoldSmelter, GoldSmelter),
            .. Growing(BuildType.LeatherWorkshop, Tannery),
            .. Growing(BuildType.WeaverGuild, Weavers),
            .. Growing(BuildType.Mint, Mint),
        ];

    /// <summary>A stone ground floor under a jutting half-timbered one, centred on the origin.</summary>
    public static Drawing Townhouse(double width, double depth, Color roof, bool gableLeft = false)
    {
        // The upper wall is 3 longer than the ground floor, so the fractions of the width are
        // padded by 1, 1.5 and 2. For a width of 28 the windows land at 6.6, 15.5 and 24.4 on a
        // wall of 31, evenly about its middle.
        var windows = Window(width * .2 + 1, -4.5) + Window(width * .5 + 1.5, -4.5) + Window(width * .8 + 2, -4.5);
        // The upper floor starts at z = 14, the height of the stone floor, and sticks out by 1.5
        // on all sides. Starting both at minus half the size keeps them centred on the origin.
        return Block(
                -width / 2,
                -depth / 2,
                width,
                depth,
                14,
                Fabric.Ashlar,
                Door(width / 2, 7, 10),
                Window(depth / 2, -4)
            )
            + House(
                -width / 2 - 1.5,
                -depth / 2 - 1.5,
                width + 3,
                depth + 3,
                13,
                roof,
                left: windows,
                gableLeft: gableLeft,
                z: 14,
                chimney: true
            );
    }

    public static Drawing Flask(Color liquid)
    {
        Shape glass = "M-2 -15H2V-10A5.5 5.5 0 1 1 -2 -10Z";
        // The liquid is a plain box cut to the shape of the glass, so its level is the box's top
        // edge at -7. The outline is stroked afterwards, over the liquid's cut edge, and the
        // stopper closes the neck.
        return Fill(glass, "#dff6ff")
            + Clip(glass, Fill(Box(-6, -7, 12, 8), liquid) + Fill(Circle(-2.5, -6, 1.2), White))
            + Stroke(glass, "#38506a", .8)
            + Solid(Box(-2.4, -17, 4.8, 2.6, 1), Wood, .6);
    }

    /// <summary>
    /// The rod slants away from the origin, and the pale disc with its inner ring goes on top of
    /// the near end, so it reads as the end of the roll.
    /// </summary>
    public static Drawing ClothRoll(Color cloth) =>
        Rod("M0 -3l13 -6.5", cloth, 5)
        + Solid(Oval(0, -3, 2.8, 3), Light(cloth, .4), .7)
        + Stroke(Circle(0, -3, 1), Shade(cloth), .6);

    public static Drawing Chair() =>
        Rod("M-6 0V-18M0 -3V-21M0 3V-4M6 0V-7", Mahogany, 1.4, 1.1)
        + Solid("M-6 -7L0 -10L6 -7L0 -4Z", "#e8c060", .8)
        + Solid("M-6 -12L0 -15V-21L-6 -18Z", Mahogany, .8);

    /// <summary>A hut, then a house, then a house of two storeys.</summary>
    private static Drawing Premises(int look, Color roof, bool gableLeft = false) =>
        look switch
        {
            1 => House(-11, -9, 22, 18, 14, roof, Fabric.Planks, gableLeft: gableLeft),
            2 => House(-14, -10, 28, 20, 17, roof, gableLeft: gableLeft, chimney: true),
            _ => Townhouse(28, 20, roof, gableLeft),
        };

    /// <summary>
    /// Glow, opening and flame all scale from one width: 9 gives a door of 9 by 10.35 and a flame
    /// at .6 of its size.
    /// </summary>
    private static Drawing FireMouth(double width) =>
        Glow(0, -3, width * 1.8, width * 1.4, "#ffb040", .7)
        + Door(0, width, width * 1.15, "#5a2420")
        + Flame().Scaled(width / 15);

    /// <summary>
    /// The cap starts one unit below the stack's top, so that no gap shows between them. It reaches
    /// 2 units above the height given.
    /// </summary>
    private static Drawing Chimney(double height, Color color) =>
        Vat(5.5, height, color, Gloom, 4) + Vat(5, 3, Light(color, .2), Gloom).At(0, 1 - height);

    private static Drawing Joinery(int look)
    {
        var radius = 9 + look * 2;
        // Twelve paddles at 30 degrees make a full turn. Each runs from 2 units inside the rim to
        // 3 outside it, so it looks fixed to the wheel; the radius is 11, 13 or 15.
        var paddles = Repeat(12, i => Solid(Box(-2, -radius - 3, 4, 5), Beam, .6).Turned(i * 30)) + Wheel(radius);
        var length = 24 + look * 6;
        // Starting at 12 - length keeps the right end at x = 12, next to the water channel that
        // begins at 13. The hall therefore grows to the left, from -18 at look 1 to -30 at look 3.
        var hall = House(
            12 - length,
            -20,
            length,
            20,
            12 + look * 3,
            "#c9a060",
            look == 3 ? Fabric.HalfTimber : Fabric.Logs,
            chimney: look > 1
        );
        var trestle =
            Rod("M-9 -2l3 -7l3 8M6 5l3 -7l3 8", Beam, 1.3, 1.1)
            + Block(-13, -2, 26, 4, 2, Fabric.Plain("#f2cc88"), z: 6);
        // The channel goes first, then the hall, then the wheel over both. The wheel hangs at x =
        // 17, over the channel's 13 to 23, and is raised by its radius, so its rim meets the
        // ground level and the paddles dip below it.
        return Lot(
            look,
            Solid(Slab(13, -27, 10, 34), Vertical(Shallows, Water), 1.6, "#8a7f78")
                + hall
                + OnRightWall(paddles, 17, -10, radius)
                + BoardPile(look + 2).At(-35, 11)
                + trestle.At(-9, 21)
                + BoardPile(look + 1).At(22, 24)
                + When(look == 3, BoardPile(3).At(40, 17, .85))
        );
    }

    private static Drawing Cabinetry(int look)
    {
        // Two doors, 1.5 to 5.5 and 6.5 to 10.5, leave a slit of one unit in the middle of the
        // wardrobe's 12, with a knob on either side of it.
        var panels =
            Solid(Box(1.5, -16, 4, 13) + Box(6.5, -16, 4, 13), Light(Mahogany, .2), .6)
            + Fill(Circle(5, -9, .8) + Circle(7, -9, .8), Gold);
        var wardrobe = Block(-6, -3, 12, 6, 18, Fabric.Plain(Mahogany), panels);
        // The legs are drawn first, so that the top, which lies at height 7, covers their upper
        // ends.
        var table =
            Rod("M-10 -1v-7M3 5v-7M10 1v-7", Mahogany, 1.5, 1.1)
            + Block(-8, -5, 16, 10, 1.6, Fabric.Plain(Mahogany), z: 7);
        // The mirrored chair at look 3 goes to the far side of the table from the first one, so
        // the two face each other.
        return Lot(
            look,
            Premises(look, "#b04a48", gableLeft: true).At(-6, -8)
                + When(look > 1, Shed(-8, -7, 16, 14, 14, "#b04a48", BoardPile(3, Mahogany)).At(30, -1))
                + wardrobe.At(-34, 14, 1.1)
                + Chair().At(-5, 24)
                + table.At(14, 22)
                + When(look == 3, Chair().Flipped().At(34, 23))
        );
    }

    private static Drawing Brickworks(int look)
    {
        // Taken from the wall fabric so that kiln, chimney and stacked bricks match the house at
        // later looks.
        var brick = Fabric.Brick.Color;
        Shape dome = "M-19 0C-19 -30 19 -30 19 0A19 9 0 0 1 -19 0Z";
        // Five dashed rows, 4.5 apart, from the foot up to 18. They bow downwards like the dome's
        // base, which makes it look round.
        var courses = Repeat(
            5,
            i => Dashed($"M-20 {-i * 4.5}A20 9 0 0 0 20 {-i * 4.5}", Shade(brick, .45), .7, 5, 1.2, .8)
        );
        var kiln = Cel(dome, brick, 6, 1, courses, .3) + Vat(4, 4, brick, Gloom).At(0, -20) + FireMouth(9).At(-5, 8);
        // Gives 41, 52 or 63. The chimney stands at y = -12, so its stack ends at -12 - height,
        // and the smoke at -17 - height starts 5 above that: -58 at look 1. Move the chimney and
        // the smoke's numbers must move too.
        var height = 30 + look * 11;
        return Lot(
                look,
                When(look > 1, House(-12, -9, 24, 18, 11 + look * 3, Slate, Fabric.Brick).At(-22, -12))
                    + Chimney(height, brick).At(15, -12)
                    + When(look == 3, kiln.At(34, 1, .8))
                    + kiln.At(4, 7)
                    + BlockPile(look + 1, brick).At(-31, 17, .85)
                    + BlockPile(2, brick).At(29, 22, .85),
                "#d9a878"
            ) + Smoke().At(15, -17 - height);
    }

    private static Drawing Laboratory(int look)
    {
        Color violet = "#8a54d0";
        // The tower is 30, 40 or 50 high, and the porthole's 12 - height keeps the window 12 below
        // its top.
        var height = 20 + look * 10;
        var porthole = Solid(Circle(-2, 12 - height, 3.6), Potion, 1.2, Beam) + Door(-3, 7, 11).At(0, 6);
        // Flame, pot, then the surface of the brew, which covers the pot's rim at y = -11.
        var cauldron =
            Flame().At(0, 3, .6)
            + Cel("M-8 -11Q-12 0 0 1Q12 0 8 -11Z", "#5a5670", 2.5, .9)
            + Solid(Oval(0, -11, 8.5, 3.6), Potion, 1.6, "#3c3850");
        // The smoke belongs to the cauldron, not to a chimney: its surface lies at 24 - 11 = 13
        // and the smoke starts just above, at 9. It therefore does not depend on the tower's
        // height.
        return Lot(
                look,
                When(look == 3, Tower(0, 0, 7, 36, violet).At(16, -17))
                    + Tower(0, 0, 12, height, violet, fittings: porthole, stone: "#d4cce0").At(-9, -5)
                    + When(look > 1, House(-9, -8, 18, 16, 13, violet, left: Window(9, -4)).At(24, 3))
                    + Flask("#f060a8").At(-36, 12, 1.3)
                    + Flask(Water).At(-25, 20)
                    + cauldron.At(6, 24)
                    + When(look == 3, Nature.Crystals(Purple).At(35, 23, .8)),
                "#c4b0a0"
            ) + Smoke("#c0f8a0").At(6, 9);
    }

    private static Drawing SteelSmelter(int look)
    {
        // The two bands sit at .35 and .7 of the height, so they keep their proportions on
        // furnaces of different sizes. The upper one is narrower, 11 against 13 to a side, because
        // the body tapers.
        Drawing Furnace(double height) =>
            Vat(15, height, "#9a98a8", "#ff9a30", 9)
            + Stroke(
                $"M-13 {-height * .35}a13 6.5 0 0 0 26 0M-11 {-height * .7}a11 5.5 0 0 0 22 0",
                "#4c4656",
                1.8,
                .95
            )
            + Flame().At(0, 1 - height, .8)
            + FireMouth(9).At(-4, 7);
        // Gives 30, 38 or 46. The main furnace stands at y = 2, so its top is at 2 - height and
        // the smoke begins 16 above it, clear of the flame: at look 1 the two are -28 and -44.
        var height = 22 + look * 8;
        // The glowing stream runs from the furnace mouth down to the mould at (-11, 20), so it
        // follows the furnace and precedes the mould in the sum.
        return Lot(
                look,
                When(look > 1, House(-12, -9, 24, 18, 15, Slate, Fabric.Granite).At(-24, -10))
                    + When(look == 3, Furnace(34).At(34, -2, .85))
                    + Furnace(height).At(6, 2)
                    + Rod("M1 10L-8 17", "#ffb030", 2.6)
                    + Solid(Slab(-5, -4, 10, 8), "#ffd060", 1.8, "#5a5060").At(-11, 20)
                    + OrePile(3, Extractors.IronOre).At(-36, 15)
                    + IngotPile(look + 1, Steel).At(26, 22),
                "#b0a094"
            ) + Smoke(Soot).At(8, -14 - height, 1.2);
    }

    private static Drawing GoldSmelter(int look)
    {
        // The frame and fire are at the back, then the pot. The glow and the molten surface lie
        // over its rim, and the stream comes last because it runs down the outside.
        var crucible =
            Rod("M-13 2V-24M13 2V-24M-15 -22H15", Beam, 2)
            + Flame().At(0, 3, .75)
            + Cel("M-10 -17Q-10 -3 0 -3Q10 -3 10 -17Z", "#6a6078", 2.5, .9)
            + Glow(0, -18, 20, 12, "#ffe070", .8)
            + Solid(Oval(0, -17, 10, 4), Vertical("#fff3a0", Gold), 1.6, "#4a4058")
            + Stroke("M-7 -15Q-12 -13 -12 2", "#ffd84a", 2.2, .99);
        // The with expression makes a copy in another colour, which leaves the shared ashlar
        // fabric as it is for other buildings.
        var sandstone = Fabric.Ashlar with { Color = "#e8c88c" };
        var width = 18 + look * 5;
        // Width is a whole number, 23, 28 or 33, so the division uses 2.0; whole-number division
        // would turn 11.5 into 11 and push house and fire mouth off centre.
        var foundry = House(
            -width / 2.0,
            -10,
            width,
            20,
            11 + look * 4,
            "#8a4a3a",
            sandstone,
            FireMouth(9).At(width / 2.0, 0)
        );
        // The taller chimney beside the foundry stands at y = -10 and is 32 + look * 6 high, so
        // the smoke at -47 - look * 6 starts 5 above its stack whatever the look.
        return Lot(
                look,
                When(look == 3, Chimney(54, sandstone.Color).At(14, -19))
                    + Chimney(32 + look * 6, sandstone.Color).At(30, -10)
                    + foundry.At(-7, -9)
                    + IngotPile(look + 1, Gold).At(-28, 18)
                    + crucible.At(20, 20, .9 + look * .08)
            ) + Smoke().At(30, -47 - look * 6);
    }

    /// <summary>
    /// The place at (22, 22) holds a barrel until look 3, when a second dark vat takes it over; the
    /// two conditions must stay opposites, or both would be drawn there.
    /// </summary>
    private static Drawing Tannery(int look) =>
        Lot(
            look,
            Premises(look, "#9a6238").At(9, -11)
                + Extractors.HideRack("#d9944e").At(-32, -1, 1.15)
                + When(look > 1, Extractors.HideRack(Leather).At(39, 9))
                + Vat(9, 6, Wood, "#8a3c24").At(-23, 19)
                + When(look == 3, Vat(8, 6, Wood, "#5a4a3a").At(22, 22))
                + Vat(9, 6, Wood, "#d9a040").At(0, 24)
                + When(look < 3, Barrel().At(22, 22)),
            "#c9a070"
        );

    private static Drawing Weavers(int look)
    {
        Color[] dyes = ["#e8508a", "#ffd23e", "#4aa8f0", "#8ed04e"];
        // Gives 2, 3 or 4 cloths, and each takes the dye with its own index. The four dyes just
        // cover look 3, so a further look would need another dye or the index would run past the
        // array.
        var count = look + 1;
        var cloths = Repeat(
            count,
            i =>
                Solid(
                    $"M{2 + i * 9} -20h7.5q1 8 0 15q-4 2 -7.5 0q1 -7 0 -15Z",
                    Horizontal(Light(dyes[i], .25), dyes[i]),
                    .7
                )
        );
        // Each cloth is 7.5 wide and starts 9 after the last, beginning at 2. The line's length of
        // count * 9 + 3 leaves room for the far post: at look 1 the last cloth ends at 18.5 and
        // the post is at 21.
        var line = Rod($"M0 0V-22M{count * 9 + 3} 0V-22M0 -20H{count * 9 + 3}", Wood, 1.4, 1.2) + cloths;
        var spinningWheel =
            Rod("M-6 0L0 -10L6 1M0 -6H11V-12", Beam, 1.2, 1)
            + Wheel(6.5).At(0, -11)
            + Solid(Oval(11, -14, 2, 3.4), White, .6);
        // The stack of rolls stops at three, so looks 2 and 3 have the same number. Each roll
        // picks its own dye when it is drawn.
        return Lot(
            look,
            Premises(look, "#d0609a", gableLeft: true).At(8, -11)
                + OnLeftWall(line, 0, 0).At(-46, 6)
                + spinningWheel.At(32, 15)
                + Stacked(Min(look + 1, 3), 5.6, 4.8, () => ClothRoll(Pick(dyes))).At(6, 26)
        );
    }

    private static Drawing Mint(int look)
    {
        var marble = Fabric.Ashlar with { Color = "#f4ecdc" };
        // Width and height go from 26 by 18 to 30 by 21 to 34 by 24; portico, plinth, roof, dome
        // and coin are all placed from these.
        var (width, height) = (22 + look * 4, 15 + look * 3);
        var half = width / 2.0;
        var columns = look + 2;
        // Columns are spread so that the first starts at 1 and the last ends one unit short of the
        // width: at look 1 they are at 1, 11.2 and 21.4. With an odd number the middle one would
        // stand before the door, so it is left out; look 1 shows two of three, look 2 all four and
        // look 3 four of five.
        var portico =
            Fill(Box(1.5, -height + 1, width - 3, height - 1), "#8a7a88")
            + Door(half, 7, 11, "#c9902c")
            + Repeat(
                columns,
                i =>
                    When(
                        columns % 2 == 0 || i != columns / 2,
                        Solid(Box(1 + i * (width - 5.6) / (columns - 1), -height, 3.6, height), Cylinder(Cream), .6)
                    )
            );
        // Built upwards from its own foot, with the cupola on the drum's top at 9 and the flag
        // above, so that it can be set on the roof as one piece.
        var dome =
            Drum(10, 9, marble.Color)
            + Cel("M-11 0C-11 -17 11 -17 11 0A11 5 0 0 1 -11 0Z", Gold, 3, .9).At(0, -9)
            + Flag(Blue, 11).At(0, -21, .8);
        // The house starts at z = 3, on top of the marble plinth. The plinth reaches 3 past the
        // walls at the sides and back and 6 in front, where it forms a step. The dome comes after
        // the house and sits at height + 12, which is 36 at look 3, a little below the ridge at 3
        // + 24 + 12 = 39, so that it seems to rise out of the roof.
        return Lot(
            look,
            Block(-half - 3, -20, width + 6, 37, 3, marble)
                + House(
                    -half,
                    -17,
                    width,
                    28,
                    height,
                    "#3f9a8a",
                    marble,
                    portico,
                    Slit(8, -8) + Slit(20, -8),
                    gableLeft: true,
                    z: 3,
                    rise: 12
                )
                + When(look == 3, dome.At(Iso(0, -6, height + 12)))
                + OnLeftWall(Symbols.Coin().Scaled(.3), 0, 14, height + 9)
                + AtEach([(33, 14), (26, 20)], () => CoinPile(2 + look * 2))
                + When(look > 1, CoinPile(3).At(37, 22) + Sack("#c9904a").At(-39, 13, 1.2) + CoinPile(2).At(-32, 20)),
            "#dcd0b4"
        );
    }
}
