/*
 * Plays the same round 30 times within one launch and compares the managed heap after the fifth
 * round with that after the last. A growth near 1 means that the rounds between left little
 * behind. Each round has to end where the next can begin.
 */
using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>
/// Whether a long session fills the memory: rounds through the town and its windows, a battle and a mission, and back
/// to the map.
/// </summary>
internal sealed class SessionBenchmark : Benchmark
{
    private const int EarlyRounds = 5;
    private const int Rounds = 30;

    public override string Name => "session";

    protected override Action[] Launches => [Play];

    private void Play()
    {
        MapSteps.StartOnMap();
        var early = HeapMebibytesAfter(EarlyRounds);
        // Plays only the 25 rounds that are left, so the early figure must be taken first.
        var late = HeapMebibytesAfter(Rounds - EarlyRounds);
        Report("heap_mib", late);
        Report("heap_growth", late / early);
    }

    private static double HeapMebibytesAfter(int rounds)
    {
        for (; rounds > 0; rounds--)
            PlayRound();
        // The forced collection keeps garbage that merely awaits collection out of the figure.
        // Memory outside the managed heap is not counted.
        return GC.GetTotalMemory(forceFullCollection: true) / (1024.0 * 1024);
    }

    private static void PlayRound()
    {
        MapSteps.GoToTown();
        MapSteps.Dismiss(HeroSteps.OpenForge());
        MapSteps.GoToMap();
        MapSteps.Dismiss(HeroSteps.OpenHeroScreen());
        MapSteps.Dismiss(ShopSteps.OpenShop());
        MapSteps.Dismiss(ShopSteps.OpenQuests());

        BattleSteps.StartBattleNearHome();
        WaitSeconds(5);
        BattleSteps.Retreat();
        BattleSteps.LeaveFinishScreen();

        MissionSteps.Run(0);
        MissionSteps.Begin();
        WaitSeconds(5);
        MissionSteps.GiveUp();
    }
}
