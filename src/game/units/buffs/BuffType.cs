namespace Hexhold.Units;

/// <summary>What a buff changes.</summary>
[Flags]
public enum BuffType
{
    None = 0,
    UnitsProduceTime = 1,
    MoveSpeed = 2,
    AttackSpeed = 4,
    Freeze = 8,
    Defence = 16,
}
