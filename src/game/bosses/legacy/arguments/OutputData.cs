using System.Globalization;

namespace Hexhold.DataFlowGraph;

/// <summary>The result of a graph that is run as a function.</summary>
public sealed class OutputData : GraphNode
{
    public NodeData? inputValue;
    public NodeData? value;
    public string valueString = "";

    public override void ReceiveData(NodeData data, string fieldName)
    {
        inputValue = value = data;
        valueString = Convert.ToString(data.value, CultureInfo.InvariantCulture) ?? "";
        NodeComplete(value);
    }
}
