/*
 * Moves through two phases, told apart by whether a performing branch is set: first the task is
 * updated, then the branch chosen by its outcome. The node closes the task itself, but leaves the
 * branch open until its own end.
 */
namespace Hexhold.Bosses;

/// <summary>Runs a task and then, in the same tick, the branch for its outcome, whose status becomes its own.</summary>
public sealed class BranchingNode(BehaviorNode task, BehaviorNode successBranch, BehaviorNode failBranch) : BehaviorNode
{
    private BehaviorNode? _performingBranch;
    private bool _isTaskRunning;

    internal override IEnumerable<BehaviorNode> Connections => [task, successBranch, failBranch];

    protected override void StartAction()
    {
        _isTaskRunning = true;
        _performingBranch = null;
        task.OnStart();
    }

    protected override NodeStatus UpdateAction()
    {
        if (_performingBranch == null)
        {
            var status = task.OnUpdate();
            if (status == NodeStatus.Running)
                return status;
            _isTaskRunning = false;
            task.End(status);
            _performingBranch = status == NodeStatus.Finished ? successBranch : failBranch;
            _performingBranch.OnStart();
        }
        // A branch that stops is not ended here: its status goes up to the parent, whose End call
        // reaches the branch through EndAction.
        return _performingBranch.OnUpdate();
    }

    /// <summary>
    /// Before the first start neither field is set, so nothing is ended.
    /// </summary>
    protected override void EndAction(NodeStatus outcome) =>
        (_performingBranch ?? (_isTaskRunning ? task : null))?.End(outcome);
}
