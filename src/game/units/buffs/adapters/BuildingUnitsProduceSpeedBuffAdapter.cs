/*
 * Passes the signed share from BuffAdapter on to the building model's producePace, for
 * UnitsProduceTime buffs.
 */
namespace Hexhold.Units;

/// <summary>Changes how fast a building produces.</summary>
public sealed class BuildingUnitsProduceSpeedBuffAdapter : BuffAdapter<BuildingModel>
{
    public override BuffType buffType => BuffType.UnitsProduceTime;

    protected override void Change(BuildingModel model, float share) => model.producePace.Add(share);
}
