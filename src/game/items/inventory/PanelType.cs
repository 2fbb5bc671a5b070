namespace Hexhold.Items;

/// <summary>The screen that an item cell belongs to.</summary>
public enum PanelType
{
    None = 0,
    Bag = 1,
    Hero = 2,
    Craft = 3,
    Disassemble = 4,
    Abilities = 5,
}
