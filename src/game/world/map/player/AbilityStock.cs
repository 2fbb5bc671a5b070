namespace Hexhold.WorldMap;

/// <summary>Where the charges of one battle ability are kept: bought ones in the bag, free ones in a town building.</summary>
public sealed record AbilityStock(AbilityType Ability, int BoughtItem, BuildType Home, int FreeItem)
{
    public static readonly AbilityStock[] All =
    [
        new(AbilityType.Mercenaries, ItemIds.Mercenaries, BuildType.Tavern, ItemIds.MercenariesFree),
        new(AbilityType.Arrows, ItemIds.Arrows, BuildType.Ballista, ItemIds.ArrowsFree),
        new(AbilityType.Dragon, ItemIds.Dragon, BuildType.DragonStone, ItemIds.DragonFree),
    ];

    /// <summary>The town building, once the player has unlocked it.</summary>
    public BuildMap? OpenHome => WorldStatic.GetTownBuild(Home) is { level: > 0 } building ? building : null;

    public static AbilityStock? Of(AbilityType ability) => Array.Find(All, stock => stock.Ability == ability);
}
