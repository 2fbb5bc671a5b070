namespace Hexhold.WorldMap;

/// <summary>The levels that the player's buildings have reached.</summary>
public static class BuildTools
{
    /// <summary>The finished level of a town building; 0 when the town has none.</summary>
    public static int GetCurrentTownBuildingLevel(BuildType buildType)
    {
        var level = 0;
        return DataManager.TryGetBuildLevel(Player.Player1, buildType, ref level, out _) ? level : 0;
    }

    public static int GetMaxHexMapBuildingLevel(BuildType buildType) =>
        WorldStatic.GetHexMapBuilds(buildType).Select(building => building.level).DefaultIfEmpty().Max();
}
