/*
 * Holds one table row per terrain and turns each row into its sprites. SpritesOf yields a picture
 * for windows, then the scenery variants, then a fringe and a soil where the terrain has them. The
 * drawing functions live in Scenery and Lairs, while Veined, Lair and Outcrop build rows or parts
 * that several terrains share. Sprite names come from the HexType member, so table and enum
 * together fix what a sprite is called.
 */
using Hexhold.WorldMap;
using static Hexhold.Art.Nature;
using static Hexhold.Art.WorldArt;

namespace Hexhold.Art;

/// <summary>For each terrain: its ground, its scenery in a few variants, what is left of that round a building, and its picture.</summary>
internal sealed class Terrains : IPainter
{
    /// <summary>
    /// The default for rows that set no count; the variant methods in Scenery tell 0, 1 and 2
    /// apart.
    /// </summary>
    private const int Variants = 3;

    /// <summary>
    /// Scenery and fringe share this frame, so that one can replace the other on a hex without
    /// shifting.
    /// </summary>
    private static readonly Frame SceneryFrame = Frame.Standing(170, 120, 56);

    /// <summary>
    /// A row without an edging gets no fringe sprite. Water sets 20 variants, of which
    /// Scenery.Waves gives something extra to three.
    /// </summary>
    private static readonly Terrain[] All =
    [
        new(HexType.Forest, "#5a9644", Scenery.Forest, () => Chance(.5) ? Pine(Pick(Needles)) : Oak(Pick(Leaves))),
        new(HexType.ForestRedWood, "#8f9444", Scenery.RedwoodForest, () => Redwood(Pick<Color>("#2f7a58", "#b8502e"))),
        new(
            HexType.Mountains,
            "#a8b060",
            v => Scenery.Highland(v, Crag, () => Pine(Pick(Needles)).Scaled(.52)),
            Outcrop(Crag)
        ),
        Veined(HexType.MountainsMithril, "#94a888", "#98a4c4", Extractors.Mithril),
        Veined(HexType.MountainsAlchemical, "#a4a078", "#b898b4", "#d070f0"),
        new(HexType.MountainsImpassable, "#8f9c60", variant => Scenery.Peaks(variant).Scaled(.92)),
        new(HexType.Grassland, Grass, Scenery.Grassland),
        new(HexType.GrasslandWeaving, "#9ccc62", Scenery.Pasture, Clutter.Sheep),
        new(HexType.GrasslandMint, "#c0cc58", Scenery.OldColumns),
        new(HexType.Ground, "#d2b872", Scenery.Barrens),
        new(HexType.Swamp, "#66864a", Scenery.Swamp),
        new(HexType.Water, Water, Scenery.Waves, VariantCount: 20),
        Lair(HexType.BossGiant, "#b4a870", Lairs.GiantsCircle),
        Lair(HexType.BossMammoth, Lairs.Snow, Lairs.MammothsGraveyard),
        Lair(HexType.BossCemetery, "#7c8470", Lairs.Cemetery),
        Lair(HexType.BossBear, "#6a9048", Lairs.BearsDen),
        Lair(HexType.BossKnight, "#9c8c74", Lairs.KnightsKeep),
        Lair(HexType.BossMagician, "#d4e8f8", Lairs.IceSpire),
    ];

    public IEnumerable<SpriteArt> Sprites() => All.SelectMany(SpritesOf);

    private static IEnumerable<SpriteArt> SpritesOf(Terrain terrain)
    {
        // Renaming an enum member renames its sprites too. ForestRedWood, for example, gives
        // world/scenery_forestredwood_0.
        var name = terrain.Type.ToString().ToLowerInvariant();
        yield return MapSprite(
            $"world/terrain_{name}",
            SceneryFrame with
            {
                Height = 184,
            },
            () => Scenery.Diorama(terrain.Ground, terrain.Draw(0)),
            1.75
        );
        // Variants are numbered from 0. With the other sprites, Forest comes to 1 + 3 + 1 + 1 = 6,
        // while a lair, with one variant and no fringe, comes to 3.
        foreach (var variant in Enumerable.Range(0, terrain.VariantCount))
            yield return MapSprite($"world/scenery_{name}_{variant}", SceneryFrame, () => terrain.Draw(variant), 2);
        if (terrain.Edging is { } edging)
            yield return MapSprite($"world/fringe_{name}", SceneryFrame, () => Scenery.Fringe(edging), 1.75);
        // The meadow lies under every hex, and the sea has tiles of its own.
        if (terrain.Type is not (HexType.Grassland or HexType.Water))
            yield return MapSprite(
                $"world/soil_{name}",
                Frame.Centred(164, 172),
                () => GroundTiles.Sunlit(Soil(terrain.Ground)),
                1
            );
    }

    /// <summary>Seen from above. It frays out past the hex's edge, so that neighbours of a kind run together.</summary>
    private static Drawing Soil(Color color)
    {
        // The square root spreads the marks evenly over the disc. Half of them fall beyond 56 *
        // .71, or about 40 units; without the root they would crowd the centre.
        Drawing Strew(int count, Func<Drawing> draw) =>
            Repeat(count, _ => draw().At(Polar(Between(0, Tau), 56 * Sqrt(Between(0, 1)))));
        return Fill(Hexagon(1.04), color).Blurred(5.5, .92)
            + Strew(
                16,
                () =>
                    Fill(
                        Blob(0, 0, Between(8, 18), Between(5, 9), 9, .3),
                        Pick(Light(color, .3), Shade(color, .14)),
                        .35
                    )
            )
            + Strew(9, () => Tuft(Shade(color, .25)).Scaled(1, 1.4));
    }

    /// <summary>
    /// Returns a function so that Fringe, which calls it for each place, gets a new height and size
    /// every time. With Fringe's own scaling the rock ends between about 8 and 27 units tall.
    /// </summary>
    private static Func<Drawing> Outcrop(Color rock) =>
        () => Mountain(20, Between(24, 36), snow: false, rock, "#9aa45e").Scaled(Between(.7, 1.2));

    /// <summary>
    /// The same rock colour serves the heights and the fringe, so both match; the crystal colour
    /// marks what can be found there.
    /// </summary>
    private static Terrain Veined(HexType type, Color ground, Color rock, Color crystal) =>
        new(
            type,
            ground,
            variant => Scenery.Highland(variant, rock, () => Crystals(crystal).Scaled(1.15)),
            Outcrop(rock)
        );

    /// <summary>
    /// The drawing ignores the variant number, so the count is set to 1 to avoid repeats of one
    /// scene.
    /// </summary>
    private static Terrain Lair(HexType type, Color ground, Func<Drawing> draw) =>
        new(type, ground, _ => draw(), VariantCount: 1);

    /// <summary>
    /// Draw is called with 0 for the window picture and with each number below VariantCount for the
    /// map, so it must accept all of those.
    /// </summary>
    private sealed record Terrain(
        HexType Type,
        Color Ground,
        Func<int, Drawing> Draw,
        Func<Drawing>? Edging = null,
        int VariantCount = Variants
    );
}
