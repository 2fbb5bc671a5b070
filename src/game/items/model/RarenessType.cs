namespace Hexhold.Items;

/// <summary>The quality of an item; <see cref="Any"/> is a selector that matches every quality.</summary>
public enum RarenessType
{
    None = 0,
    Normal = 1,
    Enchanted = 2,
    Rare = 3,
    Epic = 4,
    Legendary = 5,
    Any = 100,
}
