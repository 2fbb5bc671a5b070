namespace Hexhold.DataFlowGraph;

/// <summary>An object's state, and what that is aimed at.</summary>
public sealed class ObjNodeData
{
    public ObjState state;
    public Obj? targetObj;
    public Vector3 targetPoint;
}
