namespace Hexhold.DataFlowGraph;

/// <summary>Runs a copy of another graph for the same object.</summary>
public sealed class NavContainer : GraphNode
{
    public GraphTree? navTree;

    public override void Init(Obj? obj)
    {
        base.Init(obj);
        navTree = navTree?.Clone();
        navTree?.Init(obj);
    }

    public override void Update() => navTree?.Update();
}
