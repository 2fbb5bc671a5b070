namespace Hexhold.Bosses;

/// <summary>Steps the graphs that belong to no object. They are kept for as long as the program runs.</summary>
public sealed class GraphNodeManager : Component
{
    private static readonly List<GraphTree> _listNodeTree = [];

    static GraphNodeManager() => Runtime.WasReset += _listNodeTree.Clear;

    /// <summary>Registers a copy of a graph, and returns it.</summary>
    public static GraphTree NodeTreeInit(GraphTree graphTree)
    {
        var copy = GraphTree.Instantiate(graphTree);
        copy.Init(null);
        _listNodeTree.Add(copy);
        return copy;
    }

    protected override void Update()
    {
        // By index, since a graph's step may register another.
        for (var i = 0; i < _listNodeTree.Count; i++)
            _listNodeTree[i].Update();
    }
}
