using Hexhold.Journeys;

namespace Hexhold.Workbench;

/// <summary>Two sittings of random play, from a new game or a grown realm. Every other first sitting ends in a crash.</summary>
internal sealed class MonkeyLaunches : SoakLaunch
{
    public const string FramesNote = "frames";
    public const string SeenNote = "seen";

    protected override Action[] Launches => [Begin, Return];

    private static void Begin()
    {
        var dice = new Random(Seed);
        Rng.Seed(Seed);
        if (Seed % 4 == 1)
            StartGame();
        else
        {
            MapSteps.StartOnMap();
            Realm.Grow(dice, conquests: dice.GetItems([6, 40, 200], 1)[0], wealth: dice.Next(2) == 0 ? 40 : 2000);
        }
        Play(dice, frames: 14_000 + dice.Next(2_000));
        if (Seed % 2 == 0)
            Crash();
    }

    private static void Return()
    {
        Rng.Seed(-Seed);
        StartGame();
        Play(new Random(~Seed & int.MaxValue), frames: 7_000);
    }

    private static void Play(Random dice, int frames)
    {
        var monkey = new Monkey(dice);
        monkey.Play(frames);
        Remember(FramesNote, monkey.Frames);
        Remember(SeenNote, monkey.Seen);
    }
}
