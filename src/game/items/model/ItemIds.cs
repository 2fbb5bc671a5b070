namespace Hexhold.Items;

/// <summary>The base ids that rules refer to, as plain numbers.</summary>
public static class ItemIds
{
    public const int Iron = (int)BaseItem.Iron;
    public const int Wood = (int)BaseItem.Wood;
    public const int Stone = (int)BaseItem.Stone;
    public const int Food = (int)BaseItem.Food;
    public const int Builders = (int)BaseItem.Builders;
    public const int BuildParts = (int)BaseItem.BuildParts;
    public const int Money = (int)BaseItem.Money;
    public const int Crystal = (int)BaseItem.Crystal;
    public const int Time = (int)BaseItem.Time;
    public const int Mercenaries = (int)BaseItem.Mercenaries;
    public const int Arrows = (int)BaseItem.Arrows;
    public const int Dragon = (int)BaseItem.Dragon;
    public const int MercenariesFree = (int)BaseItem.MercenariesFree;
    public const int ArrowsFree = (int)BaseItem.ArrowsFree;
    public const int DragonFree = (int)BaseItem.DragonFree;
    public const int Exp = (int)BaseItem.Exp;
    public const int Pikeman = (int)BaseItem.Pikeman;
    public const int Archer = (int)BaseItem.Archer;
    public const int Cavalry = (int)BaseItem.Cavalry;
    public const int BoxUnits = (int)BaseItem.BoxUnits;
    public const int BoxItems = (int)BaseItem.BoxItems;
    public const int FirstAvatar = 2000;
    public const int FirstFrame = 3000;

    /// <summary>Each kind of warrior has a band of ids, and its item of level n is the n-th after the band's start.</summary>
    public const int FirstUnitBand = 700;
    public const int UnitBandSize = 20;
    public const int UnitKinds = 3;
    public const int MaxUnitLevel = 15;

    /// <summary>Whether the item is a warrior, kept in the Fort rather than in the Store.</summary>
    public static bool IsUnit(int baseID) => baseID is >= FirstUnitBand and < FirstUnitBand + 100;

    public static bool IsCurrency(int baseID) => baseID is Money or Crystal;

    /// <summary>0 for swordsmen, 1 for archers and 2 for cavalry of any level; -1 for every other item.</summary>
    public static int UnitBand(int baseID) =>
        baseID is >= FirstUnitBand and < FirstUnitBand + UnitKinds * UnitBandSize
            ? (baseID - FirstUnitBand) / UnitBandSize
            : -1;
}
