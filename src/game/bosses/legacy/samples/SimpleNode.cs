namespace Hexhold.Bosses;

/// <summary>A sample that hands its input through. Being no <see cref="GraphNode"/>, it cannot run on an object.</summary>
public sealed class SimpleNode : Node
{
    public float a;
    public float b;

    public override object? GetValue(NodePort port) => port.fieldName == nameof(b) ? GetInputValue(nameof(a), a) : null;
}
