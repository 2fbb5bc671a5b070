namespace Hexhold.Bosses;

/// <summary>Turns its child's failure into success, and its success into failure.</summary>
public sealed class Inverter(BehaviorNode node) : BehaviorDecorator(node)
{
    protected override NodeStatus UpdateAction() =>
        child.OnUpdate() switch
        {
            NodeStatus.Failed => NodeStatus.Finished,
            NodeStatus.Finished => NodeStatus.Failed,
            _ => NodeStatus.Running,
        };
}
