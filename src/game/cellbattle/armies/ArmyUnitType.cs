namespace Hexhold.CellBattle;

/// <summary>What an army is made of: three kinds that fight, the fixtures of a defence, and three without a rule.</summary>
public enum ArmyUnitType
{
    None = 0,
    Pikeman = 1,
    Archer = 2,
    Cavalry = 3,
    Tower = 11,
    Wall = 12,
    Trap = 13,
    Trebuchet = 21,
    Mercenaries = 31,
    Rafale = 32,
    Dragon = 33,
}
