namespace Hexhold.Bosses;

/// <summary>Sprites by name.</summary>
public sealed class StringToSpriteDictionary : SerializableDictionary<string, Sprite>;
