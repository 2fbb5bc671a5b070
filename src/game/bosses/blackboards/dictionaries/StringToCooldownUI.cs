namespace Hexhold.Bosses;

/// <summary>Cooldown indicators by name.</summary>
public sealed class StringToCooldownUI : SerializableDictionary<string, BossCooldownUI>;
