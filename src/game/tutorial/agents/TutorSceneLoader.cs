/*
 * Turns the active tutorial step into a scene load. TryLoadRequiredScene picks the entry whose
 * ActiveStep is the current step and passes it to a battle runner, LoadTownScene or
 * LoadWorldScene. Those two are static and look at the current scene first, so a finished battle
 * can use them without a loader instance. The town cannot be loaded directly: the world is loaded
 * first, and SwitchToTown moves on once its HUD canvas is ready. Steps learn of arrival through
 * the two messages.
 */
namespace Hexhold.Tutoring;

/// <summary>Opens the scene that the active step needs when the game starts, and moves between map and town for steps.</summary>
public sealed class TutorSceneLoader : Component
{
    public const string NAME = nameof(TutorSceneLoader);
    public const string MapIsReady = "Tutorial.MapIsReady";
    public const string TownIsReady = "Tutorial.TownIsReady";

    private static TutorSceneLoader? instance;

    public List<SceneLoadingParams> sceneLoadingParams = [];

    public enum SceneType : byte
    {
        Undefined = 0,
        MainMenu = 1,
        CampaignMap = 2,
        CampaignBattle = 3,
        Town = 4,
        World = 10,
        TutorialBattle = 15,
    }

    public static TutorSceneLoader? Instance
    {
        get
        {
            // The order of the conditions matters: a live cached loader ends the test at once, and
            // without an active tutorial there is neither a lookup nor an error. A failed lookup
            // is not remembered, so each later read tries again and logs again.
            if (
                !instance.IsAlive()
                && Tutor.isTutorActive
                && (instance = Tutor.instance!.Get<TutorSceneLoader>()) is null
            )
                Log.Error("TutorSceneLoader not found.");
            return instance.OrNull();
        }
    }

    /// <summary>
    /// Goes through the Instance getter, so asking may trigger the lookup and its error.
    /// </summary>
    public static bool IsActive => Instance is not null;

    public static void SendMessage_MapIsReady() => Tutor.SendCustomMessage(MapIsReady);

    public static void SendMessage_TownIsReady() => Tutor.SendCustomMessage(TownIsReady);

    public static void LoadTownScene()
    {
        if (SceneLoader.currentSceneType == App.SceneType.Town)
        {
            SendMessage_TownIsReady();
            return;
        }
        // Subscribed before the load starts, so that the canvas event cannot be missed. The splash
        // screen is left up because the switch to town is still to come.
        WorldEvents.WorldHUDCanvasInited.Subscribe(SwitchToTown);
        SceneLoader.LoadWorldScene(autoHideSplashScreen: false);
    }

    public static void LoadWorldScene(bool autoHideSplashScreen)
    {
        switch (SceneLoader.currentSceneType)
        {
            // With a HUD at hand the map is reached without a reload. Otherwise the next case
            // breaks out of the switch to the full load at the end.
            case App.SceneType.Town when Scenes.Find<HUDCanvas>() is { } hud:
                hud.FastSwitchToMap(null);
                return;
            case App.SceneType.Town:
                Error("HUDCanvas not found. Loading World scene from scratch.");
                break;
            case App.SceneType.World when WorldStatic.instance is { isInitialized: true }:
                SendMessage_MapIsReady();
                return;
            case App.SceneType.World:
                // Returning here means neither a load nor a message from this method, so callers
                // must not take the return as arrival.
                Log.Info($"{NAME}: current scene type=HexMap, but world is not initialized, waiting...");
                return;
        }
        SceneLoader.LoadWorldScene(autoHideSplashScreen);
    }

    public SceneLoadingParams? GetRequiredSceneLoadingParams()
    {
        // The first matching entry wins; a second one for the same step is ignored. No match gives
        // null without an error.
        if (Tutor.isTutorActive)
            return sceneLoadingParams.Find(entry => entry.ActiveStep == Tutor.activeStep);
        Error("Tutor is not active.");
        return null;
    }

    public SceneType GetRequiredSceneType() => GetRequiredSceneLoadingParams()?.SceneType ?? SceneType.Undefined;

    /// <summary>False when the active step asks for no scene that can be loaded.</summary>
    public bool TryLoadRequiredScene()
    {
        // True means that a load was requested, not that it has finished. MainMenu and CampaignMap
        // have no case of their own, so they end in the last one with an error and false.
        switch (GetRequiredSceneLoadingParams())
        {
            case null:
                return false;
            case { SceneType: SceneType.CampaignBattle } entry:
                CampaignBattleRunner.Run(
                    entry.MissionInfoSprite,
                    entry.CampaignIndex,
                    entry.MissionIndex,
                    entry.MissionVisibleId,
                    null,
                    entry.CustomBattleScene
                );
                return true;
            case { SceneType: SceneType.Town }:
                LoadTownScene();
                return true;
            case { SceneType: SceneType.World } entry:
                LoadWorldScene(entry.AutoHideSplashScreen);
                return true;
            case { SceneType: SceneType.TutorialBattle } entry:
                // The config factory is called only here, so an entry of this type must have one.
                TutorialBattleRunner.Run(entry.BattleConfig!(), entry.CustomBattleScene, entry.SwitchToTownAfterBattle);
                return true;
            case { SceneType: SceneType.Undefined } entry:
                Error($"Scene type not specified for Tutorial step {entry.ActiveStep}");
                return false;
            case var entry:
                Error($"Not implemented scene loading for type={entry.SceneType}");
                return false;
        }
    }

    private static void Error(string text) => Log.Error($"{NAME}: {text}");

    private static void SwitchToTown(HUDCanvas canvas)
    {
        // Unsubscribes first, or each later world load would end in town as well.
        WorldEvents.WorldHUDCanvasInited.Unsubscribe(SwitchToTown);
        canvas.FastSwitchToTown(showSplashScreen: true, SendMessage_TownIsReady);
    }

    /// <summary>The scene for one step.</summary>
    public sealed class SceneLoadingParams
    {
        public required TutorStep ActiveStep;
        public SceneType SceneType;
        public string CustomBattleScene = "";
        public int CampaignIndex;
        public int MissionIndex;
        public int MissionVisibleId;
        public Sprite? MissionInfoSprite;

        /// <summary>Asked for only when the battle is due: it is built from the game's data.</summary>
        public Func<BattleConfig>? BattleConfig;
        public bool SwitchToTownAfterBattle;
        public bool AutoHideSplashScreen;
    }
}
