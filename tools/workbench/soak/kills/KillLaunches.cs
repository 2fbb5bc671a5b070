namespace Hexhold.Workbench;

/// <summary>The launches of the kill soak: the deeds, played through or up to a death, and the starts after one.</summary>
internal sealed class KillLaunches : SoakLaunch
{
    public const int PlayLaunch = 0,
        InterruptedStartLaunch = 1,
        LookLaunch = 2;

    public const string MomentNote = "moment";
    public const string PowerCutNote = "power-cut";
    public const string RehearsalsNote = "rehearsals";

    /// <summary>How many deeds were begun, and how many of them were safe.</summary>
    public const string ProgressNote = "progress";

    /// <summary>How many deeds were safe when the last spare copy was made.</summary>
    public const string SparedNote = "spared";
    public const string RealmNote = "realm";

    protected override Action[] Launches => [PlayDeeds, StartAndDie, Look];

    private static void PlayDeeds()
    {
        var moment = Recall<Moment?>(MomentNote);
        var reaper = new Reaper(moment);
        List<Rehearsal> rehearsals = [];
        Remember(SparedNote, 0);
        SpareCopy.Renewed += () => Remember(SparedNote, Recall<(int Begun, int Safe)>(ProgressNote).Safe);
        foreach (var (index, deed) in Deeds.All.Index())
        {
            var firstFrame = Time.Frame;
            Remember(ProgressNote, (Begun: index + 1, Safe: index));
            deed.Act();
            WaitFrames();
            Remember(ProgressNote, (Begun: index + 1, Safe: index + 1));
            deed.Aftermath?.Invoke();
            if (deed != Deeds.All[^1])
                Realm.Settle();
            var writes = reaper.WritesByFrame.Where(entry => entry.Key >= firstFrame).ToDictionary();
            rehearsals.Add(new Rehearsal(deed.Name, firstFrame, Time.Frame, writes, Realm.Describe()));
        }
        if (moment is not null)
            Reaper.Kill("after the last save");
        Remember(RehearsalsNote, rehearsals);
    }

    private static void StartAndDie()
    {
        ExpectDamageAfterPowerCut();
        _ = new Reaper(Recall<Moment>(MomentNote));
        StartAndReachMap();
        Reaper.Kill("on the map");
    }

    private static void ExpectDamageAfterPowerCut()
    {
        if (Recall<bool>(PowerCutNote))
            ExpectDamage();
    }

    private static void Look()
    {
        ExpectDamageAfterPowerCut();
        StartAndReachMap();
        Realm.Settle();
        Remember(RealmNote, Realm.Describe());
    }
}
