namespace Hexhold.DataFlowGraph;

/// <summary>Counts the arriving number down in place, and passes it on while any of it is left.</summary>
public sealed class Tour : GraphNode
{
    public NodeData? input;
    public NodeData? output;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        if (--data.valueInt > 0)
            SendData(nameof(output), output = data);
    }
}
