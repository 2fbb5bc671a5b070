/*
 * Replays two staged fights, each with three seeds, and stops at fixed frame intervals to count
 * which share of the figures is more than half hidden or stands on water. Replay drives both
 * fights, while the action passed to it only reinforces the buildings and sends the columns. Look
 * adds its samples to _looks, which both fights share, so the overall averages cover both of them
 * and each fight's own average has to skip what was there before it.
 */
using Hexhold.Journeys;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

/// <summary>How well ordinary fights can be read: the warriors who are hidden by others, or stand on water.</summary>
internal sealed class CrowdBenchmark : Benchmark
{
    private const int FewestWarriors = 30;
    private const int Seeds = 3;
    private const int FramesBetweenLooks = 15;
    private const float FightSeconds = 30;

    private readonly FigureCover _cover = new();
    private readonly List<(double Hidden, double OnWater)> _looks = [];

    public override string Name => "crowd";
    public override bool IsDrawn => true;
    protected override Action[] Launches => [Run];

    private void Run()
    {
        Replay("bridge", "meadow_ford", FightOnTheBridge);
        Replay("siege", "meadow_crossroads", Besiege);
        Report("hidden_percent", _looks.Average(look => look.Hidden));
        Report("on_water_percent", _looks.Average(look => look.OnWater));
    }

    /// <summary>Two full barracks, with riders and archers among them, are sent at each other over one bridge.</summary>
    private static void FightOnTheBridge()
    {
        var (own, enemy) = (BarracksOf(Player.Player1), BarracksOf(Player.Player2));
        March(own, enemy, swordsmen: 18, archers: 6, riders: 6);
        March(enemy, own, swordsmen: 18, archers: 6, riders: 6);
    }

    /// <summary>Everything that the player has falls on a full barracks, which makes no sally.</summary>
    private static void Besiege()
    {
        Battle.DisableAI(true);
        var target = BarracksOf(Player.Player2);
        // Asks only for the difference to 30: a barracks that holds 12 is given 18.
        Reinforce(target, 30 - target.warriorsAmount.Value);
        foreach (var building in BuildingsOf(Player.Player1))
            March(building, target, swordsmen: 16, archers: 5, riders: 4);
    }

    private static BuildingPresenterProxy BarracksOf(Player player) =>
        BuildingsOf(player).First(building => building.buildingType == BuildType.Barracks);

    private static void March(
        BuildingPresenterProxy from,
        BuildingPresenterProxy to,
        int swordsmen,
        int archers,
        int riders
    )
    {
        // The difference is read before the archers and riders are added, so they cannot enter
        // into it.
        Reinforce(from, swordsmen - from.warriorsAmount.Value);
        Reinforce(from, archers, WarriorType.Archer);
        Reinforce(from, riders, WarriorType.Cavalry);
        // A refused order fails the run here, rather than letting a fight without this column be
        // measured.
        Assert.True(from.TrySendSquadsTo(to.clickableUnit, from.controller.player));
    }

    private void Replay(string fight, string fieldName, Action start)
    {
        // The count before this fight's first look marks where its samples begin: after 200 looks
        // at the bridge, the siege averages from the 201st. At least one look must be kept, since
        // Average throws on an empty sequence.
        var (field, first) = (BattleField.Named(fieldName), _looks.Count);
        for (var seed = 1; seed <= Seeds; seed++)
        {
            StartBattle(new BattlePlan(fieldName) { Seed = seed, EmptySites = true });
            // Seeded again after the start, so that whatever the start has drawn does not shift
            // the numbers the fight begins with.
            Rng.Seed(seed);
            start();
            for (var look = 0; look * FramesBetweenLooks * Launch.FrameSeconds < FightSeconds && !IsDecided; look++)
            {
                WaitFrames(FramesBetweenLooks);
                Look(field);
                // Pictures come from the first seed alone, at every eighth look or 120 frames:
                // look 16 of the bridge becomes crowd-bridge-02. Half the warriors that a sample
                // needs are enough.
                if (seed == 1 && look % 8 == 0 && Field.SquadsOnField.Count >= FewestWarriors / 2)
                    Picture($"crowd-{fight}-{look / 8:00}");
            }
        }
        Report($"{fight}_hidden_percent", _looks.Skip(first).Average(look => look.Hidden));
    }

    private void Look(BattleField field)
    {
        var figures = Field.SquadsOnField.ConvertAll(squad => squad.squadUnit);
        if (figures.Count < FewestWarriors)
            return;
        // Figures without samples have no share but still count in the divisor below, so they pass
        // for visible.
        var hidden = _cover.SharesHidden(figures).Count(share => share > 0.5f);
        var onWater = figures.Count(figure => field.IsWater(figure.footing));
        _looks.Add((100.0 * hidden / figures.Count, 100.0 * onWater / figures.Count));
    }
}
