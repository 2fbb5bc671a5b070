namespace Hexhold.DataFlowGraph;

/// <summary>Rates a building by its garrison: armour times damage a second.</summary>
public sealed class PowerInBuilding : PowerNode
{
    protected override float Rate(ObjBuildData building) =>
        building.PowerInBuilding = building.buildingModel.squads.Sum(static squad =>
            (long)squad.armorPoints.Value * squad.damage / squad.attackCoolDown
        );
}
