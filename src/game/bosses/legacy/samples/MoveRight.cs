namespace Hexhold.DataFlowGraph;

/// <summary>A sample: drifts the graph's object along x.</summary>
public sealed class MoveRight : GraphNode
{
    private const float Speed = 0.1f;

    public override void Update() => obj?.Position += Vector3.UnitX * Speed * Time.Delta;
}
