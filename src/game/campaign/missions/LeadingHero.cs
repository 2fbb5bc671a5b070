namespace Hexhold.Campaigns;

/// <summary>The hero who led in the world last. While the campaign runs there is no world, only the saved record.</summary>
internal static class LeadingHero
{
    private static SquadProgressData? Record =>
        DataManager
            .HexMapStorage.LoadAllSquadProgressData(MapLayers.World)
            .FirstOrDefault(squad => squad.playerID == Owners.Human && squad.heroData.baseID == User.LastHeroBaseID);

    /// <summary>With level and gear, but without the army.</summary>
    public static HeroPreset? Muster()
    {
        if (Record?.heroData is not { } saved || DataManager.GetHeroBase(saved.baseID) is not { } definition)
            return null;
        return new HeroPreset
        {
            name = definition.name,
            heroBase = definition,
            level = saved.level,
            equipment = [.. saved.equipment.Select(item => DataManager.CreateItem(new ItemData(item))).OfType<Item>()],
        };
    }

    /// <summary>Adds to the saved experience, and tells how the level bar looked before and after.</summary>
    public static (LevelData Old, LevelData New) AddExp(int amount)
    {
        if (Record is not { heroData: var hero } squad)
            return default;
        var before = LevelOf(hero, gain: 0);
        if (amount < 1 || before.isMaxLevel)
            return (before, before);
        var result = Hero.AddExp(hero.baseID, hero.level, hero.exp, amount);
        (hero.exp, hero.level) = (result.expNew, result.levelNew);
        DataManager.HexMapStorage.SaveSquadProgressData(squad);
        return (before, LevelOf(hero, amount));
    }

    private static LevelData LevelOf(HeroProgressData hero, int gain)
    {
        var needed = DataManager.GetHeroBase(hero.baseID)!.RequireLevel(hero.level).experience;
        return new(hero.level, hero.exp, gain, Math.Min(hero.exp, needed), needed, hero.level >= Hero.MaxLevel);
    }
}
