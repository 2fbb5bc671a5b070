namespace Hexhold.Units;

/// <summary>Base of the comparers that rank squads.</summary>
public abstract class SquadComparer : CombatUnitComparer<SquadPresenter>;
