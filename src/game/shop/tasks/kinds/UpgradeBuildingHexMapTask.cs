namespace Hexhold.Shopping;

/// <summary>Raise the best building of a kind on the map by a level.</summary>
public sealed class UpgradeBuildingHexMapTask : UpdateBuildingTask
{
    public override int GetCurrentLevel() => BuildTools.GetMaxHexMapBuildingLevel(Building.type);

    public override int GetTargetLevel() => GetCurrentLevel() + 1;

    protected override string _GetTitleKey() => "DailyTask.UpgradeBuildingInHexMap";
}
