namespace Hexhold.Engine;

/// <summary>
/// Holds the saved files in memory while the game runs, so that the game itself never meets a failing disk. docs/saves.md
/// tells how they outlast kills, damage and the saves of others.
/// </summary>
public static class SaveVault
{
    /// <summary>The spare copy's name within the data directory.</summary>
    public const string SpareName = "save.spare";

    /// <summary>The file with what the last frame that saved has changed.</summary>
    public const string JournalName = "save.frame";

    /// <summary>The file with the seal that the files have when that is done. It speaks for them if the journal is cut short.</summary>
    public const string SealName = "save.sums";

    private const float SecondsBetweenAttempts = 1;

    private static readonly Dictionary<string, SavedFile> Files = [];
    private static readonly RecordFile JournalFile = new(JournalName);
    private static readonly RecordFile SealFile = new(SealName);
    private static readonly RecordFile SpareFile = new(SpareName);
    private static SaveSeal _seal = new();

    /// <summary>The seal of the spare copy.</summary>
    private static SaveSeal? _spare;

    /// <summary>The seal of what the game went on from.</summary>
    private static SaveSeal? _origin;

    /// <summary>What tells this run's seals from those of others.</summary>
    private static long _run;

    /// <summary>Every file could be read at the start. Otherwise a seal that turns up may have been there all along.</summary>
    private static bool _isFolderKnown;
    private static bool _hasEarlierSaves;
    private static bool _hasNewSeal;

    /// <summary>Without the journal, the files would make no whole, so it must outlast a failure to write the next one.</summary>
    private static bool _isJournalNeeded;
    private static bool _isSpareRequested;
    private static bool _isSpareDamaged;
    private static float _nextAttempt;

    /// <summary>Raised as a frame ends: the last moment to save what must count together with it.</summary>
    public static event Action? Committing;

    /// <summary>Raised when a new spare copy is in place.</summary>
    public static event Action? SpareRenewed;

    public static SaveCondition Condition { get; private set; }

    /// <summary>Nothing is written any more, so that the next start finds the folder as it is.</summary>
    public static bool IsFrozen =>
        Condition is SaveCondition.Rejected or SaveCondition.Unavailable or SaveCondition.Replaced;

    /// <summary>Why the disk refused the saves.</summary>
    public static Exception? Failure { get; private set; }

    /// <summary>The real time since which nothing could be saved; null while saving works.</summary>
    public static float? FailingSince { get; private set; }

    /// <summary>The real time since which the spare copy could not be renewed; null while it can be.</summary>
    public static float? SpareFailingSince { get; private set; }

    /// <summary>When the spare copy was made, in universal time; null for one of version 1.1.</summary>
    public static DateTime? SpareTime => _spare?.Time is { Ticks: > 0 } time ? time : null;

    /// <summary>There is no sound copy to fall back on.</summary>
    public static bool NeedsSpare => _spare is null || _isSpareDamaged;

    /// <summary>Whether the disk still lacks anything that was saved.</summary>
    public static bool HasChanges
    {
        get
        {
            foreach (var file in Files.Values)
            {
                if (file.IsChanged)
                    return true;
            }
            return false;
        }
    }

    /// <summary>Decides what the game goes on from, and takes over the files. Call it before anything saved is read.</summary>
    public static void Open(IEnumerable<string> names)
    {
        Close();
        var start = new SaveStart(names);
        (Condition, Failure, _hasEarlierSaves) = (start.Condition, start.Failure, start.HasEarlierSaves);
        (_spare, _isSpareDamaged) = (start.Spare?.SealOfChanges(), start.Spare?.IsWhole == false);
        (_run, _origin, _isFolderKnown) = (SaveSeal.NameRun(), start.Origin, start.Failure is null);
        JournalFile.TakeOver(start.Journal, _origin);
        SealFile.TakeOver(start.LastSeal, _origin);
        SpareFile.TakeOver(start.Spare?.Seal, _origin);
        _seal = new SaveSeal { Sequence = _origin?.Sequence ?? 0, Untold = IsFrozen ? SaveCondition.Sound : Condition };
        foreach (var (name, onDisk) in start.OnDisk)
        {
            var file = Files[name] = new SavedFile(PathOf(name), onDisk);
            if (start.Contents.GetValueOrDefault(name) is { } content)
                file.Replace(content);
            else
                file.Remove();
            if (start.IsRestoring && file.IsChanged)
            {
                Log.Warning($"[SaveVault] {name} is taken from the spare copy.");
                file.Rewrite();
            }
        }
        if (Files.TryGetValue(Prefs.FileName, out var preferences) && preferences.IsChanged)
            Prefs.Reload();

        // Where the other seal is lost or not theirs, the journal alone speaks for the files.
        _isJournalNeeded = start.IsRestoring || HasChanges || _origin?.IsSameAs(start.LastSeal) == false;
        if (start.IsRestoring)
        {
            Commit();
            if (FailingSince is not null)
                (Condition, FailingSince) = (SaveCondition.Unavailable, null);
            else if (HasChanges && !IsFrozen)
            {
                // Files that another program holds stay as they are, and may fit the old seal again, which counts more.
                Log.Guard(SealFile.Clear);
            }
        }
        if (Condition != SaveCondition.Sound)
            Log.Warning($"[SaveVault] The saves are {Condition}. {Failure?.Message}");
    }

    /// <summary>Notes that the player has been told of the condition. Until then, each start gives it again.</summary>
    public static void Acknowledge()
    {
        _seal.Untold = SaveCondition.Sound;
        _hasNewSeal = true;
    }

    /// <summary>Asks for a new spare copy of the saves as they will be when this frame has ended.</summary>
    public static void RequestSpare() => _isSpareRequested = true;

    /// <summary>Looks whether another run's saves have come into the folder. After that, nothing more is written.</summary>
    public static void NoticeOtherSaves()
    {
        if (Files.Count == 0 || IsFrozen || !_isFolderKnown)
            return;
        if ((SealFile.FindOther(_run, _seal.Sequence) ?? JournalFile.FindOther(_run, _seal.Sequence)) is { } other)
            GiveWay(isNewer: !IsPast(other));
        else if (!_hasEarlierSaves && EarlierSaves.HaveSeal(Application.DataDirectory))
            GiveWay(isNewer: true);
    }

    /// <summary>
    /// Removes the spare copy and the journals, so that the next start takes the files as it finds them. It is for tools
    /// that change the saves while no game runs.
    /// </summary>
    /// <exception cref="IOException">The disk does not give the saves just now.</exception>
    public static void Discard(IEnumerable<string> names)
    {
        // What the journal or the spare copy has for the files must reach them first.
        Open(names);
        if (IsFrozen)
            throw new IOException("The saves cannot be read or restored.", Failure);
        Close();
        foreach (var name in new[] { JournalName, SealName, SpareName })
            Disk.Current.Delete(PathOf(name));
        EarlierSaves.Retire(Application.DataDirectory);
    }

    internal static SavedFile? Find(string path) =>
        Files.Count > 0
        && Files.TryGetValue(Path.GetFileName(path), out var file)
        && Path.GetFullPath(path) == Path.GetFullPath(PathOf(file.Name))
            ? file
            : null;

    /// <summary>
    /// Tells that a loader cannot make sense of a file. If the spare copy has another, nothing more is written, and the
    /// next start takes that.
    /// </summary>
    internal static void Reject(SavedFile file)
    {
        if (IsFrozen)
            return;
        var isSpared = _spare is not null && _spare.Files.TryGetValue(file.Name, out var copy) && copy != file.Sum;
        Condition = isSpared ? SaveCondition.Rejected : SaveCondition.Incomplete;
        if (isSpared)
            Log.Guard(ForgetSeals);
        else
            _seal.Untold = Condition;
    }

    internal static void EndFrame()
    {
        Log.Guard(Committing);
        if (Time.Real < _nextAttempt)
            return;
        Log.Guard(Commit);
        Log.Guard(RenewSpareIfRequested);
    }

    internal static void Close()
    {
        if (Files.Count == 0)
            return;
        Log.Guard(MendAndCommit);

        // Another program may hold the journal for a moment, and no frame comes after this one.
        for (var attempt = 0; FailingSince is not null && attempt < 5; attempt++)
        {
            Thread.Sleep(100);
            Log.Guard(Commit);
        }
        Log.Guard(EmptyJournal);
        Log.Guard(RenewSpareIfRequested);
        Files.Clear();
        (Condition, FailingSince, SpareFailingSince, _nextAttempt) = (SaveCondition.Sound, null, null, 0);
        _isJournalNeeded = _hasNewSeal = _isSpareRequested = false;
    }

    internal static void Reset()
    {
        Close();
        Committing = SpareRenewed = null;
    }

    private static string PathOf(string name) => Path.Combine(Application.DataDirectory, name);

    private static void Commit()
    {
        if (!(HasChanges || _hasNewSeal))
            return;
        NoticeOtherSaves();
        if (IsFrozen)
            return;
        _seal.Sequence++;
        try
        {
            var record = SaveRecord.Encode(Files.Values, RenewSeal(), areWhole: false);
            JournalFile.Write(record, isReplaced: _isJournalNeeded);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            if (FailingSince is null)
                Log.Error($"[SaveVault] Nothing can be saved: {e.Message}");
            FailingSince ??= Time.Real;
            (Failure, _nextAttempt) = (e, Time.Real + SecondsBetweenAttempts);
            return;
        }
        FailingSince = null;
        _hasNewSeal = false;
        StoreChanges();
    }

    /// <summary>Carries out the journal. What fails stays in the next one.</summary>
    private static void StoreChanges()
    {
        try
        {
            foreach (var file in Files.Values)
            {
                if (file.IsChanged)
                    file.Store();
            }
            SealFile.Write(SaveRecord.Encode([], _seal, areWhole: false), isReplaced: false);
            if (_hasEarlierSaves)
                EarlierSaves.Retire(Application.DataDirectory);
            _hasEarlierSaves = _isJournalNeeded = false;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            if (!_isJournalNeeded)
                Log.Error($"[SaveVault] Changes stay in the journal for now: {e.Message}");
            (_isJournalNeeded, _nextAttempt) = (true, Time.Real + SecondsBetweenAttempts);
        }
    }

    /// <summary>Writes files anew that were damaged or deleted while the game ran.</summary>
    private static void MendAndCommit()
    {
        NoticeOtherSaves();

        // A tool that brings the files one by one may have come only as far as the spare copy.
        if (
            !IsFrozen
            && _isFolderKnown
            && SpareFile.FindOther(_run, _spare?.Sequence, looksAtStart: false) is { } other
            && !IsPast(other)
        )
            GiveWay(isNewer: true);
        foreach (var file in Files.Values)
        {
            if (!IsFrozen && !file.IsChanged && !file.IsIntact())
            {
                Log.Warning($"[SaveVault] {file.Name} has been changed during this run and is written anew.");
                file.Rewrite();
            }
        }
        Commit();
    }

    /// <summary>A journal is for a crash. After a good end, it would undo what is changed by hand without a trace.</summary>
    private static void EmptyJournal()
    {
        if (IsFrozen || HasChanges || _isJournalNeeded)
            return;
        try
        {
            JournalFile.Write(SaveRecord.Encode([], RenewSeal(), areWhole: false), isReplaced: false);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Warning($"[SaveVault] The journal stays: {e.Message}");
        }
    }

    private static void RenewSpareIfRequested()
    {
        if (!_isSpareRequested || Files.Count == 0 || IsFrozen || FailingSince is not null)
            return;
        _isSpareRequested = false;
        if (_seal.Sequence == _spare?.Sequence && !_isSpareDamaged)
            return;

        MendAndCommit();
        if (IsFrozen)
            return;
        try
        {
            var record = SaveRecord.Encode(Files.Values, RenewSeal(), areWhole: true);
            SpareFile.Write(record, isReplaced: true, isFlushed: true);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"[SaveVault] The spare copy cannot be renewed: {e.Message}");
            SpareFailingSince ??= Time.Real;
            Failure = e;
            return;
        }
        (_spare, _isSpareDamaged, SpareFailingSince) = (new SaveSeal(_seal), false, null);
        Log.Guard(SpareRenewed);
    }

    private static SaveSeal RenewSeal()
    {
        _seal.Stamp(Clock.UtcNow, _run);
        foreach (var file in Files.Values)
            _seal.Files[file.Name] = file.Sum;
        return _seal;
    }

    /// <summary>Whether the game has gone on since then. The clocks of two computers differ, so the time alone doesn't tell.</summary>
    private static bool IsPast(SaveSeal other) => other.Time <= _origin?.Time && other.Sequence <= _origin.Sequence;

    /// <summary>
    /// Stops writing. Newer saves may have begun to come before the start, and this run has written over some of them. Without
    /// its seals, the next start goes on from their spare copy, and a game on another computer hears nothing of it.
    /// </summary>
    private static void GiveWay(bool isNewer)
    {
        (Condition, FailingSince, SpareFailingSince) = (SaveCondition.Replaced, null, null);
        Log.Error("[SaveVault] Another run's saves have come into the folder, so nothing more is written.");
        if (!isNewer)
            return;
        foreach (var file in new[] { JournalFile, SealFile })
        {
            if (file.FindOther(_run, _seal.Sequence) is null)
                Log.Guard(file.Clear);
        }
    }

    private static void ForgetSeals()
    {
        Log.Guard(JournalFile.Clear);
        Log.Guard(SealFile.Clear);
        EarlierSaves.ClearSeal(Application.DataDirectory);
    }
}
