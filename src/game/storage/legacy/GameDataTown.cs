namespace Hexhold.Storage;

/// <summary>The town in the earlier save scheme.</summary>
public sealed class GameDataTown
{
    public List<BuildProgressData> builds = [];
    public List<ForgeObjectData> forges = [];
    public List<MissionObjectData> missions = [];
    public List<MissionObjectData> missions2 = [];
    public List<int> listUnlockRecipes = [];
    public bool vip;

    /// <summary>Saved buildings name their definitions by type, so there is none to strip before writing.</summary>
    public void RemoveBaseObjInBuilds() { }
}
