namespace Hexhold.App;

/// <summary>A dictionary from scene object to number.</summary>
public sealed class SceneObjectFloatDictionary : SerializableDictionary<SceneObject, float>;
