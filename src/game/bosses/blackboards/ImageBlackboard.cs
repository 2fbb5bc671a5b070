namespace Hexhold.Bosses;

/// <summary>A character's images.</summary>
public sealed class ImageBlackboard : SerializableDictionaryBlackboard<StringToImageDictionary, Image>;
