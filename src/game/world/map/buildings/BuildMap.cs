namespace Hexhold.WorldMap;

/// <summary>The live building on a hex: its store, its product and its picture. The hex drives its statuses.</summary>
public sealed class BuildMap : Component
{
    private const string SmokeName = "Smoke";

    public BuildData buildData = null!;
    public Recipe? recipe;
    private SceneObject? _buildView;
    private SceneObject? _constructionView;
    private SceneObject? _smoke;
    public ContainerItems storeContainer = null!;

    /// <summary>What the villages around give; the world fills the list.</summary>
    public List<ItemParam>? buffs;

    public int level => buildData.level;

    public float timer
    {
        get => buildData.timer;
        set => buildData.timer = value;
    }

    public BuildStatus status
    {
        get => buildData.status;
        set
        {
            var previous = buildData.status;
            if (value == previous)
                return;
            buildData.status = value;
            BuildingEvents.BuildStatusChanged.Send(this, previous);
        }
    }

    public List<Item> store => storeContainer.store;
    public int storeAmount => storeContainer.storeAmount;
    public float storeMax => storeContainer.storeMax;
    public bool isProduce => recipe is not null;

    /// <summary>What it makes now, or else will make first.</summary>
    public ItemBase? Product => recipe?.itemProduce.baseObj ?? buildData.buildLevel.GetItemBaseProduce();

    /// <summary>The building makes its goods from other goods.</summary>
    public bool isConversion => buildData.buildLevel.GetItemBaseProduce() is { recipe.inputItems.Count: > 0 };

    /// <summary>The buffed capacity of the level below, which goes on serving during an upgrade.</summary>
    public float PreviousLevelCapacity =>
        storeContainer.GetStoreMaxWithBuff(
            buildData.buildBase.GetBuildByLevel(level - 1)?.GetParamValue(ParamType.StoreCapacity) ?? 0
        );

    public void Init(BuildData data, SceneObject parent)
    {
        buildData = data;
        storeContainer = new ContainerItems(data.store);
        SetLevel(data.buildLevel);
        Object.SetParent(parent);
        Object.LocalPosition = Vector3.Zero;
        Object.LocalRotation = Quaternion.Identity;
    }

    /// <summary>Takes a level, and the capacity that comes with it, without construction.</summary>
    public void SetLevel(BuildLevel buildLevel)
    {
        buildData.buildLevel = buildLevel;
        storeContainer.storeMax = (int)buildLevel.GetParamValue(ParamType.StoreCapacity);
    }

    public List<Item> GetProjectResources() => buildData.buildLevel.constructionResources;

    public Item? GetItemProject(int baseID) => buildData.buildLevel.GetItemInConstruction(baseID);

    public Item? TakeItem(int baseID, int amount) => storeContainer.TakeItem(baseID, amount, removeEmptyItem: true);

    /// <summary>How much of an input it takes to fill the store with the product.</summary>
    public int GetMaxInputStore(int baseID)
    {
        if (recipe?.inputItems.WithBaseID(baseID) is not { } input)
            return 0;
        var allInputs = recipe.inputItems.TotalAmount();
        return (int)(storeMax / recipe.itemProduceAmount * allInputs * input.amount / allInputs);
    }

    /// <summary>Chooses one of the level's products.</summary>
    public void SetItemProduce(int index)
    {
        var products = buildData.buildLevel.listProduceItems;
        if (products.Count > 0)
            Produce(products[index].ID);
    }

    /// <summary>Chooses the remembered product again, or else the level's first.</summary>
    public void SetItemProduce()
    {
        if (buildData.itemProduceBaseID == 0)
            SetItemProduce(0);
        else
            Produce(buildData.itemProduceBaseID);
    }

    /// <summary>Warriors are recruited at the level of the town building that trains them.</summary>
    public static int GetItemUpgrade(int baseID) =>
        ItemIds.IsUnit(baseID) && WorldStatic.GetTownBuild(DataManager.GetWarriorType(baseID)) is { } home
            ? DataManager.GetItemIDByBuild(home)
            : baseID;

    /// <summary>Replaces the recipe by an idle one for a product.</summary>
    public Recipe SetRecipe(ItemBase itemBase)
    {
        var time = itemBase.recipe.time == 0 ? 1 : itemBase.recipe.time;
        var percent = buildData.GetParamValue(ParamType.ProduceInterval);
        if (percent != 0)
            time = percent / 100 * time;

        var product = DataManager.CreateItem(itemBase);
        product.amount = itemBase.recipe.amount;
        product.data.AddParam(ParamType.Time, time);
        product.AddParam(ParamType.Timer);

        buildData.itemProduceBaseID = product.baseID;
        buildData.cycleTimer = 0;
        return recipe = new Recipe
        {
            time = time,
            inputItems = itemBase.recipe.inputItems.ConvertAll(DataManager.CreateItem),
            outputItems = [product],
        };
    }

    /// <summary>Hands the villages' buffs on to the store and the recipe.</summary>
    public void UpdateBuffs()
    {
        if (buffs is null)
            return;
        buffs.RemoveAll(buff => buff.paramType == ParamType.RadiusInfluence);
        storeContainer.buffs = buffs.FindAll(buff => buff.paramType == ParamType.StoreCapacity);
        if (recipe is null)
            return;
        recipe.buffs = buffs.FindAll(buff => buff.paramType == ParamType.ProduceAmount);
        if (buildData.buildLevel.GetParam(ParamType.ProduceAmount) is { } ownBonus)
            recipe.buffs.Insert(0, ownBonus);
        recipe.UpdateBuffs();
    }

    public void Draw(bool combine)
    {
        _buildView.OrNull()?.Destroy();
        _buildView = _constructionView = _smoke = null;
        if (buildData.buildLevel.mapTemplate is not { } template)
            return;
        _buildView = template.InstantiateObject(Object);
        if (combine)
            _buildView = CombiMesh.Create($"Build{buildData.type}{level}", _buildView);
        if (!buildData.IsUnfinished)
            return;
        _constructionView = buildData.buildLevel.constructionTemplate?.InstantiateObject(_buildView);
        _smoke = _constructionView?.FindDeep(SmokeName);
        if (status == BuildStatus.Building)
            ShowBuildingSmoke();
    }

    public void ShowBuildingSmoke() => _smoke?.SetActive(true);

    public bool IsBuildingSmokeActive() => _smoke is { ActiveSelf: true };

    /// <summary>Removes the building with its whole object.</summary>
    public void Destroy()
    {
        recipe = null;
        Object.Destroy();
    }

    private void Produce(int baseID)
    {
        if (DataManager.GetItemBaseObject(GetItemUpgrade(baseID)) is not { } product)
            return;
        SetRecipe(product);
        UpdateBuffs();
    }
}
