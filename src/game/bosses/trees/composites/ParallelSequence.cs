namespace Hexhold.Bosses;

/// <summary>Fails with the first child that fails, and finishes when all have finished.</summary>
public sealed class ParallelSequence(params BehaviorNode[] children) : ParallelComposite(children)
{
    protected override NodeStatus ExhaustedStatus => NodeStatus.Finished;

    protected override bool BreaksOn(NodeStatus status) => status == NodeStatus.Failed;
}
