namespace Hexhold.DataFlowGraph;

/// <summary>The way into a graph for a squad that code hands over.</summary>
public sealed class SquadTarget : GraphNode
{
    public SquadModel? outputData;

    public void SetWarrior(SquadModel squad) => SendValue(nameof(outputData), outputData = squad);
}
