namespace Hexhold.Bosses;

/// <summary>Drops the first queued unit.</summary>
public sealed class DequeueCombatUnit(string? queueKey = null) : DequeueTarget<ICombatUnitPresenter>(queueKey);
