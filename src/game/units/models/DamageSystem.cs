namespace Hexhold.Units;

/// <summary>Whether a melee squad strikes a unit with all its warriors or with one.</summary>
public enum DamageSystem
{
    WholeDamage = 0,
    DamagePerUnit = 1,
}
