namespace Hexhold.Shopping;

/// <summary>Put up the first building of a kind on the map.</summary>
public sealed class CreateBuildingHexMapTask : UpdateBuildingTask
{
    public int NeededHexCountToUnlock;

    public override int GetCurrentLevel() => BuildTools.GetMaxHexMapBuildingLevel(Building.type);

    public override int GetTargetLevel() => 1;

    protected override string _GetTitleKey() => "DailyTask.UnlockBuildingInHexMap";
}
