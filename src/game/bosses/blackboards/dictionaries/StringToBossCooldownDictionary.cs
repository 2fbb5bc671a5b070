namespace Hexhold.Bosses;

/// <summary>Cooldowns by name.</summary>
public sealed class StringToBossCooldownDictionary : SerializableDictionary<string, Cooldown>;
