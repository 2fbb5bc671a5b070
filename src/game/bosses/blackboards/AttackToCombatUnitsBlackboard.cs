namespace Hexhold.Bosses;

/// <summary>A character's attacks on units.</summary>
public sealed class AttackToCombatUnitsBlackboard
    : SerializableDictionaryBlackboard<StringToAttackToTargetDictionary, AttackToCombatUnitStrategy>;
