namespace Hexhold.Bosses;

/// <summary>Walks to the first unit of the queue in a variable, and gives up when that dies.</summary>
public class MoveToTargetInQueue_var(string queueKey, string moveAgentKey) : MoveNode(moveAgentKey)
{
    private ITargetsQueue<ICombatUnitPresenter>? _queue;
    private ICombatUnitPresenter? _target;

    protected uint TargetLiveID { get; private set; }

    protected override bool Aim()
    {
        if (variables.GetIfNull(queueKey, ref _queue).GetTargetsCount() == 0)
            return false;
        _target = _queue.PeekTarget();
        TargetLiveID = _target.liveID;
        return true;
    }

    protected override NodeStatus Walk()
    {
        var status = _target.IsTargetAlive(TargetLiveID) ? WalkTo(_target.logicalPosition.XY) : NodeStatus.Failed;
        if (status != NodeStatus.Running)
            MoveAgent.Stop();
        return status;
    }
}
