using Hexhold.Journeys;

namespace Hexhold.Tests.Backend;

/// <summary>The real core and the local backend, with an empty scene for the world and outside services to upset.</summary>
public abstract class StartedGameTest : EngineTest
{
    protected ScriptedBackend Backend { get; private set; } = null!;
    protected ScriptedSocialNetwork Social { get; private set; } = null!;

    protected static ServerManager Server => CoreManager.Instance.ServerManager;
    protected static UserDataService Progress => CoreManager.Instance.UserData;
    protected static ProfileController Profile => Server.ProfileController;

    public override void Dispose()
    {
        Quit();
        base.Dispose();
    }

    /// <summary>Starts the game, or starts it again, and gives it a second to log in.</summary>
    protected void Start(Action? upset = null)
    {
        Quit();
        var services = ExternalServices.CreateLocal(DataDirectory);
        Backend = new ScriptedBackend(services);
        services.Social = Social = new ScriptedSocialNetwork();
        upset?.Invoke();
        Prefs.SetInt(CutScene.MakeCutScenePrefVariable(Introduction.SceneName), 1);
        Prefs.SetInt(TutorProgressStorage.ISCOMPLETED_KEY, 1);
        GameStart.Run(services);
        Scenes.Register(WorldScene.Name, _ => { });
        Seconds(1);
    }

    protected static string LoginSocial() => LoginFromScreen(Server.LoginFacebook);

    /// <summary>Logs in as a screen's button does, and tells which callbacks ran.</summary>
    protected static string LoginFromScreen(Action<Action?, Action?> login)
    {
        var outcome = "";
        login(() => outcome += "success", () => outcome += "error");
        Seconds(2);
        Assert.False(Server.isPerformingLogin || PopupManager.IsPopupOpen<PopupWait>());
        return outcome;
    }

    protected void Quit()
    {
        if (CoreManager.HasInstance)
        {
            Application.AnnounceQuit();
            GameStart.Services.Dispose();
        }
        Runtime.Reset();
        EventDispatcher.Clear();
        Prefs.Reload();
    }
}
