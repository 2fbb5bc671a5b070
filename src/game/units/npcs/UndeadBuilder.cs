namespace Hexhold.Units;

/// <summary>Wires an undead servant.</summary>
public sealed class UndeadBuilder : NPCBuilder;
