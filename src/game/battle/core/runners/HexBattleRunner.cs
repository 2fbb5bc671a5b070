/*
 * Conducts a hex battle from generated data to the outcome that the world picks up. Run builds a
 * runner and loads the scene; the overrides then set up buildings, goals and wave points from the
 * hex's data. An end or a confirmed exit goes through Finish, which reports the battle, stores its
 * outcome and shows the rewards. A restart stores a restart record instead and returns to the
 * world, so the next attempt is not begun here.
 */
namespace Hexhold.BattleCore;

/// <summary>Runs the battle for one hex of the world map and hands its outcome back to the world.</summary>
public sealed partial class HexBattleRunner : DefaultBattleRunner, IPocketSquadUsageCollector
{
    public const string NAME = nameof(HexBattleRunner);

    private readonly BattleGeneratorData _genData;
    private readonly BattleConfig _battleConfig;
    private readonly int _playerSquadID;
    private readonly EnemyHero? _enemyHero;
    private readonly float _rewardModifier;
    private readonly bool _isRestart;

    public HexBattleRunner(
        BattleGeneratorData genData,
        Squad? playerSquad,
        EnemyHero? enemyHero,
        float rewardModifier,
        bool isRestart,
        bool isTestBattle
    )
    {
        _genData = genData;
        // Without a squad the ID is 0, and experience is given only if the progress storage has a
        // squad with a hero under the ID.
        _playerSquadID = playerSquad?.data.ID ?? 0;
        _enemyHero = enemyHero;
        _rewardModifier = rewardModifier;
        _isRestart = isRestart;
        // Built once here; the mission model and the end statistics both use this same
        // configuration.
        _battleConfig = HexBattleConfigBuilder.BuildConfig(genData, useGenDataOnly: isTestBattle);
    }

    public override BattleType battleType => BattleType.Hex;

    private Vector2Int hexPosition => _genData.inputData.hexPosition;

    public static void Run(
        BattleGeneratorData genData,
        Squad? playerSquad,
        EnemyHero? enemyHero,
        float rewardModifier,
        bool isRestart
    )
    {
        var runner = new HexBattleRunner(
            genData,
            playerSquad,
            enemyHero,
            rewardModifier,
            isRestart,
            isTestBattle: false
        );
        SceneLoader.LoadBattleScene(
            null,
            runner.CreateBattleMissionModel(),
            runner.SendAnalyticsEvent_BattleStart,
            null
        );
    }

    public BattleMissionModel CreateBattleMissionModel()
    {
        // The mission is made up on the spot from the hex and its tile.
        var mission = new MissionModelObject
        {
            missionBase = new MissionBaseObject
            {
                goalType = _genData.hexData.missionGoal,
                sceneName = _genData.tile.sceneName,
            },
            EnableFogOfWar = _genData.hexData.enableFogOfWar,
        };
        return new BattleMissionModel(mission, _battleConfig, this);
    }

    public override void InitBuildings() => new HexBuildingInitializer().InitBuildings();

    public override void SetBattleConditions() =>
        HexBattleGoals.Install(_genData.hexData.winCondition, _genData.hexData.missionMinutes);

    public override void SetSquadWaveSpawnPoints()
    {
        var candidates = Scenes.FindAll<SquadWaveSpawnPoint>().ToList();
        foreach (var wave in _genData.hexData.squadWaveSpawnPoints.array)
        {
            if (
                candidates.Find(candidate => BattleField.CoordsOf(candidate.Position.XY) == wave.coords)
                is not { } point
            )
            {
                // A wave without a matching point is logged and skipped, and the remaining waves
                // are still placed.
                Log.Error($"SquadWaveSpawnPoint not found in scene at coords={wave.coords}");
                continue;
            }

            // A point serves one wave, so two waves at the same coordinates take two different
            // points. Points that no wave claims keep their scene settings.
            candidates.Remove(point);
            if (wave.owner == Player.None)
                point.DestroyNow();
            else
                point.Set(wave.owner, wave.warrior, wave.unitsAdd, wave.cooldown);
        }
    }

    public override void OnBattleInitialized()
    {
        base.OnBattleInitialized();
        // Undone in OnTeardown; without that, the event center would keep a finished runner as a
        // handler.
        AppEventCenter.AddEventHandler(this);
        Tutor.SendCustomMessage("Tutorial.BattleStart");
    }

    public override void FinalizeBattle(bool isVictory) => Finish(BattleStateIds.End, isVictory);

    /// <summary>
    /// A confirmed exit counts as a defeat, with its stored outcome and defeat rewards, but is
    /// reported as a quit.
    /// </summary>
    public override void TryExitBattle(Action? beforeExit) =>
        ConfirmExit(beforeExit, () => Finish(BattleStateIds.Exit, isVictory: false));

    public override void RestartBattle()
    {
        // The defeat screen's Retry comes here too, after the end.
        TryEndBattle();
        // After a defeat this overwrites the record that ExitInternal stored, so the world reads a
        // restart.
        StoreAfterBattleResult(isVictory: false, isRestart: true);
        SceneLoader.LoadWorldScene(false, null);
    }

    public override void OnTeardown()
    {
        base.OnTeardown();
        AppEventCenter.RemoveEventHandler(this, true);
    }

    private void Finish(BattleStateIds stateId, bool isVictory)
    {
        // A second end is ignored here, because ExitInternal would give the experience and save
        // the rewards again.
        if (!TryEndBattle())
            return;
        SendAnalyticsEvent_BattleEnd(stateId, isVictory);
        ExitInternal(isVictory);
    }
}
