/*
 * Paints farm, sawmill, hunter's hut, quarry and three kinds of mine, with more and larger parts
 * as look rises. Sprites hands Growing a build type and a function from look to Drawing, and the
 * mines share one such function through lambdas that add their colours and vein. Inside, look is
 * tested against 1, 2 and 3, or multiplied into sizes. Parts are joined with + in painting order,
 * so a later term covers an earlier one and moving a term changes what stands in front. No state
 * is kept between drawings.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.Architecture;
using static Hexhold.Art.Clutter;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>The buildings that take raw goods from the land.</summary>
internal sealed class Extractors : IPainter
{
    public static readonly Color IronOre = "#6f7488";
    public static readonly Color Mithril = "#62d8f0";
    public static readonly Color QuarryStone = "#cfcac4";

    /// <summary>
    /// Passed to the yard and to both mountains of a mine, so the rock and the ground around it
    /// share a colour.
    /// </summary>
    private static readonly Color Gravel = "#cdb48c";

    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Growing(BuildType.WindMill, Farm),
            .. Growing(BuildType.Sawmill, Sawmill),
            .. Growing(BuildType.HutHunter, HuntersHut),
            .. Growing(BuildType.MineStone, Quarry),
            .. Growing(
                BuildType.MineIron,
                look => Mine(look, "#b07a62", IronOre, () => OrePile(2, IronOre).Scaled(.7))
            ),
            .. Growing(
                BuildType.MineGold,
                look => Mine(look, "#dcae74", Gold, () => Solid(Star(0, -3, 4, 2.8, 3), Gold, .7))
            ),
            .. Growing(
                BuildType.MineMithril,
                look => Mine(look, "#8c98bc", Mithril, () => Nature.Crystals(Mithril).Scaled(.7))
            ),
        ];

    public static Drawing Farm(int look)
    {
        // At look 3 the mill stands on a stone base 9 high and is lifted by the same 9; change
        // both together or it floats or sinks. Look 1 shrinks the whole mill to .88.
        var mill =
            When(look == 3, Vat(18, 9, Stone, topRadius: 17))
            + Windmill(ByLook(look, Thatch, Tile, Blue), 22 + look * 5).At(0, look == 3 ? -9 : 0, look == 1 ? .88 : 1);
        var barn = When(look > 1, House(-9, -8, 18, 16, 12, look == 2 ? Thatch : Tile, Fabric.Planks).At(-25, -14));
        // The fence follows the field's size: it runs 6 in front of the field's near edge and 2
        // past either side. At look 1 the field covers x -18 to 16 and y 6 to 22, so the fence
        // goes from -20 to 18 at y 28.
        return Lot(look, barn + mill.At(20, -7))
            + Field(-18, 6, 28 + look * 6, 12 + look * 4)
            + (Haystack().At(41, 11) + When(look > 1, Haystack().At(31, 20, .8) + Sack().At(10, 3))).Inked(1)
            + Fence(Iso(-20, 24 + look * 4), Iso(12 + look * 6, 24 + look * 4));
    }

    /// <summary>A pelt stretched in a frame.</summary>
    public static Drawing HideRack(Color fur) =>
        Rod("M-8 0V-19M8 4V-15M-10 -18L10 -13", Wood, 1.4, 1.2)
        + OnLeftWall(
                Cel("M-6 -14Q-3 -12 0 -15Q3 -12 6 -14Q3 -8 6 -2Q3 -4 0 -1Q-3 -4 -6 -2Q-3 -8 -6 -14Z", fur, 1.4, .8),
                0,
                0
            )
            .At(0, 1);

    public static Drawing Sawmill(int look)
    {
        var bay = Fill(Box(5, -12, 22, 12), Gloom) + Stroke("M16 0v-12", Wood, 2);
        // Look 1 is a shed with logs under its roof; later looks are a plank house 18 or 22 high
        // that takes the dark bay as a fitting, with a chimney only at look 3.
        var building =
            look == 1
                ? Shed(-20, -16, 28, 16, 17, Shingle, LogPile(2).At(2, -5))
                : House(-22, -20, 32, 20, 10 + look * 4, Shingle, Fabric.Planks, bay, chimney: look == 3);
        // Teeth and hub share the centre (15, -7), so they have to move together.
        var blade = Solid(Star(15, -7, 9.5, 7.3, 14), "#e6edf3", .8) + Solid(Circle(15, -7, 2), "#7e8a9c", .6);
        // The blade stands at y 11, between the bench that starts at y 8 and a strip of the same
        // height that starts at y 11.5. The strip is painted last and hides the blade's lower
        // part, so the saw seems to rise from a slot.
        var bench =
            Block(-10, 8, 30, 6, 5, Fabric.Planks)
            + OnLeftWall(blade, -10, 11)
            + Block(-10, 11.5, 30, 3, 5, Fabric.Planks);
        // The crane comes first so that the building covers its foot. The front log pile grows
        // from 2 to 4 with look, and the stump of look 1 gives way to a second pile in nearly the
        // same place.
        return Lot(
            look,
            When(look == 3, Crane(46, Log().At(-8, 6)).Flipped().At(28, -6, .9))
                + building
                + Fill(Blob(-12, 23, 14, 5), "#fbe8b5")
                + bench
                + LogPile(look + 1).At(31, 17)
                + When(look > 1, LogPile(2).At(-40, 13))
                + When(look == 1, Nature.Stump().At(-33, 13))
        );
    }

    private static Drawing HuntersHut(int look)
    {
        // Drawn about x 0 with the skull at the origin, so one wall position places the whole
        // trophy.
        var antlers =
            Rod("M-1 0Q-7 -2 -8 -9M-5 -2l-5 -1M-7 -5l3 -4M1 0Q7 -2 8 -9M5 -2l5 -1M7 -5l-3 -4", Cream, 1.2, 1.1)
            + Solid(Oval(0, 1, 2, 3), Cream, .6);
        // Width comes out odd (21, 25, 29), which is why it is halved with 2.0 below: integer
        // division would put the cabin and its door half a unit off centre.
        var (width, height) = (17 + look * 4, 10 + look * 3);
        var cabin = House(
            -width / 2.0,
            -14,
            width,
            18 + look * 3,
            height,
            "#6f9a44",
            Fabric.Logs,
            Door(width / 2.0, 7, 10),
            gableLeft: true,
            chimney: look > 1
        );
        var pines = Nature.Pine(Nature.Needles[0]).At(-33, -8, .9) + Nature.Pine(Nature.Needles[1]).At(38, -4, .8);
        // The pines are added before the inked group, so they stay behind the cabin and outside
        // its outline. The antlers hang at y 6 + look * 3, which is 2 in front of the cabin's near
        // wall at 4 + look * 3, and so follow the wall as the cabin deepens.
        return Lot(look, Drawing.Empty, "#c4ac70")
            + pines
            + (
                When(look == 3, House(-8, -8, 16, 16, 12, "#6f9a44", Fabric.Logs, Window(8, -4)).At(27, 4))
                + cabin
                + OnLeftWall(antlers, 0, 6 + look * 3, height + 2)
                + HideRack("#b9773e").At(-35, 14)
                + When(look > 1, HideRack("#a8a4a8").At(29, 22))
                + Campfire().At(4, 25, .75)
            ).Inked();
    }

    private static Drawing Quarry(int look)
    {
        // Draws one crack for each full 9 units of wall width, starting at the top and running
        // down half to all of the height. A wall 25 wide gets two, at x 3 to 8 and 12 to 17; one
        // narrower than 9 gets none.
        var rock = new Fabric(
            "#d6cabb",
            (color, w, h, _) =>
                Repeat(
                    (int)(w / 9),
                    i => Stroke($"M{i * 9 + Between(3, 8)} {-h}v{h * Between(.5, 1)}", Shade(color, .4), .7)
                )
        );
        Color turf = "#a4c05a";
        // The blocks share edges on the ground plan and are listed so that nearer, lower steps
        // cover the feet of the higher ones. Only the four turfed blocks at the rim grow with
        // look. The bushes sit 1 below the tops of their blocks, so their heights repeat the same
        // formulas and must change with them.
        var terraces =
            Block(-30, -30, 25, 13, 25 + look * 3, rock, top: turf)
            + Block(-5, -30, 21, 13, 19 + look * 2, rock, top: turf)
            + Block(-30, -17, 13, 15, 21 + look * 3, rock, top: turf)
            + Block(-30, -2, 13, 17, 17 + look * 2, rock, top: turf)
            + Nature.Bush(Nature.Leaves[0]).At(Iso(-20, -23, 24 + look * 3), .9)
            + Nature.Bush(Nature.Leaves[1]).At(Iso(8, -23, 18 + look * 2), .6)
            + Block(16, -30, 10, 15, 13, rock)
            + Block(-17, -17, 28, 9, 15, rock)
            + Block(-17, -8, 9, 20, 15, rock)
            + Block(-30, 15, 15, 9, 11, rock)
            + Block(-8, -8, 12, 11, 7, rock);
        var pick = Rod("M0 0L6 -14", Wood, 1.4, 1.2) + Solid("M-1 -16Q7 -18 12 -10Q6 -14 -1 -16Z", Steel);
        return Lot(
            look,
            terraces.At(0, 4, .86)
                + Ladder(21).At(-23, 12, .75)
                + When(look > 1, Crane(30 + look * 6, BlockPile(1, QuarryStone)).At(42, 10))
                + BlockPile(look + 1, QuarryStone).At(20, 22)
                + pick.At(-6, 24)
                + When(look == 3, Shed(-7, -6, 14, 12, 11, Slate, BlockPile(2, QuarryStone)).At(-33, 23)),
            "#d4c8b0"
        );
    }

    /// <summary>
    /// The ore colour fills both the cart and the pile, while vein draws what shows in the rock, so
    /// a new kind of mine needs only a new call.
    /// </summary>
    private static Drawing Mine(int look, Color rock, Color ore, Func<Drawing> vein)
    {
        // The sleepers widen towards the viewer along with the rails: the first spans -7 to 7, the
        // fifth -10.2 to 10.2, each centred on x 0. The lamp's glow has the same centre as its
        // box, (-17, -13).
        var adit =
            Solid("M-13 0V-19L0 -23L13 -19V0Z", Vertical("#1d1424", "#46303a"))
            + Rod("M-13 1V-20M13 1V-20", look == 3 ? Stone : Wood, 3.6)
            + Rod("M-17 -21H17", Light(look == 3 ? Stone : Wood, .15), 4)
            + Rod("M-12 -13l6 -6M12 -13l-6 -6", Wood, 1.8)
            + Repeat(5, i => Rod($"M{-7 - i * .8} {i * 4.5}h{14 + i * 1.6}", Beam, 1.6, .8))
            + Rod("M-4 -3L-7 21M4 -3L7 21", Steel, 1, 1)
            + Glow(-17, -13, 9, 9, "#ffd968", .9)
            + Solid(Box(-19, -16, 4, 6, 1), "#ffe68a", .8);
        // The ore is painted first, so the cart's side hides the bottom of the heap and it looks
        // loaded.
        var cart =
            OrePile(3, ore).At(0, -8, .9)
            + Solid("M-9 -11H9L7 -2H-7Z", Cylinder("#7f8798"))
            + Stroke("M-9 -11H9", "#c9d2de", 1.2)
            + Solid(Circle(-4.5, -1, 2.5) + Circle(4.5, -1, 2.5), "#4a4252");
        // The rope hangs at x 8, the wheel's radius, so it leaves the rim; a wheel of another size
        // needs the rope moved.
        var headframe =
            Rod("M-10 0L-2 -40M10 0L2 -40M-8 -12H8M-5 -26H5M-8 -12L5 -26", Wood, 2)
            + Wheel(8).At(0, -42)
            + Stroke("M8 -42V-4", Beam, .8);
        // The veins go on after both mountains, to lie on the rock, and before the adit, which
        // covers any that reach it.
        return Yard(42 + look * 3, 22, Gravel).At(0, 8)
            + Nature.Mountain(27, 32 + look * 4, false, rock, Gravel).At(23, -3)
            + Nature.Mountain(44, 48 + look * 6, false, rock, Gravel).At(-6, 2)
            + AtEach([(-14, -24), (14, -8), (4, -30), (-33, 0)], vein)
            + adit.At(-8, 12)
            + (
                When(look > 1, headframe.At(36, 12))
                + cart.At(16, 29)
                + When(look > 1, OrePile(3, ore).At(37, 24))
                + When(look == 3, House(-8, -7, 16, 14, 12, Slate, Fabric.Planks).At(-39, 20))
            ).Inked(1.2);
    }
}
