/*
 * Starts from the default configuration and adapts it army by army to the generated hex, then
 * initialises the whole once each army is filled. Computer levels are written first, then
 * buildings are placed and the hero's stats filled. Reading the game data comes last and is
 * optional, so with useGenDataOnly the generated levels, buildings and hero still apply.
 */
namespace Hexhold.BattleCore;

/// <summary>Turns the data generated for a hex into a battle's configuration.</summary>
public static class HexBattleConfigBuilder
{
    /// <param name="genData">The hex's generated battle.</param>
    /// <param name="useGenDataOnly">Keeps the default configuration's stats instead of reading the game data.</param>
    public static BattleConfig BuildConfig(BattleGeneratorData genData, bool useGenDataOnly)
    {
        var config = ConfigBuilderUtility.CreateBattleConfigFromDefault();
        foreach (var army in config.armies)
        {
            // Neutral counts as a computer side here; only Player1 keeps the levels of the default
            // configuration.
            if (army.player != Player.Player1)
                SetComputerLevels(army, genData);
            PlaceBuildings(army, genData);

            var hero = army.player switch
            {
                Player.Neutral => null,
                Player.Player1 => genData.inputData.playerHero,
                _ => genData.inputData.enemyHero,
            };
            // The hero goes by ref, so the ability step below receives whatever this call leaves
            // in the variable.
            ConfigBuilderUtility.FillHeroTTX(army, ref hero);
            if (!useGenDataOnly)
                FillFromGameData(army, hero, genData);
        }
        config.Init();
        return config;
    }

    private static void SetComputerLevels(ArmyConfig army, BattleGeneratorData genData)
    {
        var level = army.player == Player.Neutral ? genData.neutral_lvl : genData.ai_lvl;
        // Mill and Castle stop at level 1: a level of 7 gives them 1 and the other buildings 7,
        // while 0 stays 0 for all.
        foreach (var building in army.buildingsTTX)
            building.level = building.type is BuildType.Mill or BuildType.Castle ? Math.Min(level, 1) : level;
        foreach (var unit in army.unitsTTX)
            unit.level = level;

        army.maxAbilitiesForAI = genData.ai_ability;
        if (army.player == Player.Player2)
            army.constructibleBuildTypes = [.. genData.constructibleBuildTypesForAI];
    }

    /// <summary>
    /// Replaces the army's whole list, so a generated building whose owner has no army in the
    /// configuration is placed nowhere.
    /// </summary>
    private static void PlaceBuildings(ArmyConfig army, BattleGeneratorData genData) =>
        army.buildings = [
            .. genData
                .buildings.Where(building => building.owner == army.player)
                .Select(building => new BuildingConfig
                {
                    type = building.buildType,
                    coords = building.coords,
                    numPikeman = building.numPikeman,
                    numArcher = building.numArcher,
                    numCavalry = building.numCavalry,
                }),
        ];

    private static void FillFromGameData(ArmyConfig army, HeroPreset? hero, BattleGeneratorData genData)
    {
        ConfigBuilderUtility.FillBuildingsTTX(army);
        if (army.player == Player.Player1)
            ConfigBuilderUtility.FillHumanAbilities(army, hero, internalDataOnly: false);
        else
            ConfigBuilderUtility.FillEnemyAbilities(army, hero, genData.ai_ability, internalDataOnly: false);
        ConfigBuilderUtility.FillUnitsTTX(army);
    }
}
