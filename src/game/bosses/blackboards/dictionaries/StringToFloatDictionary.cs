namespace Hexhold.Bosses;

/// <summary>Design numbers by name.</summary>
public sealed class StringToFloatDictionary : SerializableDictionary<string, float>;
