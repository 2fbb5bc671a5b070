/*
 * Counts the pocket squads that both sides send during a hex battle and reports the battle's start
 * and end to analytics. OnPocketSquadSpent fills the two counters as the battle runs; at the end
 * GatherHexBattleStats joins them with hero data from the configuration and ability counts from
 * the live battle.
 */
namespace Hexhold.BattleCore;

public sealed partial class HexBattleRunner
{
    /// <summary>
    /// Starts empty with each runner and is not reset afterwards, so it covers one runner's battle.
    /// </summary>
    private readonly HexBattleStats.SquadCount _humanSpentPocketSquads = new();
    private readonly HexBattleStats.SquadCount _aiSpentPocketSquads = new();

    public void OnPocketSquadSpent(Player owner, WarriorType warriorType, int count)
    {
        // Neutral and other owners have no side in the statistics.
        if (owner is not (Player.Player1 or Player.Player2))
            return;

        var spent = owner == Player.Player1 ? _humanSpentPocketSquads : _aiSpentPocketSquads;
        switch (warriorType)
        {
            case WarriorType.Swordsman:
                spent.pikemanUnits += count;
                // One call is one squad, whatever its size: a call with 12 swordsmen adds 12 units
                // and 1 squad.
                spent.pikemanSquads++;
                break;
            case WarriorType.Archer:
                spent.archerUnits += count;
                spent.archerSquads++;
                break;
            case WarriorType.Cavalry:
                spent.cavalryUnits += count;
                spent.cavalrySquads++;
                break;
            default:
                // Logged rather than thrown, so a type without a counter costs a statistic and not
                // the battle.
                Log.Error($"{NAME}: unknown warrior type={warriorType}");
                break;
        }
    }

    private HexBattleStats GatherHexBattleStats()
    {
        var stats = new HexBattleStats();
        foreach (
            var (side, player, spent) in new[]
            {
                (stats.player, Player.Player1, _humanSpentPocketSquads),
                (stats.enemy, Player.Player2, _aiSpentPocketSquads),
            }
        )
        {
            // A side without a hero keeps the default values in its hero fields.
            if (_battleConfig.GetArmyConfig(player).heroTTX is { } hero)
                (side.hero.type, side.hero.level, side.hero.power) = ((int)hero.heroType, hero.level, hero.power);

            var uses = BattleManager.instance.playerActionsObserver.GetAbilityUsingForPlayer(player).abilitiesCounter;
            side.usedAbility.mercenaries = uses[AbilityType.Mercenaries];
            side.usedAbility.arrows = uses[AbilityType.Arrows];
            side.usedAbility.dragon = uses[AbilityType.Dragon];
            side.usedAbility.hero = uses[AbilityType.Hero];
            side.usedSquads = spent;
        }
        return stats;
    }

    private void SendAnalyticsEvent_BattleStart() =>
        AppEventCenter.Invoke<IHexBattleEventHandler>(handler =>
            handler.HexBattleStartOrRestartEvent(
                hexPosition,
                _genData.hex_difficulty,
                _genData.inputData.numPlayerHexes,
                _isRestart
            )
        );

    /// <summary>
    /// Must run while the battle scene is still loaded, because the time and the ability counts
    /// come from its manager. A state other than End is reported as a quit.
    /// </summary>
    private void SendAnalyticsEvent_BattleEnd(BattleStateIds stateId, bool isVictory)
    {
        var seconds = (int)BattleManager.instance.battleStatusController.elapsedTime.TotalSeconds;
        var stats = GatherHexBattleStats();
        AppEventCenter.Invoke<IHexBattleEventHandler>(handler =>
            handler.HexBattleCompleteOrQuitEvent(
                hexPosition,
                _genData.hex_difficulty,
                _genData.inputData.numPlayerHexes,
                seconds,
                stats,
                isVictory,
                stateId != BattleStateIds.End
            )
        );
    }
}
