using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>A frame of the first lesson on the map, with the mask, the hand and the adviser.</summary>
internal sealed class TutorialBenchmark : Benchmark
{
    public override string Name => "tutorial";

    public override bool IsDrawn => true;

    protected override Action[] Launches => [Play];

    private void Play()
    {
        TutorialSteps.StartLessons();
        TutorialSteps.LearnUntil("220");
        Measure(90, drawn: true);
        Assert.Contains(TutorMaskCutout.All, hole => hole.Strength > 0);
        Report("frame_ms", Measure(600, drawn: true).Median);
        Picture("tutorial");
    }
}
