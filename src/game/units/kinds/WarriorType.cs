namespace Hexhold.Units;

/// <summary>Kinds of warrior. The values are stored in saves.</summary>
public enum WarriorType : byte
{
    Archer = 0,
    Swordsman = 1,
    Cavalry = 2,
    Mercenaries = 3,
    Bear = 4,
    Skeleton = 5,
    Undead = 6,
    Rafale = 20,
    Dragon = 21,
    Tank = 22,
    Tower = 30,
    Trebushet = 31,
    HeroMelee = 32,
    HeroRanged = 33,
    MageRanged = 34,

    /// <summary>The stand-in warrior that carries a building's hit points.</summary>
    Health = 100,
    None = 255,
}
