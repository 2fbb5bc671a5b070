/*
 * Carries one fight from the choice of its mission to its end popup. Run builds the fight, its
 * config and the runner and loads the battle scene; once the battle is initialized, play is frozen
 * until the server has registered the fight and the countdown has run. From there the fight ends
 * through FinalizeBattle, through a confirmed exit, or through Interrupt when the app was
 * suspended or the network failed. These paths share _battleLifetimeSubscriptions: its disposal
 * stops the watching and also marks the fight as over, so late callbacks test it before they act.
 */
namespace Hexhold.Rating;

/// <summary>Runs a rating fight: registers it, counts it in, watches that it is played through, and hands in its outcome.</summary>
public sealed class RatingFightRunner : DefaultBattleRunner
{
    /// <summary>
    /// The limit is inclusive: coming back after 5 seconds interrupts the fight, after 4.9 it goes
    /// on.
    /// </summary>
    private const float MAX_APP_SUSPEND_SECONDS = 5;
    private const float NetworkCheckSeconds = 2;
    private const int CampaignNumber = 1;

    private readonly RatingFightObject ratingFightObject;
    private readonly ProfileModel _enemyProfile;
    private readonly int _missionIndex;

    /// <summary>Disposed as soon as the fight is over, in whatever way.</summary>
    private readonly CompositeDisposable _battleLifetimeSubscriptions = [];
    /// <summary>
    /// Null until PrepareRatingFight fills it, so neither the end event nor Interrupt can run
    /// earlier. Its isRegistered flag decides whether an interruption costs the fight.
    /// </summary>
    internal RatingFightRegisterData _ratingFightRegisterData = null!;
    /// <summary>
    /// Doubles as the mark that the end event has been sent.
    /// </summary>
    private RatingFightStats? _ratingFightStats;

    internal RatingFightRunner(RatingFightObject fight, ProfileModel enemyProfile) =>
        (ratingFightObject, _enemyProfile, _missionIndex) = (fight, enemyProfile, fight.missionModel.missionBase!.ID);

    public override BattleType battleType => BattleType.Rating;

    private static RatingFightsManager Manager => CoreManager.Instance.RatingFightsManager;
    private static AppActivityWatcher Watcher => CoreManager.Instance.AppActivityWatcher;

    public static void Run(ProfileModel enemyProfile)
    {
        var settings = DataManager.ratingFightSettings;
        var fight = settings.GetRandomFightObject();
        fight.rating = Manager.playerScoreFromServer.Value;

        var runner = new RatingFightRunner(fight, enemyProfile);
        var config = RatingBattleConfigBuilder.BuildConfig(fight, settings, enemyProfile);
        SceneLoader.LoadBattleScene(
            null,
            new(fight.missionModel, config, runner),
            runner.SendAnalyticsEvent_BattleStart
        );
    }

    public override void InitBuildings() => new RatingBuildingInitializer(ratingFightObject).InitBuildings();

    public override void OnBattleInitialized() => PrepareRatingFight();

    public override void FinalizeBattle(bool isVictory)
    {
        // A refusal means that nothing below may run: no second count in the ratio and no second
        // end popup.
        if (!TryEndBattle())
            return;
        // Comes first so that a network error or a suspension can no longer interrupt a fight that
        // has its result.
        _battleLifetimeSubscriptions.Dispose();
        Manager.playerProgress.UpdateWinLoseRatio(isVictory);

        // A fight can end behind its menu, which must not be in the picture that the end screen blurs.
        Scenes.Find<PopupOptionsRatingBattle>()?.CloseImmediately();
        PopupManager.ShowPopup<PopupRatingFightEnd>().Init(isVictory, _enemyProfile, _ratingFightRegisterData, this);
    }

    public override void TryExitBattle(Action? beforeExit) =>
        ConfirmExit(
            beforeExit,
            () =>
            {
                // Sent before the end popup opens: as later calls are ignored, the fight stays
                // recorded as an exit with no points earned on either side.
                SendAnalyticsEvent_RatingFightEnd(BattleStateIds.Exit, 0, 0);
                FinalizeBattle(false);
            },
            "Popup.ConfirmationRatingExit"
        );

    public override void RestartBattle() => throw new NotSupportedException("A rating fight cannot be restarted");

    public override void OnTeardown()
    {
        // Covers a battle that is torn down without having ended; disposing a second time does
        // nothing.
        _battleLifetimeSubscriptions.Dispose();
        base.OnTeardown();
    }

    /// <summary>Only the first call of a fight counts.</summary>
    public void SendAnalyticsEvent_RatingFightEnd(BattleStateIds stateId, int playerEarnedScore, int enemyEarnedScore)
    {
        if (_ratingFightStats is not null)
            return;
        // The start scores come from the registration data, and the time is cut to whole seconds,
        // so 93.8 becomes 93.
        _ratingFightStats = new RatingFightStats
        {
            battleStateId = stateId,
            campaignNumber = CampaignNumber,
            missionNumber = _missionIndex,
            battleTime = (int)BattleManager.instance.battleStatusController.elapsedTime.TotalSeconds,
            player = GatherStats(Player.Player1, _ratingFightRegisterData.playerScore, playerEarnedScore),
            enemy = GatherStats(Player.Player2, _ratingFightRegisterData.enemyScore, enemyEarnedScore),
        };
        AppEventCenter.Invoke<IRatingFightEventHandler>(handler => handler.RatingFightEvent(_ratingFightStats));
    }

    /// <summary>
    /// Reads one side's figures from the current battle, so it needs that battle to be still
    /// loaded. buildingsLevel is the midLevelsBuilding of the league that the start score falls in,
    /// in thousandths: 2.5 becomes 2500. A side without hero data gets a hero power of 0.
    /// </summary>
    private static RatingFightStats.PlayerData GatherStats(Player side, int startScore, int earnedScore)
    {
        var battle = BattleManager.instance;
        var uses = battle.playerActionsObserver.GetAbilityUsingForPlayer(side).abilitiesCounter;
        return new()
        {
            startScore = startScore,
            earnedScore = earnedScore,
            buildingsLevel = (int)(DataManager.GetLeagueFromPoints(startScore).midLevelsBuilding * 1000),
            heroPower = battle.battleRepository.playerModels[side].armyConfig.heroTTX?.power ?? 0,
            usedAbility =
            {
                mercenaries = uses[AbilityType.Mercenaries],
                arrows = uses[AbilityType.Arrows],
                dragon = uses[AbilityType.Dragon],
                hero = uses[AbilityType.Hero],
            },
        };
    }

    /// <summary>
    /// Switches both inputs and the AI together, so that neither side can move while the other is
    /// held.
    /// </summary>
    private static void AllowPlay(bool isAllowed)
    {
        var battle = BattleManager.instance;
        battle.selectionArrowController.disableInput = !isAllowed;
        battle.reactiveInput.isActiveInput = isAllowed;
        battle.DisableAI(!isAllowed);
    }

    private void SendAnalyticsEvent_BattleStart() =>
        AppEventCenter.Invoke<IBattleEventHandler>(handler =>
            handler.BattleStartOrRestartEvent(CampaignNumber, _missionIndex, BattleModeIds.RatingFight, 0, 0, false)
        );

    private void PrepareRatingFight()
    {
        AllowPlay(false);
        _ratingFightRegisterData = new(
            Manager.serverSettings.seasonNumber,
            Manager.playerScoreFromServer.Value,
            _enemyProfile.RatingPoints.Value
        );
        // Watched before the registration is sent, so a long suspension during the wait is caught
        // as well. As long as the fight is not registered, that ends in a reconnect and not in a
        // defeat.
        _battleLifetimeSubscriptions.Add(Watcher.appStateChanged.Subscribe(OnAppStateChanged));

        // The popup is up during the wait, but its countdown starts with the server's answer.
        var countdown = PopupManager.ShowPopup<PopupRatingFightCountdown>();
        PlayFabWrapper.RegisterRatingFight(
            _ratingFightRegisterData,
            () => OnRatingFightRegistered(countdown),
            OnNetworkError
        );
    }

    private void OnRatingFightRegistered(PopupRatingFightCountdown countdown)
    {
        // The answer can arrive after the fight was interrupted; without this test the countdown
        // would run and release play in a stopped battle.
        if (_battleLifetimeSubscriptions.IsDisposed)
            return;
        _battleLifetimeSubscriptions.Add(
            Streams.Interval(NetworkCheckSeconds, TimeBase.Real).Subscribe(_ => Watcher.ForceNetworkCheck(null))
        );
        _battleLifetimeSubscriptions.Add(Watcher.networkFatalError.Take(1).Subscribe(_ => OnNetworkError()));
        // Play is released by the countdown's callback, not by the registration itself.
        countdown.RunCountdown(() => AllowPlay(true));
        PlayBattleMusic();
    }

    private void OnAppStateChanged(AppActivityWatcher.AppState state)
    {
        // Judged on the way back: the app must be alive again, and the state that just ended must
        // have lasted long enough.
        if (state is { isAliveNow: true, prevStateSeconds: >= MAX_APP_SUSPEND_SECONDS })
            Interrupt(
                BattleStateIds.End_AppSuspended,
                "RatingFights.AppSuspendWithTechnicalDefeat",
                "RatingFights.AppSuspendWithReconnect",
                () => FinalizeBattle(false)
            );
    }

    private void OnNetworkError() =>
        Interrupt(
            BattleStateIds.End_InternetLost,
            "RatingFights.NetworkErrorWithTechnicalDefeat",
            "RatingFights.NetworkErrorWithReconnect",
            () =>
            {
                // Runs after the notice, and leaves the win and lose ratio alone, unlike
                // FinalizeBattle.
                if (TryEndBattle())
                    PopupManager
                        .ShowPopup<PopupRatingFightEnd>()
                        .InitWhenNetworkError(_enemyProfile, _ratingFightRegisterData);
            }
        );

    /// <summary>A registered fight is lost; any other never took place. One that is decided already stays so.</summary>
    private void Interrupt(BattleStateIds stateId, string defeatKey, string reconnectKey, Action lose)
    {
        // Disposed means ended or interrupted before; battleEnds covers a battle that is decided
        // while its FinalizeBattle is still to come.
        if (_battleLifetimeSubscriptions.IsDisposed || BattleManager.instance.battleStatusController.battleEnds)
            return;
        // Done before the notice, so a second cause cannot open a second one: a network lost right
        // after a long suspension is ignored.
        _battleLifetimeSubscriptions.Dispose();
        BattleManager.instance.battleStatusController.StopBattle();
        // Sent for unregistered fights too, with no points earned.
        SendAnalyticsEvent_RatingFightEnd(stateId, 0, 0);

        if (_ratingFightRegisterData.isRegistered)
            RatingKit.ShowNotice(defeatKey, "Popup.Options.Continue", lose);
        else
            RatingKit.ShowNotice(reconnectKey, "Popup.Options.Continue", CoreManager.Instance.ServerManager.Reconnect);
    }
}
