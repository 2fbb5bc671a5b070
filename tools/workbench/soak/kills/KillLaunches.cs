/*
 * Holds what the game process does in each launch of the kill soak. Everything passes between the
 * launches and the soak as notes: the soak names the sitting and the moment of death, the play
 * launch notes its progress deed by deed, and the last launch notes the realm it finds. Without a
 * moment, the play launch runs to its end and leaves the rehearsals that later runs are judged
 * against.
 */
namespace Hexhold.Workbench;

/// <summary>The launches of the kill soak: a sitting, played through or up to a death, and the starts after one.</summary>
internal sealed class KillLaunches : SoakLaunch
{
    public const int PlayLaunch = 0,
        InterruptedStartLaunch = 1,
        LookLaunch = 2;

    public const string SittingNote = "sitting";
    public const string MomentNote = "moment";
    public const string PowerCutNote = "power-cut";
    public const string RehearsalsNote = "rehearsals";

    /// <summary>How many deeds were begun, and how many of them were safe.</summary>
    public const string ProgressNote = "progress";

    /// <summary>How many deeds were safe when the last spare copy was made.</summary>
    public const string SparedNote = "spared";
    public const string RealmNote = "realm";

    /// <summary>
    /// The order must match the launch constants, which are indexes into this array.
    /// </summary>
    protected override Action[] Launches => [PlayDeeds, StartAndDie, Look];

    private static Sitting Sitting => Sitting.All.Single(sitting => sitting.Name == Recall<string>(SittingNote));

    private static void PlayDeeds()
    {
        var (sitting, moment) = (Sitting, Recall<Moment?>(MomentNote));
        var reaper = new Reaper(moment);
        List<Rehearsal> rehearsals = [];
        Remember(SparedNote, 0);
        // A spare copy made while the third deed acts finds progress (3, 2), so it vouches for two
        // deeds only.
        SaveVault.SpareRenewed += () => Remember(SparedNote, Recall<(int Begun, int Safe)>(ProgressNote).Safe);
        foreach (var (index, deed) in sitting.Deeds.Index())
        {
            var firstFrame = Time.Frame;
            Remember(ProgressNote, (Begun: index + 1, Safe: index));
            deed.Act();
            WaitFrames();
            Remember(ProgressNote, (Begun: index + 1, Safe: index + 1));
            var (safeFrame, forfeitScore) = (Time.Frame, deed.ForfeitScore?.Invoke());
            deed.Aftermath?.Invoke();
            if (deed != Sitting.Quit && sitting.RestsAfter(index))
                Realm.Settle();
            var writes = reaper.WritesByFrame.Where(entry => entry.Key >= firstFrame).ToDictionary();
            var realm = sitting.RestsAfter(index) ? sitting.Describe() : [];
            rehearsals.Add(new Rehearsal(deed.Name, firstFrame, safeFrame, Time.Frame, writes, realm, forfeitScore));
        }
        // Runs backwards so that a realm passes through several deeds without rest: if only the
        // fifth rests, the fourth copies it and the third copies the fourth. The last deed must
        // rest, as nothing follows it to copy from.
        for (var index = rehearsals.Count - 1; index >= 0; index--)
        {
            if (!sitting.RestsAfter(index))
                rehearsals[index] = rehearsals[index] with { Realm = rehearsals[index + 1].Realm };
        }
        // Reached with a moment only if that moment never came during the deeds, so the run still
        // ends in a noted death.
        if (moment is not null)
            Reaper.Kill("after the last save");
        Remember(RehearsalsNote, rehearsals);
    }

    private static void StartAndDie()
    {
        ExpectDamageAfterPowerCut();
        _ = new Reaper(Recall<Moment>(MomentNote));
        Sitting.Return();
        Reaper.Kill("after the start");
    }

    private static void ExpectDamageAfterPowerCut()
    {
        if (Recall<bool>(PowerCutNote))
            ExpectDamage();
    }

    private static void Look()
    {
        ExpectDamageAfterPowerCut();
        Sitting.Return();
        Sitting.CatchUp();
        Realm.Settle();
        Remember(RealmNote, Sitting.Describe());
    }
}
