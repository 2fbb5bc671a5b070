using Hexhold.Desktop;
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Workbench;

/// <summary>The grown world: starting into it, a frame of it, and coming back to it after a week.</summary>
internal sealed class WorldBenchmark : Benchmark
{
    public override string Name => "world";
    public override bool IsDrawn => true;
    protected override Action[] Launches => [Grow, Play, ComeBack];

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
        double milliseconds = MillisecondsSinceLaunch;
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

    /// <summary>The whole wait of a player who comes back, the start included.</summary>
    private void ComeBack()
    {
        Report("catchup_week_ms", StartProgram());
        Report("catchup_frames", Time.Frame);
    }
}
