namespace Hexhold.WorldMap;

/// <summary>Building, on the map and in the town.</summary>
public static class BuildingEvents
{
    public static readonly GameEvent<Hex> BuildDestroy = new(EventName.BuildDestroy);

    /// <summary>The building and its former status.</summary>
    public static readonly GameEvent<BuildMap, BuildStatus> BuildStatusChanged = new(EventName.BuildStatusChanged);
    public static readonly GameEvent BuildingConstructionEnd = new(EventName.BuildingConstructionEnd);
    public static readonly GameEvent BuildingConstructionMoveStart = new(EventName.BuildingConstructionMoveStart);
    public static readonly GameEvent<BuildBase> BuildingConstructionStart = new(EventName.BuildingConstructionStart);
    public static readonly GameEvent BuildingProduceChanged = new(EventName.BuildingProduceChanged);
    public static readonly GameEvent OpenListBuilds = new(EventName.OpenListBuilds);

    /// <summary>The hex, the building, and whether it may not stand there.</summary>
    public static readonly GameEvent<Hex, BuildBase, bool> PopupConstructionSetData = new(
        EventName.PopupConstructionSetData
    );

    /// <summary>The hex, the building and its new level.</summary>
    public static readonly GameEvent<Hex, BuildType, int> SetBuildOnHex = new(EventName.SetBuildOnHex);
    public static readonly GameEvent<BuildingGroup> ShowListBuilds = new(EventName.ShowListBuilds);
    public static readonly GameEvent<Hex> TownBuildSelect = new(EventName.TownBuildSelect);
    public static readonly GameEvent TownBuildUpgrade = new(EventName.TownBuildUpgrade);
    public static readonly GameEvent<BuildTown> TownBuildUpgraded = new(EventName.TownBuildUpgraded);
    public static readonly GameEvent UpdateListBuilds = new(EventName.UpdateListBuilds);
}
