namespace Hexhold.DataFlowGraph;

/// <summary>Destroys the graph's object when any data arrives.</summary>
public sealed class ActionDestroy : GraphNode
{
    public NodeData? value;

    public override void ReceiveData(NodeData data, string fieldName)
    {
        NodeComplete(value = data);
        DestroyGraphTree();
    }
}
