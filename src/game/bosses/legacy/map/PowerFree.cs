namespace Hexhold.DataFlowGraph;

/// <summary>The power that buildings can spare. It has no formula, and sends nothing.</summary>
public sealed class PowerFree : GraphNode
{
    public ListObjsData? outputData;
}
