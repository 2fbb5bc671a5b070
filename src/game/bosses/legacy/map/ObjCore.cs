namespace Hexhold.DataFlowGraph;

/// <summary>The place where the wires of an object's state meet. Nothing passes through it.</summary>
public sealed class ObjCore : GraphNode
{
    public ObjNodeData? inputData;
    public ObjNodeData? outputData;
}
