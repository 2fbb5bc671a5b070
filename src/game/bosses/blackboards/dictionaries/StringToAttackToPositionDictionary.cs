namespace Hexhold.Bosses;

/// <summary>Attacks on spots by name.</summary>
public sealed class StringToAttackToPositionDictionary : SerializableDictionary<string, AttackToPositionStrategy>;
