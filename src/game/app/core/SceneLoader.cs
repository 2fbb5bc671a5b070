namespace Hexhold.App;

/// <summary>Switches scenes behind the loading screen. Every switch is a save point.</summary>
public static class SceneLoader
{
    private const float ReadyProgress = 0.9f;
    private const float ActivationStep = 0.03f;

    private static LoadingScreen splashScreen = null!;

    /// <summary>The kind of scene that the last switch went to, from the moment it began.</summary>
    public static SceneType currentSceneType { get; private set; }

    public static SceneType previousSceneType { get; private set; }
    public static bool isLoadComplete { get; private set; }

    /// <summary>Whether a battle, a cut-scene or the loading screen is on, and no map or menu at rest.</summary>
    public static bool IsShowGoingOn =>
        currentSceneType is SceneType.None or SceneType.CutScene or SceneType.Battle || IsActiveSplachScreen();

    public static void Init(LoadingScreen loadingScreen)
    {
        currentSceneType = previousSceneType = SceneType.None;
        splashScreen = loadingScreen;
        splashScreen.Init();
    }

    public static void ShowSplachScreen() => splashScreen.Show();

    public static void HideSplachScreen() => splashScreen.Hide();

    public static bool IsActiveSplachScreen() => splashScreen.IsActive();

    public static void SetProgressSplachScreen(float value) => splashScreen.SetProgress(value);

    /// <summary>The common switch. A battle keeps the loading screen up until it has set itself up.</summary>
    public static void LoadScene(
        SceneType sceneType,
        string sceneName,
        bool showSplashScreen,
        bool autoHideSplashScreen,
        Action? onLoaded,
        bool additive = false
    )
    {
        DropManager.FinishingAllDrops();
        BeforeSwitchingToScene(sceneType);
        if (showSplashScreen && !IsActiveSplachScreen())
            ShowSplachScreen();
        Streams
            .FromRoutine(() => LoadSceneRoutine(sceneName, ShowProgress, additive))
            .SubscribeOnCompleted(() =>
            {
                isLoadComplete = true;
                Log.Info($"[{nameof(SceneLoader)}] Scene {sceneName} is loaded");
                onLoaded?.Invoke();
                if (autoHideSplashScreen && sceneType != SceneType.Battle)
                    HideSplachScreen();
            });
    }

    public static void LoadWorldScene(bool autoHideSplashScreen = true, Action? onLoaded = null)
    {
        isLoadComplete = false;
        SoundManager.StopAllSounds();
        LoadScene(
            SceneType.World,
            WorldScene.Name,
            true,
            autoHideSplashScreen,
            () =>
            {
                Report(UIGroupIds.HexMap);
                onLoaded?.Invoke();
            }
        );
    }

    /// <summary>The town is a view of the world, so this loads the world and then enters the town.</summary>
    public static void LoadTownScene() =>
        LoadWorldScene(false, () => Scenes.Find<HUDCanvas>()!.FastSwitchToTown(true, () => Report(UIGroupIds.Town)));

    /// <summary>Loads the named scene, else the mission's, else the active one again, and starts the battle in it.</summary>
    public static void LoadBattleScene(
        Sprite? missionInfoSprite,
        BattleMissionModel battleMissionModel,
        Action? onLoaded = null,
        string? customSceneName = null
    )
    {
        isLoadComplete = false;
        var sceneName =
            customSceneName.NullIfEmpty() ?? battleMissionModel.mission?.missionBase?.sceneName ?? Scenes.ActiveName;
        LoadScene(
            SceneType.Battle,
            sceneName,
            true,
            false,
            () =>
            {
                OnBattleSceneLoad(missionInfoSprite, battleMissionModel);
                onLoaded?.Invoke();
                Report(UIGroupIds.AnyBattle);
            }
        );
    }

    public static void LoadMainMenuScene() => LoadCampaignScene(SceneType.MainMenu, MainMenuScene.Name, true);

    /// <summary>The map keeps the loading screen up until it has baked its zones.</summary>
    public static void LoadCampaignMapScene() => LoadCampaignScene(SceneType.CampaignMap, CampaignMapScene.Name, false);

    /// <summary>Leaves the menu or the campaign map for the world.</summary>
    public static void ReturnToRealm()
    {
        PopupManager.CloseAll();
        LoadWorldScene();
    }

    public static void LoadCutScene(string sceneName) =>
        LoadScene(SceneType.CutScene, sceneName, true, true, () => Report(UIGroupIds.CutScene));

    /// <summary>Plays the introduction if it was never seen, then goes where the tutorial needs to, or to the world.</summary>
    public static void LoadTutorialOrWorldScene() =>
        CutScene.PlayCutSceneIfNeeded(
            Introduction.SceneName,
            () =>
            {
                if (!TutorSceneLoader.IsActive || !TutorSceneLoader.Instance!.TryLoadRequiredScene())
                    LoadWorldScene();
            }
        );

    /// <summary>Returns from the town to the map under it. This is no save point.</summary>
    public static void UnloadTownAsync(bool showSplashScreen, Action? onCompleted)
    {
        (previousSceneType, currentSceneType) = (SceneType.Town, SceneType.World);
        if (showSplashScreen)
            ShowSplachScreen();
        Streams
            .FromRoutine(() => UnloadSceneRoutine(TownScene.Name))
            .SubscribeOnCompleted(() =>
            {
                if (showSplashScreen)
                    HideSplachScreen();
                onCompleted?.Invoke();
            });
    }

    /// <summary>Writes what may have changed in a scene of this kind.</summary>
    internal static void SaveOnLeaving(SceneType sceneType)
    {
        CompletedDialogsStorage.SaveDirty();
        if (sceneType is not (SceneType.None or SceneType.CutScene))
        {
            CoreManager.Instance.UserData.SaveDirty();
            GameManager.User.SaveAllUserDataToStorage();
            WorldStatic.instance.OrNull()?.SaveAllHexesAndSquadsToStorage();
        }
        Prefs.Save();
        SaveFiles.KeepSpareCopy(sceneType);
    }

    /// <summary>Popups outlive scenes, and a battle leaves time standing still.</summary>
    private static void LoadCampaignScene(SceneType type, string sceneName, bool autoHideSplashScreen)
    {
        isLoadComplete = false;
        PopupManager.CloseAll();
        SoundManager.StopAllSounds(SoundTypes.Ambient);
        LoadScene(
            type,
            sceneName,
            true,
            autoHideSplashScreen,
            () =>
            {
                Time.Scale = 1;
                SoundManager.KeepMenuMusicPlaying();
            }
        );
    }

    private static void BeforeSwitchingToScene(SceneType type)
    {
        (previousSceneType, currentSceneType) = (currentSceneType, type);
        if (previousSceneType == SceneType.Battle)
            AAObjectPool.ClearPool();
        SaveOnLeaving(previousSceneType);
        if (HasOwnSounds(currentSceneType) || HasOwnSounds(previousSceneType))
            SoundManager.StopAllSounds();
    }

    private static bool HasOwnSounds(SceneType type) => type is SceneType.Battle or SceneType.CutScene;

    private static void OnBattleSceneLoad(Sprite? missionInfoSprite, BattleMissionModel battleMissionModel)
    {
        if (Scenes.Find<BattleManager>() is { } battle)
            battle.Init(missionInfoSprite, battleMissionModel);
        else
            Log.Warning("There is no active BattleManager object in the scene");
    }

    /// <summary>The first frame shows the loading screen; the rest are mere steps, which need not wait to be drawn.</summary>
    private static IEnumerator LoadSceneRoutine(string sceneName, Action<float> progressObserver, bool additive)
    {
        yield return null;
        var load = Scenes.LoadAsync(sceneName, additive);
        load.AllowActivation = false;
        while (load.Progress < ReadyProgress)
        {
            progressObserver(load.Progress);
            Application.Hurry();
            yield return null;
        }
        load.AllowActivation = true;
        for (var shown = load.Progress; !load.IsDone; shown += ActivationStep)
        {
            progressObserver(shown);
            yield return null;
        }
        progressObserver(1);
        Application.Hurry();
        yield return null;
    }

    private static IEnumerator UnloadSceneRoutine(string sceneName)
    {
        yield return null;
        yield return Scenes.UnloadAsync(sceneName);
    }

    private static void ShowProgress(float value)
    {
        if (IsActiveSplachScreen())
            SetProgressSplachScreen(value);
    }

    private static void Report(UIGroupIds group) =>
        AppEventCenter.Invoke<IUIEventHandler>(handler => handler.SceneLoadEvent(group));
}
