namespace Hexhold.WorldMap;

/// <summary>One level of a building: its looks, its price and what it makes.</summary>
public sealed class BuildLevel
{
    /// <summary>Stands in for a level that does not exist; its number is 0 and it draws nothing.</summary>
    public static readonly BuildLevel Missing = new();

    public string name = "";
    public int level;
    public Sprite? image;
    public Template? mapTemplate;
    public Template? battleTemplate;
    public RoofColor[] roofColors = [];

    /// <summary>The scaffolding drawn over the building until it is finished.</summary>
    public Template? constructionTemplate;
    public float constructionTime;
    public List<Item> constructionResources = [];

    /// <summary>What the building can make; the first is the default.</summary>
    public List<ItemBase> listProduceItems = [];
    public List<ItemParam> listParams = [];

    public ItemParam? GetParam(ParamType paramType) => listParams.OfType(paramType);

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);

    public bool TryGetParamValue(ParamType paramType, out float value)
    {
        var param = GetParam(paramType);
        value = param?.valueFloat ?? 0;
        return param is not null;
    }

    public void SetParamValue(ParamType paramType, float value) => listParams.Overwrite(paramType, value);

    /// <summary>Sets the amount of one construction resource from a pair of base id and amount.</summary>
    public void SetConstructionValue(float[] pair) => GetItemInConstruction((int)pair[0])?.amount = (int)pair[1];

    public Sprite? GetRoofSprite(Player player) =>
        Array.Find(roofColors, roof => roof.player == player)?.playerColorSprite;

    public Item? GetItemInConstruction(int baseID) => constructionResources.WithBaseID(baseID);

    public ItemBase? GetItemBaseProduce() => listProduceItems.Count > 0 ? listProduceItems[0] : null;

    /// <summary>The roof that the building wears for one side of a battle.</summary>
    public sealed class RoofColor
    {
        public Player player;
        public Sprite? playerColorSprite;
    }
}
