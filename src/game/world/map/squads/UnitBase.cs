namespace Hexhold.WorldMap;

/// <summary>The definition of one kind of warrior.</summary>
public sealed class UnitBase
{
    public int ID;
    public WarriorType unitType;
    public string name = "";
    public string desc = "";
    public Sprite? avatar;
    public Sprite? iconFlag;
    public Sprite? iconInfo;
    public List<UnitLevel> levels = [];

    /// <summary>The parameters that hold at every level.</summary>
    public List<ItemParam> listParams = [];

    public UnitLevel? GetUnitLevel(int level) => levels.Find(entry => entry.level == level);

    public ItemParam? GetParam(ParamType paramType) => listParams.OfType(paramType);

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);
}
