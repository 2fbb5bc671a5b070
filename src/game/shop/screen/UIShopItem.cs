/*
 * Shows one entry of an offer: picture, name, amount and, for equipment, a tier and a sheet of
 * parameters. AddTo builds the pieces once, and Init may then be called again for each new offer.
 * Init chooses between a fixed entry, a drawn item and a drawn recipe, and each has its own
 * FillInfo. All three go through Fill, which first switches the optional pieces off, so they must
 * be switched on after it.
 */
namespace Hexhold.Shopping;

/// <summary>One entry of an offer on its panel.</summary>
public sealed class UIShopItem : Component
{
    private const float Width = 196;
    private const float Height = 300;

    private Label _itemName = null!;
    private Image _itemShineBG = null!;
    private Image _itemShineFrame = null!;
    private Image _itemIcon = null!;
    private Label _itemAmount = null!;
    private Label _itemStatsInfo = null!;
    private SceneObject _itemInfoPanel = null!;
    private UITier _itemTier = null!;
    private SceneObject _itemInfoButton = null!;
    private SceneObject _recipeObject = null!;

    /// <summary>The item that a random entry has drawn.</summary>
    public Item? _item { get; private set; }

    public static UIShopItem AddTo(RectObject row, string name)
    {
        var root = row.AddPanel(name, "ui/navy", Width, Height);
        var view = root.Add<UIShopItem>();
        view._itemShineBG = root.AddIcon("Glow", "ui/glow", Width).At(0, 50);
        view._itemShineFrame = root.AddRays("Rays", Width - 10).At(0, 50);
        // Added before the icon, so that the recipe's icon lies on the parchment.
        view._recipeObject = root.AddPanel("Recipe", "ui/parchment", 146, 146).At(0, 50);
        view._itemIcon = root.AddIcon("Icon", null, 122).At(0, 54);
        view._itemAmount = root.AddValue("Amount", "", TextStyle.Title with { Size = 38 }, Width - 30).At(0, -32);
        view._itemTier = root.AddTier(36).At(0, -30);
        view._itemName = root.AddParagraph("Name", "", TextStyle.Light with { Size = 24 }, Width - 16, 88).At(0, -96);
        view._itemInfoButton = root.AddRoundButton("Info", "icons/info", view.ToggleInfoPanel, 56).At(72, 124).Object;

        // Added last to cover the whole entry. A click on it runs the same toggle as the info
        // button and so closes it.
        var stats = root.AddImage("Stats", "ui/card").Stretch(-6).Rect.Solid();
        stats.Clickable(view.ToggleInfoPanel);
        view._itemStatsInfo = stats.AddParagraph(
            "Text",
            "",
            TextStyle.Body with
            {
                Size = 23,
            },
            Width - 16,
            Height - 20
        );
        view._itemInfoPanel = stats;
        return view;
    }

    /// <summary>The lines that tell an item's parameters at its rareness, before the roll.</summary>
    public static string SetupInfo(Item item) =>
        string.Join(
            '\n',
            item.baseObj.GetListParams(item.rarenessType, 1)
                .Where(param => param.baseParam is { hidden: false })
                .Select(param => $"{param.baseParam!.name}: {param.Describe()}")
        );

    /// <summary>
    /// Shows the entry again first, since an earlier offer may have hidden it. A drawn entry
    /// without recipes shows its item; one with recipes shows the drawn recipe, or hides if
    /// RecipeOf gives null. The panel index tells ShopDraws whose draw to look up.
    /// </summary>
    public void Init(ShopDisplayItem item, int panelIndex)
    {
        Object.SetActive(true);
        _itemInfoPanel.SetActive(false);
        if (!item.IsDrawn)
            FillInfo(item);
        else if (item.recipes.Count == 0)
            FillInfo(ShopDraws.ItemOf(item, panelIndex));
        else if (ShopDraws.RecipeOf(item, panelIndex) is { } recipe)
            FillInfo(recipe);
        else
            Object.SetActive(false);
    }

    /// <summary>
    /// An amount of 0 leaves the label blank, and the single gold serves both rays and glow.
    /// </summary>
    public void FillInfo(ItemBase recipe)
    {
        Fill(recipe.info.name, recipe.info.icon, 0, [Theme.Gold]);
        _recipeObject.SetActive(true);
    }

    public void FillInfo(Item item)
    {
        // Only this overload keeps the item; fixed entries and recipes do not set it.
        _item = item;
        Fill(item.itemInfo.name, item.itemInfo.icon, item.amount, [GameSettings.GetCellColorRare(item.rarenessType)]);
        if (item.itemInfo.group == ItemGroup.Equipment)
            ActivateEquipmentsParts(item);
    }

    /// <summary>
    /// Needs at least one item in the entry. The entry's own name and icon win, and the first
    /// item's stand in for an empty name or a null icon. The parameters and tier come from the
    /// first item too.
    /// </summary>
    public void FillInfo(ShopDisplayItem item)
    {
        var first = item.items[0];
        Fill(
            item.name.Length > 0 ? item.name : first.itemInfo.name,
            item.icon ?? first.itemInfo.icon,
            item.displayAmount,
            item.GetItemColor()
        );
        if (item.isEquipmentItem)
            ActivateEquipmentsParts(first);
    }

    /// <summary>
    /// Must run after Fill, which hides the info button and the tier.
    /// </summary>
    public void ActivateEquipmentsParts(Item item)
    {
        _itemStatsInfo.Text = SetupInfo(item);
        _itemInfoButton.SetActive(true);
        _itemTier.Object.SetActive(true);
        _itemTier.value = item.itemInfo.tier;
    }

    public void ToggleInfoPanel() => _itemInfoPanel.SetActive(!_itemInfoPanel.ActiveSelf);

    /// <summary>
    /// The rays take the first colour and the glow the last, so a list of one colours both alike;
    /// an empty list would throw.
    /// </summary>
    private void Fill(string name, Sprite? icon, int amount, List<Color> colors)
    {
        (_itemName.Text, _itemIcon.Sprite) = (name, icon);
        // An amount below 2 is left out: 1 gives a blank label, 5 gives a number.
        _itemAmount.Text = amount < 2 ? "" : Numerals.Of(amount);
        (_itemShineFrame.Color, _itemShineBG.Color) = (colors[0], colors[^1]);
        _recipeObject.SetActive(false);
        _itemInfoButton.SetActive(false);
        _itemTier.Object.SetActive(false);
    }
}
