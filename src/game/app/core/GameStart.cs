namespace Hexhold.App;

/// <summary>Where a host hands over to the game.</summary>
public static class GameStart
{
    /// <summary>The outside world of this run.</summary>
    public static ExternalServices Services { get; internal set; } = null!;

    /// <summary>Registers the scenes and opens the first. The host then steps the engine.</summary>
    public static void Run(ExternalServices services)
    {
        SaveFiles.Open();
        Services = services;
        if (services.Ads is InterludeAdService interludes)
            (interludes.Play, interludes.Rest) = (AdInterlude.Play, AdInterlude.RestOf);
        QorinTools.Network.Setup();
        RegisterScenes();
        Scenes.Load(CoreLoader.SceneName);
    }

    public static void RegisterScenes()
    {
        Scenes.Register(
            CoreLoader.SceneName,
            scene => scene.Add("CoreLoader").Add(new CoreLoader { gameCore = CoreManager.Template })
        );
        Introduction.Register();
        WorldScene.Register();
        TownScene.Register();
        MainMenuScene.Register();
        CampaignMapScene.Register();
        BattleScenes.Register();
        TutorScript.RegisterScenes();
    }
}
