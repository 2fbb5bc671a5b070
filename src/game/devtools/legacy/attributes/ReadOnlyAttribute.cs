namespace Hexhold.DevTools;

/// <summary>Asks an editor to show a field without letting it be changed.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ReadOnlyAttribute : Attribute;
