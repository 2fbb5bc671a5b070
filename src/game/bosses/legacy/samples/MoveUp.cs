namespace Hexhold.DataFlowGraph;

/// <summary>A sample: drifts the graph's object along z.</summary>
public sealed class MoveUp : GraphNode
{
    private const float Speed = 0.1f;

    public override void Update() => obj?.Position += Vector3.UnitZ * Speed * Time.Delta;
}
