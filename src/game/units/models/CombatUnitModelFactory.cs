/*
 * Looks up a unit's stats in the owner's armyConfig and passes them to the model's constructor, so
 * the same type can differ between two owners. Squads, buildings, dragons and arrows need one
 * lookup each. The hero takes more steps, because it is a building whose fighting strength sits in
 * a one-warrior squad inside it.
 */
namespace Hexhold.Units;

/// <summary>Makes unit models from the stats of their owner's army.</summary>
public static class CombatUnitModelFactory
{
    public static SquadModel MakeSquadModel(PlayerModel owner, WarriorType squadType, int warriorsCount) =>
        new(owner, owner.armyConfig.GetUnitTTX(squadType), warriorsCount);

    public static SquadModel MakeNPCSquadModel(PlayerModel owner, WarriorType squadType, int warriorsCount) =>
        MakeSquadModel(owner, squadType, warriorsCount);

    /// <summary>The army holds one record for each type, so the level asked for changes nothing.</summary>
    public static BuildingModel MakeBuildingModel(PlayerModel owner, BuildType buildingType, int initLevel) =>
        new(owner, owner.armyConfig.GetBuildingTTX(buildingType));

    public static HeroModel MakeHeroModel(PlayerModel owner)
    {
        var stats = owner.armyConfig.heroTTX ?? throw new GameDesignException($"Missing hero in {owner.armyConfig}");
        var hero = new HeroModel(owner, stats);
        hero.IncreaseSquadUnits(WarriorType.Swordsman, 1);
        var body = hero.FindSquad(WarriorType.Swordsman);
        // Raises the lone warrior's armour to the hero's health by adding the difference: with 10
        // armour and 300 health it adds 290. The warrior has to be put in first, since FindSquad
        // looks for its squad.
        body.IncreaseSquadDefence(stats.health - body.armorPerWarrior);
        body.attackPerWarrior = stats.attackDamage;
        return hero;
    }

    public static DragonModel MakeDragonModel(PlayerModel owner)
    {
        var stats = owner.armyConfig.abilitiesTTX;
        return new(
            owner,
            TimeSpan.FromSeconds(stats.dragonActionTime),
            stats.dragonHealth,
            stats.dragonDamage,
            stats.dragonFowSightRadius
        );
    }

    public static ArrowsLauncherModel MakeArrowsLauncherModel(PlayerModel owner)
    {
        var stats = owner.armyConfig.abilitiesTTX;
        return new(owner, stats.arrowsShotDamage, stats.arrowsShotCount, stats.arrowsShotInterval);
    }
}
