namespace Hexhold.Units;

/// <summary>What a side can call onto the battlefield.</summary>
public enum AbilityType : byte
{
    Mercenaries = 0,
    Arrows = 1,
    Dragon = 2,
    Hero = 3,
    None = 255,
}
