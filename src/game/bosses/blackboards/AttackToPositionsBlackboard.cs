namespace Hexhold.Bosses;

/// <summary>A character's attacks on spots.</summary>
public sealed class AttackToPositionsBlackboard
    : SerializableDictionaryBlackboard<StringToAttackToPositionDictionary, AttackToPositionStrategy>;
