namespace Hexhold.DevTools;

/// <summary>Marks a text field as the path of an asset of a type, for an editor to offer a choice.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class PathToAssetAttribute(Type assetType) : Attribute
{
    public Type AssetType = assetType;
    public string? Label;
    public string? Tooltip;
    public bool IsFromResourcesFolder = true;
    public string? IsFromResourcesFolderFunction;
    public bool FindFunctionClassByPropertyPath;
}
