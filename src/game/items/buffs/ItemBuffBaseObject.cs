namespace Hexhold.Items;

/// <summary>The definition of a buff that a building level can carry.</summary>
public sealed class ItemBuffBaseObject
{
    /// <summary>The name by which tables and texts refer to it.</summary>
    public string objectName = "";
    public ParamType paramType;
    public string name = "";
    public string description = "";
}
