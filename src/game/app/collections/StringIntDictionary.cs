namespace Hexhold.App;

/// <summary>A saved dictionary from text to integer.</summary>
public sealed class StringIntDictionary : SerializableDictionary<string, int>;
