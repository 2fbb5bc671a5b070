namespace Hexhold.Shopping;

/// <summary>The map lacks the task's building, and the player holds land enough for it.</summary>
public sealed class CreateBuildingHexMapCondition : ConditionObject
{
    public override bool IsTrue(WeightedObject asker) =>
        asker is CreateBuildingHexMapTask task
        && task.GetCurrentLevel() < 1
        && HexTools.GetSeizedHexCount() >= task.NeededHexCountToUnlock;
}
