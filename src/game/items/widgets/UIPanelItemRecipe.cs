/*
 * Shows what a building makes and lets the player pause it or turn to its next product. Init(Hex)
 * keeps the hex, draws the panel and subscribes UpdateRecipe to store and status changes, so that
 * inputs and buttons follow the hex. StopProduce and ChangeRecipe change the hex and have it
 * saved; StopProduce needs Init(Hex) to have run. Init(Recipe) fills the output card and needs no
 * hex.
 */
namespace Hexhold.Items;

/// <summary>A building's running recipe, with the buttons that pause it and change its product.</summary>
public sealed partial class UIPanelItemRecipe : Component
{
    private Label _labelProduceType = null!;
    private UIItemRecipe _itemRecipeOut = null!;
    private UIResourceView _itemRecipeIn1 = null!;
    private UIResourceView _itemRecipeIn2 = null!;
    private UIButton _buttonStop = null!;
    private UIButton _buttonChange = null!;
    private Hex? _hex;

    private List<ItemBase> Products => _hex.OrNull()?.buildMap?.buildData.buildLevel.listProduceItems ?? [];
    private bool ChangeReady => Products.Count(CanMake) > 1;

    /// <summary>Shows the product alone.</summary>
    public void Init(Recipe recipe) => _itemRecipeOut.Init(recipe);

    public void Init(Hex hex)
    {
        _hex = hex;
        var isRecruiting = hex.buildType == BuildType.RecruitingHouse;
        _buttonChange.Object.SetActive(Products.Count > 1);
        _labelProduceType.Key = isRecruiting ? "Popup.40" : "Popup.35";
        if (hex.buildMap?.recipe is { } recipe)
            Init(recipe);
        UpdateRecipe();
        HexEvents.HexStoreChanged.Subscribe(UpdateRecipe);
        BuildingEvents.BuildStatusChanged.Subscribe(UpdateRecipe);
    }

    public void UpdateRecipe()
    {
        if (_hex.OrNull()?.buildMap?.recipe is not { } recipe)
            return;
        ShowInput(_itemRecipeIn1, recipe.inputItems.ElementAtOrDefault(0));
        ShowInput(_itemRecipeIn2, recipe.inputItems.ElementAtOrDefault(1));
        _buttonChange.color = ChangeReady ? UIColor.Yellow : UIColor.Gray;
        _buttonStop.color = _hex!.isWait ? UIColor.Yellow : UIColor.Red;
        _buttonStop.text = Texts.Get(_hex.isWait ? "Popup.201" : "Popup.36");
    }

    public void StopProduce()
    {
        // A double click would let it run on.
        if (Pointer.IsDoubleClick)
            return;
        _hex!.isWait = !_hex.isWait;
        HexEvents.HexDataSave.Send(_hex);
        UpdateRecipe();
    }

    public void SetOverflow(bool value) => _itemRecipeOut.SetOverflow(value);

    /// <summary>Turns to the next product, and sends the old one's inputs back to the town.</summary>
    public void ChangeRecipe()
    {
        if (!ChangeReady || _hex?.buildMap is not { recipe: { } recipe } building)
            return;

        // A double click would turn to the other and back.
        var candidates = Products.FindAll(CanMake);
        if (candidates.Count == 2 && Pointer.IsDoubleClick)
            return;

        // A unit may be made above level one, while the search below compares with the product
        // list by level-one ID, so the ID is converted first.
        var made = recipe.itemProduce.baseID;
        var listed = ItemIds.IsUnit(made) ? DataManager.ConvertUnitToLevelOne(made) : made;
        var current = candidates.FindIndex(product => product.ID == listed);
        // The step runs over the makeable products, but SetItemProduce gets an index into the full
        // list. With products A, B, C and B not makeable, C is candidate 1, (1 + 1) % 2 gives A,
        // and index 0 is set. If the present product is no candidate, it stays.
        if (current >= 0)
            building.SetItemProduce(Products.IndexOf(candidates[(current + 1) % candidates.Count]));
        Init(building.recipe);

        // The inputs go to the town before the container is cleared; the other way round they
        // would be lost.
        GlobalStoreController.PutItems(_hex.storeContainer);
        _hex.storeContainer.Clear();
        _hex.Save();
        DataManager.HexMapStorage.SaveTown();
        HexEvents.HexStoreChanged.Send(_hex);
    }

    /// <summary>Warriors need a finished level of the town building that trains them.</summary>
    private static bool CanMake(ItemBase product) =>
        WorldStatic.GetTownBuild(DataManager.GetWarriorType(product.ID)) is not { } school
        || school.level > (school.buildData.IsUnfinished ? 1 : 0);

    /// <summary>
    /// A recipe with one input passes null for the second card, which is then hidden.
    /// </summary>
    private void ShowInput(UIResourceView card, Item? input)
    {
        card.Object.SetActive(input != null);
        if (input != null)
            card.Init(input, _hex!.storeContainer.store);
    }
}
