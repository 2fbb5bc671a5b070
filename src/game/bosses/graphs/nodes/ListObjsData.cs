namespace Hexhold.DataFlowGraph;

/// <summary>Objects of the map, with a mark for each.</summary>
public sealed class ListObjsData
{
    /// <summary>The map's own list, so the marks fit it only while they are being pushed.</summary>
    public List<Obj> objs = [];
    public bool[] selected = [];
}
