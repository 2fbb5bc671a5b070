namespace Hexhold.Bosses;

/// <summary>Finishes with the first child that finishes, and fails when all have failed.</summary>
public sealed class ParallelSelector(params BehaviorNode[] children) : ParallelComposite(children)
{
    protected override NodeStatus ExhaustedStatus => NodeStatus.Failed;

    protected override bool BreaksOn(NodeStatus status) => status == NodeStatus.Finished;
}
