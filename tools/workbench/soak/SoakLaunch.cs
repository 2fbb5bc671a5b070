namespace Hexhold.Workbench;

/// <summary>Launches that a <see cref="Soak"/> runs in an order of its own, through a <see cref="JourneyRun"/>.</summary>
internal abstract class SoakLaunch : Journey
{
    /// <summary>The note in which the soak leaves the trial's seed.</summary>
    public const string SeedNote = "seed";

    public override string Name => GetType().Name;

    protected static int Seed => Recall<int>(SeedNote);

    /// <summary>What damage logs is manifold, but exceptions are not among it.</summary>
    protected static void ExpectDamage() => Launch.Current.ToleratesErrors = true;

    /// <summary>Starts a new game and does every deed but the tutorial's, which leaves something in each saved file.</summary>
    protected static void LiveThroughSittings()
    {
        Journeys.TutorialSteps.StartLessons();
        Click("Skip");
        Journeys.MapSteps.WaitForMap();
        foreach (var sitting in Sitting.All.Where(sitting => sitting is not TutorialSitting))
        {
            foreach (var (index, deed) in sitting.Deeds.Index().Skip(1).Where(entry => entry.Item != Sitting.Quit))
            {
                deed.Act();
                WaitFrames();
                deed.Aftermath?.Invoke();
                if (sitting.RestsAfter(index))
                    Realm.Settle();
            }
        }
    }

    /// <summary>Starts the game as the program does and gets to the map, past the introduction if that is shown.</summary>
    /// <returns>What the game goes on from. If it cannot, it ends.</returns>
    public static SaveCondition StartAndReachMap()
    {
        StartGame();
        var condition = Journeys.StartSteps.AcknowledgeSaves();
        if (condition is SaveCondition.Unavailable or SaveCondition.Rejected)
        {
            WaitUntil(() => Application.IsQuitRequested, "the end of the game");
            return condition;
        }
        WaitUntil(() => SceneLoader.isLoadComplete, "the first scene");
        if (Scenes.ActiveName == Introduction.SceneName)
            Click("Story/Skip");
        Journeys.MapSteps.WaitForMap();
        return condition;
    }
}
