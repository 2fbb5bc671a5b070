/*
 * Places each mark at the unit's logical position when it is added; nothing here moves it
 * afterwards.
 */
namespace Hexhold.Bosses;

/// <summary>Marks units where they stand.</summary>
public sealed class CombatUnitHighlighter : Highlighter<ICombatUnitPresenter>
{
    protected override void SetSelectionAreaPosition(AbilitySelectionArea area, ICombatUnitPresenter target) =>
        area.SetPosition(target.logicalPosition);
}
