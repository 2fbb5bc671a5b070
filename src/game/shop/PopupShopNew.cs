namespace Hexhold.Shopping;

/// <summary>What the rest of the game asks of the shop, which has no screen yet.</summary>
public static class PopupShopNew
{
    /// <summary>Draws the next special offer for a panel and remembers it.</summary>
    public static ShopItem? GetNewKit(int panelIndex, List<ShopItem> list)
    {
        if (list.Count == 0)
            return null;
        var offer = list[Rng.Range(0, list.Count)];
        Prefs.SetInt($"ShopSpecialKitID{panelIndex}", offer.info.id);
        return offer;
    }

    public static ShopItemProgress GetShopItemProgress(ShopItem item) =>
        CoreManager.Instance.UserData.Shop.GetItemProgress(item.info.id);
}
