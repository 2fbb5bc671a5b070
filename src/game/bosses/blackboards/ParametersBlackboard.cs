namespace Hexhold.Bosses;

/// <summary>A character's design numbers.</summary>
public sealed class ParametersBlackboard : SerializableDictionaryBlackboard<StringToFloatDictionary, float>;
