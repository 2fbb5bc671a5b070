/*
 * Sets the town building's current level against a fixed target of 1; UpdateBuildingTask does the
 * counting and the event handling.
 */
namespace Hexhold.Shopping;

/// <summary>Unlock a building of the town.</summary>
public sealed class CreateBuildingTownTask : UpdateBuildingTask
{
    public override int GetCurrentLevel() => BuildTools.GetCurrentTownBuildingLevel(Building.type);

    public override int GetTargetLevel() => 1;

    protected override string _GetTitleKey() => "DailyTask.UnlockBuildingInTown";
}
