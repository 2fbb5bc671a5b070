/*
 * Passes on the course of a campaign battle, its abilities and building upgrades. Starting shares
 * a method with restarting, and completing with quitting; the last flag tells which it was, so an
 * implementer must check it before counting a battle as completed.
 */
namespace Hexhold.Backend;

/// <summary>Hears of campaign battles.</summary>
public interface IBattleEventHandler
{
    void BattleStartOrRestartEvent(
        int campaign,
        int mission,
        BattleModeIds mode,
        int startCrowns,
        float winRate,
        bool restart
    );
    void BattleCompleteOrQuitEvent(
        int campaign,
        int mission,
        BattleModeIds mode,
        int missionTime,
        int pointsLeft,
        int earnedCrowns,
        int earnedGold,
        bool quit
    );
    void AbilitiesUseResultEvent(
        int campaign,
        int mission,
        AbilityType ability,
        float kills,
        int capturedBuildings,
        int abilityLevel
    );
    void AbilityUseEvent(int campaign, int mission, AbilityType ability, int abilityLevel, Player player);
    void BuildingUpgradeEvent();
}
