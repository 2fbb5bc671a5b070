namespace Hexhold.BattleCore;

/// <summary>Turns an authored battle's sides into a battle's configuration.</summary>
internal static class AuthoredBattleConfigBuilder
{
    /// <summary>The human's stats would be read from the town, so all sides are filled as the computer is.</summary>
    private const Player ByOwnLevel = Player.Player2;

    public static BattleConfig BuildConfig(AuthoredBattle battle, HeroPreset? playerHero, HeroPreset? enemyHero)
    {
        var config = ConfigBuilderUtility.CreateBattleConfigFromDefault();
        foreach (var army in config.armies)
        {
            var side = battle.SideOf(army.player);
            army.foodStartAmount = side.food ?? army.foodStartAmount;
            army.foodIncreaseSeconds = side.foodSeconds ?? army.foodIncreaseSeconds;
            FillByLevels(army, type => battle.LevelOf(army.player, type));

            // To lose the castle and win it back must not score better than to keep it.
            if (battle.goal == WinCondition.HoldCastleForTime)
                army.GetBuildingTTX(BuildType.Castle).capturePoints = 0;

            var hero = army.player switch
            {
                Player.Neutral => null,
                Player.Player1 => playerHero,
                _ => enemyHero,
            };
            ConfigBuilderUtility.FillHeroTTX(army, ref hero);
            army.numMercenaries = side.mercenaries ?? hero?.numMercenaries ?? 0;
            army.numArrows = side.arrows ?? hero?.numArrows ?? 0;
            army.numDragons = side.dragons ?? hero?.numDragons ?? 0;
            army.maxAbilitiesForAI = battle.computer.abilityUses;
        }
        config.Init();
        return config;
    }

    private static void FillByLevels(ArmyConfig army, Func<BuildType, int> levelOf)
    {
        // A type that may not be built can still be captured, and its warriors still come in waves.
        int Strength(BuildType type) => Math.Max(1, levelOf(type));

        army.constructibleBuildTypes.RemoveAll(type => levelOf(type) == 0);
        foreach (var building in army.buildingsTTX)
        {
            building.level = building.type.IsLandmark() ? 1 : levelOf(building.type);
            DataManager.TryFillBuildingTTX(ByOwnLevel, building);
        }
        foreach (var unit in army.unitsTTX)
        {
            DataManager.TryGetHomeBuildForWarrior(unit.type, out var home);
            unit.level = Strength(home);
            DataManager.TryFillUnitTTX(ByOwnLevel, unit);
        }

        army.abilitiesTTX.mercenariesLevel = Strength(BuildType.Tavern);
        army.abilitiesTTX.arrowsLevel = Strength(BuildType.Ballista);
        army.abilitiesTTX.dragonLevel = Strength(BuildType.DragonStone);
        DataManager.FillAbilitiesTTX(ByOwnLevel, army.abilitiesTTX);
    }
}
