namespace Hexhold.Campaigns;

/// <summary>
/// Musters a mission's armies. The mission sets all levels; of the realm only the leading hero and the charges in the
/// bag come along, as far as the campaign has unlocked them.
/// </summary>
internal static class MissionConfigBuilder
{
    private static UnlockableFeaturesManager Features => CoreManager.Instance.UnlockableFeaturesManager;

    public static BattleConfig BuildConfig(CampaignMission mission)
    {
        var hero = Features.IsAbilityUnlocked(AbilityType.Hero) ? LeadingHero.Muster() : null;
        var config = mission.Battle.BuildConfig(hero, mission.EnemyHero);
        var army = config.GetArmyConfig(Player.Player1);
        army.constructibleBuildTypes.RemoveAll(type => !Features.IsBuildingUnlocked(type));
        army.numMercenaries = Charges(AbilityType.Mercenaries);
        army.numArrows = Charges(AbilityType.Arrows);
        army.numDragons = Charges(AbilityType.Dragon);
        config.Init();
        return config;
    }

    /// <summary>What earlier missions used stays in the bag until the world loads and charges the ledger.</summary>
    private static int Charges(AbilityType ability)
    {
        var spent = Prefs.GetInt(DataManager.GetSpentAbilityKey(ability), 0);
        return Features.IsAbilityUnlocked(ability)
            ? Math.Max(0, GameManager.User.GetAbilityAmount(ability) - spent)
            : 0;
    }
}
