/*
 * Paints a framed little scene for each shop offer. Sprites pairs an offer's id with a size, a
 * setting and a subject; Scene turns these into a sprite that paints the setting, a sunburst, the
 * subject and some twinkles, all clipped to a rounded window. Settings are functions of size and
 * horizon, made by Outdoors, Counter and Stall, so one can serve several sizes. Subjects are drawn
 * about their point on the ground, and Scene moves them into place. Painting waits until the
 * sprite's own function is called.
 */
using static Hexhold.Art.Clutter;
using static Hexhold.Art.Nature;
using static Hexhold.Art.Wares;

namespace Hexhold.Art;

/// <summary>A little scene for every offer, by its id and in the size of its panel's window.</summary>
internal sealed class OfferPictures : IPainter
{
    /// <summary>
    /// Scene derives the window, the foot and the horizon from the size, so changing one moves the
    /// subject as well.
    /// </summary>
    private static readonly Point Small = (378, 200);
    private static readonly Point Wide = (378, 338);
    private static readonly Point Tall = (378, 400);
    private static readonly Point Big = (808, 400);
    private static readonly Point Full = (580, 728);

    private static readonly Pose Marching = new(Motion.Move, 2, false);
    private static readonly Pose Flying = new(Motion.Move, 1, false);

    /// <summary>
    /// Holds a function and no finished picture, so clouds, peaks and grass are scattered anew for
    /// each scene that uses it.
    /// </summary>
    private static readonly Setting Noon = Outdoors(Vertical("#3f86d0", "#9cd4ee", "#fdeec0"), Grass);
    private static readonly Setting Sunset = Outdoors(Vertical("#5a3470", "#e0605a", "#ffc878"), "#a8a848");
    private static readonly Setting Night = Outdoors(Vertical("#1e2250", "#4a3a8a", "#58b0a0"), "#48786a");

    /// <summary>Paints all that lies behind the subject, given the picture's size and the height of the ground's edge.</summary>
    private delegate Drawing Setting(Point size, double horizon);

    /// <summary>
    /// The id becomes part of the sprite's name, so it has to match the offer. Kits adds 1 to 3 to
    /// its first id: 100 gives 101, 102 and 103, and 100 itself is not used.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            Scene(1, Tall, Noon, () => Company(3.7)),
            Scene(2, Tall, Sunset, Volley),
            Scene(
                3,
                Tall,
                Noon,
                () =>
                    Stand((Egg("#8fd4f4") + Nest()).Scaled(1.5), -80, 10)
                    + Shadow(10, 0, 90, 16)
                    + Beasts.Dragon(Flying, Blue).At(6, -150, 2.2)
            ),
            Scene(4, Tall, Stall(Red), () => Stand(OpenChest(Beam, Arms()).Scaled(3.7))),
            Scene(5, Big, Noon, () => Caravan(Cream, LogPile(3).Scaled(1.3), Blue)),
            Scene(6, Big, Sunset, () => Caravan(Purple, BlockPile(3, Fabric.Brick.Color).Scaled(1.2), Purple)),
            Scene(7, Wide, Stall(Green), () => Stand(OpenChest(Wood, Tools()).Scaled(3.1))),
            Scene(
                8,
                Wide,
                Stall(Navy),
                () =>
                    Stand(Barrel().Scaled(11), 110, -14)
                    + Stand(Symbols.Anvil().At(0, -23).Scaled(3.4), -20, -8)
                    + Stand(OrePile(3, "#7f8498").Scaled(5), -100, 22)
                    + Stand(Sack("#c98a4e").Scaled(8), 80, 26)
            ),
            Scene(9, Full, Stall(Purple), MastersRack),
            Scene(
                10,
                Tall,
                Stall(Blue),
                () =>
                    Stand(Gift(Red).Scaled(3.7), 0, -6)
                    + Gems((-110, 0), (112, 4), (66, 22))
                    + Stand(CoinPile(5).Scaled(5), -60, 30)
            ),
            Scene(11, Tall, Noon, () => Stand(Booth().Scaled(3.2), 0, 10) + Gems((-140, 10), (140, 16))),
            Scene(
                12,
                Small,
                Counter(Water),
                () => Stand(CoinPile(6).Scaled(6.5), -30, -14) + Stand(CoinPile(3).Scaled(6.5), 30, -12) + Spill(70)
            ),
            Scene(
                13,
                Small,
                Counter(Green),
                () => Stand(Purse(Leather).Scaled(2.5), 0, -14) + Stand(CoinPile(5).Scaled(5), 90, -16) + Spill(110)
            ),
            Scene(
                14,
                Small,
                Counter(Purple),
                () =>
                    Stand((Barrel().Scaled(6.6, 4.4) + GoldHeap(25).At(0, -44)).Scaled(2.2), 0, -16)
                    + Stand(GoldHeap(22).Scaled(2), -100, -16)
                    + Spill(130)
            ),
            Scene(
                15,
                Small,
                Counter(Red),
                () =>
                    Stand(GoldHeap(30).Scaled(2), -105, -16)
                    + Stand(GoldHeap(26).Scaled(2), 110, -16)
                    + Stand(OpenChest(Beam, GoldHeap(29)).Scaled(2.1), 0, -14)
            ),
            .. Kits(100, Noon, HeroFigures.Warrior, WarriorGear.Sword),
            .. Kits(110, Sunset, HeroFigures.Archer, ArcherGear.Quiver),
            .. Kits(120, Night, HeroFigures.Necromancer, NecromancerGear.Ward),
            Scene(201, Full, Sunset, DragonsNest),
            Scene(202, Full, Noon, Masons),
            Scene(
                203,
                Full,
                Noon,
                () => Stand(Tent(Orange, flag: true).Scaled(7), 90, -190) + Company(5.6) + Campfire().At(-210, 30, 5)
            ),
            Scene(204, Full, Stall(Blue), Armoury),
        ];

    /// <summary>
    /// The tier sets the hero's dress, the chest's colour and the piece of gear together. The piece
    /// is placed in the chest's units and scaled with it, while the hero is scaled alone.
    /// </summary>
    private static IEnumerable<SpriteArt> Kits(
        int firstId,
        Setting setting,
        HeroFigures.Figure hero,
        Func<int, Drawing> piece
    ) =>
        Enumerable
            .Range(1, 3)
            .Select(tier =>
                Scene(
                    firstId + tier,
                    Full,
                    setting,
                    () =>
                        hero.Dressed(tier).At(-50, -10, 1.2)
                        + Stand(
                            OpenChest(Gear.ByTier(tier, Wood, Blue, Purple), GoldHeap(27) + piece(tier).At(4, -24, .8))
                                .Scaled(2.7),
                            170,
                            26
                        )
                )
            );

    /// <summary>The subject is drawn about the point where it meets the ground.</summary>
    private static SpriteArt Scene(int id, Point size, Setting setting, Func<Drawing> subject)
    {
        // Set in by 2, half the frame's line of 4, so that the line ends exactly at the sprite's
        // edge.
        var window = Box(2, 2, size.X - 4, size.Y - 4, 16);
        // For a Tall scene the foot is at (189, 336), below the horizon at 248, so the subject
        // stands in front of the ground's far edge.
        Point foot = (size.X / 2, size.Y * .84);
        Drawing Picture() =>
            setting(size, size.Y * .62)
            + Fill(
                Star(foot.X, size.Y * .5, size.Y * .9, size.Y * .14, 14),
                Radial(Alpha(Sunlight, .6), Alpha(Sunlight, 0))
            )
            + subject().At(foot)
            + Repeat(5, i => Gear.Twinkle(size.X * (.12 + i * .19), size.Y * Between(.24, .5), Between(6, 12)));
        return new(
            $"shop/offer_{id}",
            Frame.FromCorner(size.X, size.Y),
            () => Clip(window, Picture()) + Stroke(window, Beam, 4)
        );
    }

    /// <summary>
    /// The layers go from far to near, and the mountains take more of the sky's tint than the
    /// pines, which sets them back. The ground overshoots the picture by 40 at the sides and bottom
    /// to keep its outline out of the window, and the sky runs 10 below the horizon to leave no
    /// gap. A width of 378 gives 3 + 2 = 5 mountains, from x -30 to 450.
    /// </summary>
    private static Setting Outdoors(Paint sky, Color turf) =>
        (size, horizon) =>
            Fill(Box(0, 0, size.X, horizon + 10), sky)
            + Repeat(
                3,
                i => Fill(Puff(0, 0, 56, 16, 9), White, .4).At(size.X * (.1 + i * .4), horizon * Between(.15, .5))
            )
            + Repeat(
                    (int)(size.X / 120) + 2,
                    i => Mountain(Between(50, 64), Between(56, 84)).At(i * 120 - 30, horizon, 1.4)
                )
                .Tinted(sky.Base, .5)
            + Cel(
                $"M-40 {horizon}Q{size.X / 2} {horizon - 34} {size.X + 40} {horizon}V{size.Y + 40}H-40Z",
                turf,
                8,
                1.5,
                Repeat(40, _ => Tuft(Shade(turf)).At(Between(0, size.X), Between(horizon, size.Y), 2))
            )
            + AtEach(
                [(10, horizon + 16), (54, horizon + 4), (size.X - 16, horizon + 14)],
                () => Pine(Pick(Needles)).Scaled(2).Tinted(sky.Base, .2)
            );

    /// <summary>
    /// The board's lines sit at 3, 8, 15 and 24 parts of 28 of the way down, so the gaps widen
    /// towards the viewer. The product starts with a double, so dividing by 28 drops no fraction.
    /// </summary>
    private static Setting Counter(Color cloth) =>
        (size, horizon) =>
            Fill(Box(0, 0, size.X, size.Y), Radial(Light(cloth, .25), Shade(cloth, .55)))
            + Repeat((int)(size.X / 42) + 1, i => Fill(Box(i * 42, 0, 16, horizon), Dusk, .1))
            + Solid(Box(-4, horizon, size.X + 8, size.Y), Vertical(Shade(Wood), Light(Wood, .2), Wood), 2)
            + Repeat(
                4,
                i => Stroke($"M0 {horizon + (size.Y - horizon) * (i + 1) * (i + 3) / 28}H{size.X}", Beam, 1.4, .5)
            );

    /// <summary>
    /// Seven stripes, each a seventh of the width, span the picture; the awning comes second
    /// because it hangs in front of the wall.
    /// </summary>
    private static Setting Stall(Color cloth) =>
        (size, horizon) => Counter(cloth)(size, horizon) + Awning(7, size.X / 7, size.X / 6.4, cloth);

    /// <summary>A thing with its outline and its shadow.</summary>
    private static Drawing Stand(Drawing thing, double x = 0, double y = 0) =>
        (Shadow(12, 0, 80, 14, .3) + thing.Inked(2.6)).At(x, y);

    private static Drawing Gems(params Point[] places) =>
        AtEach(places, () => Symbols.Crystal().Inked(2).At(0, -20, 1.3, Between(-22, 22)));

    /// <summary>
    /// The scenes add this last, so that the coins lie over the things already standing there.
    /// </summary>
    private static Drawing Spill(double reach) =>
        Repeat(7, _ => LyingCoin().At(Between(-reach, reach), Between(-22, -8), 2.6));

    /// <summary>
    /// The men are listed from the farthest to the nearest, the order they have to be painted in.
    /// Offsets grow with the size, so the group keeps its shape: at 3.7 the first stands at (-92.5,
    /// -25.9). Different frames keep them out of step.
    /// </summary>
    private static Drawing Company(double size) =>
        Each<(double X, double Y, int Frame)>(
            [(-25, -7, 5), (27, -5, 0), (0, 4, 2)],
            man =>
                (Shadow(2, 0, 12, 4) + Soldiers.Mercenary(new Pose(Motion.Move, man.Frame, false), Blue)).At(
                    man.X * size,
                    man.Y * size,
                    size
                )
        );

    /// <summary>
    /// The whole-number division matters: i / 3 is the row and i % 3 the column. Arrow 4 is the
    /// middle one, at x 95 - 70 + 18 = 43 and y -218, give or take 14.
    /// </summary>
    private static Drawing Volley() =>
        Repeat(
            9,
            i =>
                Gear.Arrow(Blue)
                    .Inked(1)
                    .At(i % 3 * 95 - 70 + i / 3 * 18, -280 + i / 3 * 62 + Between(-14, 14), 1.3, 62)
        )
        + Stand(Target().Scaled(7), 100, 10)
        + (Shadow(2, 0, 12, 4) + Soldiers.Archer(Marching, Blue)).At(-85, 24, 4.2);

    /// <summary>
    /// Places are in the chest's own units, with negative y rising out of it; the caller scales
    /// contents and chest together.
    /// </summary>
    private static Drawing Arms() =>
        WarriorGear.Sword(2).At(22, -18, .6) + Troops.Volley().At(-20, -16, .55) + Troops.DragonHead().At(0, -11, .56);

    private static Drawing Tools() =>
        Symbols.Hammer().At(18, -18, .75) + Symbols.Cog().At(-13, -11, .62) + Symbols.Cog().At(5, -3, .4, 20);

    /// <summary>
    /// The load is placed in the cart's units and enlarged 4.3 times with it, so a load that is
    /// already scaled grows twice.
    /// </summary>
    private static Drawing Caravan(Color canvas, Drawing load, Color side) =>
        Settlements.Castle(2, side).At(270, -96, 1.4)
        + Fill("M-420 40Q-100 -50 260 -80Q120 -30 420 70H-420Z", Dirt, .9)
        + Shadow(0, 4, 250, 22)
        + Cart(canvas, load).Inked(.7).At(-70, 8, 4.3)
        + Stand(Sheep().Scaled(5), -330, 30);

    private static Drawing MastersRack() =>
        Stand(Rod("M0 0V-330M-110 -270H110", Wood, 18) + Solid(Box(-70, -14, 140, 20, 6), Beam, 2), 0, -50)
        + WarriorGear.Armour(2).Inked(1).At(0, -260, 4.4)
        + WarriorGear.Helmet(2).Inked(1).At(0, -420, 2.8)
        + WarriorGear.Shield(2).Inked(1).At(-165, -60, 3.5, -10)
        + WarriorGear.Sword(2).Inked(1).At(180, -130, 4.2, -24)
        + Stand(Symbols.Anvil().At(0, -23).Scaled(3), 60, 50);

    private static Drawing Armoury() =>
        Gear.Paired(WarriorGear.Sword(3).Inked(1).At(70, -360, 4))
        + WarriorGear.Shield(3).Inked(1).At(0, -340, 3.8)
        + Stand(Crate(10).Scaled(7), 150, -110)
        + Stand(
            OpenChest(Blue, WarriorGear.Helmet(2).At(12, -13, .55) + Symbols.Cog().At(-14, -6, .5)).Scaled(3.6),
            -70,
            -20
        )
        + Stand(IngotPile(3, Steel).Scaled(7), 150, 20);

    /// <summary>
    /// The eggs come before the nest, which hides their lower ends.
    /// </summary>
    private static Drawing DragonsNest() =>
        Beasts.Dragon(Flying, Blue).At(-30, -420, 2.7)
        + Beasts.Dragon(new Pose(Motion.Move, 4, false), Blue).Flipped().At(130, -250, 1.6)
        + Stand((Egg("#8fd4f4").At(-17, -4, 1, -12) + Egg("#ffd8a0").At(16, -3, .9, 14) + Nest()).Scaled(4.6), 0, -24);

    /// <summary>
    /// The crane's rope ends 5 above the load's origin: at height 44 the crate stands at y -33 and
    /// the rope stops at -38. A load much lower than 5 would hang clear of the rope.
    /// </summary>
    private static Drawing Masons() =>
        Settlements.Castle(3, Blue).At(30, -190, 3.2)
        + Stand(Crane(44, Crate()).Scaled(5), -190, -70)
        + Stand(BoardPile(4).Scaled(6), 160, -20)
        + Stand(BlockPile(3, Stone).Scaled(6), -10, -20)
        + Stand(BlockPile(3, Fabric.Brick.Color).Scaled(6), -160, 30);
}
