namespace Hexhold.DataFlowGraph;

/// <summary>What nodes can read of a building. Only the production time and the defence can be set.</summary>
public enum BuildingProperty
{
    BuildType = 0,
    ProduceTimer = 1,
    Player = 2,
    Defence = 3,
}
