namespace Hexhold.Engine;

/// <summary>Has a field that is not public written to JSON.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute : Attribute;
