namespace Hexhold.Units;

/// <summary>Finds the units inside an area.</summary>
public sealed class CombatUnitIdentifier : TargetIdentifierComponent<ICombatUnitPresenter>;
