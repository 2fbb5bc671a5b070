namespace Hexhold.Bosses;

/// <summary>The top of a tree. Once its child has ended it ticks nothing until it is started again.</summary>
public sealed class RootNode(BehaviorNode? child) : BehaviorNode
{
    public const NodeStatus ABORT_MASK = NodeStatus.Failed | NodeStatus.Finished;

    private bool _interrupted = true;

    internal override IEnumerable<BehaviorNode> Connections => child == null ? [] : [child];

    protected override void StartAction()
    {
        child?.OnStart();
        _interrupted = false;
    }

    protected override NodeStatus UpdateAction()
    {
        if (child == null || _interrupted)
            return NodeStatus.Running;
        var status = child.OnUpdate();
        if ((status & ABORT_MASK) == 0)
            return NodeStatus.Running;
        End(status);
        return status;
    }

    protected override void EndAction(NodeStatus outcome)
    {
        child?.End(outcome);
        _interrupted = true;
    }
}
