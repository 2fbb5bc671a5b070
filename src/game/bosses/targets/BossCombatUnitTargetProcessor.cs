namespace Hexhold.Bosses;

/// <summary>Picks and marks the units that a character will attack.</summary>
public sealed class BossCombatUnitTargetProcessor : UnitTargetProcessor
{
    internal CombatUnitHighlighter? _optionalCombatUnitHighlighter;

    protected override Highlighter<ICombatUnitPresenter>? highlighter => _optionalCombatUnitHighlighter;
}
