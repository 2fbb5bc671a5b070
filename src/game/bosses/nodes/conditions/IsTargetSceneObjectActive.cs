namespace Hexhold.Bosses;

/// <summary>Whether the first queued unit, which must be there, is still on the field.</summary>
public sealed class IsTargetSceneObjectActive : UnitQueueCondition
{
    public override bool Check() => Queue.PeekTarget().Object.IsActive;
}
