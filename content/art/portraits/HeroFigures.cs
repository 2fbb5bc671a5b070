/*
 * Composes three heroes whose parts change with the tier of equipment. Each Figure holds four
 * functions from tier to drawing. Sprites turns them into separate images in one common frame, so
 * that layers of different tiers can be stacked, while Dressed stacks all four at one tier for use
 * inside a larger picture. Bodies, offhands and weapons are placed upwards from the ground at y 0,
 * but heads are drawn around the eyes and lifted by Figure.Layers. The hand that grips the weapon
 * belongs to the weapon layer, through Holding, and not to the body.
 */
using static Hexhold.Art.Faces;
using static Hexhold.Art.Gear;

namespace Hexhold.Art;

/// <summary>
/// The heroes at full length, for the equipment screen and the story's pictures. A figure stands on the origin and is
/// four layers (body, head, offhand, weapon), each drawn for a tier of equipment, where 0 is none.
/// </summary>
internal sealed class HeroFigures : IPainter
{
    /// <summary>
    /// The height to which Figure.Layers lifts a head, whose origin is between the eyes.
    /// WarriorHead, ArcherHead and NecromancerHead give it unlifted when called directly.
    /// </summary>
    private const double EyeLevel = -304;

    /// <summary>
    /// Shared by all layers of the heroes, so an image of one layer lines up with the others
    /// without offsets.
    /// </summary>
    private static readonly Frame Room = Frame.Standing(400, 440, 20);
    /// <summary>
    /// The weapon layers put the centre of the fist here, where the arm drawn by each body ends.
    /// Moving it means changing the sleeves and cuffs of all three bodies too.
    /// </summary>
    private static readonly Point WeaponHand = (-112, -186);
    private static readonly Color Auburn = "#b5522a";
    private static readonly Color Pallor = "#d9d2e0";

    /// <summary>
    /// The shield is a plain argument of When, so it is built even at tier 0 and then left out;
    /// Max(1, tier) keeps Shield from being asked for tier 0. The sword is turned and shifted until
    /// its grip meets the origin, where Holding puts the fist, and only then moved to the hand.
    /// Tier 0 still needs a weapon, since the hand is drawn with it.
    /// </summary>
    public static readonly Figure Warrior = new(
        WarriorBody,
        WarriorHead,
        tier => When(tier > 0, WarriorGear.Shield(Max(1, tier)).At(84, -160, 2.4, 7)),
        tier =>
            Holding(tier == 0 ? PracticeSword() : WarriorGear.Sword(tier).Turned(-45).At(0, -62, 3.3), Leather)
                .At(WeaponHand, 1, -5)
    );

    /// <summary>
    /// The bow is turned before it is stretched, because scaling width and height unequally first
    /// would skew it after the turn. The negative width also mirrors it. The fist is .8 of the
    /// warrior's.
    /// </summary>
    public static readonly Figure Archer = new(
        ArcherBody,
        ArcherHead,
        tier => When(tier > 0, ArcherGear.Quiver(Max(1, tier)).At(66, -138, 1.9, -14)),
        tier =>
            Holding(
                    tier == 0
                        ? SaplingBow()
                        : ArcherGear.Bow(tier, nocked: false).Turned(45).Scaled(-3.2, 4.2).At(30, 0),
                    Skin,
                    .8
                )
                .At(WeaponHand)
    );

    /// <summary>
    /// The lower shaft is separate from the staff's upper part. From the hand at y -186 it runs 178
    /// down and ends at y -8, just above the ground. ByTier lists values for tiers 1 to 3, so Max
    /// lets tier 0 take the first, and the plain upper shaft and knob of tier 0 use that same
    /// brown.
    /// </summary>
    public static readonly Figure Necromancer = new(
        NecromancerBody,
        NecromancerHead,
        tier => When(tier > 0, NecromancerGear.Ward(Max(1, tier)).At(84, -166, 2, 7)),
        tier =>
            Holding(
                    Rod("M0 0V178", ByTier(Max(1, tier), "#8a6448", Beam, NecromancerGear.Night), 12, 4)
                        + (
                            tier == 0
                                ? Rod("M0 0V-96", "#8a6448", 12, 4) + Cel(Circle(0, -100, 12), "#8a6448", 3, 2)
                                : NecromancerGear.Staff(tier).At(2, -2).Turned(-38).At(0, -76, 3)
                        ),
                    Pallor,
                    .85
                )
                .At(WeaponHand)
    );

    /// <summary>
    /// Four layers at four tiers make 16 images for each hero, so with the stage there are 49.
    /// </summary>
    public IEnumerable<SpriteArt> Sprites() =>
        [
            .. Layers("warrior", Warrior),
            .. Layers("archer", Archer),
            .. Layers("necromancer", Necromancer),
            new("heroes/stage", Frame.FromCorner(496, 420), Stage, 1.5) { KeepsMargins = true },
        ];

    /// <summary>
    /// The grip runs from y -20 to 22, around the origin, so the fist from Holding covers its
    /// middle.
    /// </summary>
    private static Drawing PracticeSword() =>
        Rod("M0 -20V22", Beam, 10, 4)
        + Cel("M-10 -22V-112Q0 -134 10 -112V-22Z", Wood, 4, 2, Stroke("M-2 -34V-104", Beam, 1.2, .6))
        + Rod("M-22 -23H22", Beam, 9, 4);

    /// <summary>
    /// The control point at x -36 pulls the middle of the stave to x 0, so it passes through the
    /// fist at the origin while the string stays at x 36.
    /// </summary>
    private static Drawing SaplingBow() =>
        Stroke("M36 -78V78", Cream, 2.4, .99) + Rod("M36 -80Q-36 0 36 80", "#b9c46a", 7, 4);

    /// <summary>
    /// Plume and wings come before the face and so lie behind it, while helmet and nose guard come
    /// after. Tier 0 is not bare-headed but has a steel helmet with plume and gem. Tiers 1 and 2
    /// have a nose guard in place of the gem, and the last case takes 3 and anything else.
    /// </summary>
    public static Drawing WarriorHead(int tier)
    {
        var face = Man(Ginger, frown: 5) + Beard(Ginger);
        var gem = Solid(Star(0, -28, 8, 5.6, 2), Vertical("#b8f4ff", "#1f8fd8"), 1.4);
        return tier switch
        {
            0 => Plume(Blue) + face + Helm(Steel, Gold) + gem,
            1 => face + Helm(Metal(1), Leather) + Cel("M-4 -22H4V8H-4Z", Metal(1), 2),
            2 => Plume(Red) + face + Helm(Metal(2), Steel) + Cel("M-4 -22H4V8H-4Z", Steel, 2),
            _ => Paired(Wing(White).At(-34, -30, 2.3)) + face + Helm(Metal(3), Gold) + gem,
        };
    }

    public static Drawing ArcherHead(int tier)
    {
        var face =
            Woman(Auburn, "#3f9a5a")
            + Paired(Fill(Circle(-19, 11, .9) + Circle(-14, 13, .9) + Circle(-23, 14, .9), Auburn))
            + Fringe(Auburn);
        var cap =
            Feather(Red).At(-30, -56, 1.7, -38)
            + Form("M-38 -26Q-24 -66 4 -68Q28 -52 40 -28Z", "#7c9a44")
            + Form("M-46 -36Q0 -30 54 -26Q8 -12 -40 -18Z", "#5f7a38", 3);
        // The switch binds more tightly than +, so the braid is added at every tier and lies over
        // the hoods. The cap is built each time but used only at tier 1.
        return tier switch
            {
                0 => face + Stroke("M-34 -24Q0 -38 34 -24", Blue, 5),
                1 => face + cap,
                2 => face + Hood(ArcherGear.Woodland, "#b9e070"),
                _ => Paired(Feather(Gold).At(-44, -36, 1.6, -30))
                    + face
                    + Hood("#f2ead6", Gold)
                    + Form("M-13 -46Q0 -52 13 -46Q8 -30 0 -20Q-8 -30 -13 -46Z", Gold, 3),
            } + Braid(Auburn, Blue);
    }

    /// <summary>
    /// The hood is painted before the beard, so the beard falls over its lower rim, with its tip at
    /// 78 * .86 + 3, about y 70. The crown's height grows with the square of the tier: 5, 20 and
    /// 45. At tier 0 the crown is built and then left out, which is why ByTier is given at least 1.
    /// </summary>
    public static Drawing NecromancerHead(int tier) =>
        Man(Silver, "#2fd070", Pallor, frown: 16)
        + Paired(Glow(-14.5, 0, 11, 9, Ghostlight, .45))
        + Hood("#4a3a66", "#8a6ac0")
        + Beard(Silver, 78).At(0, 3, .86)
        + When(
            tier > 0,
            Crown(
                    ByTier<Color>(Max(1, tier), "#8a8c9c", "#dfe6f4", "#5a4c88"),
                    tier == 2 ? Blue : Ghostlight,
                    tier * tier * 5
                )
                .At(0, -6)
        );

    /// <summary>
    /// The names, such as heroes/archer_head_2, contain the layer names from Figure.Layers, so
    /// renaming a layer there renames its images. Each delegate keeps its own layer and tier and
    /// draws only when called.
    /// </summary>
    private static IEnumerable<SpriteArt> Layers(string hero, Figure figure) =>
        from layer in figure.Layers
        from tier in Enumerable.Range(0, 4)
        select new SpriteArt($"heroes/{hero}_{layer.Name}_{tier}", Room, () => layer.Draw(tier).Inked(3), 1.25);

    /// <summary>
    /// The fist goes over the weapon so that the fingers close around the grip, and size scales the
    /// fist alone. The weapon must come with its grip already at the origin.
    /// </summary>
    private static Drawing Holding(Drawing weapon, Color hand, double size = 1) =>
        weapon
        + Form(
                Box(-15, -14, 31, 30, 10),
                hand,
                4,
                Stroke("M-15 -5H4M-15 2H4M-15 9H4M4 -14Q12 -2 3 0", LineOf(hand), 1.5)
            )
            .Scaled(size);

    private static Drawing Cape(Color cloth, Color trim, Drawing? pattern = null)
    {
        // Has to begin with a bare point, because that point ends the curve C-86 -200 -92 -110 in
        // the outline below. With an M in front, the same text is the path of the trim, so edge
        // and trim cannot drift apart.
        const string hem = "-108 -42Q-88 -28 -66 -40Q-30 -22 0 -38Q40 -20 72 -38Q106 -26 136 -62";
        // The pattern comes first, so the dark folds shade it too.
        var folds =
            (pattern ?? Drawing.Empty)
            + Fill("M-40 -220Q-66 -120 -60 -30H66Q70 -130 40 -220Z", "#171d52", .55)
            + Fill("M76 -190Q84 -100 108 -36L90 -30Q76 -110 76 -190ZM-72 -190Q-76 -100 -88 -30H-78Z", "#171d52", .35)
            + Stroke("M" + hem, trim, 13);
        return Form($"M-46 -258C-86 -200 -92 -110 {hem}C106 -110 96 -200 46 -258Z", cloth, 6, folds);
    }

    /// <summary>
    /// Only the strap follows halfWidth, and the buckle keeps its size. The strap hangs about 5
    /// lower in the middle than at the sides.
    /// </summary>
    private static Drawing Belt(double halfWidth, Color buckle) =>
        Form($"M{-halfWidth} -176Q0 -166 {halfWidth} -176V-159Q0 -148 {-halfWidth} -159Z", Leather, 3)
        + Form(Box(-12, -174, 24, 22, 5), buckle, 3)
        + Solid(Box(-5, -168, 10, 10, 2), Beam, 1.2);

    private static Drawing WarriorBody(int tier)
    {
        // Metal is not asked for tier 0, which wears plain steel. In the switch below, the last
        // case gives gold trim to both tier 0 and tier 3.
        var metal = tier == 0 ? Steel : Metal(tier);
        var trim = tier switch
        {
            1 => Leather,
            2 => Light(Steel, .6),
            _ => Gold,
        };
        // One leg, at negative x, from which Paired makes the other. The pieces go on from the
        // trousers outwards, so later plates cover the joints of earlier ones.
        var leg =
            Form("M-48 -146H-3L-17 -80L-56 -82Z", "#5b4a58")
            + Form(
                "M-58 -84L-17 -82Q-17 -52 -27 -28H-59Q-65 -58 -58 -84Z",
                metal,
                8,
                Stroke("M-43 -72L-45 -34", White, 2.5, .7)
            )
            + Form(
                "M-59 -32H-26Q-20 -14 -22 -1Q-50 6 -84 0Q-88 -20 -59 -32Z",
                metal,
                6,
                Stroke("M-68 -27Q-52 -20 -52 3M-78 -18Q-66 -12 -67 3", LineOf(metal), 1.4)
                    + Stroke("M-86 0Q-50 6 -20 -1", Beam, 7)
            )
            + Cel("M-62 -38Q-43 -33 -24 -38V-29Q-43 -23 -62 -29Z", trim, 2)
            + Form("M-60 -92Q-40 -108 -16 -92Q-16 -74 -39 -64Q-60 -74 -60 -92Z", trim, 3)
            + Cel("M-54 -90Q-39 -101 -22 -90Q-23 -78 -39 -71Q-53 -78 -54 -90Z", metal, 4, 1.2)
            + Form(
                "M-54 -152L-10 -148L-18 -114Q-44 -106 -66 -122Z",
                metal,
                5,
                Stroke("M-18 -116Q-44 -108 -66 -124", trim, 7)
            )
            + Form("M-46 -174L-8 -168L-13 -140Q-40 -132 -60 -146Z", metal);
        var tabard = Form(
            "M-24 -168H24L28 -98L0 -76L-28 -98Z",
            Blue,
            5,
            Stroke("M-20 -166L-23 -100L0 -82L23 -100L20 -166", Gold, 3) + Fill(Star(0, -120, 14, 5, 4), "#ffe9a0")
        );
        // Rows of dots 7 apart serve as rings. Odd rows start 3.5 further right, half the gap
        // between dots, so the rings look interlocked.
        var mail = Repeat(16, row => Dashed($"M{row % 2 * 3.5 - 64} {row * 7 - 268}h130", Shade(metal, .45), 3, .1, 7));
        // Decorates the chest at every tier but 1, which shows the mail instead. Both are built
        // each time.
        var plate =
            Stroke("M-46 -226Q-46 -206 -38 -194", White, 5, .85)
            + Rod("M-54 -194Q-22 -178 0 -192Q22 -178 54 -194", trim, 3.5, 2.5)
            + Symbols.Sun(19).At(0, -215);
        // The spike of tier 3 comes before the rounded shoulder plate, which covers its foot.
        var pauldron =
            Form("M-60 -244L-100 -240Q-106 -224 -102 -212Q-80 -208 -60 -224Z", metal)
            + When(tier == 3, Form("M-92 -258L-104 -296L-70 -274Z", Gold, 3))
            + Form(
                "M-42 -268Q-74 -290 -98 -260Q-108 -246 -106 -230Q-76 -222 -48 -242Z",
                metal,
                8,
                Rod("M-106 -232Q-76 -224 -48 -244L-42 -268", trim, 12, 3)
                    + Stroke("M-92 -254Q-84 -268 -70 -270", White, 3.5, .85)
            );
        // The arms come before the breastplate, and the pauldrons come late, so the shoulder
        // joints stay hidden. The dusk fill starts at x 0 and darkens only the right half of the
        // chest. The last form is the cuff of the weapon arm and is not mirrored, because the
        // other arm ends in the leather hand drawn earlier.
        return Cape("#2858b4", Gold)
            + Paired(leg)
            + tabard
            + Rod("M-74 -236L-88 -190M74 -236L86 -180", "#6a7288", 27, 4)
            + Form(Box(72, -178, 30, 32, 11), Leather, 4)
            + Form(
                "M-54 -258Q0 -276 54 -258Q66 -210 44 -168Q0 -156 -44 -168Q-66 -210 -54 -258Z",
                metal,
                12,
                (tier == 1 ? mail : plate) + Fill("M0 -270V-160H70V-270Z", Dusk, .12)
            )
            + Belt(49, Gold)
            + Form("M-50 -272Q0 -286 50 -272Q46 -246 0 -238Q-46 -246 -50 -272Z", Blue)
            + Paired(pauldron)
            + Form("M-76 -200Q-66 -184 -80 -170Q-98 -168 -112 -176L-108 -202Q-92 -206 -76 -200Z", metal);
    }

    private static Drawing ArcherBody(int tier)
    {
        // ByTier is given Color explicitly, because from three strings the compiler would infer
        // string. Tier 0 has the same blue as the capes of the other two heroes.
        var cloak = tier == 0 ? "#2858b4" : ByTier<Color>(tier, "#a88458", "#3f8450", "#5fae40");
        // Odd rows shift by 11, half the spacing of 22. The leaves are built at every tier but
        // reach the cape only at tier 3.
        var leaves = Repeat(
            9,
            row =>
                Repeat(
                    12,
                    i =>
                        Solid("M0 -14Q13 2 0 17Q-13 2 0 -14Z", Pick<Color>("#8ed04e", "#6db33f", "#e9b230"), 1.2)
                            .At(i * 22 - 110 + row % 2 * 11, -50 - row * 24)
                )
        );
        var leg =
            Form("M-38 -150H-2L-14 -76H-42Z", "#5a6a44")
            + Form(
                "M-43 -84H-14Q-15 -50 -20 -26Q-16 -12 -17 0Q-40 5 -66 0Q-68 -16 -43 -28Z",
                Leather,
                6,
                Stroke("M-36 -66l14 7l-14 7l13 7l-13 7", "#f0dcb0", 1.8) + Stroke("M-68 0Q-40 6 -15 0", "#3d2a2c", 7)
            )
            + Form("M-47 -94H-10L-12 -74Q-28 -68 -46 -74Z", "#e2c08a", 3);
        var lacing = Stroke("M-7 -232l14 10l-14 10l14 10l-14 10", Cream, 2.2) + Rod("M-40 -256L38 -176", Beam, 8, 3);
        // The cape is narrowed to .86 but keeps its length. The circle at (44, -172) is the free
        // hand, near the belt, and the other hand is left to the weapon layer.
        return Cape(cloak, tier == 1 ? Leather : Gold, When(tier == 3, leaves)).Scaled(.86, 1)
            + Paired(leg)
            + Form("M-30 -172H30L50 -116L24 -106L14 -120L0 -102L-14 -120L-24 -106L-50 -116Z", ArcherGear.Woodland)
            + Rod("M-46 -246L-68 -198L-88 -190M46 -246L72 -204L52 -178", Plaster, 19, 4)
            + Rod("M-74 -196L-98 -188M68 -199L54 -181", Leather, 20, 4)
            + Form(Circle(44, -172, 12), Skin, 3)
            + Form("M-40 -258Q0 -272 40 -258Q48 -216 30 -168H-30Q-48 -216 -40 -258Z", "#c9a066", 9, lacing)
            + Belt(33, Gold)
            + Form(Box(-12, -280, 24, 26, 8), Shade(Skin, .15), 3)
            + Form(
                "M-22 -272Q0 -256 22 -272Q54 -266 62 -238Q30 -226 0 -246Q-30 -226 -62 -238Q-54 -266 -22 -272Z",
                Light(cloak, .1)
            )
            + Gem(0, -250, 7, Gold);
    }

    private static Drawing NecromancerBody(int tier)
    {
        // Tier 0 has its own cloth and trim, since ByTier lists values for tiers 1 to 3 only.
        var cloth = tier == 0 ? "#5c4a78" : ByTier(tier, "#857c90", NecromancerGear.Violet, "#342a58");
        var trim = tier == 0 ? Blue : ByTier(tier, Leather, Steel, Gold);
        // The three signs sit at y -120, -82 and -44, a circle between two stars. All of this is
        // passed to the robe as its detail.
        var panel =
            Solid("M-12 -250H12L26 4H-26Z", Shade(cloth, .45), 5, trim)
            + Stroke("M-74 -12Q0 8 74 -12", trim, 9)
            + Repeat(
                3,
                i => Stroke(i == 1 ? Circle(0, 0, 7) : Star(0, 0, 12, 7, 2), Ghostlight, 2.6, .9).At(0, -120 + i * 38)
            )
            + Stroke("M-36 -140Q-46 -80 -48 -24M38 -140Q48 -80 50 -24", Shade(cloth, .4), 2.4);
        // The edge from (-100, -206) to (-92, -134) is repeated in the trim stroke further down,
        // so the two must be changed together.
        Shape sleeve = "M-44 -260Q-70 -252 -78 -214L-100 -206Q-104 -170 -92 -134Q-54 -160 -40 -200Z";
        // The free hand and its flame belong to the body, so they are there at tier 0 as well, and
        // from tier 1 the ward is painted over this layer. The sleeves come after the hand. The
        // shoulder pieces appear from tier 2, in bone and then in gold.
        return Cape("#2858b4", trim)
            + Paired(Form("M-16 -14H-44Q-60 -10 -66 2H-16Z", "#3a3050", 3))
            + Form(
                "M-46 -260Q0 -276 46 -260Q52 -200 42 -166Q64 -90 72 -12Q0 6 -72 -12Q-64 -90 -42 -166Q-52 -200 -46 -260Z",
                cloth,
                11,
                panel
            )
            + Belt(44, Bone)
            + Symbols.Skull().At(0, -163, .7)
            + Form(Circle(106, -188, 13), Pallor, 3)
            + Glow(112, -218, 30, 34, Ghostlight, .8)
            + Solid(
                "M112 -202Q94 -210 106 -228Q108 -238 114 -246Q116 -232 123 -224Q128 -208 112 -202Z",
                "#b8ffdc",
                1.6,
                "#1f9a6a"
            )
            + Paired(Form(sleeve, cloth, 7, Stroke("M-100 -206Q-104 -170 -92 -134", trim, 13)))
            + When(
                tier > 1,
                Paired(
                    Form("M-36 -268Q-70 -282 -86 -238Q-60 -232 -38 -246Z", tier == 2 ? Bone : Gold)
                        + Form("M-62 -266L-80 -296L-76 -256Z", Bone, 2)
                )
            );
    }

    private static Drawing Stage()
    {
        var mountains =
            Nature.Mountain(110, 160).At(86, 318)
            + Nature.Mountain(90, 120).At(436, 318)
            + Nature.Mountain(80, 90).At(336, 324);
        // Drawn at full depth here and flattened below, when it is placed.
        var dais = Architecture.Vat(116, 24, Stone) + Stroke(Oval(0, -24, 100, 49), Shade(Stone, .25), 3);
        // Sky, faded mountains, far meadow, trees and near meadow are laid in that order, so the
        // scene deepens without any sorting. The dais is flattened to .46 of its height and set at
        // y 389, which puts the centre of its top at 389 - 24 * .46, about y 378, and the last
        // shadow lies at that height.
        return Fill(Box(0, 0, 496, 420), Vertical("#3f78c0", "#8cc4e6", "#fbe6b4"))
            + Fill(Star(248, 168, 460, 70, 14), White, .1)
            + Fill(Puff(166, 48, 30, 11, 10) + Puff(358, 124, 40, 14, 10) + Puff(366, 38, 26, 9, 10), White, .55)
            + mountains.Faded(.55)
            + Fill("M0 318Q96 284 206 312T496 298V420H0Z", "#8cba62")
            + AtEach(
                [(26, 328), (98, 324), (122, 320), (386, 326), (411, 320), (470, 324)],
                () => Nature.Pine(Pick(Nature.Needles)).Scaled(Between(.85, 1.2))
            )
            + Fill("M0 346Q166 314 306 334T496 336V420H0Z", Vertical(Grass, "#4f9444"))
            + Repeat(40, _ => Nature.Tuft("#3f7c38").At(Between(6, 490), Between(350, 416)))
            + AtEach([(100, 390), (400, 394)], () => Nature.Flowers())
            + Glow(248, 178, 170, 190, Sunlight, .55)
            + Shadow(258, 390, 150, 30)
            + dais.Scaled(1, .46).At(248, 389)
            + Shadow(256, 378, 96, 16);
    }

    /// <summary>A hero's four layers, each a function of the tier of what is worn there.</summary>
    internal sealed record Figure(
        Func<int, Drawing> Body,
        Func<int, Drawing> Head,
        Func<int, Drawing> Offhand,
        Func<int, Drawing> Weapon
    )
    {
        /// <summary>
        /// The order is the order of painting, from back to front. Only the head is moved, because
        /// the other three functions already place their drawings relative to the ground.
        /// </summary>
        public (string Name, Func<int, Drawing> Draw)[] Layers =>
            [("body", Body), ("head", tier => Head(tier).At(0, EyeLevel)), ("offhand", Offhand), ("weapon", Weapon)];

        /// <summary>
        /// Gives all four parts the same tier, and the same ink width of 3 as the separate images.
        /// The shadow is added first and stays without ink.
        /// </summary>
        public Drawing Dressed(int tier) => Shadow(10, 0, 110, 20) + Each(Layers, layer => layer.Draw(tier).Inked(3));
    }
}
