namespace Hexhold.UI;

/// <summary>The look of an item's square.</summary>
public sealed class ItemCell : Component
{
    private const int HighestRarity = 4;

    public required Image Frame { get; init; }
    public required Image Icon { get; init; }
    public required Label Count { get; init; }
    public required SceneObject Selection { get; init; }

    public static Sprite FrameOf(int rarity) => Sprites.Get($"ui/cell_{Math.Clamp(rarity, 0, HighestRarity)}");

    /// <summary>Shows an item; no icon shows an empty cell.</summary>
    public void Show(Sprite? icon, int rarity = 0, string count = "")
    {
        Frame.Sprite = icon == null ? Sprites.Get("ui/cell_empty") : FrameOf(rarity);
        Icon.Sprite = icon;
        Icon.Enabled = icon != null;
        Count.Text = count;
    }
}
