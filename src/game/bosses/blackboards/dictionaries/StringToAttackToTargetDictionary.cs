namespace Hexhold.Bosses;

/// <summary>Attacks on units by name.</summary>
public sealed class StringToAttackToTargetDictionary : SerializableDictionary<string, AttackToCombatUnitStrategy>;
