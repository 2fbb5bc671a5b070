using Hexhold.DataFlowGraph;

namespace Hexhold.Bosses;

/// <summary>A data-flow graph made from a recipe, which is called again for every copy.</summary>
public sealed class GraphTree
{
    /// <summary>Runs when a node destroys the graph's object.</summary>
    public Action? onFinish;

    private readonly Action<GraphTree> _recipe;
    private readonly List<Node> _nodes = [];

    /// <param name="recipe">Adds the nodes and connects them.</param>
    public GraphTree(Action<GraphTree> recipe)
    {
        _recipe = recipe;
        recipe(this);
        foreach (var node in _nodes)
        {
            node.Init();
            node.Start();
        }
    }

    public IReadOnlyList<Node> nodes => _nodes;

    public static GraphTree Instantiate(GraphTree source) => source.Clone();

    /// <summary>The graph as its recipe makes it, whatever has happened to this one since.</summary>
    public GraphTree Clone() => new(_recipe);

    public T Add<T>(T node)
        where T : Node
    {
        node.graph = this;
        _nodes.Add(node);
        return node;
    }

    /// <exception cref="InvalidCastException">A node is no <see cref="GraphNode"/>.</exception>
    public void Init(Obj? obj)
    {
        foreach (var node in _nodes)
            ((GraphNode)node).Init(obj);
    }

    public void Update()
    {
        foreach (var node in _nodes)
            node.Update();
    }

    /// <summary>The first node of exactly that class.</summary>
    public T? GetNode<T>()
        where T : Node => (T?)_nodes.Find(static node => node.GetType() == typeof(T));

    public InputData? GetInputNode(int index) => _nodes.OfType<InputData>().FirstOrDefault(node => node.index == index);

    public OutputData? GetOutputNode() => GetNode<OutputData>();

    /// <summary>Pushes the arguments in one after another, and returns what last reached the output node.</summary>
    public NodeData? Run(params object?[] args)
    {
        for (var i = 0; i < args.Length; i++)
            (GetInputNode(i) ?? throw new GameDesignException($"The graph has no input node {i}")).SetValue(args[i]);
        return GetOutputNode()?.value;
    }
}
