/*
 * Hands the behavior tree the target processors, attack blackboards and position highlighter of a
 * boss that has no move agent. Receivers that ask for a processor by class or by queue interface
 * get the same object, and so share its targets. Dispose takes the marks off the field.
 */
namespace Hexhold.Bosses;

/// <summary>Wires a boss that holds its ground and strikes at units and spots round it.</summary>
public sealed class MammothBuilder : BossBuilder
{
    internal AttackToPositionsBlackboard _attackToPositionBlackboard = null!;
    internal AttackToCombatUnitsBlackboard _attackToTargetsBlackboard = null!;
    internal BossCombatUnitTargetProcessor _combatUnitProcessor = null!;
    internal BossTargetPositionProcessor _positionProcessor = null!;
    internal PositionHighlighter _positionHighlighter = null!;
    internal CombatUnitHighlighter _combatUnitHighlighter = null!;

    /// <summary>
    /// Clear also empties each highlighter's record of marks, so the clearing that follows when
    /// those components are disabled finds nothing left to dismiss.
    /// </summary>
    public override void Dispose()
    {
        _combatUnitHighlighter.Clear();
        _positionHighlighter.Clear();
    }

    protected override void InitHook(BossServices boss) =>
        boss
            .Tree.Inject(_positionProcessor)
            .Inject(_combatUnitProcessor)
            .Inject<Highlighter<Vector2>>(_positionHighlighter)
            .Inject<IBlackBoard<AttackToPositionStrategy>>(_attackToPositionBlackboard)
            .Inject<IBlackBoard<AttackToCombatUnitStrategy>>(_attackToTargetsBlackboard)
            .Inject<ITargetsQueue<ICombatUnitPresenter>>(_combatUnitProcessor)
            .Inject<ITargetsQueue<Vector2>>(_positionProcessor);
}
