/*
 * Measures how often the scripted player wins each campaign mission, one launch per mission, and
 * then sums up. MeasureMission remembers its win percentage under the figure's name, and
 * SumUpCampaign recalls those of the numbered missions in a later launch, so it has to come last.
 * A Referee in place of the usual runner notes the outcome of each battle.
 */
using Hexhold.Journeys;
using static Hexhold.Journeys.BattleSteps;

namespace Hexhold.Workbench;

// The same player in each mission of the campaign, with a new hero, no charges, and only what is surely unlocked.
internal sealed partial class BalanceBenchmark
{
    /// <summary>
    /// The launches are listed without touching the game's data, so the count stands here, and
    /// SumUpCampaign asserts that it still agrees with the table.
    /// </summary>
    private const int MissionCount = 14;

    private IEnumerable<Action> CampaignLaunches =>
        Enumerable
            .Range(0, MissionCount)
            .Select(place => (Action)(() => MeasureMission(place, Battles)))
            .Append(SumUpCampaign);

    /// <summary>The features that every way to a mission unlocks.</summary>
    private static IEnumerable<UnlockableFeatureIds> SureFeatures(CampaignMission mission) =>
        mission
            .After.Select(index => DataManager.campaign.Find(CampaignTable.CampaignIndex, index)!)
            .Select(parent => SureFeatures(parent).Append(parent.Feature))
            .DefaultIfEmpty([])
            .Aggregate((some, others) => mission.NeedsAll ? some.Union(others) : some.Intersect(others));

    private void MeasureMission(int place, int battles)
    {
        // SureFeatures climbs to the mission's parents. If one way unlocks A and B and another A
        // and C, only A is sure; if the mission needs all its parents, A, B and C are.
        ReachWorld();
        var mission = DataManager.campaign.Missions[place];
        SureFeatures(mission).ForEach(CoreManager.Instance.UnlockableFeaturesManager.UnlockFeature);
        var victories = new List<(double Seconds, int Points)>();
        for (var i = 0; i < battles; i++)
        {
            // The old battle is noted before the new one loads, so that the wait can tell them
            // apart. Each battle needs its own referee, whose verdict starts as false.
            var (previous, referee) = (Battle, new Referee());
            var config = MissionConfigBuilder.BuildConfig(mission);
            var army = config.GetArmyConfig(Player.Player1);
            army.numMercenaries = army.numArrows = army.numDragons = 0;
            SceneLoader.LoadBattleScene(null, new(mission.Model, config, referee));
            WaitForBattle(previous);
            MissionSteps.Fight(PatienceSeconds);
            // The verdict may arrive as late as the results screen, so a decided battle gets that
            // delay and a second more. An undecided one counts as not won.
            if (IsDecided && TryWaitUntil(() => referee.IsVictory, BattleStatusController.RESULTS_SHOW_DELAY_SEC + 1))
                victories.Add((Elapsed, Human.points.Value));
        }

        // Gives "campaign_3" for a numbered mission and the boss's name in lower case otherwise.
        // SumUpCampaign builds the same key, so change both together.
        var figure = "campaign_" + (mission.Boss?.ToString().ToLowerInvariant() ?? $"{mission.Number}");
        var percent = 100.0 * victories.Count / battles;
        Remember(figure, percent);
        Report($"{figure}_win_percent", percent);
        // Without a victory the average is 0 rather than an exception.
        Report($"{figure}_win_seconds", victories.Select(victory => victory.Seconds).DefaultIfEmpty().Average());
        Report($"{figure}_win_points", victories.Select(victory => victory.Points).DefaultIfEmpty().Average());
    }

    private void SumUpCampaign()
    {
        ReachWorld();
        Assert.Equal(MissionCount, DataManager.campaign.Missions.Count);
        var numbered = DataManager.campaign.Missions.Where(mission => mission.Boss is null);
        var percents = numbered.Select(mission => Recall<double>($"campaign_{mission.Number}")).ToList();
        Report("campaign_first_win_percent", percents[0]);
        Report("campaign_hardest_win_percent", percents.Min());
    }

    /// <summary>Only tells who won, so that no victory makes the next battle easier.</summary>
    private sealed class Referee : DefaultBattleRunner
    {
        public bool IsVictory { get; private set; }

        public override void FinalizeBattle(bool isVictory) => IsVictory = isVictory;
    }
}
