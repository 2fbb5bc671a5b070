namespace Hexhold.Bosses;

/// <summary>Starts its child again and again, without ending it in between, and finishes on the awaited status.</summary>
public abstract class UntilDecorator(NodeStatus awaited, BehaviorNode node) : BehaviorDecorator(node)
{
    private bool _isRunning;

    protected override void StartAction() => _isRunning = false;

    protected override NodeStatus UpdateAction()
    {
        if (!_isRunning)
            child.OnStart();
        var status = child.OnUpdate();
        _isRunning = status == NodeStatus.Running;
        return status == awaited ? NodeStatus.Finished : NodeStatus.Running;
    }
}
