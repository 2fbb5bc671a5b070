namespace Hexhold.Units;

/// <summary>Marks the warrior hero's attack object.</summary>
public sealed class Warrior : Component;
