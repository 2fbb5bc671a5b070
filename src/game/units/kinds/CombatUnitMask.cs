namespace Hexhold.Units;

/// <summary>Kinds of combat unit, as searches filter them.</summary>
[Flags]
public enum CombatUnitMask
{
    Building = 1,
    Squad = 2,
    Boss = 4,
    Dragon = 8,
    Hero = 16,
    NPC = 32,
}
