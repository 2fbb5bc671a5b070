namespace Hexhold.Items;

/// <summary>The level and the parameters that a kind of item has at each rareness.</summary>
public sealed class ItemRareSetting
{
    private const int LevelCeiling = 1000;

    /// <summary>By the rareness's number.</summary>
    public List<int> levels = [];
    public List<ItemParamSetting> listParams = [];

    public int GetLevel(RarenessType rareness) => levels.ElementAtOrDefault((int)rareness);

    public int GetMaxLevel() => levels.Append(0).Max();

    public int GetMinLevel() => levels.Append(LevelCeiling).Min();

    /// <summary>One setting serves every rareness.</summary>
    public ItemParamSetting? GetParam(ParamType paramType, RarenessType rareness) =>
        listParams.Find(setting => setting.paramType == paramType);

    public float GetParamValue(ParamType paramType, RarenessType rareness) =>
        GetParam(paramType, rareness)?.GetValue(rareness) ?? 0;
}
