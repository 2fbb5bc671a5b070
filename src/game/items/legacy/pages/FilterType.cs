namespace Hexhold.Items;

/// <summary>The pages on which a <see cref="PagedContainer"/> lays out its items.</summary>
public enum FilterType
{
    None = 0,
    Equipment = 100,
    Head = 101,
    Body = 102,
    Foots = 103,
    HandRight = 104,
    HandLeft = 105,
    Neck = 106,
    Craft = 200,
    Disassembly = 300,
    Recipes = 400,
    Materials = 500,
    Abilities = 600,
}
