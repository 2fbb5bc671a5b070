namespace Hexhold.Bosses;

/// <summary>
/// A tree made from a recipe. The shared asset is never ticked: each character runs its own copy, for which the
/// recipe is called again.
/// </summary>
public sealed class BehaviorTree
{
    private readonly Func<BehaviorNode?> _recipe;
    private readonly List<BehaviorNode> _nodes = [];
    private readonly RootNode _root;

    /// <param name="recipe">Makes the node below the root. A tree that is to act for a whole battle must loop there.</param>
    public BehaviorTree(Func<BehaviorNode?> recipe)
    {
        _recipe = recipe;
        _root = new RootNode(recipe());
        Gather(_root);
    }

    public static BehaviorTree Create(BehaviorTree treeAsset) => new(treeAsset._recipe);

    public void InitBehaviorNodes()
    {
        foreach (var node in _nodes)
            (node as IInitiableBehavior)?.InitBehavior();
    }

    public void Assign(VariableDictionary variables)
    {
        foreach (var node in _nodes)
            node.variables = variables;
    }

    public void Inject<T>(T dependency)
    {
        foreach (var node in _nodes)
            (node as IDependencyReceiver<T>)?.Inject(dependency);
    }

    public void ExecuteTree() => _root.OnStart();

    public void InterruptTreeExecution() => _root.OnFinish();

    public NodeStatus Update() => _root.OnUpdate();

    private void Gather(BehaviorNode node)
    {
        // An interrupter hangs below both its parent and its performer.
        if (_nodes.Contains(node))
            return;
        _nodes.Add(node);
        foreach (var child in node.Connections)
            Gather(child);
    }
}
