namespace Hexhold.Bosses;

/// <summary>One end of a node's wires, named after the field that it stands for.</summary>
public sealed class NodePort(Node node, string fieldName)
{
    public readonly Node node = node;
    public readonly string fieldName = fieldName;

    /// <summary>The ports at the other ends, in the order they were connected.</summary>
    public readonly List<NodePort> connections = [];
}
