namespace Hexhold.Baker;

/// <summary>A group of sprites that a scene loads together.</summary>
/// <param name="Padding">Pixels of repeated edge round each sprite.</param>
internal sealed record Atlas(string Name, int Padding = 2, bool Trims = true)
{
    /// <summary>Figures too large and too rare to be loaded with every battle, and those that the map shows too.</summary>
    private static readonly string[] Apart =
    [
        "dragon",
        "giant",
        "ice_mage",
        "knight",
        "mammoth",
        "hero_warrior",
        "hero_archer",
        "hero_necromancer",
    ];

    public static Atlas Of(string sprite) =>
        sprite.Split('/')[0] switch
        {
            "ui" or "icons" => new Atlas("interface"),
            "figures" when Array.Find(Apart, kind => sprite.StartsWith($"figures/{kind}_")) is { } own => new Atlas(
                own
            ),
            "figures" when sprite.StartsWith("figures/wagon_") => new Atlas("world"),
            "battle" or "figures" => new Atlas("battle"),
            "world" => new Atlas("world"),
            "cellbattle" => new Atlas("cellbattle"),
            "town" => new Atlas("town"),
            "campaign" => new Atlas("campaign"),
            // The game reads these on the processor, so their page must stay small.
            "stencils" => new Atlas("stencils"),
            "portraits" => new Atlas("portraits"),
            "shop" => new Atlas("shop"),
            "heroes" => new Atlas("heroes"),
            "grounds" or "pictures" => new Atlas(sprite.Replace('/', '_'), Padding: 0, Trims: false),
            _ => throw new InvalidOperationException($"No atlas takes the sprite {sprite}."),
        };
}
