namespace Hexhold.Bosses;

/// <summary>Finishes however its child ends.</summary>
public sealed class AlwaysSucceed(BehaviorNode node) : BehaviorDecorator(node)
{
    /// <summary>Only starts the child and does not wait for it.</summary>
    internal bool _evenIfRunning;

    protected override NodeStatus UpdateAction() =>
        !_evenIfRunning && child.OnUpdate() == NodeStatus.Running ? NodeStatus.Running : NodeStatus.Finished;
}
