namespace Hexhold.Units;

/// <summary>Changes the share of each hit that a building ignores.</summary>
public sealed class BuildingDefenceBuffAdapter : BuffAdapter<BuildingModel>
{
    public override BuffType buffType => BuffType.Defence;

    protected override void Change(BuildingModel model, float share) => model.defence.unclamped += share;
}
