/*
 * Provides the steps that turn a copy of the default configuration into the armies of a battle.
 * Order matters because figures are looked up by level: building levels come before
 * SetUnitsTTXLevelsFromBuildings and FillEnemyAbilities, and unit levels before FillUnitsTTX. The
 * hero is checked before the ability steps, which take their charges from the preset.
 */
namespace Hexhold.BattleCore;

/// <summary>The steps that the builders of all kinds of battle share.</summary>
public static class ConfigBuilderUtility
{
    /// <summary>
    /// Builders write into the armies, so they get a clone, already initialised, and the defaults
    /// stay as loaded.
    /// </summary>
    public static BattleConfig CreateBattleConfigFromDefault() => DataManager.defaultBattleConfig.Clone();

    /// <summary>Gives the army its hero. A faulty preset is dropped, and the side fights without one.</summary>
    public static void FillHeroTTX(ArmyConfig army, ref HeroPreset? hero)
    {
        // Works through ref, so the caller's variable is cleared too and a later ability step
        // given that variable grants no charges.
        ResetBadHero(army.player, ref hero);
        if (hero == null)
            army.heroTTX = null;
        else
            DataManager.TryFillHeroTTX(
                hero,
                army.heroTTX ?? throw new GameDesignException($"Missing hero TTX in {army}")
            );
    }

    public static void ResetBadHero(Player owner, ref HeroPreset? hero)
    {
        if (hero == null || !hero.HasErrors())
            return;
        Log.Error(
            $"{nameof(ConfigBuilderUtility)}: {owner} hero '{hero.name}' has errors, it won't be used for battle"
        );
        hero = null;
    }

    public static void FillHumanAbilities(ArmyConfig army, HeroPreset? hero, bool internalDataOnly)
    {
        // With internalDataOnly the levels and figures from the configuration stay; only the
        // charge counts below are set.
        if (!internalDataOnly)
        {
            army.abilitiesTTX.mercenariesLevel = WorldStatic.GetLevelByWarriorType(WarriorType.Mercenaries);
            army.abilitiesTTX.arrowsLevel = WorldStatic.GetLevelByWarriorType(WarriorType.Rafale);
            army.abilitiesTTX.dragonLevel = WorldStatic.GetLevelByWarriorType(WarriorType.Dragon);
        }
        FillAbilities(army, hero, internalDataOnly);
    }

    public static void FillEnemyAbilities(
        ArmyConfig army,
        HeroPreset? hero,
        int maxAbilitiesForAI,
        bool internalDataOnly
    )
    {
        army.maxAbilitiesForAI = maxAbilitiesForAI;
        // The enemy's ability levels are those of the matching buildings. The army therefore needs
        // Tavern, Ballista and DragonStone records, or GetBuildingTTX throws.
        army.abilitiesTTX.mercenariesLevel = army.GetBuildingTTX(BuildType.Tavern).level;
        army.abilitiesTTX.arrowsLevel = army.GetBuildingTTX(BuildType.Ballista).level;
        army.abilitiesTTX.dragonLevel = army.GetBuildingTTX(BuildType.DragonStone).level;
        FillAbilities(army, hero, internalDataOnly);
    }

    public static void FillBuildingsTTX(ArmyConfig army)
    {
        // For Player1 this also replaces each record's level with the town's, so steps that read
        // building levels belong after it.
        foreach (var building in army.buildingsTTX)
            DataManager.TryFillBuildingTTX(army.player, building);
    }

    public static void SetUnitsTTXLevelsFromBuildings(ArmyConfig army)
    {
        // A unit takes the level of the building it comes from, or 0 if it has none. A home that
        // exists but has no record in this army throws.
        foreach (var unit in army.unitsTTX)
            unit.level = DataManager.TryGetHomeBuildForWarrior(unit.type, out var home)
                ? army.GetBuildingTTX(home).level
                : 0;
    }

    public static void FillUnitsTTX(ArmyConfig army)
    {
        // Looks figures up by unit.level, except for Player1, whose level is fetched again inside.
        foreach (var unit in army.unitsTTX)
            DataManager.TryFillUnitTTX(army.player, unit);
    }

    private static void FillAbilities(ArmyConfig army, HeroPreset? hero, bool internalDataOnly)
    {
        // Charges come from the preset alone, so a side without a hero starts with none.
        army.numMercenaries = hero?.numMercenaries ?? 0;
        army.numArrows = hero?.numArrows ?? 0;
        army.numDragons = hero?.numDragons ?? 0;
        // Runs after the callers have set the ability levels, because arrow and dragon figures are
        // looked up by them.
        if (!internalDataOnly)
            DataManager.FillAbilitiesTTX(army.player, army.abilitiesTTX);
    }
}
