namespace Hexhold.DataFlowGraph;

/// <summary>One argument of a graph that is run as a function.</summary>
public sealed class InputData : GraphNode
{
    public int index;
    public NodeData? outputValue;

    public void SetValue(object? value) => SendData(nameof(outputValue), outputValue = new NodeData(value));
}
