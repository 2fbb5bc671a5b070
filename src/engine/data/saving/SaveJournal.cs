namespace Hexhold.Engine;

/// <summary>
/// Makes all that one frame saves count together or not at all. Before a file of the data directory changes, its old
/// bytes go to the journal, and the end of the frame empties the journal. A start that finds entries follows a process
/// that died in the middle of a frame, and puts the old bytes back.
/// </summary>
public static class SaveJournal
{
    /// <summary>The file's name within the data directory.</summary>
    public const string FileName = "save.journal";

    // A save of the world makes a thousand small writes. Kept by the block, few of them need an entry of their own.
    private const int BlockSize = 2048;

    private static readonly HashSet<(FileStream File, long Block)> ProtectedBlocks = [];
    private static Stream? _file;
    private static long _length;

    /// <summary>Raised as a frame ends: the last moment to save what must count together with it.</summary>
    public static event Action? Committing;

    private static string FilePath => Path.Combine(Application.DataDirectory, FileName);

    /// <summary>Undoes an interrupted frame and starts journalling. Call it before anything saved is read.</summary>
    public static void Open()
    {
        StopJournalling();
        Recover();
        try
        {
            _file = SafeFile.Open(FilePath, FileMode.Create);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Log.Error($"[SaveJournal] Saves are not guarded against a crash in this run: {e.Message}");
        }
    }

    /// <summary>Keeps the bytes of an open file that are about to be overwritten. When this throws, they must stay.</summary>
    public static void Protect(FileStream file, long offset, int count)
    {
        for (var block = offset / BlockSize; block * BlockSize < offset + count; block++)
        {
            if (!ProtectedBlocks.Contains((file, block)))
                ProtectBlock(file, block);
        }
    }

    /// <summary>Keeps a file that is about to be replaced as a whole.</summary>
    internal static void Protect(string path)
    {
        var name = Path.GetFileName(path);
        if (Path.GetRelativePath(Application.DataDirectory, path) != name)
            return;
        SpareCopy.NoteChange(name);
        if (_file is null)
            return;
        var old = File.Exists(path) ? File.ReadAllBytes(path) : null;
        Append(JournalEntry.Encode(name, old?.Length ?? JournalEntry.Absent, 0, old ?? []));
    }

    /// <summary>Undoes the frame in which the last run died, if it did.</summary>
    internal static void Recover()
    {
        try
        {
            if (new FileInfo(FilePath) is { Exists: true, Length: > 0 })
                RollBack(FilePath);
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            // Left in place, its entries would be undone at some later start, over all that this run saves.
            SafeFile.SetAside(FilePath, $"it could not be undone: {e.Message}");
        }
    }

    internal static void EndFrame()
    {
        Log.Guard(Committing);
        Log.Guard(Commit);
        Log.Guard(SpareCopy.RenewIfRequested);
    }

    /// <summary>Makes everything saved so far final.</summary>
    internal static void Commit()
    {
        SpareCopy.Seal();
        ProtectedBlocks.Clear();
        if (_length == 0)
            return;
        _file!.SetLength(0);
        _length = 0;
    }

    internal static void Close()
    {
        StopJournalling();
        Log.Guard(SpareCopy.RenewIfRequested);
        Log.Guard(SpareCopy.Close);
    }

    internal static void Reset()
    {
        Close();
        Committing = null;
        SpareCopy.Reset();
    }

    private static void StopJournalling()
    {
        Log.Guard(Commit);
        _file?.Dispose();
        (_file, _length) = (null, 0);
    }

    private static void ProtectBlock(FileStream file, long block)
    {
        var name = Path.GetFileName(file.Name);
        SpareCopy.NoteChange(name);
        if (_file is null)
            return;
        Span<byte> old = stackalloc byte[BlockSize];
        var count = RandomAccess.Read(file.SafeFileHandle, old, block * BlockSize);
        Append(JournalEntry.Encode(name, file.Length, block * BlockSize, old[..count]));
        ProtectedBlocks.Add((file, block));
    }

    private static void Append(ReadOnlySpan<byte> bytes)
    {
        _file!.Position = _length;
        _file.Write(bytes);
        _length += bytes.Length;
    }

    // Undoing twice does no harm, so a death in here is survived as well.
    private static void RollBack(string path)
    {
        var entries = JournalEntry.ReadAll(File.ReadAllBytes(path), out var isDamaged);
        if (isDamaged)
            SafeFile.SetAside(path, "an entry is unreadable", keepOriginal: true);
        foreach (var entry in Enumerable.Reverse(entries))
            entry.Undo(Application.DataDirectory);
        SafeFile.Open(path, FileMode.Create).Dispose();
        Prefs.Reload();
        Log.Warning("[SaveJournal] The last run ended in the middle of a save, which has been undone.");
    }
}
