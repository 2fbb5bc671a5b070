namespace Hexhold.Shopping;

/// <summary>Raise a building of the town by a level.</summary>
public sealed class UpgradeBuildingTownTask : UpdateBuildingTask
{
    public override int GetCurrentLevel() => BuildTools.GetCurrentTownBuildingLevel(Building.type);

    public override int GetTargetLevel() => GetCurrentLevel() + 1;

    protected override string _GetTitleKey() => "DailyTask.UpgradeBuildingInTown";
}
