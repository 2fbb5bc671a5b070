namespace Hexhold.Bosses;

/// <summary>Whether a unit is queued.</summary>
public sealed class HasTargetsInQueue : UnitQueueCondition
{
    public override bool Check() => Queue.GetTargetsCount() > 0;
}
