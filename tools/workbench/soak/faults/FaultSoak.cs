/*
 * Plays the same deeds again and again, each time with one disk fault or one harmed file, and
 * checks what later starts find. TryAll first makes the former runs that a trial may begin from,
 * then has a healthy play count its calls, from which ListTurns derives the turns. Try copies a
 * former run, plays its turn and looks twice. It judges by position in the list of realms that the
 * play noted, where 0 is the realm at the start and each deed adds one.
 */
using static Hexhold.Workbench.FaultLaunches;

namespace Hexhold.Workbench;

/// <summary>
/// Fails each call to the disk in turn, or harms a file during play. The two starts that follow on a healthy disk must
/// find the realm whole: as it was last said to be saved or, if a file was harmed before a kill, as in the spare copy.
/// </summary>
internal sealed class FaultSoak : Soak
{
    // Steps of this share of the whole spread any run of seeds evenly over the turns.
    private const double GoldenSection = 0.618034;

    private static readonly Harm FormerHarm = new(HexMapProgressStorage.PAGE_FILE_NAME, HarmKind.Zeroed);

    /// <summary>
    /// Filled before the trials and only read by them. The folders belong to runs that TryAll
    /// disposes after the last trial.
    /// </summary>
    private readonly Dictionary<FormerRun, RunFolder> _formerRuns = [];
    private FaultTurn[] _turns = [];

    public override string Name => "faults";

    protected override string Figure => "soak.disk_faults";

    protected override (int Short, int Full) Seeds => (12, 1000);

    protected override List<Trial> TryAll(int[] seeds, string? pictures)
    {
        using var closed = new JourneyRun(new FaultLaunches(), pictures);
        using var killed = new JourneyRun(new FaultLaunches(), pictures);
        using var damaged = new JourneyRun(new FaultLaunches(), pictures);
        using var healthy = new JourneyRun(new FaultLaunches(), pictures);
        foreach (var launch in new[] { FillLaunch, LookLaunch })
        {
            if (closed.Launch(launch) is (not 0, var output))
                return [Report(seeds[0], new Trial(0, $"no realm is made.\n{output}"))];
        }
        killed.Folder.CopyFrom(closed.Folder);
        // This launch looks, which notes the realm, and then crashes, so its outcome is not
        // checked.
        killed.Launch(DieLaunch);
        damaged.Folder.CopyFrom(killed.Folder);
        FormerHarm.Do(damaged.Folder.DataDirectory);
        _formerRuns[FormerRun.Closed] = closed.Folder;
        _formerRuns[FormerRun.Killed] = killed.Folder;
        _formerRuns[FormerRun.Damaged] = damaged.Folder;
        healthy.Folder.CopyFrom(closed.Folder);
        // The turn has no fault, harm or kill, because only a play that gets through its quit
        // notes the calls that ListTurns needs.
        healthy.Folder.Remember(TurnNote, new FaultTurn(FormerRun.Closed, null, null, IsKilled: false));
        if (healthy.Launch(PlayLaunch) is (not 0, var failure))
            return [Report(seeds[0], new Trial(0, $"the deeds fail on a healthy disk.\n{failure}"))];
        // Indices 0 to 4 have the fractions 0, 0.618, 0.236, 0.854 and 0.472 and so come out as 0,
        // 2, 4, 1, 3. Neighbouring seeds thus get turns that lie apart in the list.
        _turns =
        [
            .. ListTurns(healthy.Folder)
                .Index()
                .OrderBy(turn => turn.Index * GoldenSection % 1)
                .Select(turn => turn.Item),
        ];
        return base.TryAll(seeds, pictures);
    }

    protected override Trial Try(int seed, string? pictures)
    {
        // Seeds past the last turn begin again with the first.
        var turn = _turns[(seed - 1) % _turns.Length];
        using var run = new JourneyRun(new FaultLaunches(), pictures);
        run.Folder.CopyFrom(_formerRuns[turn.Before]);
        run.Folder.Remember(TurnNote, turn);
        // The play may end before it notes either position, and then only the realm at position 0
        // is owed.
        run.Folder.Remember(SavedNote, 0);
        run.Folder.Remember(SparedNote, 0);
        if (run.Launch(PlayLaunch, LongestLaunch) is (not 0, var output))
            return new Trial(1, $"{turn}: the game fails.\n{output}");

        var filled = _formerRuns[turn.Before].Recall<string[]>(FoundNote);
        // A play that finds its saves unavailable ends before it notes a realm, and the former
        // run's realm then takes position 0.
        var realms = run.Folder.Recall<string[][]>(RealmsNote) is { Length: > 0 } played ? played : [filled];
        if (!realms[0].SequenceEqual(filled))
            return Lost($"that very start has lost the realm.\n{Realm.Compare(filled, realms[0])}");
        var saved = run.Folder.Recall<int>(SavedNote);
        // This is the earliest position that still counts as whole. A spare copy made during the
        // third deed is noted as 3, the position that this deed's realm takes afterwards.
        var first = turn is { Harm: not null, IsKilled: true } ? run.Folder.Recall<int>(SparedNote) : saved;
        foreach (var look in new[] { "first", "second" })
        {
            if (run.Launch(LookLaunch, LongestLaunch) is (not 0, var failure))
                return Lost($"the {look} start after it fails.\n{failure}");
            var found = run.Folder.Recall<string[]>(FoundNote);
            // A deed may leave the realm as it was, so the last match counts. No match gives -1,
            // which is below any first.
            var deed = Array.FindLastIndex(realms, found.SequenceEqual);
            if (deed < first)
                return Lost($"the {look} start after it has lost the realm.\n{Realm.Compare(realms[saved], found)}");
            // This takes both a harm and a kill: with saved at 4 and spared at 3, finding 3
            // passes, but the first start must report it as restored.
            if (deed < saved && look == "first" && run.Folder.Recall<SaveCondition>(ToldNote) != SaveCondition.Restored)
                return new Trial(1, $"{turn}: the player is not told of the loss.");
        }
        return new Trial(1, null);

        Trial Lost(string how) => new(1, $"{turn}: {how}", IsRealmLost: true);
    }

    /// <summary>Every call in every way, and every file; the starts and the ends vary with them.</summary>
    private static IEnumerable<FaultTurn> ListTurns(RunFolder healthy)
    {
        var formerRuns = Enum.GetValues<FormerRun>();
        // A fault in Start is tried on each former run, while in other phases the call number
        // picks one. Odd calls end in a kill, except in Quit, which a killed play does not reach.
        var turns =
            from phase in healthy.Recall<Dictionary<FaultPhase, int>>(CallsNote)
            from call in Enumerable.Range(0, phase.Value)
            from span in Enum.GetValues<FaultSpan>()
            from former in phase.Key == FaultPhase.Start ? formerRuns : [formerRuns[call % formerRuns.Length]]
            select new FaultTurn(
                former,
                new Fault(phase.Key, call, span),
                null,
                call % 2 == 1 && phase.Key != FaultPhase.Quit
            );
        // Names that are not in the folder after the healthy play drop out, as there would be
        // nothing to harm.
        var files = Directory.GetFiles(healthy.DataDirectory).Select(path => Path.GetFileName(path));
        return turns.Concat(
            from file in files.Intersect([
                .. SaveFiles.Names,
                SaveVault.JournalName,
                SaveVault.SealName,
                SaveVault.SpareName,
            ])
            from kind in Enum.GetValues<HarmKind>()
            from isKilled in new[] { false, true }
            select new FaultTurn(FormerRun.Closed, null, new Harm(file, kind), isKilled)
        );
    }
}
