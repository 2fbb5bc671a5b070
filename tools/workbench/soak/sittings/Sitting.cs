namespace Hexhold.Workbench;

/// <summary>Deeds on one ground of the game, each starting where the last left off.</summary>
internal abstract class Sitting
{
    /// <summary>May end a sitting. Nothing of the realm changes.</summary>
    public static Deed Quit { get; } = new("close the window", () => { }, () => Launch.Current.Quit());

    public static IReadOnlyList<Sitting> All { get; } =
    [
        new RealmSitting(),
        new ShopSitting(),
        new TaskSitting(),
        new CampaignSitting(),
        new RatingSitting(),
        new TutorialSitting(),
    ];

    public string Name => GetType().Name;

    /// <summary>The first of them starts a new game.</summary>
    public abstract IReadOnlyList<Deed> Deeds { get; }

    protected static Deed NewGame => new("start a new game", Journeys.MapSteps.StartOnMap);

    /// <summary>Starts the game on what a death has left, and gets to where it can be played.</summary>
    public virtual void Return() => SoakLaunch.StartAndReachMap();

    /// <summary>Takes, from the map, whatever the game still offers for the deeds so far.</summary>
    public virtual void CatchUp() { }

    public virtual string[] Describe() => Realm.Describe();

    /// <summary>Whether the realm is at rest after a deed: on the map, with nothing owed.</summary>
    public bool RestsAfter(int deed) => Deeds.ElementAtOrDefault(deed + 1) is not { IsOwed: true };
}
