namespace Hexhold.Bosses;

/// <summary>A node with one child of a certain kind, to which it passes everything on unless told otherwise.</summary>
public abstract class BehaviorDecorator<TNode>(TNode child) : BehaviorNode, IDecorator
    where TNode : BehaviorNode
{
    public TNode child { get; } = child;

    BehaviorNode IDecorator.child => child;

    internal override IEnumerable<BehaviorNode> Connections => [child];

    protected override void StartAction() => child.OnStart();

    protected override NodeStatus UpdateAction() => child.OnUpdate();

    protected override void EndAction(NodeStatus outcome) => child.End(outcome);
}

/// <summary>A node with one child of any kind.</summary>
public abstract class BehaviorDecorator(BehaviorNode child) : BehaviorDecorator<BehaviorNode>(child);
