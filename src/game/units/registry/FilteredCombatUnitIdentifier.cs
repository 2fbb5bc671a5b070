namespace Hexhold.Units;

/// <summary>Finds the units inside an area that its owner may attack.</summary>
public sealed class FilteredCombatUnitIdentifier : FilteredTargetIdentifierComponent<ICombatUnitPresenter>;
