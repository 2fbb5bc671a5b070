namespace Hexhold.Shopping;

/// <summary>Which offers stand where in the shop. The HUD shows the same special offers.</summary>
public sealed class ShopSettings
{
    /// <summary>The candidates of the two special panels.</summary>
    public List<ShopItem> heroKits = [];
    public List<ShopItem> otherKits = [];

    /// <summary>What follows the special panels, from top to bottom. The last is the coins section.</summary>
    public List<Section> sections = [];

    /// <summary>One screenful of offers: columns from left to right, each of one offer or of two above each other.</summary>
    public sealed record Section(string TitleKey, List<List<ShopItem>> Columns);
}
