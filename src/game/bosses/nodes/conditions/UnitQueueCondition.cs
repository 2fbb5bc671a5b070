namespace Hexhold.Bosses;

/// <summary>A test on the character's queue of units.</summary>
public abstract class UnitQueueCondition : ConditionNode, IDependencyReceiver<ITargetsQueue<ICombatUnitPresenter>>
{
    protected ITargetsQueue<ICombatUnitPresenter> Queue { get; private set; } = null!;

    public void Inject(ITargetsQueue<ICombatUnitPresenter> queue) => Queue = queue;
}
