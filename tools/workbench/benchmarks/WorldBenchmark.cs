using System.Diagnostics;
using Hexhold.Desktop;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Workbench;

/// <summary>The grown world: starting into it, a frame of it, and coming back to it after a week.</summary>
internal sealed class WorldBenchmark : Benchmark
{
    public override string Name => "world";
    public override bool IsDrawn => true;
    protected override Action[] Launches => [Grow, Play, ComeBack, BuyAndLeaveOpen];

    private static void Grow()
    {
        StartOnMap();
        GrownWorld.Grow();
        GrownWorld.SendCaravans();
    }

    /// <summary>Starts as the program does, and gives the milliseconds from the process's start to a map that takes clicks.</summary>
    private static double StartProgram()
    {
        using var loop = new GameLoop(Launch.Current.Window!);
        StartGame();
        RunProgramUntil(
            loop,
            () => WorldStatic.instance is { isInitialized: true } && !SceneLoader.IsActiveSplachScreen()
        );
        var milliseconds = MillisecondsSinceLaunch;
        Assert.Equal(
            (GrownWorld.OwnedHexes, GrownWorld.ProducerCount),
            (GrownWorld.Owned.Count, GrownWorld.Producers.Count)
        );
        return milliseconds;
    }

    /// <summary>Moves the map, so that the ground has to be drawn afresh.</summary>
    private static void Pan()
    {
        GrownWorld.SendCaravans();
        Scenes.Find<CameraManager>()!.cameraTarget.Position += new Vector3(0.2f, 0, 0.1f);
    }

    private void Play()
    {
        Report("launch_ms", StartProgram());

        GrownWorld.Restock();
        Measure(1800, drawn: false, GrownWorld.SendCaravans);
        Measure(30, drawn: true, GrownWorld.SendCaravans);
        var sample = Measure(600, drawn: true, GrownWorld.SendCaravans);
        Report("frame_ms", sample.Median);
        Report("alloc_bytes", sample.BytesPerFrame);
        Report("draw_calls", DrawCalls);
        Report("rss_mib", ResidentMebibytes);
        Picture("grown-world");
        Report("frame_panning_ms", Measure(120, drawn: true, Pan).Median);

        GrownWorld.Restock();
        QuitGame();
        SkipTime(TimeSpan.FromDays(7));
    }

    /// <summary>The processor time of the program at its own pace, in percent of one core.</summary>
    private static double CpuPercent(GameLoop loop, double secondsBefore = 2)
    {
        RunFor(TimeSpan.FromSeconds(secondsBefore));
        var (used, span) = (Environment.CpuUsage.TotalTime, TimeSpan.FromSeconds(5));
        RunFor(span);
        return 100 * (Environment.CpuUsage.TotalTime - used) / span;

        void RunFor(TimeSpan time)
        {
            for (var watch = Stopwatch.StartNew(); watch.Elapsed < time; loop.RunPacedFrame())
                GrownWorld.SendCaravans();
        }
    }

    /// <summary>The median frame in which goods are bought and that is saved; a second passes between two.</summary>
    private static double PurchaseMilliseconds()
    {
        var samples = new double[21];
        for (var i = 0; i < samples.Length; i++)
        {
            Measure(60, drawn: false, GrownWorld.SendCaravans);
            var (wood, start) = (InStore(ItemIds.Wood), Stopwatch.GetTimestamp());
            ShopEvents.BuyItem.Send(new ItemOrder(ItemIds.Wood, 1));
            RunFrame(drawn: false);
            samples[i] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            Assert.True(InStore(ItemIds.Wood) > wood, "Nothing was bought.");
        }
        return samples.Order().ElementAt(samples.Length / 2);
    }

    private void BuyAndLeaveOpen()
    {
        StartProgram();
        GrownWorld.Restock();
        Report("purchase_frame_ms", PurchaseMilliseconds());

        using var loop = new GameLoop(Launch.Current.Window!);
        var window = DotNet.XDoTool("search", "--name", "^Hexhold$");
        DotNet.XDoTool("windowfocus", "--sync", window);
        Report("focused_cpu_percent", CpuPercent(loop));
        Report("idle_cpu_percent", CpuPercent(loop, secondsBefore: 30));
        Assert.True(Application.IsFocused);
        DotNet.XDoTool("windowfocus", "0");
        var worldTime = World.timeGame;
        Report("unfocused_cpu_percent", CpuPercent(loop));
        Assert.True(!Application.IsFocused && World.timeGame > worldTime + 6);
    }

    /// <summary>The whole wait of a player who comes back, the start included.</summary>
    private void ComeBack()
    {
        Report("catchup_week_ms", StartProgram());
        Report("catchup_frames", Time.Frame);
    }
}
