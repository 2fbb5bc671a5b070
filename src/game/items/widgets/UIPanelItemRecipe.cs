namespace Hexhold.Items;

/// <summary>A building's running recipe, with the buttons that pause it and change what is trained.</summary>
public sealed partial class UIPanelItemRecipe : Component
{
    private Label _labelProduceType = null!;
    private UIItemRecipe _itemRecipeOut = null!;
    private UIResourceView _itemRecipeIn1 = null!;
    private UIResourceView _itemRecipeIn2 = null!;
    private UIButton _buttonStop = null!;
    private UIButton _buttonChange = null!;
    private Hex? _hex;

    private static bool ChangeReady => CanTrain(ItemIds.Archer) || CanTrain(ItemIds.Cavalry);

    /// <summary>Shows the product alone.</summary>
    public void Init(Recipe recipe) => _itemRecipeOut.Init(recipe);

    public void Init(Hex hex)
    {
        _hex = hex;
        var isRecruiting = hex.buildType == BuildType.RecruitingHouse;
        _buttonChange.Object.SetActive(isRecruiting);
        _labelProduceType.Key = isRecruiting ? "Popup.40" : "Popup.35";
        if (hex.buildMap?.recipe is { } recipe)
            Init(recipe);
        UpdateRecipe();
        EventDispatcher.Subscribe(EventName.HexStoreChanged, UpdateRecipe);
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
        _hex!.isWait = !_hex.isWait;
        EventDispatcher.SendEvent(EventName.HexDataSave, _hex);
        UpdateRecipe();
    }

    public void SetOverflow(bool value) => _itemRecipeOut.SetOverflow(value);

    /// <summary>Trains the next kind of unit, and sends the old kind's inputs back to the town.</summary>
    public void ChangeRecipe()
    {
        if (!ChangeReady || _hex?.buildMap is not { recipe: { } recipe } building)
            return;

        var products = building.buildData.buildLevel.listProduceItems;
        var candidates = products.FindAll(product => CanTrain(product.ID));
        var trained = DataManager.ConvertUnitToLevelOne(recipe.itemProduce.baseID);
        var current = candidates.FindIndex(product => product.ID == trained);
        if (current >= 0)
            building.SetItemProduce(products.IndexOf(candidates[(current + 1) % candidates.Count]));
        Init(building.recipe);

        GlobalStoreController.PutItems(_hex.storeContainer);
        _hex.storeContainer.Clear();
        _hex.Save();
        DataManager.HexMapStorage.SaveTown();
        EventDispatcher.SendEvent(EventName.HexStoreChanged, _hex);
    }

    /// <summary>Whether the town building that trains this unit has a finished level.</summary>
    private static bool CanTrain(int unitItemID) =>
        WorldStatic.GetTownBuild(DataManager.GetWarriorType(unitItemID)) is { } school
        && school.level > (school.buildData.IsUnfinished ? 1 : 0);

    private void ShowInput(UIResourceView card, Item? input)
    {
        card.Object.SetActive(input != null);
        if (input != null)
            card.Init(input, _hex!.storeContainer.store);
    }
}
