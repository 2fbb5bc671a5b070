/*
 * Builds each army in a fixed order: starting food, building levels, building stats, hero,
 * abilities, unit stats. Building levels come from the fight object and, for Player2, are then
 * varied around the average of the fight's league. The computer armies' unit levels follow from
 * their buildings, so the buildings must be settled first.
 */
namespace Hexhold.BattleCore;

/// <summary>Builds the configuration of a rating fight against a generated opponent.</summary>
public static class RatingBattleConfigBuilder
{
    public static BattleConfig BuildConfig(
        RatingFightObject ratingFightObject,
        RatingFightSettings ratingFightSettings,
        ProfileModel enemyProfile
    )
    {
        var config = ConfigBuilderUtility.CreateBattleConfigFromDefault();
        foreach (var army in config.armies)
        {
            army.foodStartAmount = ratingFightObject.startFood;
            SetBuildingLevels(army, ratingFightObject, ratingFightSettings);
            ConfigBuilderUtility.FillBuildingsTTX(army);

            var hero = army.player switch
            {
                Player.Neutral => null,
                Player.Player1 => CreateHumanHero(),
                _ => ratingFightSettings.GetRandomEnemyHero(enemyProfile.RatingPoints.Value),
            };
            ConfigBuilderUtility.FillHeroTTX(army, ref hero);

            if (army.player == Player.Player1)
                ConfigBuilderUtility.FillHumanAbilities(army, hero, internalDataOnly: false);
            else
            {
                // The largest int stands where a hex battle passes its ai_ability, so the fight
                // sets no lower figure of its own.
                ConfigBuilderUtility.FillEnemyAbilities(army, hero, int.MaxValue, internalDataOnly: false);
                // Must stay between the building levels it reads and the unit stats filled below.
                ConfigBuilderUtility.SetUnitsTTXLevelsFromBuildings(army);
            }
            ConfigBuilderUtility.FillUnitsTTX(army);
        }
        config.Init();
        return config;
    }

    /// <summary>Gives each type the whole part of the average, then raises random ones while the mean stays below it.</summary>
    internal static Dictionary<BuildType, int> SpreadLevels(IReadOnlyList<BuildType> types, float average)
    {
        var levels = types.ToDictionary(type => type, _ => (int)average);
        var candidates = types.ToList();
        // With four types and an average of 2.6 all start at 2; the loop raises two of them, as
        // 9/4 and 10/4 are below 2.6, and stops at 11/4. An empty list ends at once, and a
        // repeated type makes ToDictionary throw.
        while (candidates.Count > 0 && (levels.Values.Sum() + 1f) / levels.Count < average)
        {
            var index = Rng.Range(0, candidates.Count);
            levels[candidates[index]]++;
            candidates.RemoveAt(index);
        }
        return levels;
    }

    private static void SetBuildingLevels(ArmyConfig army, RatingFightObject fight, RatingFightSettings settings)
    {
        if (army.player is not (Player.Player2 or Player.Neutral))
            return;

        var authored = army.player == Player.Player2 ? fight.buildLevelsAI : fight.buildLevelsNeutral;
        // The first entry for a type wins, and a type without an entry gets level 0.
        foreach (var building in army.buildingsTTX)
            building.level = authored
                .Where(entry => entry.type == building.type)
                .Select(entry => entry.level)
                .FirstOrDefault();
        if (army.player == Player.Neutral)
            return;

        var varied = SpreadLevels(fight.changeLevelForBuildings, settings.GetLeague(fight.rating).midLevelsBuilding);
        // Buildings at level 0 are left out and stay at 0; a type missing from the spread keeps
        // its authored level.
        foreach (var building in army.buildingsTTX.Where(building => building.level > 0))
            building.level = varied.GetValueOrDefault(building.type, building.level);
    }

    private static HeroPreset CreateHumanHero() =>
        HeroPreset.CreateFromSquad(DataManager.GetCurrentHero()!, DataManager.GetNumAbilitiesForHuman());
}
