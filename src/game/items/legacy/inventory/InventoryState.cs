namespace Hexhold.Items;

/// <summary>What the inventory is open for, which decides the page that a bag shows.</summary>
public enum InventoryState
{
    None = 0,
    Hero = 1,
    HeroInfo = 2,
    Army = 3,
    Craft = 4,
    Disassemble = 5,
    Abilities = 6,
}
