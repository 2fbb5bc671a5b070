/*
 * Takes a mission's battle from loading to a saved and paid result. Run pairs a new runner with
 * the mission's configuration and loads the scene; OnBattleInitialized then creates the result
 * service, which the ways out depend on. FinalizeBattle, TryExitBattle and RestartBattle each go
 * through TryEndBattle, and FinalizeBattle settles only if that call succeeds. Leaving or
 * restarting before a result exists books a defeat.
 */
using BattleResult = Hexhold.Campaigns.BattleResult;

namespace Hexhold.BattleCore;

/// <summary>Runs a mission's battle, and books and pays its result in the frame in which it ends.</summary>
public sealed class CampaignBattleRunner(int campaignIndex, int missionIndex, int missionVisibleId)
    : DefaultBattleRunner
{
    /// <summary>
    /// Null until OnBattleInitialized, which makes a new one for each battle, because a restart
    /// reuses this runner and would otherwise find the service of the battle before.
    /// </summary>
    private BattleResultService _battleResultService = null!;

    /// <summary>The runner of the present battle, if that is a mission's. Other runners may share its battle type.</summary>
    public static CampaignBattleRunner? Current =>
        BattleManager.instance.OrNull()?.levelParameters.battleMissionModel?.battleRunner as CampaignBattleRunner;

    public int campaignIndex { get; } = campaignIndex;
    public int missionIndex { get; } = missionIndex;
    public int missionVisibleId { get; } = missionVisibleId;

    /// <summary>The leading hero's level before and after the battle that ended last.</summary>
    public (LevelData Old, LevelData New) heroLevels { get; private set; }

    /// <summary>
    /// Reads the live scene without a null check, unlike Current, so use it only while a battle is
    /// loaded.
    /// </summary>
    private static BattleManager Battle => BattleManager.instance;
    private static UserDataService UserData => CoreManager.Instance.UserData;
    private static PlayerModel Human => Battle.playerControllersRepository.GetHumanController().playerModel;

    public static void Run(
        Sprite? infoSprite,
        int campaignIndex,
        int missionIndex,
        int missionVisibleId,
        string? cutSceneName,
        string? customSceneName
    )
    {
        var runner = new CampaignBattleRunner(campaignIndex, missionIndex, missionVisibleId);
        var mission = DataManager.campaign.Find(campaignIndex, missionIndex);
        // A mission that can't be found still gets a battle: the default configuration, and a
        // model whose mission is null.
        var config = mission is null
            ? ConfigBuilderUtility.CreateBattleConfigFromDefault()
            : MissionConfigBuilder.BuildConfig(mission);
        SceneLoader.LoadBattleScene(
            infoSprite,
            new BattleMissionModel(mission?.Model, config, runner, cutSceneName),
            runner.SendAnalyticsEvent_BattleStart,
            customSceneName
        );
    }

    public override void OnBattleInitialized()
    {
        base.OnBattleInitialized();
        _battleResultService = new BattleResultService(UserData, Battle.levelParameters.battleMissionModel);
    }

    public override void FinalizeBattle(bool isVictory)
    {
        // The first call wins. A later one is logged and dropped, so a battle can't be paid twice.
        if (!TryEndBattle())
        {
            Log.Error("Attention! Attempt to set mission result multiple times");
            return;
        }
        var model = _battleResultService.battleMissionModel;
        var result = ResultOf(
            isVictory,
            Human.crowns.Value,
            Human.points.Value,
            Battle.battleStatusController.elapsedTime
        );
        model.mission?.SetBattleResult(result);
        // With no mission there is nothing to book or pay, so this branch leaves before Settle and
        // the end event.
        if (Battle.levelParameters.isMissionEmpty)
        {
            BattleEndScreens.ShowRating(model);
            return;
        }

        // Settled before a window opens, so the reward is already saved if the game closes during
        // the end screens, and heroLevels is filled before they show.
        Settle(DataManager.campaign.Find(campaignIndex, missionIndex)!, result);
        Battle.battleStatusController.fxWindow!.Show(
            isVictory,
            campaignIndex,
            missionIndex,
            () => PopupManager.ShowPopup<PopupBattleEndLoot>().Init(model)
        );
        Tutor.SendCustomMessage("Tutorial.BattleEnd");
        Tutor.SendCustomMessage(isVictory ? "Tutorial.BattleEnd.Win" : "Tutorial.BattleEnd.Lose");
        SendAnalyticsEvent_BattleEnd(result);
    }

    public override void TryExitBattle(Action? beforeExit) =>
        ConfirmExit(
            beforeExit,
            () =>
            {
                // The answer is ignored because the player must get out even if the battle ended
                // while the question was open. ClearMissionResult then leaves a booked result
                // alone.
                TryEndBattle();
                ClearMissionResult();
                // Reads the time and points from the live battle, so it must come before the world
                // scene loads.
                SendAnalyticsEvent_BattleQuit();
                SceneLoader.LoadWorldScene();
            }
        );

    /// <summary>The same armies fight again, less the charges that they have used.</summary>
    public override void RestartBattle()
    {
        TryEndBattle();
        SendAnalyticsEvent_BattleRestart();
        ClearMissionResult();
        // The same model goes back in, and with it this runner and its configuration. No start
        // callback is passed, since the restart has been reported above.
        SceneLoader.LoadBattleScene(Battle.levelParameters.sprite, _battleResultService.battleMissionModel);
    }

    /// <summary>Books a battle that has no result yet as lost.</summary>
    public void ClearMissionResult()
    {
        // The check protects a settled victory when Restart is chosen after the end.
        if (!_battleResultService.isCompleted)
            _battleResultService.SetMissionResult(ResultOf(isVictory: false, crowns: 0, scores: 0, TimeSpan.Zero));
    }

    public void SendAnalyticsEvent_BattleStart() => ReportStart(UserData.CurrentCampaignIndex, restart: false);

    public void SendAnalyticsEvent_BattleRestart()
    {
        Tutor.SendCustomMessage("Tutorial.BattleOptions.Restart");
        ReportStart(campaignIndex, restart: true);
    }

    /// <summary>
    /// A lost battle reports -1 crowns, which sets it apart from a victory's count and from the 0
    /// of a quit.
    /// </summary>
    public void SendAnalyticsEvent_BattleEnd(BattleResult result) =>
        ReportEnd(
            result.elapsedTime,
            result.scores,
            result.isBattleWin ? result.crowns : -1,
            result.money,
            quit: false
        );

    public void SendAnalyticsEvent_BattleQuit()
    {
        Tutor.SendCustomMessage("Tutorial.BattleOptions.Quit");
        ReportEnd(Battle.battleStatusController.elapsedTime, Human.points.Value, crowns: 0, gold: 0, quit: true);
    }

    /// <summary>
    /// Both bests start at 0 and are filled in by Settle, so a defeat booked by ClearMissionResult
    /// keeps the zeros.
    /// </summary>
    private BattleResult ResultOf(bool isVictory, int crowns, int scores, TimeSpan elapsed) =>
        new(campaignIndex, missionIndex, isVictory, crowns, bestScores: 0, bestPosition: 0, scores, elapsed);

    /// <summary>The victory and what it pays are saved together; the screens that follow only show them.</summary>
    private void Settle(CampaignMission mission, BattleResult result)
    {
        // Read before RecordVictory receives the same progress, so the result holds the bests from
        // before this battle. ScoreData subtracts them: 1200 points against a best of 1000 shows a
        // change of 200.
        var progress = UserData.Model.Campaigns[campaignIndex][missionIndex];
        (result.bestScores, result.bestPosition) = (progress.Scores.Value, progress.BestPosition.Value);
        if (result.isBattleWin)
            MissionRewards.RecordVictory(mission, progress, result);

        // A defeat goes through the same steps with an empty list: nothing is paid, but heroLevels
        // is still set for the screens.
        var loot = result.isBattleWin ? MissionRewards.TakeLoot(mission) : [];
        result.SetMissionItems(loot);
        // Experience is skipped here because the leading hero receives it below; paying it as an
        // item too would count it twice.
        foreach (var item in loot.Where(item => !MissionRewards.IsExperience(item)))
            MissionRewards.Pay(item);
        heroLevels = LeadingHero.AddExp(MissionRewards.ExperienceIn(loot));

        // From here ClearMissionResult finds a completed service. The save comes last so that it
        // covers the progress, the items and the hero together.
        _battleResultService.SetMissionResult(result);
        UserData.CampaignProgress.SetDirty();
        UserData.SaveDirty();
    }

    /// <summary>
    /// Indices count from 0 here and from 1 in the events, so the first mission is reported as 1.
    /// </summary>
    private void ReportStart(int campaign, bool restart) =>
        AppEventCenter.Invoke<IBattleEventHandler>(handler =>
            handler.BattleStartOrRestartEvent(
                campaign + 1,
                missionIndex + 1,
                BattleModeIds.Normal,
                UserData.CurrentCampaign.CrownsCredits.Value,
                GameManager.User.GetWinRate(),
                restart
            )
        );

    /// <summary>
    /// The cast drops fractions of a second: 89.9 is reported as 89.
    /// </summary>
    private void ReportEnd(TimeSpan elapsed, int points, int crowns, int gold, bool quit) =>
        AppEventCenter.Invoke<IBattleEventHandler>(handler =>
            handler.BattleCompleteOrQuitEvent(
                campaignIndex + 1,
                missionIndex + 1,
                BattleModeIds.Normal,
                (int)elapsed.TotalSeconds,
                points,
                crowns,
                gold,
                quit
            )
        );
}
