namespace Hexhold.Bosses;

/// <summary>A scene object as data-flow graphs know it: one that runs a graph, or one that graphs look at.</summary>
public class Obj : Component
{
    /// <summary>Filled in by the first map that hears of the object.</summary>
    public ObjData? data;

    private Driver? _driver;

    public Obj() { }

    /// <param name="graph">Is copied and started when the component is created.</param>
    public Obj(GraphTree graph) => baseTree = graph;

    public GraphTree? baseTree { get; private set; }

    public T? GetNode<T>()
        where T : Node => baseTree?.GetNode<T>();

    /// <summary>Gives this object a copy of its own, initialises that, and steps it after every frame's updates.</summary>
    public GraphTree StartGraph(GraphTree graph)
    {
        baseTree = graph.Clone();
        _driver ??= Object.Add(new Driver(this));
        baseTree.Init(this);
        return baseTree;
    }

    protected override void OnCreate()
    {
        if (baseTree != null && _driver is null)
            StartGraph(baseTree);
    }

    /// <summary>A component of its own, so that the many objects without a graph cost nothing per frame.</summary>
    private sealed class Driver(Obj owner) : Component
    {
        protected override void LateUpdate() => owner.OrNull()?.baseTree!.Update();
    }
}
