namespace Hexhold.Baker;

/// <summary>A group of sprites that a scene loads together.</summary>
/// <param name="Padding">Pixels of repeated edge round each sprite.</param>
internal sealed record Atlas(string Name, int Padding = 2, bool Mipmaps = false, bool Trims = true)
{
    /// <summary>Figures too large and too rare to be loaded with every battle.</summary>
    private static readonly string[] Giants = ["dragon", "giant", "ice_mage", "knight", "mammoth"];

    public static Atlas Of(string sprite) =>
        sprite.Split('/')[0] switch
        {
            "ui" or "icons" => new Atlas("interface"),
            "figures" when Array.Find(Giants, kind => sprite.StartsWith($"figures/{kind}_")) is { } giant => new Atlas(
                giant
            ),
            "battle" or "figures" => new Atlas("battle"),
            "world" => new Atlas("world", Padding: 8, Mipmaps: true),
            "town" => new Atlas("town"),
            "portraits" => new Atlas("portraits"),
            "heroes" => new Atlas("heroes"),
            "grounds" or "pictures" => new Atlas(sprite.Replace('/', '_'), Padding: 0, Trims: false),
            _ => throw new InvalidOperationException($"No atlas takes the sprite {sprite}."),
        };
}
