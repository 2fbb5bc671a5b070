namespace Hexhold.CellBattle;

/// <summary>What a number of an action stands for.</summary>
public enum TurnStepParamType
{
    None = 0,
    ArmySide = 1,
    ID = 2,
    TargetID = 3,
    UnitType = 4,
    Level = 5,
    Amount = 6,
    IndexPosition = 7,
    Distance = 8,
    Attack = 9,

    /// <summary>Hit points taken; 0 from a trap.</summary>
    Damage = 10,

    /// <summary>Soldiers lost.</summary>
    DamageAmount = 11,

    /// <summary>Of the last soldier.</summary>
    Health = 12,
}
