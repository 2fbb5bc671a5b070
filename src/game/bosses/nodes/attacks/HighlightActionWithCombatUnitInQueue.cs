namespace Hexhold.Bosses;

/// <summary>Marks the first queued unit, or takes its mark off.</summary>
public sealed class HighlightActionWithCombatUnitInQueue(HighlightAction action, string areaKey)
    : HighlightActionWithTargetInQueue<ICombatUnitPresenter>(action, areaKey);
