namespace Hexhold.Shopping;

/// <summary>One offer of the shop.</summary>
public sealed class ShopItem
{
    /// <summary>A panel shows no more entries than this, and no more cards are dealt.</summary>
    public const int MostEntries = 5;

    public ShopItemInfo info = new();
    public List<ShopDisplayItem> items = [];

    /// <summary>The button that the map's HUD shows while this is a special offer.</summary>
    public Template? mainScreenSpecialPanel;
    public bool hasInfoPanel;
    public ItemStatusTag _itemTagStatus;
    public ItemShopType _itemShopType;

    /// <summary>The ribbon on an offer.</summary>
    public enum ItemStatusTag
    {
        noStatus = 0,
        newItem = 1,
        special = 2,
        profit = 3,
        bought = 4,
        active = 5,
    }

    /// <summary>The shape of an offer's panel.</summary>
    public enum ItemShopType
    {
        full = 0,
        big = 1,
        small_wide = 2,
        small = 3,
        tall = 4,
        full_legendary = 5,
        full_kit = 6,
    }

    public int ID => info.ID;

    /// <summary>The icon of what it is paid in; null when it costs nothing.</summary>
    public Sprite? CurrencySprite =>
        info.itemBuyType switch
        {
            ShopItemInfo.ShopItemBuyType.coins => Sprites.Get("icons/coin"),
            ShopItemInfo.ShopItemBuyType.crystals => Sprites.Get("icons/crystal"),
            _ => null,
        };

    public bool ContainsRecepies() => items.Exists(entry => entry.recipes.Count > 0);
}
