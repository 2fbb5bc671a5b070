namespace Hexhold.BattleCore;

/// <summary>What fights: the warriors of squads, and the other things that deal or take damage.</summary>
public enum WarriorType : byte
{
    Archer = 0,
    Swordsman = 1,
    Cavalry = 2,
    Mercenaries = 3,
    Bear = 4,
    Skeleton = 5,
    Undead = 6,

    /// <summary>The volley of <see cref="AbilityType.Arrows"/>.</summary>
    Rafale = 20,
    Dragon = 21,
    Tank = 22,
    Tower = 30,
    Trebushet = 31,
    HeroMelee = 32,
    HeroRanged = 33,
    MageRanged = 34,
    Health = 100,
    None = 255,
}
