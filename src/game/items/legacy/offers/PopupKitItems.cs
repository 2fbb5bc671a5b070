/*
 * Presents a kit as a row of materials, a row of recipes and a coin counter. Init only starts the
 * offer's clocks and title, so ShowContents must be called as well to fill the rows and the
 * counter.
 */
namespace Hexhold.Items;

/// <summary>The offer of a kit of materials, recipes and coins.</summary>
public sealed class PopupKitItems : PopupKit
{
    public static readonly Template<PopupKitItems> Template = new(Build);

    private SceneObject _rootMaterials = null!;
    private SceneObject _rootRecipes = null!;
    private Label _coinsInKitText = null!;

    public void Init(
        PremiumType shopItemType,
        ItemBase kit,
        float time,
        float bonusTime,
        int sale,
        KitManager manager
    ) => Begin(shopItemType, kit, time, bonusTime, sale, manager);

    public void ShowContents(List<Item> materials, List<Item> recipes, int coins)
    {
        Fill(_rootMaterials, materials);
        // Zip pairs each view with the recipe at the same place, so the order that Fill returns
        // matters. Each click handler captures its own recipe, because the loop variables are
        // fresh on every pass.
        foreach (var (entry, recipe) in Fill(_rootRecipes, recipes).Zip(recipes))
            entry.Rect.Clickable(() => PopupManager.ShowPopup<PopupInfoRecipe>().Init(recipe.baseObj));
        _coinsInKitText.Text = Numerals.Of(coins);
    }

    private static PopupKitItems Build()
    {
        var (popup, _, body) = BuildOffer<PopupKitItems>();
        var plate = body.AddPanel("Kit", "ui/inset", 800, 440).Anchor(Align.TopLeft);
        // It is the parent of the returned element that gets placed, not the element itself; the
        // recipes title below is handled likewise.
        plate.AddSection("MaterialsTitle", "FilterType.Materials", 740).Rect.Parent!.At(0, 184);
        popup._rootMaterials = plate.AddRow("Materials", 14, 124).Anchor(Align.Left).At(30, 90);
        plate.AddSection("RecipesTitle", "Popup.Craft.Recipes", 740).Rect.Parent!.At(0, -18);
        popup._rootRecipes = plate.AddRow("Recipes", 14, 124).Anchor(Align.Left).At(30, -112);
        popup._coinsInKitText = plate.AddCounter("Coins", "icons/coin").At(264, -112).label;
        return popup;
    }
}
