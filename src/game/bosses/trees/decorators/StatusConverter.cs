/*
 * Translates the child's status on each update through three fields, whose defaults change
 * nothing.
 */
namespace Hexhold.Bosses;

/// <summary>Answers a chosen status for each status of its child.</summary>
public sealed class StatusConverter(BehaviorNode node) : BehaviorDecorator(node)
{
    internal NodeStatus _ifRunning = NodeStatus.Running;
    internal NodeStatus _ifFinished = NodeStatus.Finished;
    internal NodeStatus _ifFailed = NodeStatus.Failed;

    /// <summary>
    /// The inherited EndAction hands the converted outcome down: with _ifFailed set to Finished, a
    /// child that failed gets OnFinish, not OnFail.
    /// </summary>
    protected override NodeStatus UpdateAction() =>
        child.OnUpdate() switch
        {
            NodeStatus.Running => _ifRunning,
            NodeStatus.Finished => _ifFinished,
            NodeStatus.Failed => _ifFailed,
            var other => throw new NotSupportedException($"Status {other} is not implemented"),
        };
}
