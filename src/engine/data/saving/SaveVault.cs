namespace Hexhold.Engine;

/// <summary>
/// Holds the saved files in memory while the game runs, so that the game itself never meets a failing disk.
/// <list type="bullet">
/// <item>A start decides once what the game goes on from. If the files are not what the last run wrote, all of them come
/// from the spare copy. If the disk does not allow that just now, nothing is written in this run.</item>
/// <item>All that one frame saves counts together or not at all: it goes to a journal first, which a start after a crash
/// carries out. What the disk refuses is written as soon as the disk takes it.</item>
/// <item>The spare copy is made from memory, so it holds only what the game wrote, and the old one stays until the new one
/// has reached the disk.</item>
/// </list>
/// </summary>
public static class SaveVault
{
    /// <summary>The spare copy's name within the data directory.</summary>
    public const string SpareName = "save.spare";

    private const float SecondsBetweenAttempts = 1;

    /// <summary>Written in turn, so that a record that is cut short leaves the one before it.</summary>
    public static readonly string[] JournalNames = ["save.journal1", "save.journal2"];

    private static readonly Dictionary<string, SavedFile> Files = [];
    private static SaveSeal _seal = new();
    private static SaveSeal? _spare;
    private static int _freeJournal;
    private static bool _hasEarlierSaves;
    private static bool _isStuck;
    private static bool _isSpareRequested;
    private static float _nextAttempt;
    private static Exception? _ban;

    /// <summary>Raised as a frame ends: the last moment to save what must count together with it.</summary>
    public static event Action? Committing;

    /// <summary>Raised when a new spare copy is in place.</summary>
    public static event Action? SpareRenewed;

    public static SaveCondition Condition { get; private set; }

    /// <summary>Why the disk refused the saves.</summary>
    public static Exception? Failure { get; private set; }

    /// <summary>The real time since which nothing could be saved; null while saving works.</summary>
    public static float? FailingSince { get; private set; }

    /// <summary>When the copy to fall back on was made, in universal time; null if there is none.</summary>
    public static DateTime? SpareTime => _spare?.Time;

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

    private static bool IsFrozen => Condition is SaveCondition.Rejected or SaveCondition.Unavailable;

    /// <summary>Decides what the game goes on from, and takes over the files. Call it before anything saved is read.</summary>
    public static void Open(IEnumerable<string> names)
    {
        Close();
        var start = new SaveStart(names, JournalNames, SpareName);
        (Condition, Failure, _spare) = (start.Condition, start.Failure, start.Spare?.Seal);
        (_seal, _freeJournal) = (new SaveSeal { Sequence = start.LastSequence }, start.FreeJournal);
        _hasEarlierSaves = start.HasEarlierSaves;
        foreach (var (name, onDisk) in start.OnDisk)
        {
            var file = Files[name] = new SavedFile(PathOf(name), onDisk);
            if (start.Contents.GetValueOrDefault(name) is { } content)
                file.Replace(content);
            else
                file.Remove();
            if (Condition == SaveCondition.Restored && file.IsChanged)
                file.Rewrite(keepsOriginal: true);
        }
        if (Files.TryGetValue(Prefs.FileName, out var preferences) && preferences.IsChanged)
            Prefs.Reload();
        if (_ban is not null)
            (Condition, Failure) = (SaveCondition.Unavailable, _ban);
        if (Condition == SaveCondition.Restored)
        {
            Commit();
            if (FailingSince is not null)
                Condition = SaveCondition.Unavailable;
        }
        if (Condition != SaveCondition.Sound)
            Log.Warning($"[SaveVault] The saves are {Condition}. {Failure?.Message}");
    }

    /// <summary>Has nothing written in this run, because the data directory could not be locked.</summary>
    public static void Forbid(Exception reason) => _ban = reason;

    /// <summary>Asks for a new spare copy of the saves as they will be when this frame has ended.</summary>
    public static void RequestSpare() => _isSpareRequested = true;

    /// <summary>
    /// Removes the spare copy and the journals, so that the next start takes the files as it finds them. It is for tools
    /// that change the saves while no game runs.
    /// </summary>
    /// <exception cref="IOException">The disk does not give the saves just now.</exception>
    public static void Discard(IEnumerable<string> names)
    {
        Open(names);
        if (IsFrozen)
            throw new IOException("The saves cannot be read or restored.", Failure);
        Close();
        foreach (var name in JournalNames.Append(SpareName))
            Disk.Current.Delete(PathOf(name));
        EarlierSaves.Delete(Application.DataDirectory);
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
        var isSpared = _spare is not null && _spare.Files.GetValueOrDefault(file.Name, FileSum.Absent) != file.Sum;
        Condition = isSpared ? SaveCondition.Rejected : SaveCondition.Incomplete;
        if (isSpared)
            Log.Guard(ForgetJournals);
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
        Log.Guard(RenewSpareIfRequested);
        Files.Clear();
        (Condition, FailingSince, _nextAttempt) = (SaveCondition.Sound, null, 0);
        _isStuck = _isSpareRequested = false;
    }

    internal static void Reset()
    {
        Close();
        Committing = SpareRenewed = null;
    }

    private static string PathOf(string name) => Path.Combine(Application.DataDirectory, name);

    private static void Commit()
    {
        if (IsFrozen || !HasChanges)
            return;
        _seal.Sequence++;
        try
        {
            SafeFile.Overwrite(
                PathOf(JournalNames[_freeJournal]),
                SaveRecord.Encode(Files.Values, RenewSeal(), areWhole: false)
            );
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            if (FailingSince is null)
                Log.Error($"[SaveVault] Nothing can be saved: {e.Message}");
            FailingSince ??= Time.Real;
            (Failure, _nextAttempt) = (e, Time.Real + SecondsBetweenAttempts);
            return;
        }
        _freeJournal = 1 - _freeJournal;
        FailingSince = null;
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
            if (_hasEarlierSaves)
                EarlierSaves.Delete(Application.DataDirectory);
            _hasEarlierSaves = _isStuck = false;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            if (!_isStuck)
                Log.Error($"[SaveVault] Changes stay in the journal for now: {e.Message}");
            (_isStuck, _nextAttempt) = (true, Time.Real + SecondsBetweenAttempts);
        }
    }

    /// <summary>Writes files anew that were damaged or deleted while the game ran.</summary>
    private static void MendAndCommit()
    {
        foreach (var file in Files.Values)
        {
            if (!IsFrozen && !file.IsChanged && !file.IsIntact())
            {
                Log.Warning($"[SaveVault] {file.Name} has been damaged during this run and is written anew.");
                file.Rewrite(keepsOriginal: false);
            }
        }
        Commit();
    }

    private static void RenewSpareIfRequested()
    {
        if (!_isSpareRequested || Files.Count == 0 || IsFrozen || FailingSince is not null)
            return;
        _isSpareRequested = false;
        if (_seal.Sequence == _spare?.Sequence)
            return;
        MendAndCommit();
        try
        {
            var record = SaveRecord.Encode(Files.Values, RenewSeal(), areWhole: true);
            SafeFile.Replace(PathOf(SpareName), record, isFlushed: true);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"[SaveVault] The spare copy cannot be renewed: {e.Message}");
            return;
        }
        _spare = new SaveSeal(_seal);
        Log.Guard(SpareRenewed);
    }

    private static SaveSeal RenewSeal()
    {
        _seal.Time = Clock.UtcNow;
        foreach (var file in Files.Values)
            _seal.Files[file.Name] = file.Sum;
        return _seal;
    }

    private static void ForgetJournals()
    {
        foreach (var name in JournalNames.Append(EarlierSaves.SealName))
            Disk.Current.Delete(PathOf(name));
    }
}
