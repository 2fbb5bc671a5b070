using static Hexhold.Workbench.KillLaunches;

namespace Hexhold.Workbench;

/// <summary>
/// Kills the game during one of its <see cref="Deeds"/>. An undisturbed run tells what the realm is after each; the start
/// after a death must find exactly the realm after the deed, or the one before it if its act was still under way.
/// </summary>
internal class KillSoak : Soak
{
    // The frames from the start of the process until the world has loaded and saved itself.
    private const int StartFrames = 30;

    private List<Rehearsal> _rehearsals = [];

    public override string Name => "kills";

    protected override string Figure => "soak.kills";

    protected override (int Short, int Full) Seeds => (Deeds.All.Count / 2, Deeds.All.Count * 8);

    protected override List<Trial> TryAll(int[] seeds, string? pictures)
    {
        using var run = new JourneyRun(new KillLaunches(), pictures);
        run.Folder.Remember<Moment?>(MomentNote, null);
        if (run.Launch(PlayLaunch) is (not 0, var output))
            return [Report(seeds[0], new Trial(0, $"the deeds fail without any kill.\n{output}"))];
        _rehearsals = run.Folder.Recall<List<Rehearsal>>(RehearsalsNote);
        if (
            _rehearsals
                .Zip(_rehearsals.Skip(1))
                .SkipLast(1)
                .FirstOrDefault(pair => pair.First.Realm.SequenceEqual(pair.Second.Realm))
                .Second is
            { } idle
        )
            return [Report(seeds[0], new Trial(0, $"the deed '{idle.Deed}' changes nothing."))];
        return base.TryAll(seeds, pictures);
    }

    protected override Trial Try(int seed, string? pictures)
    {
        var dice = new Random(seed);
        using var run = new JourneyRun(new KillLaunches(), pictures);
        run.Folder.Remember(PowerCutNote, this is PowerCutSoak);

        // Every other deed comes first, so that the short form spans them all. Some recoveries are killed too.
        var position = (seed - 1) % _rehearsals.Count * 2;
        var deed = _rehearsals[position < _rehearsals.Count ? position : (position - _rehearsals.Count) | 1];
        List<(int Launch, Moment Moment)> kills = [(PlayLaunch, ChooseMoment(deed, dice))];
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
        var story = $"killed during '{_rehearsals[begun - 1].Deed}' {string.Join(", and again ", deaths)}";
        if (run.Launch(LookLaunch, LongestLaunch) is (not 0, var failure))
            return new Trial(deaths.Count, $"{story}; the next start fails.\n{failure}", IsRealmLost: true);
        var found = run.Folder.Recall<string[]>(RealmNote);
        var first = Math.Max(0, FirstPossibleDeed(run.Folder, safe));
        return _rehearsals[first..begun].Exists(rehearsal => rehearsal.Realm.SequenceEqual(found))
            ? new Trial(deaths.Count, null)
            : new Trial(
                deaths.Count,
                $"{story}; the realm is not as '{_rehearsals[first].Deed}' or a later deed leaves it.\n{Realm.Compare(_rehearsals[begun - 1].Realm, found)}",
                IsRealmLost: true
            );
    }

    /// <summary>The earliest deed whose realm the next start may find.</summary>
    protected virtual int FirstPossibleDeed(RunFolder folder, int safe) => safe - 1;

    /// <summary>What befalls the files between the death and the next start.</summary>
    protected virtual void AfterDeath(RunFolder folder, Random dice) { }

    /// <summary>Mostly in a frame that saves: inside a write, between two, or just after the last.</summary>
    private static Moment ChooseMoment(Rehearsal deed, Random dice)
    {
        if (deed.WritesByFrame.Count == 0 || dice.Next(8) == 0)
            return new Moment(dice.Next(deed.FirstFrame, deed.LastFrame + 1), int.MaxValue, 0);

        // The early frames hold the act itself; the later ones mostly its timers running out.
        var nth = (int)(Math.Pow(dice.NextDouble(), 2) * deed.WritesByFrame.Count);
        var (frame, writes) = deed.WritesByFrame.OrderBy(entry => entry.Key).ElementAt(nth);
        return dice.Next(4) switch
        {
            0 => new Moment(frame + 1, 0, 0),
            1 => new Moment(frame, dice.Next(writes), 0),
            _ => new Moment(frame, dice.Next(writes), dice.NextDouble()),
        };
    }
}
