namespace Hexhold.Bosses;

/// <summary>Ends with the first child that stops in a chosen way, or finishes when all have stopped.</summary>
public sealed class ParallelUntilAnyChildStopped(params BehaviorNode[] children) : ParallelComposite(children)
{
    internal bool _breakOnFailed;
    internal bool _breakOnFinished;

    protected override NodeStatus ExhaustedStatus => NodeStatus.Finished;

    protected override bool BreaksOn(NodeStatus status) =>
        status == NodeStatus.Failed ? _breakOnFailed : _breakOnFinished;
}
