namespace Hexhold.Units;

/// <summary>Where each kind of warrior comes from, and who beats whom.</summary>
public static class WarriorKinds
{
    /// <summary>The warriors of an army that a building trains, if any.</summary>
    public static WarriorType? Trains(this BuildType building) =>
        building switch
        {
            BuildType.Barracks => WarriorType.Swordsman,
            BuildType.Archery => WarriorType.Archer,
            BuildType.Stable => WarriorType.Cavalry,
            _ => null,
        };

    /// <summary>The warriors whom the ability of a town building calls into a battle, if any.</summary>
    public static WarriorType? Summons(this BuildType building) =>
        building switch
        {
            BuildType.Tavern => WarriorType.Mercenaries,
            BuildType.Ballista => WarriorType.Rafale,
            BuildType.DragonStone => WarriorType.Dragon,
            _ => null,
        };

    /// <summary>The warriors who beat these; null for those who serve in no army.</summary>
    public static WarriorType? CounteredBy(this WarriorType warriors) =>
        warriors switch
        {
            WarriorType.Swordsman => WarriorType.Archer,
            WarriorType.Archer => WarriorType.Cavalry,
            WarriorType.Cavalry => WarriorType.Swordsman,
            _ => null,
        };
}
