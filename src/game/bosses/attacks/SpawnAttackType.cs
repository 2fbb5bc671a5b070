namespace Hexhold.Bosses;

/// <summary>What a spawned area does to those in it.</summary>
public enum SpawnAttackType
{
    Buff = 1,
    Damage = 2,
}
