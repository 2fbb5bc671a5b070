namespace Hexhold.DataFlowGraph;

/// <summary>What an object is doing.</summary>
public enum ObjState
{
    None = 0,
}
