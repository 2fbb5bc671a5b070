namespace Hexhold.Units;

/// <summary>Marks the necromancer's attack object.</summary>
public sealed class Necromancer : Component;
