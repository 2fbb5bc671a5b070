namespace Hexhold.DataFlowGraph;

/// <summary>What nodes can read and set of a player.</summary>
public enum PlayerProperty
{
    Food = 0,
}
