using Hexhold.Desktop;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Workbench;

/// <summary>The launches of the damage soak: one that fills a data directory, and a start on what is left of it.</summary>
internal sealed class DamageLaunches : SoakLaunch
{
    public const int FillLaunch = 0,
        StartLaunch = 1;

    public const string RealmNote = "realm";

    /// <summary>The errors that the start logged.</summary>
    public const string ComplaintsNote = "complaints";

    protected override Action[] Launches => [Fill, Start];

    private static void Fill()
    {
        using var folder = DataFolder.TryOpen(DataDirectory);
        LiveThroughSittings();

        // A caravan is left on the road, so that its record is among those at risk.
        SquadManager.CaravanCreate(HexAt(MapLayers.Home), HexAt(Meadow), ItemIds.Wood, 4);
    }

    private static void Start()
    {
        ExpectDamage();
        List<string> complaints = [];
        Log.Written += (level, line) => complaints.AddRange(level >= LogLevel.Error ? [$"{level}: {line}"] : []);
        using var folder = DataFolder.TryOpen(DataDirectory);
        Assert.NotNull(folder);
        StartAndReachMap();
        TryWaitUntil(() => !Caravans.Any(), seconds: 30);
        Assert.True(
            WorldStatic.GetRootHex() is { buildType: BuildType.Town } home && home.IsBelongToHuman(),
            "There is no Town."
        );
        Assert.True(User.CurrentHero is not null, "There is no hero.");
        Assert.DoesNotContain(Realm.Stocks(), stock => stock.Amount < 0);
        Achievements.Settle();
        Remember(RealmNote, Realm.Describe());
        Remember(ComplaintsNote, complaints);
        GoToTown();
        QuitGame();
    }
}
