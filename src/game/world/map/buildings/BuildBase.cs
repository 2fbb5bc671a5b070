namespace Hexhold.WorldMap;

/// <summary>The definition of one kind of building, with all its levels.</summary>
public sealed class BuildBase
{
    /// <summary>Stands in for a definition that does not exist; its type is None.</summary>
    public static readonly BuildBase Missing = new();

    public int ID;
    public BuildingGroup group;
    public BuildType type;
    public string name = "";
    public string descTitle = "";
    public string desc = "";
    public Sprite? icon;
    public Sprite? combatIcon;
    public Sprite? image;
    public List<Sprite> infoImages = [];
    public List<BuildLevel> levels = [];

    /// <summary>The parameters that hold at every level.</summary>
    public List<ItemParam> listParams = [];

    /// <summary>The status that the building takes when a level of it is finished.</summary>
    public BuildStatus WorkingStatus =>
        group == BuildingGroup.Economics || type == BuildType.RecruitingHouse ? BuildStatus.Produce : BuildStatus.Idle;

    public BuildLevel? GetBuildByLevel(int level)
    {
        foreach (var entry in levels)
            if (entry.level == level)
                return entry;
        return null;
    }

    public float GetParamValue(ParamType paramType) => listParams.ValueOf(paramType);

    public void SetParamValue(ParamType paramType, float value) => listParams.Overwrite(paramType, value);
}
