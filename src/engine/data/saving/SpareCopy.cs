namespace Hexhold.Engine;

/// <summary>
/// Guards the saves against damage and power cuts, as the <see cref="SaveJournal"/> does against crashes. Each frame that
/// saves renews the <see cref="SaveSeal"/>, and now and then all files are copied into one, which is flushed to the disk.
/// A start that finds the seal broken sets aside what differs from that copy, and goes on from it.
/// </summary>
public static class SpareCopy
{
    /// <summary>The copy's name within the data directory.</summary>
    public const string FileName = "save.spare";

    /// <summary>The seal's name within the data directory.</summary>
    public const string SealName = SaveSeal.FileName;

    private static readonly HashSet<string> Changed = [];
    private static Dictionary<string, string> _paths = [];
    private static string[] _companions = [];
    private static SaveSeal _seal = new();
    private static Stream? _sealFile;
    private static long _spareSequence;
    private static bool _isRequested;
    private static bool _hasLoadFailed;

    /// <summary>Raised when a new copy is in place.</summary>
    public static event Action? Renewed;

    /// <summary>There is a copy to fall back on.</summary>
    public static bool Exists => _spareSequence > 0;

    /// <summary>Something was taken from the copy in this run.</summary>
    public static bool WasUsed { get; private set; }

    /// <summary>Makes the saves sound and starts guarding them, with the journal. Call it before anything saved is read.</summary>
    /// <param name="files">The files that hold the progress. They change only through <see cref="SafeFile"/>.</param>
    /// <param name="companions">Files that are copied along, but that their owners check and <see cref="TryRestore"/>.</param>
    public static void Open(string[] files, string[] companions)
    {
        SaveJournal.Close();
        (_paths, _companions) = (files.ToDictionary(name => name, PathOf), companions);
        _isRequested = _hasLoadFailed = false;
        SaveJournal.Recover();
        try
        {
            var sequence = RestoreIfUnsound();

            // Made on first use, which must not come after the seal.
            _ = Application.DeviceId;
            StartSealing(sequence + 1);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"[SpareCopy] Saves are not guarded against damage in this run: {e.Message}");
        }
        SaveJournal.Open();
    }

    /// <summary>Asks for a new copy of the saves as they will be when this frame has ended.</summary>
    public static void Request() => _isRequested = true;

    /// <summary>
    /// Removes the copy, the seal and the journal, so that the next start takes the files as it finds them. It is for
    /// tools that change the saves while no game runs.
    /// </summary>
    public static void Discard()
    {
        SaveJournal.Recover();
        foreach (var name in new[] { FileName, SealName, SaveJournal.FileName })
            File.Delete(PathOf(name));
    }

    /// <summary>
    /// Before a companion is opened, restores it if it is gone or is not as the last run closed it. Its owner's checks
    /// pass much damage, such as a changed digit.
    /// </summary>
    public static void RestoreIfLost(string path)
    {
        if (
            new FileInfo(path) is { Exists: false } or { Length: 0 }
            || (HasChangedSinceClosing(path) && SafeFile.SetAside(path, "it has changed since the game was closed"))
        )
            TryRestore(path);
    }

    /// <summary>Takes a companion from the copy in its directory, and tells whether there was one.</summary>
    public static bool TryRestore(string path)
    {
        var directory = Path.GetDirectoryName(path)!;
        try
        {
            var spare = SpareFile.Read(Path.Combine(directory, FileName));
            if (spare?.Files.Find(file => file.FileName == Path.GetFileName(path)) is not { FileLength: > 0 } copy)
                return false;
            copy.Undo(directory);
            Log.Warning($"[SpareCopy] {copy.FileName} has been taken from the spare copy.");
            return WasUsed = true;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"[SpareCopy] {Path.GetFileName(path)} cannot be restored: {e.Message}");
            return false;
        }
    }

    internal static void NoteChange(string name)
    {
        if (_sealFile is not null && _paths.ContainsKey(name))
            Changed.Add(name);
    }

    /// <summary>What is left of a save that did not load must not replace a good copy.</summary>
    internal static void NoteDamage(string name)
    {
        NoteChange(name);
        _hasLoadFailed |= _sealFile is not null && _paths.ContainsKey(name);
    }

    /// <summary>Journalled like the files that it describes, so that a crash undoes both or neither.</summary>
    internal static void Seal()
    {
        if (Changed.Count == 0)
            return;
        foreach (var name in Changed)
            _seal.Files[name] = FileSum.Of(_paths[name]);
        _seal.Sequence++;
        var bytes = _seal.Encode();
        if (_sealFile is FileStream onDisk)
            SaveJournal.Protect(onDisk, 0, bytes.Length);
        WriteSeal(bytes);
        Changed.Clear();
    }

    internal static void RenewIfRequested()
    {
        var isDue = _isRequested && _sealFile is not null && !_hasLoadFailed && _seal.Sequence != _spareSequence;
        _isRequested = false;
        if (!isDue || Changed.Count > 0)
            return;
        try
        {
            // Having no seal, a companion that a power cut sent back behind its copy would pass for sound.
            foreach (var path in _companions.Select(PathOf).Where(File.Exists))
            {
                using var companion = SafeFile.Open(path, FileMode.Open);
                SafeFile.FlushToDisk(companion);
            }
            SpareFile.Write(PathOf(FileName), [.. _paths.Values, .. _companions.Select(PathOf)], _seal);
            _spareSequence = _seal.Sequence;
            Renewed?.Invoke();
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"[SpareCopy] The spare copy cannot be renewed: {e.Message}");
        }
    }

    internal static void Close()
    {
        if (_sealFile is null)
            return;
        try
        {
            if (Changed.Count > 0)
                return;
            File.Delete(PathOf(SaveJournal.FileName));
            _seal.IsClosed = true;
            foreach (var name in _companions)
                _seal.Files[name] = FileSum.Of(PathOf(name));
            WriteSeal(_seal.Encode());
        }
        finally
        {
            _sealFile.Dispose();
            _sealFile = null;
            Changed.Clear();
        }
    }

    internal static void Reset() => (WasUsed, Renewed) = (false, null);

    private static string PathOf(string name) => Path.Combine(Application.DataDirectory, name);

    private static SaveSeal? ReadSeal(string directory) =>
        Path.Combine(directory, SealName) is var path && File.Exists(path)
            ? SaveSeal.Decode(File.ReadAllBytes(path))
            : null;

    // Version 1.0 knows of no seal, and unlike this one leaves its journal behind. What it saved since then counts.
    private static bool HasEarlierVersionRun(SaveSeal? seal, string directory) =>
        seal is { IsClosed: true } && File.Exists(Path.Combine(directory, SaveJournal.FileName));

    /// <summary>Only a closed seal has the sums of the companions, and only a copy makes them worth asking.</summary>
    private static bool HasChangedSinceClosing(string path)
    {
        var directory = Path.GetDirectoryName(path)!;
        try
        {
            return ReadSeal(directory) is { } seal
                && seal.Files.TryGetValue(Path.GetFileName(path), out var sum)
                && !HasEarlierVersionRun(seal, directory)
                && FileSum.Of(path) != sum
                && File.Exists(Path.Combine(directory, FileName));
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            return false;
        }
    }

    /// <summary>Gives the highest sequence number that has been used.</summary>
    private static long RestoreIfUnsound()
    {
        var seal = ReadSeal(Application.DataDirectory);
        var spare = SpareFile.Read(PathOf(FileName));
        _spareSequence = spare?.Seal.Sequence ?? 0;

        var isSound =
            HasEarlierVersionRun(seal, Application.DataDirectory)
            || (
                seal?.Sequence >= _spareSequence
                && seal.Files.All(file => _companions.Contains(file.Key) || FileSum.Of(PathOf(file.Key)) == file.Value)
            );
        if (!isSound && spare is not null)
            Restore(spare);
        return Math.Max(_spareSequence, seal?.Sequence ?? 0);
    }

    // A death in here leaves the seal broken, so the next start does the rest.
    private static void Restore(SpareFile spare)
    {
        foreach (var file in spare.Files.Where(file => spare.Seal.Files.ContainsKey(file.FileName)))
        {
            var path = PathOf(file.FileName);
            if (FileSum.Of(path) == FileSum.Of(file))
                continue;
            if (File.Exists(path) && !SafeFile.SetAside(path, "the saves are damaged or incomplete"))
                throw new IOException($"{file.FileName} cannot make way for its spare copy");
            file.Undo(Application.DataDirectory);
            Log.Warning($"[SpareCopy] {file.FileName} has been taken from the spare copy.");
            WasUsed = true;
        }
        if (WasUsed)
            Prefs.Reload();
    }

    private static void StartSealing(long sequence)
    {
        _seal = new SaveSeal { Sequence = sequence };
        foreach (var (name, path) in _paths)
            _seal.Files[name] = FileSum.Of(path);

        // No journal is open yet, so a death while writing in place would break the seal of sound files.
        var temporary = PathOf(SealName) + ".tmp";
        using (var file = SafeFile.Open(temporary, FileMode.Create))
        {
            file.Write(_seal.Encode());

            // Or a power cut could leave the last run's closed seal beside this run's journal.
            SafeFile.FlushToDisk(file);
        }
        File.Move(temporary, PathOf(SealName), overwrite: true);
        _sealFile = SafeFile.Open(PathOf(SealName), FileMode.Open);
    }

    private static void WriteSeal(ReadOnlySpan<byte> bytes)
    {
        _sealFile!.Position = 0;
        _sealFile.Write(bytes);
    }
}
