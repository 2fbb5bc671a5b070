/*
 * Measures what a sawmill yields in an hour minimised, then compares it with an hour asleep, once
 * with the window focused and once without. YieldOf does each measurement on the same sawmill, so
 * it empties the store first.
 */
using static Hexhold.Journeys.MapSteps;

namespace Hexhold.Journeys;

/// <summary>An hour that the computer sleeps through yields what an hour minimised does, in front or behind.</summary>
public sealed class SleepJourney : Journey
{
    private static readonly TimeSpan Hour = TimeSpan.FromHours(1);

    public override string Name => "sleep";

    protected override Action[] Launches => [Play];

    private static void Play()
    {
        StartOnMap();
        var sawmill = Raise(BuildType.Sawmill, Forest).buildMap!;
        var cycle = sawmill.recipe!.itemProduceAmount;
        var minimised = YieldOf(Minimise);
        // The yield must be large beside the tolerance of one cycle, or the comparisons below
        // would prove little.
        Assert.True(minimised > 10 * cycle);
        Assert.InRange(YieldOf(Sleep), minimised - cycle, minimised + cycle);
        Application.SetFocused(false);
        Assert.InRange(YieldOf(Sleep), minimised - cycle, minimised + cycle);

        int YieldOf(Action<TimeSpan> pass)
        {
            sawmill.TakeItem(ItemIds.Wood, sawmill.storeAmount);
            WaitSeconds(1);
            var before = Clock.UtcNow;
            pass(Hour);
            WaitForMap();
            // The clock must have moved by the full hour, plus at most a minute for the steps
            // around it.
            Assert.InRange((Clock.UtcNow - before - Hour).TotalSeconds, 0, 60);
            Assert.InRange((ServerTime.now - Clock.UtcNow).TotalSeconds, -1, 1);
            return sawmill.storeAmount;
        }
    }
}
