namespace Hexhold.Items;

/// <summary>What a piece of equipment is, as a hero's figure wears it.</summary>
public enum HeroEquipmentType
{
    None = 0,
    OneHandedSword = 1,
    OneHandedAxe = 2,
    OneHandedMace = 3,
    Bow = 4,
    Staff = 5,
    Shield = 6,
    Quiver = 7,
    Helmet = 8,
    Diadem = 9,
    Armor = 10,
    Cloak = 11,
    Mantle = 12,
    Boots = 13,
    Amulet = 14,
}
