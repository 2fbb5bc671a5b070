using System.Collections.Concurrent;
using static Hexhold.Workbench.KillLaunches;

namespace Hexhold.Workbench;

/// <summary>
/// Kills the game during a deed of a <see cref="Sitting"/>. An undisturbed run tells what the realm is after each; the
/// start after a death must find exactly the realm after the deed, or the one before it if its act was still under way.
/// </summary>
internal class KillSoak : Soak
{
    // The frames from the start of the process until the world has loaded and saved itself.
    private const int StartFrames = 30;

    // Steps of this share of the whole spread any run of seeds evenly over the deeds.
    private const double GoldenSection = 0.618034;

    /// <summary>Kept for the power cuts, which follow the kills.</summary>
    private static readonly ConcurrentDictionary<Sitting, List<Rehearsal>> Rehearsed = [];

    /// <summary>The deed of each seed, over and over.</summary>
    private static readonly (Sitting Sitting, int Deed)[] Turns =
    [
        .. Sitting
            .All.SelectMany(sitting => sitting.Deeds.Select((_, deed) => (sitting, deed)))
            .Where(turn => !turn.sitting.Deeds[turn.deed].IsShortcut)
            .Index()
            .OrderBy(turn => turn.Index * GoldenSection % 1)
            .Select(turn => turn.Item),
    ];

    public override string Name => "kills";

    protected override string Figure => "soak.kills";

    protected override (int Short, int Full) Seeds => (18, Math.Max(200, Turns.Length * 6));

    protected override List<Trial> TryAll(int[] seeds, string? pictures)
    {
        var unrehearsed = seeds
            .DistinctBy(seed => TurnOf(seed).Sitting)
            .Where(seed => !Rehearsed.ContainsKey(TurnOf(seed).Sitting));
        var failures = Suites
            .InParallel([.. unrehearsed], seed => Report(seed, new Trial(0, Rehearse(TurnOf(seed).Sitting, pictures))))
            .FindAll(trial => trial.Finding is not null);
        return
        [
            .. failures,
            .. base.TryAll(Array.FindAll(seeds, seed => Rehearsed.ContainsKey(TurnOf(seed).Sitting)), pictures),
        ];
    }

    protected override Trial Try(int seed, string? pictures)
    {
        var dice = new Random(seed);
        var (sitting, deed) = TurnOf(seed);
        var rehearsals = Rehearsed[sitting];
        using var run = new JourneyRun(new KillLaunches(), pictures);
        run.Folder.Remember(SittingNote, sitting.Name);
        run.Folder.Remember(PowerCutNote, this is PowerCutSoak);

        // Some recoveries are killed too.
        List<(int Launch, Moment Moment)> kills = [(PlayLaunch, ChooseMoment(rehearsals[deed], dice))];
        if (dice.Next(4) == 0)
            kills.Add(
                (
                    InterruptedStartLaunch,
                    new Moment(dice.Next(2) * dice.Next(StartFrames), dice.Next(20), dice.NextDouble())
                )
            );

        List<string> deaths = [];
        foreach (var (launch, moment) in kills)
        {
            run.Folder.Remember(MomentNote, moment);
            run.Folder.Remember<string?>(Reaper.DeathNote, null);
            var output = run.Launch(launch, LongestLaunch).Output;
            if (run.Folder.Recall<string?>(Reaper.DeathNote) is not { } death)
                return new Trial(deaths.Count, $"the game failed before its kill.\n{output}");
            deaths.Add(death);
            if (launch == PlayLaunch)
                AfterDeath(run.Folder, dice);
        }

        var (begun, safe) = run.Folder.Recall<(int, int)>(ProgressNote);
        var story =
            $"killed in the {sitting.Name} during '{rehearsals[begun - 1].Deed}' {string.Join(", and again ", deaths)}";
        if (run.Launch(LookLaunch, LongestLaunch) is (not 0, var failure))
            return new Trial(deaths.Count, $"{story}; the next start fails.\n{failure}", IsRealmLost: true);
        var found = run.Folder.Recall<string[]>(RealmNote);
        var first = Math.Max(0, FirstPossibleDeed(run.Folder, safe));
        var nearest = RealmsOf(rehearsals[first..begun])
            .MinBy(realm => realm.Except(found).Count() + found.Except(realm).Count())!;
        return nearest.SequenceEqual(found)
            ? new Trial(deaths.Count, null)
            : new Trial(
                deaths.Count,
                $"{story}; the realm is not as '{rehearsals[first].Deed}' or a later deed leaves it.\n{Realm.Compare(nearest, found)}",
                IsRealmLost: true
            );
    }

    /// <summary>The earliest deed whose realm the next start may find.</summary>
    protected virtual int FirstPossibleDeed(RunFolder folder, int safe) => safe - 1;

    /// <summary>What befalls the files between the death and the next start.</summary>
    protected virtual void AfterDeath(RunFolder folder, Random dice) { }

    private static (Sitting Sitting, int Deed) TurnOf(int seed) => Turns[(seed - 1) % Turns.Length];

    /// <summary>Plays a sitting without any kill, and tells what is wrong with it.</summary>
    private static string? Rehearse(Sitting sitting, string? pictures)
    {
        using var run = new JourneyRun(new KillLaunches(), pictures);
        run.Folder.Remember(SittingNote, sitting.Name);
        run.Folder.Remember<Moment?>(MomentNote, null);
        if (run.Launch(PlayLaunch) is (not 0, var output))
            return $"the {sitting.Name} fails without any kill.\n{output}";
        var rehearsals = run.Folder.Recall<List<Rehearsal>>(RehearsalsNote);
        foreach (var (index, deed) in sitting.Deeds.Index().Skip(1))
        {
            if (
                !deed.IsOwed
                && deed != Sitting.Quit
                && rehearsals[index].Realm.SequenceEqual(rehearsals[index - 1].Realm)
            )
                return $"the deed '{deed.Name}' changes nothing.";
        }
        Rehearsed[sitting] = rehearsals;
        return null;
    }

    /// <summary>What these deeds leave, and what is left if a rating fight among the later ones is walked out of.</summary>
    private static IEnumerable<string[]> RealmsOf(List<Rehearsal> deeds) =>
        deeds
            .Select(deed => deed.Realm)
            .Concat(
                from pair in deeds.Zip(deeds.Skip(1))
                where pair.Second.ForfeitScore is not null
                select Achievements.WithScore(pair.First.Realm, pair.Second.ForfeitScore!.Value)
            );

    /// <summary>Mostly in a frame that saves: inside a write, between two, or just after the last.</summary>
    private static Moment ChooseMoment(Rehearsal deed, Random dice)
    {
        if (deed.WritesByFrame.Count == 0 || dice.Next(8) == 0)
            return new Moment(dice.Next(deed.FirstFrame, deed.LastFrame + 1), int.MaxValue, 0);

        // Frames near the one in which the act took effect are likelier than those of its way there and back.
        var nth = (int)(Math.Pow(dice.NextDouble(), 2) * deed.WritesByFrame.Count);
        var (frame, writes) = deed.WritesByFrame.OrderBy(entry => Math.Abs(entry.Key - deed.SafeFrame)).ElementAt(nth);
        return dice.Next(4) switch
        {
            0 => new Moment(frame + 1, 0, 0),
            1 => new Moment(frame, dice.Next(writes), 0),
            _ => new Moment(frame, dice.Next(writes), dice.NextDouble()),
        };
    }
}
