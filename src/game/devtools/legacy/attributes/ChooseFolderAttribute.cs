namespace Hexhold.DevTools;

/// <summary>Marks a text field as the path of a folder, for an editor to offer a choice.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ChooseFolderAttribute(bool ReadOnly = false) : Attribute
{
    public bool ReadOnly = ReadOnly;
}
