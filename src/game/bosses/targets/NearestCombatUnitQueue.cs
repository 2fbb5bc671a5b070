namespace Hexhold.Bosses;

/// <summary>The units that a walking boss is heading for.</summary>
public sealed class NearestCombatUnitQueue(Queue<ICombatUnitPresenter> targetsQueue)
    : TargetsQueueWrapper<ICombatUnitPresenter>(targetsQueue);
