namespace Hexhold.Bosses;

/// <summary>A character's cooldowns.</summary>
public sealed class CooldownsBlackboard : SerializableDictionaryBlackboard<StringToBossCooldownDictionary, Cooldown>;
