namespace Hexhold.WorldMap;

/// <summary>The figures of one kind of warrior at one level.</summary>
public sealed class UnitLevel
{
    public string name = "";
    public int level;
    public List<ItemParam> listParams = [];

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);

    public void SetParamValue(ParamType paramType, float value) => listParams.Overwrite(paramType, value);

    public float GetPower() => ItemParams.LevelStrength(listParams, "Unit", name, level);
}
