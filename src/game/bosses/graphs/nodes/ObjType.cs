namespace Hexhold.DataFlowGraph;

/// <summary>The kinds of object that a <see cref="Map"/> lists.</summary>
public enum ObjType
{
    None = 0,
    Build = 1,
    Unit = 2,
}
