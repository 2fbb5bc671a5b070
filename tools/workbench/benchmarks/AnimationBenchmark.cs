using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>A thousand figures, half of them walking and half shooting at those, once the pools are warm.</summary>
internal sealed class AnimationBenchmark : Benchmark
{
    private const int Pairs = 500;

    public override string Name => "animation";

    protected override Action[] Launches => [Run];

    private void Run()
    {
        var stage = AnimationStage.Open(halfHeight: 15);
        var hits = 0;
        ProjectileOnCompleteActionDelegate countHit = _ => hits++;
        for (var i = 0; i < Pairs; i++)
        {
            var place = Rng.InsideUnitCircle * 12;
            var target = stage.Walk(
                stage.Add(WarriorType.Swordsman, Player.Player2, place),
                place,
                radius: 2,
                start: i
            );
            var archer = stage.Add(WarriorType.Archer, Player.Player1, place + new Vector2(6, 0));
            archer.SetAttackTarget(target);
            archer.SetProjectileOnCompleteAction(countHit);
            // They all shoot in the same frame, which is the worst for the pool and soon brings it to its full size.
            archer.Play("ATTACK");
        }
        Measure(600, drawn: false);

        hits = 0;
        var sample = Measure(600, drawn: false);
        Report("frame_ms", sample.Median);
        Report("frame_p99_ms", sample.P99);
        Report("bytes_per_frame", sample.BytesPerFrame);
        Report("arrows_landed", hits);
    }
}
