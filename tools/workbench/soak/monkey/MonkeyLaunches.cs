using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>Two sittings of random play, from the tutorial, a new game or a grown realm. Every other first sitting ends in a crash.</summary>
internal sealed class MonkeyLaunches : SoakLaunch
{
    public const string FramesNote = "frames";
    public const string SeenNote = "seen";

    protected override Action[] Launches => [Begin, Return];

    private static bool IsPupil => Seed % 6 == 1 || Seed % 12 == 0;

    private static void Begin()
    {
        var dice = new Random(Seed);
        Rng.Seed(Seed);
        if (IsPupil || Seed % 6 == 4)
            StartGame(withTutorial: IsPupil);
        else
        {
            MapSteps.StartOnMap();
            Realm.Grow(dice, conquests: dice.GetItems([6, 40, 200], 1)[0], wealth: dice.Next(2) == 0 ? 40 : 2000);
            var missions = DataManager.campaign.Missions;
            CampaignSteps.StageVictories([
                .. missions.Select(mission => mission.Index).Take(dice.Next(2) * dice.Next(missions.Count)),
            ]);
            if (RatingSteps.Ladder.IsUnlocked())
                RatingSteps.ClimbTo(dice.GetItems([0, 75, 475, 4875], 1)[0]);
        }
        Play(dice, frames: 14_000 + dice.Next(2_000));
        if (Seed % 2 == 0)
            Crash();
    }

    private static void Return()
    {
        Rng.Seed(-Seed);
        StartGame(withTutorial: IsPupil);
        Play(new Random(~Seed & int.MaxValue), frames: 7_000);
    }

    private static void Play(Random dice, int frames)
    {
        // A fight is refused if its season ends while it loads or runs, and the game tells the player.
        ExpectError("The season is closed");
        ExpectError($"SendRatingFightResult failed: error: {RatingFightResultData.ErrorCode.SeasonIsClosed}");
        var monkey = new Monkey(dice);
        monkey.Play(frames);
        Remember(FramesNote, monkey.Frames);
        Remember(SeenNote, monkey.Seen);
    }
}
