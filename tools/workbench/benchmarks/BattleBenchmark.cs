using System.Diagnostics;
using Hexhold.Desktop;
using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>What loading a battle costs, and a frame of the full one, drawn and undrawn.</summary>
internal sealed class BattleBenchmark : Benchmark
{
    private const int Warriors = 500;
    private const int SettlingFrames = 5400;

    /// <summary>Long enough for several waves: a pool that grows in one of them would decide a short mean.</summary>
    private const int SampledFrames = 5400;

    private const int EarlyFrames = 1800;

    public override string Name => "battle";
    public override bool IsDrawn => true;
    protected override Action[] Launches => [Run, Load];

    private void Run()
    {
        ShowMap();
        var battle = new FullBattle { Warriors = Warriors };
        Measure(SettlingFrames, drawn: false, battle.Sustain);
        var logic = Measure(SampledFrames, drawn: false, battle.Sustain);
        Report("warriors", BattleSteps.Field.SquadsOnField.Count);
        Report("logic_ms", logic.Median);
        Report("logic_p99_ms", logic.P99);
        Report("alloc_bytes", logic.BytesPerFrame);
        Report("alloc_bytes_early", logic.Bytes.Take(EarlyFrames).Average());

        Measure(30, drawn: true, battle.Sustain);
        Report("frame_ms", Measure(200, drawn: true, battle.Sustain).Median);
        Report("draw_calls", DrawCalls);
        Report("rss_mib", ResidentMebibytes);
        Picture("full-battle");

        battle.Warriors = 2 * Warriors;
        Measure(SettlingFrames, drawn: false, battle.Sustain);
        Report("logic_double_ms", Measure(SampledFrames, drawn: false, battle.Sustain).Median);
        Report("warriors_double", BattleSteps.Field.SquadsOnField.Count);
    }

    /// <summary>From the event that the attack button sends to the first drawn frame of the battle.</summary>
    private void Load()
    {
        ShowMap();
        using var loop = new GameLoop(Launch.Current.Window!);
        var hex = BattleSteps.NearestEnemyHex();
        var start = Stopwatch.GetTimestamp();
        WorldEvents.SceneBattleLoad.Send(hex, DataManager.GetCurrentHero());
        RunProgramUntil(
            loop,
            () => BattleSteps.Battle is { isInitialized: true } && !SceneLoader.IsActiveSplachScreen()
        );
        Report("load_ms", Stopwatch.GetElapsedTime(start).TotalMilliseconds);
    }

    /// <summary>A player comes to a battle from the map, with its textures loaded.</summary>
    private static void ShowMap()
    {
        BattleSteps.ReachWorld();
        RunFrame(drawn: true);
    }
}
