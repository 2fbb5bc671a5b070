/*
 * Supplies the map sprites of the town's buildings, plus one for scaffolding. Sprites crosses the
 * table All with the looks and hands MapSprite a name and a function that draws the picture when
 * it is called. Look 0 is not known to the drawing methods: it is look 1 passed through Locked.
 * The military buildings and the castle come from other classes in Blue, and the rest are drawn
 * here, each as a sum of parts from back to front on a Lot.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The town's buildings: the locked look (0) and the three built looks of each.</summary>
internal sealed class TownBuildings : IPainter
{
    private const double Sharpness = 2.75;
    /// <summary>
    /// The castle is scaled up here, in the table, so a change leaves Settlements.Castle as it is
    /// for other callers.
    /// </summary>
    private const double CastleSize = 1.24;

    /// <summary>
    /// A building gets town sprites only through a row in this table. Each function must handle
    /// looks from 1 up to Looks.
    /// </summary>
    private static readonly (BuildType Type, Func<int, Drawing> Draw)[] All =
    [
        (BuildType.Barracks, look => Garrison.Barracks(look, Blue)),
        (BuildType.Archery, look => Garrison.Archery(look, Blue)),
        (BuildType.Stable, look => Garrison.Stable(look, Blue)),
        (BuildType.Tower, look => Garrison.Watchtower(look, Blue)),
        (BuildType.Trebushet, look => Garrison.Trebuchet(look, Blue)),
        (BuildType.Ballista, look => Garrison.Ballista(look, Blue)),
        (BuildType.Castle, look => Settlements.Castle(look, Blue).At(0, 4, CastleSize)),
        (BuildType.House, Dwellings),
        (BuildType.Tavern, Tavern),
        (BuildType.DragonStone, DragonStone),
        (BuildType.Forge, Forge),
        (BuildType.Market, Market),
        (BuildType.Arsenal, Arsenal),
    ];

    /// <summary>
    /// Range starts at 0 and takes Looks + 1 values, so three built looks give 0, 1, 2 and 3, and
    /// the 13 rows make 52 sprites before the scaffolding.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. from building in All
            from look in Enumerable.Range(0, Looks + 1)
            select MapSprite(
                NameOf("town", building.Type, look),
                BuildingFrame,
                () => look == 0 ? Locked(building.Draw(1)) : building.Draw(look),
                Sharpness
            ),
            MapSprite("town/scaffolding", BuildingFrame, Markers.Scaffolding, Sharpness),
        ];

    /// <summary>The building as it waits to be opened: drained of colour, behind a fence and a locked sign.</summary>
    private static Drawing Locked(Drawing building)
    {
        // The padlock is centred on the board, which spans y -29 to -11 and so has its middle at
        // -20.
        var sign =
            Rod("M0 0V-14", Beam, 2.4)
            + Cel(Box(-11, -29, 22, 18, 2), "#d9a560", 1.5, 1)
            + Symbols.Lock().At(0, -20, .27);
        // The building shrinks to .92 to make room for the fence. The sign stands at y 33, just in
        // front of the fence's near corner at 31, and is added last so that nothing covers it.
        return building.Tinted("#8e90a0", .62).At(0, -2, .92)
            + Fence((-42, 14), (0, 31), (42, 14))
            + sign.At(0, 33).Inked();
    }

    /// <summary>
    /// Look 1 is a single thatched cottage, look 2 a townhouse with a small house in front, and
    /// look 3 adds a slate townhouse behind. The smoke starts 12 units higher from look 2 on, to
    /// suit the taller house, and must be moved along with it.
    /// </summary>
    private static Drawing Dwellings(int look) =>
        Lot(
            look,
            When(look == 3, Workshops.Townhouse(18, 16, Slate, gableLeft: true).At(-26, -9))
                + (
                    look == 1 ? House(-14, -10, 28, 20, 16, Thatch, chimney: true) : Workshops.Townhouse(28, 20, Tile)
                ).At(4, -3)
                + When(look > 1, House(-8, -7, 16, 14, 12, Tile, gableLeft: true).At(32, 13))
                + Field(-8, -5, 16, 6, "#8ed04e").At(-24, 18)
                + Well().At(8, 26)
        ) + Smoke().At(-3, look == 1 ? -41 : -53);

    private static Drawing Tavern(int look)
    {
        Color roof = "#b8503c";
        // Used twice: at full size on the hanging sign and at .45 on the table outside.
        var mug =
            Stroke("M3 -6h3v4h-3", Beam, 1.2)
            + Solid(Box(-3.5, -8, 7, 8, 1), Gold, .7)
            + Solid(Puff(0, -8.4, 3.6, 1.6, 6), White, .6);
        var sign =
            Rod("M0 0V-34M2 -32H-16", Beam, 1.6, 1)
            + Solid(Circle(-9, -23, 8), "#3f7a4a", 1.2, Gold)
            + mug.At(-10, -18.5);
        var table = Vat(2, 5, Beam) + Vat(7, 1.5, Wood).At(0, -5) + mug.At(0, -6, .45);
        var inn = look == 1 ? House(-16, -11, 32, 22, 18, roof, chimney: true) : Workshops.Townhouse(32, 22, roof);
        // The tower of look 3 stands behind the inn and so comes first; the shed, table and
        // barrels stand in front and follow it.
        return Lot(
            look,
            When(look == 3, Tower(0, 0, 8, 42, roof, Gold, Window(-1, -28), Plaster).At(26, -12))
                + inn.At(0, -5)
                + sign.At(-33, 14)
                + When(look > 1, Shed(-7, -7, 14, 14, 13, roof, Barrel()).At(32, 9))
                + table.At(-10, 24)
                + AtEach([(12, 24), (21, 22)], Barrel)
        );
    }

    private static Drawing DragonStone(int look)
    {
        Color basalt = "#7a7090";
        Color ember = "#ff8a3a";
        // A curved spike whose outline scales with the height, while the glowing crack near its
        // foot keeps its size.
        Drawing Fang(double height) =>
            Cel($"M-5 0Q-7 {-height * .6} 3 {-height}Q3 {-height * .5} 5 0Q0 3 -5 0Z", basalt, 2.5, 1)
            + Stroke($"M-1 -5l2 -4l-3 -3l2 -4", ember, 1.1, .95);
        // Five rows of five arcs, 6 units apart, with rows 5 units apart. Odd rows shift by 3,
        // half a step, so the scales interlock: row 0 starts at x -15, row 1 at -12.
        var scales = Repeat(
            5,
            row => Repeat(5, i => Stroke("M0 0q3 4 6 0", "#8a2430", .8, .7).At(i * 6 - 15 + row % 2 * 3, -row * 5 - 4))
        );
        var egg = Cel(
            "M0 0C-17 0 -11 -28 0 -28C11 -28 17 0 0 0Z",
            "#f0582e",
            4,
            1,
            scales + Stroke("M-6 -16q1 -5 4 -7", White, 1.6, .8)
        );
        var wing = Cel(
            "M6 -10Q14 -36 36 -40Q29 -31 31 -23Q24 -24 22 -15Q16 -17 12 -6Z",
            "#b83a3c",
            2.5,
            1,
            Stroke("M10 -14L31 -23M11 -18L34 -38", "#5a1a2c", .8)
        );
        // Only the right wing is drawn out and Flipped gives the left one. Wings and glow precede
        // the egg so that it covers their inner ends.
        var idol = When(look == 3, wing + wing.Flipped()) + Glow(0, -14, 26, 26, "#ffb040", .7) + egg;
        var fangs = Fang(22 + look * 6).At(-33, 4) + When(look > 1, Fang(24 + look * 6).At(-20, -12));
        var brazier = Vat(3, 8, basalt, topRadius: 5) + Flame().At(0, -8, .7);
        // The pedestal is 3 + look * 4 high and stands at y 3, so its top is at -look * 4. The
        // idol stands 2 units below that, towards the front of the top: at look 2 the top is at -8
        // and the idol at -6. Change both formulas together.
        return Lot(
            look,
            fangs
                + fangs.Flipped()
                + Vat(25, 5, Light(basalt, .15)).At(0, 8)
                + Vat(15, 3 + look * 4, basalt, "#4a3048").At(0, 3)
                + idol.At(0, 2 - look * 4, .8 + look * .12)
                + When(look > 1, AtEach([(-27, 22), (27, 22)], () => brazier)),
            "#a8907c"
        );
    }

    public static Drawing Forge(int look)
    {
        var hearth = Glow(9, -5, 20, 16, "#ffb040", .8) + Door(9, 12, 14, "#5a2420") + Flame().At(9, 0, .85);
        // The chimney's full height, 46, 52 or 58. The stack starts on the 19 high hearth block
        // and so is height - 19 tall, and the smoke takes its y from the same value.
        var height = 40 + look * 6;
        return Lot(
                look,
                House(-14, -22, 32, 22, 13 + look * 4, Slate, look == 1 ? Fabric.Logs : Fabric.Ashlar, Door(24, 7, 11))
                    + Block(-17, -2, 18, 10, 19, Fabric.Granite, hearth)
                    + Block(-13, -1, 10, 7, height - 19, Fabric.Granite, z: 19, top: Gloom)
                    + When(look > 1, Shed(-8, -8, 16, 16, 15, Slate, IngotPile(3, Steel)).At(35, 7))
                    + Vat(5.5, 6, Wood, Water).At(-35, 12)
                    + Anvil().At(6, 22, 1.35)
                    + When(look == 3, SpearRack().At(26, 27, .85) + Flag(Blue).At(Iso(14, -11, 39))),
                "#bca488"
            ) + Smoke("#d8d0d4").At(-10, -height - 8, 1.2);
    }

    private static Drawing Market(int look)
    {
        // One stall, painted in order of depth: two posts, the counter, the goods on it, the post
        // at the near corner, and last the cloth over everything.
        static Drawing Stall(Color stripes, Color wares)
        {
            Drawing Stripe(int i)
            {
                // Five strips of 4.4 run from -11 to 11, which lets the cloth overhang the posts
                // at -10 and 10 by one unit.
                var (from, to) = (i * 4.4 - 11, i * 4.4 - 6.6);
                // Line leaves the path open at the strip's front right corner, and the curve runs
                // on from there to the left corner. Its control point, 3 units lower and midway
                // along the strip, makes the scallop.
                Shape cloth =
                    $"{Line(Iso(from, 9, 17), Iso(from, -8, 24), Iso(to, -8, 24), Iso(to, 9, 17), Iso(to, 9, 15))}Q{Iso(from + 2.2, 9, 12)} {Iso(from, 9, 15)}Z";
                return Solid(cloth, i % 2 == 0 ? stripes : Cream, .7, LineOf(stripes));
            }
            Shape Post(double x, double y, double top) => Line(Iso(x, y), Iso(x, y, top));
            // The post heights follow the slope of the cloth, which falls from 24 at the back to
            // 17 at the front, so 23 and 17 end just beneath it.
            return Rod(Post(10, -7, 23) + Post(-10, 7, 17), Wood, 1.4, 1.2)
                + Block(-10, 0, 20, 7, 7, Fabric.Planks)
                + Repeat(5, i => Solid(Circle(0, 0, 2.1), Vary(wares, .2), .6).At(Iso(i * 3.8 - 7.6, 4, 8.5)))
                + Rod(Post(10, 7, 17), Wood, 1.4, 1.2)
                + Repeat(5, Stripe);
        }
        // From look 2 a third stall takes the place of the crate and barrel.
        return Lot(
            look,
            When(look == 3, Tent(Purple, flag: true).At(-26, -10))
                + Stall("#e8563e", Orange).At(look == 1 ? 8 : 10, -6, 1.25)
                + Stall(Blue, Green).At(-25, 16)
                + (look > 1 ? Stall(Gold, Red).At(28, 19) : Crate().At(30, 15) + Barrel().At(20, 20))
                + Sack().At(-2, 26)
                + CoinPile(look + 1).At(7, 29)
        );
    }

    private static Drawing Arsenal(int look)
    {
        var height = 16 + look * 5;
        // The banners hang 12.5 units to either side of the door's middle at 18, half of the 36
        // wide front.
        var gate =
            Door(18, 12, 15, "#6a7288") + Banner(5.5, 2 - height, Blue, 6, 14) + Banner(30.5, 2 - height, Blue, 6, 14);
        var armour =
            Rod("M0 0V-8M-4 1h8", Beam, 1.6, 1)
            + Cel("M-7 -19H7L4 -7H-4Z", Steel, 1.6, .8)
            + Cel("M-4 -19V-23a4 4 0 0 1 8 0V-19Z", Steel, 1.4, .8, Fill(Box(-3, -23, 6, 1.4), Ink))
            + Solid("M0 -27q3 -5 7 -1q-4 -1 -7 1Z", Red, .6);
        // The small house stands on the bastion's roof, with the bastion's height as its z, and
        // must come after it.
        return Lot(
            look,
            When(look == 3, Tower(0, 0, 8, 46, Slate, Blue, stone: Fabric.Granite.Color).At(-14, -17))
                + Bastion(-20, -16, 36, 25, height, Fabric.Granite, gate, Emblem(Blue).At(12.5, -height * .55, 1.1))
                + When(
                    look > 1,
                    House(
                        -12,
                        -11,
                        20,
                        14,
                        7,
                        Blue,
                        Fabric.Ashlar,
                        Slit(6, -1) + Slit(14, -1),
                        Drawing.Empty,
                        z: height
                    )
                )
                + SpearRack().At(36, 14)
                + armour.At(-35, 16)
                + When(look > 1, armour.At(12, 28))
        );
    }
}
