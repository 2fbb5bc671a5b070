namespace Hexhold.Bosses;

/// <summary>Whether a unit waits in the queue in a variable.</summary>
public sealed class HasTargetsInQueue_var(string queueKey) : ConditionNode
{
    private ITargetsQueue<ICombatUnitPresenter>? _queue;

    public override bool Check() => variables.GetIfNull(queueKey, ref _queue).GetTargetsCount() > 0;
}
