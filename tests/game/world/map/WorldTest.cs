using Hexhold.Tests.Data;

namespace Hexhold.Tests.WorldMap;

/// <summary>A new game on the real core and world scene, which can be left, killed and started again.</summary>
public abstract class WorldTest : DesignTest
{
    protected static readonly Vector2Int Home = MapLayers.Home,
        Forest = new(6, 7),
        Hills = new(7, 7),
        Meadow = new(8, 6),
        WestMeadow = new(6, 6),
        EnemyForest = new(9, 6);

    private ExternalServices? _services;
    private int _launches;

    protected WorldTest() => Launch();

    protected static User Me => GameManager.User;
    protected static World TheWorld => WorldStatic.instance!;
    protected static List<Squad> Caravans => TheWorld.squadManager.GetSquadsForPlayer(Owners.Caravan);

    /// <summary>How the next video ends.</summary>
    protected ShowResult VideoResult { get; set; } = ShowResult.Finished;

    public override void Dispose()
    {
        Shut();
        base.Dispose();
    }

    protected static Hex HexAt(Vector2Int cell) => WorldStatic.GetHexMap(MapLayers.World)!.GetHex(cell)!;

    protected static int InStock(int baseID) => GlobalStoreController.GetItem(baseID)?.amount ?? 0;

    /// <summary>Lets world time pass in a single tick.</summary>
    protected static void Tick(double seconds = 0)
    {
        World.timeGame += seconds;
        TimeMachine.UpdateAllMaps();
    }

    /// <summary>Starts a construction for free.</summary>
    protected static Hex Begin(BuildType type, Vector2Int cell, int level = 1)
    {
        var hex = HexAt(cell);
        hex.SetProject(type, level);
        hex.PutItems(hex.buildMap!.GetProjectResources());
        Tick();
        return hex;
    }

    /// <summary>Puts up a finished building for free.</summary>
    protected static Hex Raise(BuildType type, Vector2Int cell, int level = 1) => Finish(Begin(type, cell, level));

    protected static Hex Finish(Hex hex)
    {
        hex.buildMap!.timer = 0;
        Tick();
        Tick();
        return hex;
    }

    /// <summary>Minimises the window for a while, and waits until the world has caught up.</summary>
    protected static int Away(float seconds)
    {
        Application.SetPaused(true);
        Runtime.PassPaused(seconds);
        Application.SetFocused(false);
        Application.SetFocused(true);
        Application.SetPaused(false);
        var firstFrame = Time.Frame;
        Until(() => !TimeMachine.IsActive);
        return Time.Frame - firstFrame;
    }

    /// <summary>Leaves the world scene through a save point and comes back, as a battle does.</summary>
    protected static void Reload()
    {
        SceneLoader.SaveOnLeaving(SceneType.World);
        EnterWorld();
    }

    /// <summary>Starts anew from the files exactly as they are now, some seconds later.</summary>
    protected void KillAndLaunch(float secondsLater = 0)
    {
        var now = ServerTime.now;
        var copy = Path.Combine(DataDirectory, $"launch{++_launches}");
        Directory.CreateDirectory(copy);
        foreach (var file in Directory.GetFiles(Application.DataDirectory))
            File.Copy(file, Path.Combine(copy, Path.GetFileName(file)));
        Shut();
        Runtime.Reset();
        Application.DataDirectory = copy;
        Calendar.Skip(now.AddSeconds(secondsLater) - Clock.UtcNow);
        Launch();
    }

    private static void EnterWorld()
    {
        Scenes.Load(WorldScene.Name);
        Until(() => TheWorld.isInitialized);
        SceneLoader.HideSplachScreen();
        Step();
    }

    private void Launch()
    {
        (DataManager.lastItemID, MapHexBasis.lastObjID, World.timeGame, User.CurrentHero) = (0, 0, 0, null);
        GameStart.Services = _services = ExternalServices.CreateLocal(Application.DataDirectory);
        _services.Ads = new InterludeAdService { Play = finish => finish(VideoResult) };
        Hexhold.App.QorinTools.Network.Setup();
        WorldScene.Register();
        CoreManager.Prepare(CoreManager.Template);
        ServerTime.Set(Clock.UtcNow);
        EnterWorld();
    }

    private void Shut()
    {
        DataManager.HexMapStorage.CloseStorage();
        _services?.Dispose();
        EventDispatcher.Clear();
        AppEventCenter.Clear();
    }
}
