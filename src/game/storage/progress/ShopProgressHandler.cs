namespace Hexhold.Storage;

/// <summary>When each offer of the shop was shown and bought.</summary>
public sealed class ShopProgressHandler : JsonProgressHandler<ShopProgress>
{
    /// <summary>The entry of an offer, made when first asked for.</summary>
    public ShopItemProgress GetItemProgress(int shopItemID)
    {
        var entry = DataManager.First(Content.items, shopItemID, static (item, id) => item.id == id);
        if (entry is null)
            Content.items.Add(entry = new ShopItemProgress { id = shopItemID });
        entry._setDirty ??= SetDirty;
        return entry;
    }
}
