using System.Diagnostics;
using Hexhold.Desktop;
using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>The first opening of the rating screen in a run, from the click to a drawn, full table that takes clicks.</summary>
internal sealed class RatingBenchmark : Benchmark
{
    public override string Name => "rating";

    public override bool IsDrawn => true;

    protected override Action[] Launches => [Open];

    private void Open()
    {
        MapSteps.StartOnMap();
        RatingSteps.UnlockRating();
        Measure(30, drawn: true);
        Press(PlaceOf("HUD/Rating"));

        using var loop = new GameLoop(Launch.Current.Window!);
        var start = Stopwatch.GetTimestamp();
        Input.ReportButton(isDown: false);
        RunProgramUntil(loop, () => RatingSteps.Rows.Count >= 20 && RatingSteps.FightButton.IsUsable);
        Report("open_ms", Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }
}
