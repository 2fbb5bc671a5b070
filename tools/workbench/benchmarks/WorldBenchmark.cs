using System.Diagnostics;
using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>What a grown world costs: starting it, a frame of it, and catching up on a week.</summary>
internal sealed class WorldBenchmark : Benchmark
{
    private const int OwnedHexes = 200;
    private const int Producers = 100;
    private const int Caravans = 20;

    public override string Name => "world";
    public override bool IsDrawn => true;
    protected override Action[] Launches => [Grow, Play, CatchUp];

    private static List<Hex> Land => WorldStatic.GetHexes(MapLayers.World);

    private static void Grow()
    {
        MapSteps.StartOnMap();
        while (WorldStatic.LiberatedHexsCount < OwnedHexes)
        {
            var next = Land.Where(hex => !hex.IsBelongToHuman() && !hex.data.isImpassable)
                .MinBy(hex => HexTools.Distance(MapLayers.Home, hex.position));
            EventDispatcher.SendEvent(EventName.HexSetPlayerAfterBattle, MapLayers.World, next, Owners.Human);
        }
        foreach (
            var (index, hex) in Land.Where(hex =>
                    hex.IsBelongToHuman() && hex.buildMap is null && ProducersFor(hex).Count > 0
                )
                .Take(Producers)
                .Index()
        )
        {
            var choices = ProducersFor(hex);
            hex.data.buildData = new BuildData(choices[index % choices.Count], 1 + index % 6)
            {
                status = BuildStatus.Produce,
            };
        }
    }

    private static List<BuildBase> ProducersFor(Hex hex) =>
        hex.hexBase.builds.FindAll(building => building.group == BuildingGroup.Economics);

    // Empties every producer and feeds every converter, each at another point of its cycle.
    private static void SetToWork()
    {
        foreach (var hex in Land)
        {
            if (hex.buildMap is not { recipe: { } recipe } building)
                continue;
            building.storeContainer.Clear();
            hex.storeContainer.Clear();
            foreach (var input in recipe.inputItems)
                hex.PutItem(input.baseID, building.GetMaxInputStore(input.baseID));
            building.buildData.status = BuildStatus.Produce;
            building.buildData.cycleTimer = Rng.Range(0.1f, recipe.time);
            hex.StartProduce();
        }
    }

    private static void KeepCaravansRolling()
    {
        var farLand = Land.FindAll(hex => hex.IsBelongToHuman() && HexTools.Distance(MapLayers.Home, hex.position) > 8);
        for (int rolling = MapSteps.Caravans.Count(); rolling < Caravans; rolling++)
            SquadManager.CaravanCreate(
                MapSteps.HexAt(MapLayers.Home),
                farLand[Rng.Range(0, farLand.Count)],
                ItemIds.Wood,
                1
            );
    }

    private static void StartAndCatchUp()
    {
        StartGame();
        while (WorldStatic.instance is not { isInitialized: true } || SceneLoader.IsActiveSplachScreen())
            RunFrame(drawn: false);
        RunFrame(drawn: true);
    }

    private void Play()
    {
        StartAndCatchUp();
        Report("launch_ms", MillisecondsSinceLaunch);

        SetToWork();
        Measure(1200, drawn: false, KeepCaravansRolling);
        var logic = Measure(1800, drawn: false, KeepCaravansRolling);
        Report("logic_ms", logic.Median);
        Report("logic_p99_ms", logic.P99);
        Report("alloc_bytes", logic.BytesPerFrame);
        Measure(30, drawn: true, KeepCaravansRolling);
        Report("frame_ms", Measure(200, drawn: true, KeepCaravansRolling).Median);
        Report("draw_calls", DrawCalls);
        Report("rss_mib", ResidentMebibytes);
        Picture("grown-world");

        SetToWork();
        QuitGame();
        SkipTime(TimeSpan.FromDays(7));
    }

    private void CatchUp()
    {
        StartGame();
        WaitUntil(() => TimeMachine.IsActive, "the catch-up");
        var (start, firstFrame) = (Stopwatch.GetTimestamp(), Time.Frame);
        while (TimeMachine.IsActive)
            RunFrame(drawn: false);
        Report("catchup_week_ms", Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        Report("catchup_week_frames", Time.Frame - firstFrame);
    }
}
