namespace Hexhold.Bosses;

/// <summary>Attacks queued units.</summary>
public sealed class AttackCombatUnitInQueue(string attackKey)
    : AttackTargetInQueue<ICombatUnitPresenter, AttackToCombatUnitStrategy>(attackKey);
