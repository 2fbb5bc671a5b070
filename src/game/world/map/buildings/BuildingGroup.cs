namespace Hexhold.WorldMap;

/// <summary>The tab under which a building is listed. Finished buildings of the Economics group produce.</summary>
public enum BuildingGroup
{
    None = 0,
    Management = 1,
    Economics = 2,
    Town = 3,
}
