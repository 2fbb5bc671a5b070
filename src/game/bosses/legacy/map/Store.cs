namespace Hexhold.DataFlowGraph;

/// <summary>Holds a player's model for the graph.</summary>
public sealed class Store : GraphNode
{
    public PlayerModel? playerModel;
}
