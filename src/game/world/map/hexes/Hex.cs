/*
 * Holds one cell's record, delivered goods, building and visuals together. SetData has to come
 * first, since it supplies the record, terrain and container that the other members read. Draw
 * then builds the look and, where the look has a place for goods, the root on which UpdateStore
 * shows the pile. Goods live in two stores: storeContainer for what was delivered, and the
 * building's own for what it made. Caravans under way are kept in a separate list, so that
 * ReadyItem can count goods before they arrive.
 */
namespace Hexhold.WorldMap;

/// <summary>One cell of a map: its terrain, owner, delivered goods and building, whose life it drives.</summary>
public sealed partial class Hex : Component
{
    public HexData data = null!;
    public HexBase hexBase = null!;
    public SceneObject? hexView;
    public SceneObject? hexViewGroupRemove;

    /// <summary>Holds the drawn pile of goods.</summary>
    public SceneObject? rootResourceViews;
    /// <summary>
    /// The layer this hex belongs to. MapHex.CreateHex sets it before SetData, and Save files the
    /// record under it.
    /// </summary>
    public int indexMap;
    public BuildMap? buildMap;

    /// <summary>Goods delivered for construction and production; what the building makes lies in its own store.</summary>
    public ContainerItems storeContainer = null!;
    /// <summary>
    /// May still hold squads that are gone, because they are dropped only by AddCaravan and
    /// ReadyItem; the sums therefore test IsAlive themselves.
    /// </summary>
    private readonly List<Squad> _caravans = [];
    /// <summary>
    /// The template of the pile now on show, or null for none. UpdateStore compares against it to
    /// avoid rebuilding an unchanged pile.
    /// </summary>
    private Template? _pileLook;

    /// <summary>False until the hex has its data.</summary>
    public bool isActive;

    /// <summary>How many advertisements have shortened the running construction.</summary>
    public int counterSpeedUpBuilding;

    public Vector2Int position => data.position;
    public BuildType buildType => buildMap?.buildData.type ?? BuildType.None;
    public BuildStatus buildStatus => buildMap?.status ?? BuildStatus.None;
    /// <summary>
    /// Counts delivered goods only; the building's output has its own storeAmount on buildMap.
    /// </summary>
    public int storeAmount => storeContainer.storeAmount;
    public float storeMax => storeContainer.storeMax;

    /// <summary>A Town or a Store: its goods are those of the global store.</summary>
    public bool IsDepot => buildType is BuildType.Town or BuildType.Store;

    public bool isWait
    {
        get => data.isWait;
        set => data.isWait = value;
    }

    private bool IsOnWorldMap => indexMap == MapLayers.World;

    public bool IsBelongToHuman() => data.playerID == Owners.Human;

    /// <summary>
    /// Can be called again on a living hex: the container is replaced, so a reference to the
    /// earlier one goes stale, while an existing building object is kept and bound to the new
    /// record.
    /// </summary>
    public void SetData(HexData hexData)
    {
        data = hexData;
        storeContainer = new ContainerItems(data.store);
        hexBase = DataManager.GetHexBase(data.type);
        Object.Name = $"Hex {data.posX}_{data.posY}";
        isActive = true;

        if (data.buildData is { type: not BuildType.None } building)
        {
            BindBuilding(building);
            storeContainer.storeMax = (int)building.buildLevel.GetParamValue(ParamType.StoreCapacity);
            return;
        }
        // The record names no building, so one left from an earlier record must go, or buildType
        // would go on reporting it.
        buildMap?.Destroy();
        buildMap = null;
    }

    public void Save() => DataManager.HexMapStorage.SaveHexData(data, indexMap);

    public Item? GetItem(int baseID) => storeContainer.GetItem(baseID);

    public Item? TakeItem(int baseID, int amount) => storeContainer.TakeItem(baseID, amount, removeEmptyItem: true);

    public void PutItem(int baseID, int amount) => storeContainer.PutItem(baseID, amount);

    public void PutItems(IEnumerable<Item> items)
    {
        foreach (var item in items)
            PutItem(item.baseID, item.amount);
    }

    /// <summary>How many warriors of a request the hex could not supply. It takes none.</summary>
    public int RemoveUnit(int baseID, int amount) => GetItem(baseID) is { } held ? amount - held.amount : 0;

    public void AddCaravan(Squad squad)
    {
        // Dropping the finished caravans first keeps the list from growing with each delivery.
        ForgetArrivedCaravans();
        _caravans.Add(squad);
    }

    public int GetItemAmountInCaravans()
    {
        var total = 0;
        foreach (var caravan in _caravans)
            if (caravan.IsAlive())
                total += caravan.items.TotalAmount();
        return total;
    }

    public int GetItemAmountInCaravans(int baseID)
    {
        var total = 0;
        foreach (var caravan in _caravans)
            if (caravan.IsAlive())
                total += caravan.items.WithBaseID(baseID)?.amount ?? 0;
        return total;
    }

    /// <summary>Whether enough of an item is here or on its way.</summary>
    public bool ReadyItem(int baseID, int requiredAmount)
    {
        ForgetArrivedCaravans();
        // With 30 in the store and 20 in a living caravan, a request for 50 is met and one for 51
        // is not.
        return storeContainer.GetAmount(baseID) + GetItemAmountInCaravans(baseID) >= requiredAmount;
    }

    /// <summary>Sends the goods that the building has no use for back to the player.</summary>
    public void ReturnUnnecessaryItems()
    {
        if (storeAmount <= 0)
            return;
        // A project keeps its construction goods and a producing or overflowing building its
        // recipe's inputs. In other states the list is null, so all goods go back.
        var needed = buildStatus switch
        {
            BuildStatus.Project => buildMap?.GetProjectResources(),
            BuildStatus.Produce or BuildStatus.Overflow => buildMap?.recipe?.inputItems,
            _ => null,
        };
        var held = storeAmount;
        // Loops over a copy, because TakeItem removes emptied entries from the store during the
        // loop.
        foreach (var item in storeContainer.store.ToArray())
        {
            // Only the kind of item is compared, so a needed item stays with its whole amount.
            if (needed?.WithBaseID(item.baseID) is not null)
                continue;
            TakeItem(item.baseID, item.amount);
            GlobalStoreController.Deposit(item.baseID, item.amount);
        }
        UpdateStore();
        // Announces once after the loop, and only if the total fell.
        if (storeAmount < held)
            GlobalStoreController.Announce();
    }

    /// <summary>
    /// Needs SetData before it for the terrain and variant. The old view is destroyed first, so
    /// repeated calls leave one view.
    /// </summary>
    public void Draw()
    {
        hexView.OrNull()?.Destroy();
        var look = hexBase.templates[data.variant].Instantiate(Object);
        if (look.pivotRes is not null)
        {
            // The root is made once and only moved on later draws, so the pile on it survives a
            // redraw.
            rootResourceViews ??= Object.AddChild("Root Items");
            rootResourceViews.Position = look.pivotRes.Position;
        }
        if (buildMap is not null && look.pivotBuild is not null)
            buildMap.Object.Position = look.pivotBuild.Position;

        // The ground counts as untouched unless the look has a main group and the hex has a
        // building. Only then is the decoration hidden, which must happen before the meshes are
        // combined.
        var isUntouched = look.groupMain is null || buildMap is null;
        if (!isUntouched)
            look.groupRemove?.SetActive(false);
        // The name carries all that tells one combined look from another: Forest with variant 2
        // and no building gives "HexForestTrue2".
        hexView = CombiMesh.Create($"Hex{hexBase.type}{isUntouched}{data.variant}", look.Object);
        buildMap?.Draw(combine: true);
    }

    /// <summary>Shows the pile of what the building has made.</summary>
    public void UpdateStore()
    {
        if (rootResourceViews is null)
            return;
        // The pattern matches a store with exactly one entry, so an empty store, or one with two
        // kinds of goods, shows no pile. The amount and the store's maximum choose the template.
        var look =
            !IsDepot && buildMap is { store: [var goods] }
                ? goods.baseObj.GetTemplateResource(goods.amount, (int)buildMap.storeMax)
                : null;
        if (look == _pileLook)
            return;
        _pileLook = look;
        Lib.RemoveObjects(rootResourceViews, false);
        look?.InstantiateObject(rootResourceViews);
    }

    /// <summary>
    /// Creates the building object on first use and reuses it afterwards, so Init has to cope with
    /// being run again for another building.
    /// </summary>
    private BuildMap BindBuilding(BuildData building)
    {
        buildMap ??= Object.AddChild("Building").Add<BuildMap>();
        buildMap.Init(building, Object);
        buildMap.Object.Name = building.buildLevel.name;
        return buildMap;
    }

    private void ForgetArrivedCaravans() => _caravans.RemoveAll(caravan => !caravan.IsAlive());

    private void AnnounceStore() => HexEvents.HexStoreChanged.Send(this);
}
