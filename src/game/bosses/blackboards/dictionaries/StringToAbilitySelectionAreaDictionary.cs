namespace Hexhold.Bosses;

/// <summary>Templates of target marks by name.</summary>
public sealed class StringToAbilitySelectionAreaDictionary
    : SerializableDictionary<string, Template<AbilitySelectionArea>>;
