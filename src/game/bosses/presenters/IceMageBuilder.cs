/*
 * Hands the behavior tree what a casting boss works with: two target processors, two attack
 * blackboards, two highlighters and a new blackboard for position queues. InitHook only registers
 * objects, and choosing and marking targets happens later, when the processors are called. Dispose
 * fades out the position marks.
 */
namespace Hexhold.Bosses;

/// <summary>Wires a boss that stands and casts at units and spots, and may mark either by hand.</summary>
public sealed class IceMageBuilder : BossBuilder
{
    internal AttackToPositionsBlackboard _attackToPositionsBlackboard = null!;
    internal AttackToCombatUnitsBlackboard _attackToCombatUnitsBlackboard = null!;
    internal BossCombatUnitTargetProcessor _combatUnitTargetProcessor = null!;
    internal BossTargetPositionProcessor _targetPositionProcessor = null!;
    internal PositionHighlighter _positionHighlighter = null!;
    internal CombatUnitHighlighter _combatUnitHighlighter = null!;

    public override void Dispose() => _positionHighlighter.Clear();

    /// <summary>
    /// Each processor goes in twice, by its own class and as ITargetsQueue, so a receiver of either
    /// type works on the same queue. The type arguments are spelled out because inference would
    /// register the object under its concrete class.
    /// </summary>
    protected override void InitHook(BossServices boss) =>
        boss
            .Tree.Inject(_targetPositionProcessor)
            .Inject(_combatUnitTargetProcessor)
            .Inject<IBlackBoard<AttackToPositionStrategy>>(_attackToPositionsBlackboard)
            .Inject<IBlackBoard<AttackToCombatUnitStrategy>>(_attackToCombatUnitsBlackboard)
            .Inject<IBlackBoard<ITargetsQueue<Vector2>>>(new BlackBoard<ITargetsQueue<Vector2>>())
            .Inject<ITargetsQueue<Vector2>>(_targetPositionProcessor)
            .Inject<ITargetsQueue<ICombatUnitPresenter>>(_combatUnitTargetProcessor)
            .Inject<Highlighter<Vector2>>(_positionHighlighter)
            .Inject<Highlighter<ICombatUnitPresenter>>(_combatUnitHighlighter);
}
