namespace Hexhold.Storage;

/// <summary>The parts of an inventory that are saved apart.</summary>
public enum SaveKeyType
{
    None = 0,
    HeroEquipment = 10,
    HeroProgress = 20,
    HeroBag = 30,
    HeroAbilities = 40,
    Town = 100,
}
