/*
 * Builds and holds the object that carries the game's long-lived services. Prepare makes it from a
 * template, marks it to survive scene changes and runs InitManagers, which creates the services in
 * the order of their dependencies. Other code reaches them through Instance. The components set in
 * Build exist from the start, while those with a private setter stay null until InitManagers gets
 * to them.
 */
namespace Hexhold.App;

/// <summary>The one object that outlives every scene, and the services that it owns.</summary>
public sealed class CoreManager : Component
{
    public static readonly Template<CoreManager> Template = new(Build);

    private const int FrameRate = 60;

    private AnalyticsAgent _analyticsAgent = null!;

    public static CoreManager Instance { get; private set; } = null!;
    /// <summary>
    /// This is asked before the first Prepare too, when Instance is still null.
    /// </summary>
    public static bool HasInstance => Instance.IsAlive();

    /// <summary>The data directory, ending in a slash.</summary>
    public static string DataPath => FilePrefs.Path;

    public GameManager GameManager { get; private init; } = null!;
    public PopupManager PopupManager { get; private init; } = null!;
    public LoadingScreen SplashScreen { get; private init; } = null!;
    public RoutineHelper RoutineHelper { get; private init; } = null!;
    public AppActivityWatcher AppActivityWatcher { get; private init; } = null!;

    public UserDataService UserData { get; private set; } = null!;
    public LoginStorage LoginStorage { get; private set; } = null!;
    public AdController Advertisement { get; private set; } = null!;
    public RatingFightsManager RatingFightsManager { get; private set; } = null!;
    public DailyTasksManager DailyTasksManager { get; private set; } = null!;
    public ServerManager ServerManager { get; private set; } = null!;
    /// <summary>
    /// It exists from construction, unlike the other managers, but has no user data until
    /// InitManagers calls its Init.
    /// </summary>
    public UnlockableFeaturesManager UnlockableFeaturesManager { get; } = new();

    /// <summary>Makes the core object and its services, unless they exist.</summary>
    public static void Prepare(Template<CoreManager> gameCore)
    {
        // Both CoreLoader.FullGameRun and OnCreate call this, so a repeated call must leave the
        // running services alone.
        if (HasInstance)
            return;
        // Instance is set before InitManagers runs, so that code called from there can already
        // reach it. Services created further down in InitManagers are still null at that moment.
        Instance = gameCore.Instantiate();
        Instance.Object.KeepAcrossScenes();
        Instance.InitManagers();
        Application.TargetFrameRate = FrameRate;
    }

    /// <summary>Closing the window is a save point like a scene switch; the progress service then closes the store.</summary>
    protected override void OnApplicationQuit() => SceneLoader.SaveOnLeaving(SceneLoader.currentSceneType);

    private static CoreManager Build()
    {
        var core = new SceneObject("Core");
        var (popups, loading) = UiRoot.Build(core);
        return core.Add(
            new CoreManager
            {
                PopupManager = popups,
                SplashScreen = loading,
                GameManager = core.Add(new GameManager()),
                RoutineHelper = core.Add<RoutineHelper>(),
                AppActivityWatcher = core.Add<AppActivityWatcher>(),
                _analyticsAgent = core.Add<AnalyticsAgent>(),
            }
        );
    }

    /// <summary>
    /// The order matters: a service passed to a constructor or Init must already have been
    /// assigned, or null is handed over. UserData therefore comes before its users, and
    /// ServerManager, which takes three of the services made here, comes last.
    /// </summary>
    private void InitManagers()
    {
        PlayFabWrapper.Init(AppSettings.Current.backendTitleId);
        _analyticsAgent.Init();
        // From here on the loading screen can be shown; SceneLoader has no screen to work on
        // before this.
        SceneLoader.Init(SplashScreen);
        UserData = new UserDataService();
        LoginStorage = new LoginStorage();
        Advertisement = new AdController();
        GameManager.Init();
        UnlockableFeaturesManager.Init(UserData);
        // DataManager.Init must have run by now, because DataManager.campaign throws without
        // design data. The saved state is put into the campaign table before the mission scenes
        // are registered from it.
        DataManager.campaign.Restore(UserData.Model.Campaigns[CampaignTable.CampaignIndex]);
        MissionScenes.Register(DataManager.campaign);
        LocalNotificationService.Init();
        RatingFightsManager = new RatingFightsManager(UserData);
        DailyTasksManager = new DailyTasksManager(UserData);
        ServerManager = new ServerManager(UserData, LoginStorage, RatingFightsManager, AppActivityWatcher);

        // Subscribed last, so that what the others write on these occasions is included.
        Application.Paused += _ => Prefs.Save();
        Application.Quitting += Prefs.Save;
    }
}
