namespace Hexhold.Campaigns;

/// <summary>The buildings and abilities that the campaign unlocks. The values are stored.</summary>
public enum UnlockableFeatureIds : byte
{
    Nothing = 0,
    Building_Barrack = 1,
    Building_Archery = 2,
    Building_Stable = 3,
    Building_House = 4,
    Building_Mill = 6,
    Building_Tower = 7,
    Building_Trebushet = 8,
    Ability_Mercenaries = 50,
    Ability_Arrows = 51,
    Ability_Dragon = 52,
    Ability_Hero = 53,
}
