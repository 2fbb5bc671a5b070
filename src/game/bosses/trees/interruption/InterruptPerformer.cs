namespace Hexhold.Bosses;

/// <summary>Forces a status on an interrupter that has its own parent elsewhere in the tree.</summary>
public sealed class InterruptPerformer(Interrupter interrupter, NodeStatus interruptStatus) : BehaviorNode
{
    internal override IEnumerable<BehaviorNode> Connections => [interrupter];

    protected override void StartAction() => interrupter.Interrupt(interruptStatus);
}
