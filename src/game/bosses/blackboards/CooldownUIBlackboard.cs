namespace Hexhold.Bosses;

/// <summary>A character's cooldown indicators.</summary>
public sealed class CooldownUIBlackboard : SerializableDictionaryBlackboard<StringToCooldownUI, BossCooldownUI>;
