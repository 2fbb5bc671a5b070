namespace Hexhold.Bosses;

/// <summary>Turns to the first unit of the queue in a variable, and fails when that dies.</summary>
public sealed class RotateToTargetInQueue_var(string queueKey, string rotatorKey) : RotateNode(rotatorKey)
{
    private ITargetsQueue<ICombatUnitPresenter>? _queue;
    private ICombatUnitPresenter? _target;
    private uint _targetLiveID;

    protected override Vector2? Aim()
    {
        _target = variables.GetIfNull(queueKey, ref _queue).GetTargetsCount() > 0 ? _queue.PeekTarget() : null;
        _targetLiveID = _target?.liveID ?? 0;
        return _target?.Object.Position.XY;
    }

    protected override NodeStatus UpdateAction() =>
        _target.IsTargetAlive(_targetLiveID) ? base.UpdateAction() : NodeStatus.Failed;
}
