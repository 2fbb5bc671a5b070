namespace Hexhold.WorldMap;

/// <summary>The saved state of one building.</summary>
public sealed class BuildData
{
    /// <summary>Seconds of construction left.</summary>
    public float timer;
    public BuildStatus status;
    public BuildBase buildBase;
    public BuildLevel buildLevel;
    public int indexRecipe;

    /// <summary>The chosen product; 0 means the level's first.</summary>
    public int itemProduceBaseID;

    /// <summary>What the building has made.</summary>
    public List<ItemData> store = [];

    /// <summary>Seconds left of the running production cycle or forge job; 0 when none runs.</summary>
    public float cycleTimer;

    public BuildData(BuildType buildType, int level)
        : this(DataManager.GetBuildBase(buildType) ?? BuildBase.Missing, level) { }

    public BuildData(BuildBase definition, int level)
    {
        buildBase = definition;
        buildLevel = definition.GetBuildByLevel(level) ?? BuildLevel.Missing;
    }

    public BuildData(BuildProgressData record)
        : this(record.type, record.level)
    {
        status = record.status;
        indexRecipe = record.indexRecipe;
        itemProduceBaseID = record.itemProduceBaseID;
        timer = record.timer;
        cycleTimer = record.cycleTimer;
        store = record.items.ConvertAll(item => new ItemData(item));
    }

    public BuildType type => buildBase.type;
    public int level => buildLevel.level;

    /// <summary>The level is planned or being built, and does not serve yet.</summary>
    public bool IsUnfinished => status is BuildStatus.Project or BuildStatus.Building;

    /// <summary>A copy without the choice of product.</summary>
    public BuildData Clone() =>
        new(buildBase, level)
        {
            status = status,
            timer = timer,
            store = HexData.CopyStore(store),
        };

    public float GetParamValue(ParamType paramType) =>
        buildBase.GetParamValue(paramType) + buildLevel.GetParamValue(paramType);
}
