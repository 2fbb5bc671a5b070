/*
 * Times the way from releasing the start button to the first drawn frame of the campaign's map,
 * then frames of that map at rest and while panning. Play stages two victories and opens the menu
 * first, and runs unreported frames before measuring, so that one-off costs stay out of the
 * figures.
 */
using System.Diagnostics;
using Hexhold.Desktop;
using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>The campaign's map with all its zones under mist or cloud: the wait for it, and a frame of it.</summary>
internal sealed class CampaignBenchmark : Benchmark
{
    public override string Name => "campaign";

    public override bool IsDrawn => true;

    protected override Action[] Launches => [Play];

    private void Play()
    {
        MapSteps.StartOnMap();
        Measure(30, drawn: true);
        CampaignSteps.StageVictories(0, 1);
        CampaignSteps.OpenMenu();
        Press(PlaceOf("Campaign0/Start"));
        Measure(30, drawn: true);

        using (var loop = new GameLoop(Launch.Current.Window!))
        {
            // The button is already held down and the loop exists, so the clock covers only the
            // release and what follows from it.
            var clicked = Stopwatch.GetTimestamp();
            Release();
            RunProgramUntil(
                loop,
                () => Scenes.Find<CampaignMapManager>() is not null && !SceneLoader.IsActiveSplachScreen()
            );
            Report("load_ms", Stopwatch.GetElapsedTime(clicked).TotalMilliseconds);
        }

        CampaignSteps.WaitForCampaignMap();
        Measure(30, drawn: true);
        var sample = Measure(600, drawn: true);
        Report("frame_ms", sample.Median);
        Report("alloc_bytes", sample.BytesPerFrame);
        Report("rss_mib", ResidentMebibytes);

        // The anchor moves between frames, outside the timed part, so the figure holds only what
        // the frame does in response.
        var anchor = Scenes.Find<CampaignMapCameraman>()!._cameraAnchor;
        Report(
            "frame_panning_ms",
            Measure(120, drawn: true, () => anchor.Position += new Vector3(0.1f, 0.05f, 0)).Median
        );
    }
}
