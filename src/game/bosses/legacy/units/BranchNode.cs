namespace Hexhold.DataFlowGraph;

/// <summary>Passes the arriving data on through one of two ports.</summary>
public abstract class BranchNode : GraphNode
{
    public NodeData? outputTrue;
    public NodeData? outputFalse;

    protected void Branch(NodeData data, bool holds)
    {
        if (holds)
            SendData(nameof(outputTrue), outputTrue = data);
        else
            SendData(nameof(outputFalse), outputFalse = data);
    }
}
