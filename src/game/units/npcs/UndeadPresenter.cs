namespace Hexhold.Units;

/// <summary>A servant that the necromancer has raised.</summary>
public sealed class UndeadPresenter : NPCPresenter;
