namespace Hexhold.Items;

/// <summary>One level of a hero.</summary>
public sealed class HeroLevel
{
    public string name = "";
    public int level;

    /// <summary>The experience needed to leave this level.</summary>
    public int experience;
    public int costMoney;
    public int costCrystals;
    public List<ItemParam> listParams = [];

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);

    public void SetParamValue(ParamType paramType, float value) => listParams.Overwrite(paramType, value);

    public float GetPower() => ItemParams.LevelStrength(listParams, "Hero", name, level);
}
