namespace Hexhold.App;

// The one place where items and units are made.
public static partial class DataManager
{
    private const int MaterialsList = 1;

    /// <summary>The highest item id handed out or loaded so far.</summary>
    public static int lastItemID;

    public static Item CreateItem(ItemBase definition) => new(definition, ++lastItemID);

    public static Item? CreateItem(int baseID) =>
        GetItemBaseObject(baseID) is { } definition ? CreateItem(definition) : null;

    public static Item? CreateItem(BaseItem baseType) => CreateItem((int)baseType);

    public static Item? CreateItem(int baseID, int amount)
    {
        var item = CreateItem(baseID);
        item?.amount = amount;
        return item;
    }

    public static Item? CreateItem(int baseID, int amount, RarenessType rareness)
    {
        var item = CreateItem(baseID, amount);
        item?.data.SetRareness(rareness);
        return item;
    }

    /// <summary>A copy with a fresh id and parameters of its own.</summary>
    public static Item CreateItem(Item itemSource)
    {
        var copy = CreateItem(itemSource.baseObj);
        copy.amount = itemSource.amount;
        copy.data.listParams = itemSource.data.CloneListParams();
        if (copy.itemInfo.group == ItemGroup.Abilities)
            copy.data.SetRareness(RarenessType.Rare);
        return copy;
    }

    /// <summary>Wraps saved state, which the item then shares, and keeps its id from being handed out again.</summary>
    public static Item? CreateItem(ItemData? itemDataSource)
    {
        if (itemDataSource is null || itemDataSource.baseID == 0)
            return null;
        ReserveItemID(itemDataSource);
        if (GetItemBaseObject(itemDataSource.baseID) is { } definition)
            return new Item(definition, itemDataSource);
        Log.Error($"Can't create Item from item with baseID={itemDataSource.baseID}");
        return null;
    }

    public static void ReserveItemID(ItemData saved) => lastItemID = Math.Max(lastItemID, saved.ID);

    public static Unit CreateUnit(WarriorType warriorType, int level) => new(warriorType, level, 0);

    public static Unit CreateUnit(int unitBaseID, int level) => new(unitBaseID, level, 0);

    /// <summary>Copies of the drops, with their random spread of amount and rareness rolled.</summary>
    public static List<Item> GetDropItems(RandomSettingsObject randomSettingsObject, List<Item> listDrops) =>
        listDrops.ConvertAll(source =>
        {
            var drop = CreateItem(source);
            if (source.GetParam(ParamType.RandomAmountValue) is { valueFloat: var spread })
                drop.amount = (int)(source.amount + Rng.Range(-spread, spread));
            if (drop.rarenessType == RarenessType.Any)
                drop.data.SetRareness((RarenessType)randomSettingsObject.GetRandomIndex(MaterialsList));
            Log.Info($"Create item {source.baseID}: {source.amount}+({drop.amount - source.amount})");
            return drop;
        });

    /// <summary>No table of random items exists, so there is never one to give.</summary>
    public static Item? GetRandomItem(BaseItem baseType, int indexRare, int heroLevel) => null;

    /// <summary>Draws a kind and a rareness for each drop, and reports every draw that no item answers.</summary>
    public static List<Item> GetDropRandomItems(
        RandomSettingsObject randomSettingsObject,
        int heroLevel,
        List<Item> listDrops,
        int count
    )
    {
        BaseItem[] kinds = [BaseItem.AnyMaterial, BaseItem.AnyAbility, BaseItem.AnyEquipment];
        var drops = new List<Item>();
        for (var draw = 0; draw < count; draw++)
        {
            if (
                randomSettingsObject.GetRandomType() is not (> 0 and var kind)
                || randomSettingsObject.GetRandomIndex(kind) is not (>= 0 and var index)
            )
                continue;
            if (GetRandomItem(kinds[kind - 1], index, heroLevel) is { } item)
                drops.Add(item);
            else
                Log.Error($"GetRandomItem: randomItem == null\n{kinds[kind - 1]} {index} {heroLevel}");
        }
        return drops;
    }

    /// <summary>The refund for demolishing: half of the goods that the level cost, and none of the money.</summary>
    public static List<Item> GetItemsAfterDestroyBuild(BuildLevel buildLevel) =>
        [
            .. buildLevel
                .constructionResources.Where(cost => cost.baseID != ItemIds.Money)
                .Select(cost => CreateItem(cost.baseID, cost.amount / 2))
                .OfType<Item>(),
        ];

    public static void RebuildParams(List<Item> listItems) =>
        listItems.ForEach(item => item.CreateParams(item.rarenessType));
}
