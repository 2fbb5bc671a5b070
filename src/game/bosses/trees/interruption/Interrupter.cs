namespace Hexhold.Bosses;

/// <summary>Lets another branch force a status on this one, until this one is started again.</summary>
public class Interrupter(BehaviorNode node) : BehaviorDecorator(node)
{
    private NodeStatus _interruptedResult;

    public void Interrupt(NodeStatus status) => _interruptedResult = status;

    protected override void StartAction()
    {
        _interruptedResult = default;
        child.OnStart();
    }

    protected override NodeStatus UpdateAction() =>
        _interruptedResult != default ? _interruptedResult : child.OnUpdate();
}
