namespace Hexhold.Bosses;

/// <summary>Does its work when it starts, and then reports whether that succeeded.</summary>
public abstract class InstantNode : BehaviorNode
{
    private NodeStatus _status;

    protected abstract bool Act();

    protected sealed override void StartAction()
    {
        _status = NodeStatus.Failed;
        _status = FinishedIf(Act());
    }

    protected sealed override NodeStatus UpdateAction() => _status;
}
