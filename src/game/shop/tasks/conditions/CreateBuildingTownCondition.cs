namespace Hexhold.Shopping;

/// <summary>The task's town building is still locked, and the player holds land enough for it, or nearly.</summary>
public sealed class CreateBuildingTownCondition : ConditionObject
{
    /// <summary>The task may appear so many hexes early.</summary>
    public int HexCountLess;

    public override bool IsTrue(WeightedObject asker) =>
        asker is CreateBuildingTownTask task
        && task.GetCurrentLevel() < 1
        && HexTools.GetSeizedHexCount() + HexCountLess >= (int)task.Building.GetParamValue(ParamType.Unlock);
}
