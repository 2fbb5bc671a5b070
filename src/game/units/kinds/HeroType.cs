namespace Hexhold.Units;

/// <summary>Hero classes, and the other things that are drawn with a character model.</summary>
public enum HeroType
{
    None = 0,
    Warrior = 1,
    Archer = 2,
    Necromancer = 3,
    Building = 98,
    Boss = 99,
    Squad = 100,
}
