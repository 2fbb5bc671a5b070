namespace Hexhold.Bosses;

/// <summary>Images by name.</summary>
public sealed class StringToImageDictionary : SerializableDictionary<string, Image>;
