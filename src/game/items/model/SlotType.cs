namespace Hexhold.Items;

/// <summary>The place on a hero where a piece of equipment is worn.</summary>
public enum SlotType
{
    Close = -1,
    None = 0,
    Head = 10,
    Neck = 20,
    Chest = 30,
    Feet = 40,
    RightHand = 50,
    LeftHand = 60,
}
