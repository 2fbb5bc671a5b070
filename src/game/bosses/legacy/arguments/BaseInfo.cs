namespace Hexhold.DataFlowGraph;

/// <summary>Describes its graph, and does nothing.</summary>
public sealed class BaseInfo : GraphNode
{
    public string name = "";
    public string desc = "";
    public Sprite? icon;
}
