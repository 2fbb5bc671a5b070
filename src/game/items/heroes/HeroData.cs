namespace Hexhold.Items;

/// <summary>The saved state of the hero who leads a squad.</summary>
public sealed class HeroData
{
    public int ID;
    public int baseID;
    public int level = 1;

    /// <summary>Gathered within the current level.</summary>
    public int experience;

    /// <summary>The fixed outfit of a designed hero; never saved.</summary>
    public HeroPreset? heroPreset;

    /// <summary>The equipment as loaded. What is saved is <see cref="Hero.equipments"/>.</summary>
    public List<ItemData>? equipments;

    public HeroData(int baseID) => this.baseID = baseID;

    /// <summary>Another hero of the same kind, level and equipment.</summary>
    public HeroData(HeroData heroData)
    {
        baseID = heroData.baseID;
        level = heroData.level;
        equipments = [.. heroData.equipments ?? []];
    }

    public HeroData(HeroProgressData heroProgress)
    {
        ID = heroProgress.ID;
        baseID = heroProgress.baseID;
        level = heroProgress.level;
        experience = heroProgress.exp;
        equipments = heroProgress.equipment.ConvertAll(record => new ItemData(record));
    }
}
