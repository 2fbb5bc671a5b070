namespace Hexhold.WorldMap;

/// <summary>The levels that the player's buildings have reached.</summary>
public static class BuildTools
{
    /// <summary>The finished level of a town building; 0 when the town has none.</summary>
    public static int GetCurrentTownBuildingLevel(BuildType buildType) =>
        FinishedLevelOf(WorldStatic.GetTownBuild(buildType));

    /// <summary>The highest finished level among the map's buildings of a type; 0 when there is none.</summary>
    public static int GetMaxHexMapBuildingLevel(BuildType buildType)
    {
        var highest = 0;
        foreach (var hex in WorldStatic.GetHexes(MapLayers.World))
            if (hex.buildType == buildType)
                highest = Math.Max(highest, FinishedLevelOf(hex.buildMap));
        return highest;
    }

    /// <summary>A level that is planned or being built does not count, nor a building that is being pulled down.</summary>
    public static int FinishedLevelOf(BuildMap? building) =>
        building switch
        {
            null or { status: BuildStatus.Destroy } => 0,
            { buildData.IsUnfinished: true } => building.level - 1,
            _ => building.level,
        };
}
