namespace Hexhold.Shopping;

/// <summary>A family of kits in the shop.</summary>
public enum KitType
{
    None = 0,
}
