/*
 * Starts the game from the first scene. OnCreate prepares the core object, then RunGame shows the
 * loading screen, sets up the tutorial if wanted and repeats the last login, whose callback leads
 * on to the next scene. CoreManager.Prepare must come before RunGame, which uses
 * CoreManager.Instance and the loading screen handed over there.
 */
namespace Hexhold.App;

/// <summary>Makes the core object, logs in behind the loading screen and leads to the first scene.</summary>
public sealed class CoreLoader : Component
{
    public const string SceneName = "SplashScreen";

    private const bool ALLOW_TUTORIAL = true;

    internal Template<CoreManager> gameCore = null!;

    public static void RunGame(bool enableTutorial)
    {
        SceneLoader.ShowSplachScreen();
        if (enableTutorial)
        {
            TutorProgressStorage.ExemptEstablishedRealm();
            Tutor.Initialize();
        }
        CoreManager.Instance.ServerManager.LoginLast(() =>
        {
            PopupManager.CloseAll();
            SaveFiles.ReportCondition(SceneLoader.LoadTutorialOrWorldScene);
        });
    }

    public static void AskForTutorialAndRunGame() => RunGame(true);

    /// <summary>Fills the bar at a made-up pace, then loads the world.</summary>
    public static IEnumerator StartProgressBar()
    {
        // A step adds at most 0.01, so the bar takes roughly 100 frames or more, whatever is
        // really loading.
        for (float progress = 0; progress < 1; )
        {
            progress += Rng.Range(0f, 0.01f);
            SceneLoader.SetProgressSplachScreen(progress);
            yield return null;
        }
        SceneLoader.LoadWorldScene(true, null);
    }

    public void FullGameRun()
    {
        CoreManager.Prepare(gameCore);
        RunGame(true);
    }

    protected override void OnCreate()
    {
        // The core outlives scenes, so a loader created later finds it and removes itself instead
        // of logging in a second time.
        if (CoreManager.HasInstance)
        {
            Enabled = false;
            Object.Destroy();
            return;
        }
        CoreManager.Prepare(gameCore);
        RunGame(ALLOW_TUTORIAL);
    }
}
