namespace Hexhold.Shopping;

/// <summary>
/// What chance has chosen for the shop's panels. It is remembered in the preferences, so that closing the shop is no way
/// to another draw. All ordinary panels share one index.
/// </summary>
public static class ShopDraws
{
    public const int OrdinaryPanel = -1;

    private const int NoDraw = -1;

    /// <summary>The offer that a special panel was last given, if the list still holds it.</summary>
    public static ShopItem? RememberedKit(int panelIndex, List<ShopItem> list)
    {
        var id = Prefs.GetInt(KitKey(panelIndex), NoDraw);
        return list.Find(offer => offer.ID == id);
    }

    public static void RememberKit(int panelIndex, ShopItem offer) => Prefs.SetInt(KitKey(panelIndex), offer.ID);

    /// <summary>Makes the panel's random entry draw again.</summary>
    public static void ForgetMember(int panelIndex) => Prefs.SetInt(MemberKey(panelIndex), NoDraw);

    /// <summary>The remembered member of a random entry, or else a new one.</summary>
    public static Item ItemOf(ShopDisplayItem entry, int panelIndex) =>
        entry.items.WithBaseID(Prefs.GetInt(MemberKey(panelIndex), NoDraw))
        ?? SetNewRandomItem(entry.items, panelIndex);

    /// <summary>The remembered recipe of an entry, or else a new one; null when the player knows them all.</summary>
    public static ItemBase? RecipeOf(ShopDisplayItem entry, int panelIndex)
    {
        var id = Prefs.GetInt(MemberKey(panelIndex), NoDraw);
        return entry.recipes.Find(recipe => recipe.ID == id) ?? SetNewRecipes(entry.recipes, panelIndex);
    }

    private static Item SetNewRandomItem(List<Item> items, int panelIndex)
    {
        var item = items[Rng.Range(0, items.Count)];
        RememberMember(panelIndex, item.baseID);
        return item;
    }

    private static ItemBase? SetNewRecipes(List<ItemBase> recipes, int panelIndex)
    {
        var unknown = recipes.FindAll(recipe => !GameManager.User.IsAvailableRecipe(recipe.ID));
        if (unknown.Count == 0)
            return null;
        var drawn = unknown[Rng.Range(0, unknown.Count)];
        RememberMember(panelIndex, drawn.ID);
        return drawn;
    }

    private static void RememberMember(int panelIndex, int id) => Prefs.SetInt(MemberKey(panelIndex), id);

    private static string KitKey(int panelIndex) => $"ShopSpecialKitID{panelIndex}";

    private static string MemberKey(int panelIndex) => $"RandomShopItem{panelIndex}";
}
