namespace Hexhold.Shopping;

/// <summary>One offer of the shop.</summary>
public sealed class ShopItem
{
    public ShopItemInfo info = new();

    /// <summary>The button that the map's HUD shows while this is a special offer.</summary>
    public Template? mainScreenSpecialPanel;
}
