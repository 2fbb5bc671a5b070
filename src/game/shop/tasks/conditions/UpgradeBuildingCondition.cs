namespace Hexhold.Shopping;

/// <summary>The task's building stands, and is not at its last level.</summary>
public sealed class UpgradeBuildingCondition : ConditionObject
{
    public override bool IsTrue(WeightedObject asker)
    {
        var task =
            asker as UpdateBuildingTask ?? throw new GameDesignException($"{this} assigned to the wrong task {asker}");
        var level = task.GetCurrentLevel();
        return level > 0 && level < task.Building.levels[^1].level;
    }
}
