/*
 * Holds one level's pictures, costs, parameters and buffs, and lets single figures be read or
 * overwritten by id, type or name. The setters for costs and buffs change only entries already in
 * the lists: an unknown id or name adds nothing and raises no error. So the lists must be filled
 * before figures are written into them.
 */
namespace Hexhold.WorldMap;

/// <summary>One level of a building as a single record, in the form in which tables of balance figures are imported.</summary>
public sealed class BuildingLevelObject
{
    public int level;
    public Sprite? image;
    public Sprite? levelIcon;
    public Sprite? levelFrame;
    public Sprite? levelStar;
    public Template<BuildGraphicTemplate>? graphicTemplate;
    public Template? templateInBattle;
    public List<Sprite> playerColors = [];
    public List<Item> constructionResources = [];
    public List<Item> upgradeResources = [];
    public UnitLevel? produceUnitInBattle;
    public Item? produceItemsInTown;
    public List<ItemParam> listParams = [];
    public List<ItemBuff> listBuffs = [];
    public List<ItemBuff> listTempBuffs = [];

    public bool isProduceItemsInTownPresent => !Item.IsNullOrEmpty(produceItemsInTown);

    public Item? GetUpgradeResource(int baseID) => upgradeResources.WithBaseID(baseID);

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);

    /// <summary>
    /// Attack is turned into attack per unit of time before it is weighed with health: attack 30 at
    /// interval 2 counts as 15. Without a positive interval the rate counts as 1, which also avoids
    /// dividing by zero.
    /// </summary>
    public float GetPower()
    {
        var interval = GetParamValue(ParamType.AttackInterval);
        return ItemParams.Strength(
            interval > 0 ? GetParamValue(ParamType.Attack) / interval : 1,
            GetParamValue(ParamType.Health)
        );
    }

    public ItemBuff? FindTempBuffByType(ParamType type) => listTempBuffs.Find(buff => buff.paramType == type);

    /// <summary>Takes a pair of base id and amount.</summary>
    public void SetConstructionValue(float[] values) => SetAmount(constructionResources, values);

    /// <summary>Takes a pair of base id and amount.</summary>
    public Item? SetUpgradeValue(float[] values) => SetAmount(upgradeResources, values);

    public void SetParamValue(ParamType paramType, float value) => listParams.Overwrite(paramType, value);

    public void SetBuffValue(string buffName, float value) => Named(listBuffs, buffName)?.value = value;

    /// <summary>Takes the buff's strength, followed by its further values.</summary>
    public void SetTempBuffValue(string buffName, float[] values)
    {
        if (Named(listTempBuffs, buffName) is not { } buff)
            return;
        // The values { 5, 2, 3 } give a strength of 5 and further values { 2, 3 }. The array needs
        // at least one element; with just one, the further values become an empty array.
        buff.value = values[0];
        buff.values = values[1..];
    }

    private static ItemBuff? Named(List<ItemBuff> buffs, string buffName) =>
        buffs.Find(buff => buff.baseBuff.objectName == buffName);

    /// <summary>
    /// Both numbers arrive as floats and lose their fraction, so an amount of 250.9 is stored as
    /// 250. The result is the changed entry, or null if the list has none with that id.
    /// </summary>
    private static Item? SetAmount(List<Item> resources, float[] values)
    {
        var resource = resources.WithBaseID((int)values[0]);
        resource?.amount = (int)values[1];
        return resource;
    }
}
