using Hexhold.DataFlowGraph;

namespace Hexhold.Bosses;

/// <summary>What graphs know of a building or squad. It follows the unit through captures, rebuilding and its pool.</summary>
public sealed class ObjData
{
    public readonly ObjType type;
    public readonly ObjBuildData? buildData;
    public readonly ObjUnitData? unitData;

    private readonly CombatUnitPresenter _unit;

    public ObjData(BuildingPresenterProxy building) =>
        (type, _unit, buildData) = (ObjType.Build, building, new(building));

    public ObjData(SquadPresenter squad) => (type, _unit, unitData) = (ObjType.Unit, squad, new(squad));

    public Player player => _unit.controller.player;
}
