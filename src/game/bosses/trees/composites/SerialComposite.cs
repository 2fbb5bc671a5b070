/*
 * Steps through the children with an index and a flag that tells whether the current child has
 * been started. Selector passes Finished as the deciding status and Sequence passes Failed.
 */
namespace Hexhold.Bosses;

/// <summary>Runs its children one after another, the next on the next tick, until one gives the deciding status.</summary>
public abstract class SerialComposite(NodeStatus deciding, BehaviorNode[] children) : BehaviorComposite(children)
{
    private int _currentNodeIndex;
    private bool _isRunning;

    protected override void StartAction()
    {
        _isRunning = false;
        _currentNodeIndex = 0;
    }

    protected override NodeStatus UpdateAction()
    {
        // No child gave the deciding status, so the result is its opposite; an empty Sequence
        // finishes and an empty Selector fails. Two children that finish at once make a Sequence
        // answer Running, Running, Finished.
        if (_currentNodeIndex == childs.Count)
            return FinishedIf(deciding == NodeStatus.Failed);
        var child = childs[_currentNodeIndex];
        if (!_isRunning)
        {
            child.OnStart();
            _isRunning = true;
        }
        var status = child.OnUpdate();
        if (status == NodeStatus.Running)
            return status;
        // Cleared before the parent ends this node, so that EndAction does not end the same child
        // twice.
        _isRunning = false;
        if (status != deciding)
            _currentNodeIndex++;
        child.End(status);
        return status == deciding ? status : NodeStatus.Running;
    }

    protected override void EndAction(NodeStatus outcome)
    {
        if (_isRunning)
            childs[_currentNodeIndex].End(outcome);
    }
}
