namespace Hexhold.CellBattle;

/// <summary>The figures of one kind of troop at one level.</summary>
public sealed class ArmyUnitLevel
{
    public int level;

    /// <summary>For each soldier.</summary>
    public List<Item> constructionResources = [];
    public List<ItemParam> listParams = [];

    public ItemParam? GetParam(ParamType paramType) => FindDefined(listParams, paramType);

    public int GetParamValue(ParamType paramType) => Truncated(GetParam(paramType));

    /// <summary>A parameter that the game data does not define counts as absent.</summary>
    internal static ItemParam? FindDefined(List<ItemParam> list, ParamType paramType) =>
        DataManager.DataSettings.GetParamByType(paramType) is null ? null : list.OfType(paramType);

    internal static int Truncated(ItemParam? param) => (int)(param?.value ?? 0);
}
