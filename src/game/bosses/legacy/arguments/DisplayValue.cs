namespace Hexhold.DataFlowGraph;

/// <summary>A probe: shows whatever can be pulled through its input.</summary>
public sealed class DisplayValue : GraphNode
{
    public object? input;

    public override object? GetValue(NodePort port) => GetValue();

    public object? GetValue() => input = GetInputValue<object?>(nameof(input), null);
}
