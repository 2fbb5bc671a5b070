namespace Hexhold.App;

/// <summary>Where a host hands over to the game.</summary>
public static class GameStart
{
    /// <summary>The outside world of this run.</summary>
    public static ExternalServices Services { get; internal set; } = null!;

    /// <summary>What the loading screen and the map are drawn from, for a host that can load it ahead.</summary>
    public static IEnumerable<AtlasPage> FirstPages =>
        new[]
        {
            "pictures/loading",
            "pictures/logo",
            "ui/white",
            "world/town_1",
            "portraits/hero_warrior",
            "figures/hero_warrior_blue/idle_front_0",
        }
            .Select(name => Sprites.Get(name).Texture)
            .OfType<AtlasPage>();

    /// <summary>Reads data and texts ahead of <see cref="Run"/>. It touches no save, and any one thread may do it.</summary>
    public static void ReadContent()
    {
        _ = AppSettings.Current;
        _ = Texts.Languages;
        DataSettingsObject.LoadAhead();
    }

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
        RatingFightObject.RegisterScenes();
    }
}
