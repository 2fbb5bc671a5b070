namespace Hexhold.Engine;

/// <summary>Keeps a public field out of JSON.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class NotSavedAttribute : Attribute;
