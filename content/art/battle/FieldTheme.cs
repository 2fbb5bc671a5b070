/*
 * Holds the look of each terrain: its colours and two functions that draw a random tree or a
 * random small thing. Of picks the theme for a field, and the painters of grounds and bridges take
 * their colours and plants from it. The theme properties build a new record on each access, and
 * Tree and Litter roll anew on each call, so a wood comes out mixed. The first patch colour must
 * be the light one and the second the dark one, as Grounds uses them by index.
 */
using static Hexhold.Art.Nature;

namespace Hexhold.Art;

/// <summary>The colours and plants of a kind of battlefield.</summary>
/// <param name="Patches">Lighter and darker stretches of the ground.</param>
/// <param name="Tree">One of what fills woods and the border.</param>
/// <param name="Litter">One of the small things that lie about and can be walked over.</param>
internal sealed record FieldTheme(
    Color Ground,
    Color[] Patches,
    Color Road,
    Color Rock,
    Color Water,
    Func<Drawing> Tree,
    Func<Drawing> Litter
)
{
    /// <summary>Poorer lands lay planks.</summary>
    public bool HasStoneBridges { get; init; } = true;

    /// <summary>
    /// Frost goes before terrain, so a frozen field is snowy whatever its terrain says. A new
    /// terrain needs a case here, or baking its field throws.
    /// </summary>
    public static FieldTheme Of(FieldPlan field) =>
        field.IsFrozen
            ? Snow
            : field.Terrain switch
            {
                "Meadow" => Meadow,
                "Forest" => Forest,
                "Mountain" => Highland,
                "Barren" => Barren,
                "Cemetery" => Graveyard,
                _ => throw new InvalidOperationException(
                    $"The field {field.Name} has the unknown terrain {field.Terrain}."
                ),
            };

    /// <summary>
    /// Chances in a chain apply to what the earlier ones left over: litter is a bush in 60 % of
    /// cases, flowers in 24 % (.4 * .6) and a rock in the other 16 %. Water needs its Palette
    /// prefix, because the record's own Water hides it.
    /// </summary>
    private static FieldTheme Meadow =>
        new(
            Grass,
            ["#b9d25c", "#6aa845", "#aacb52", "#74b24c"],
            Dirt,
            "#b4acb0",
            Palette.Water,
            () => Chance(.3) ? Pine(Pick(Needles)) : Oak(Pick(Chance(.14) ? AutumnLeaves : Leaves)),
            () =>
                Chance(.6) ? Bush(Pick(Leaves), Chance(.4))
                : Chance(.6) ? Flowers()
                : Nature.Rock().Scaled(.5)
        );

    /// <summary>
    /// Trees are 70 % pines, 9 % redwoods and 21 % oaks. Of the litter, stumps and toadstools get
    /// about 13 % each.
    /// </summary>
    private static FieldTheme Forest =>
        new(
            "#7fb748",
            ["#abcd56", "#5ea046", "#9cc550", "#69a848"],
            "#dab476",
            "#a4a8a4",
            "#35a4bc",
            () =>
                Chance(.7) ? Pine(Pick(Needles))
                : Chance(.3) ? Redwood(Pick(Needles))
                : Oak(Pick(Chance(.3) ? AutumnLeaves : Leaves)),
            () =>
                Chance(.45) ? Bush(Pick(Leaves), Chance(.3)).Scaled(1.2)
                : Chance(.3) ? Flowers()
                : Chance(.3) ? Nature.Rock().Scaled(.65)
                : Chance(.5) ? Stump()
                : Toadstool()
        )
        {
            HasStoneBridges = false,
        };

    /// <summary>
    /// About 23 % of the trees are in fact large rocks and 15 % small mountains, so they stand
    /// wherever trees may, the border included.
    /// </summary>
    private static FieldTheme Highland =>
        new(
            "#a2bd58",
            ["#c4d06c", "#7ea84e", "#bcc470", "#8cb050"],
            "#dfc48e",
            Crag,
            Palette.Water,
            () =>
                Chance(.62) ? Pine(Pick(Needles))
                : Chance(.6) ? Nature.Rock(Crag).Scaled(1.6)
                : Mountain(30, 46, Chance(.5)),
            () =>
                Chance(.4) ? Nature.Rock(Crag).Scaled(.55)
                : Chance(.6) ? Flowers("#c9a8f0")
                : Bush(Pick(Leaves))
        );

    /// <summary>
    /// Half of the trees are boulders, 30 % dead trees and 20 % bushes. Litter is a rock in half of
    /// the cases, cracks in the soil in 35 % and a skull in 15 %.
    /// </summary>
    private static FieldTheme Barren =>
        new(
            "#d9bb78",
            ["#ead398", "#c49e62", "#dcc482", "#bfae68"],
            "#f0dcae",
            "#c8906a",
            "#45b4b8",
            () =>
                Chance(.5) ? Nature.Rock("#c8906a").Scaled(Between(1.2, 1.9))
                : Chance(.6) ? DeadTree()
                : Bush("#a0a050").Scaled(1.5),
            () =>
                Chance(.5) ? Nature.Rock("#c8906a").Scaled(.45)
                : Chance(.7) ? Stroke("M-12 0l7 -2l4 3l8 -2M-5 -2l2 -4M-1 1l-2 4", "#9a7648", .9)
                : Costumes.Skull(default, Ink)
        )
        {
            HasStoneBridges = false,
        };

    /// <summary>
    /// Dead trees make up half, pines 40 % and oaks 10 %. Gravestones are mere litter here, so they
    /// are strewn at random and can be walked over.
    /// </summary>
    private static FieldTheme Graveyard =>
        new(
            "#718f68",
            ["#8aa070", "#52705e", "#7d8a74", "#5f8062"],
            "#aaa08c",
            "#9498a8",
            "#4a8a90",
            () =>
                Chance(.5) ? DeadTree("#54465a")
                : Chance(.8) ? Pine("#35605a")
                : Oak("#7a5a8e"),
            () =>
                Chance(.6) ? Clutter.Gravestone(Chance(.4))
                : Chance(.5) ? Toadstool()
                : Bush("#55705a")
        );

    /// <summary>
    /// Chosen by Of for frozen fields alone, never by a terrain's name.
    /// </summary>
    private static FieldTheme Snow =>
        new(
            "#e2ecf6",
            ["#ffffff", "#bfd2ea", "#f4f8ff", "#cddcec"],
            "#c4c4cc",
            "#a8b4c8",
            "#7cc8ec",
            () => Chance(.85) ? Pine(Pick(Needles), snowy: true) : Nature.Rock("#a8b4c8").Scaled(1.5),
            () => Chance(.7) ? Nature.Rock("#a8b4c8").Scaled(.5) : Crystals("#9fe2ff").Scaled(.6)
        );

    /// <summary>
    /// Stands on the origin and grows upwards, like the other plants. The curve of the cap peaks at
    /// y = -8, halfway to its control point, so the white dots near -6 lie on it.
    /// </summary>
    private static Drawing Toadstool() =>
        Rod("M0 0V-4", Cream, 2, 1)
        + Solid("M-5 -4Q0 -12 5 -4Z", Red, .7)
        + Fill(Circle(-1.4, -6, .9) + Circle(2, -5.4, .7), White);
}
