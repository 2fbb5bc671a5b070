using System.Diagnostics;
using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>What loading a battle costs, and a frame of the full one, drawn and undrawn.</summary>
internal sealed class BattleBenchmark : Benchmark
{
    private const int Warriors = 500;
    private const int SettlingFrames = 5400;

    public override string Name => "battle";
    public override bool IsDrawn => true;
    protected override Action[] Launches => [Run];

    private void Run()
    {
        Report("load_ms", Load());

        var battle = new FullBattle { Warriors = Warriors };
        Measure(SettlingFrames, drawn: false, battle.Sustain);
        var logic = Measure(1800, drawn: false, battle.Sustain);
        Report("warriors", BattleSteps.Field.SquadsOnField.Count);
        Report("logic_ms", logic.Median);
        Report("logic_p99_ms", logic.P99);
        Report("alloc_bytes", logic.BytesPerFrame);

        Measure(30, drawn: true, battle.Sustain);
        Report("frame_ms", Measure(200, drawn: true, battle.Sustain).Median);
        Report("draw_calls", DrawCalls);
        Report("rss_mib", ResidentMebibytes);
        Picture("full-battle");

        battle.Warriors = 2 * Warriors;
        Measure(SettlingFrames, drawn: false, battle.Sustain);
        Report("logic_double_ms", Measure(600, drawn: false, battle.Sustain).Median);
        Report("warriors_double", BattleSteps.Field.SquadsOnField.Count);
    }

    /// <summary>From the event that the attack button sends to the first drawn frame of the battle.</summary>
    private static double Load()
    {
        BattleSteps.ReachWorld();
        var hex = BattleSteps.NearestEnemyHex();
        var start = Stopwatch.GetTimestamp();
        EventDispatcher.SendEvent(EventName.SceneBattleLoad, hex, DataManager.GetCurrentHero());
        while (BattleSteps.Battle is not { isInitialized: true })
            RunFrame(drawn: true);
        RunFrame(drawn: true);
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
