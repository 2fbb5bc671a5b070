namespace Hexhold.Engine;

/// <summary>A record of the data directory. It notices when another run of the game has written there.</summary>
internal sealed class RecordFile(string name)
{
    /// <summary>It covers the first change's checksum or, where there is no change, the time of the seal.</summary>
    private const int StartLength = 64;

    /// <summary>The beginning of the last record that this run wrote. To read all of it each time would take long.</summary>
    private readonly byte[] _start = new byte[StartLength];

    /// <summary>The seal that was there at the start; null once this run has written.</summary>
    private SaveSeal? _former;

    /// <summary>The seal of what the game goes on from, where another file told it. This one may have yet to come.</summary>
    private SaveSeal? _late;

    private string FilePath => Path.Combine(Application.DataDirectory, name);

    public void TakeOver(SaveSeal? former, SaveSeal? origin)
    {
        _former = former;
        _late = former?.IsSameAs(origin) == true ? null : origin;
        Array.Clear(_start);
    }

    /// <param name="isReplaced">The old content must last until the new one is whole.</param>
    /// <param name="isFlushed">The new content has to reach the disk first.</param>
    public void Write(ReadOnlySpan<byte> record, bool isReplaced, bool isFlushed = false)
    {
        if (isReplaced)
            SafeFile.Replace(FilePath, record, isFlushed);
        else
            SafeFile.Overwrite(FilePath, record);
        record[..StartLength].CopyTo(_start);
        _former = null;
    }

    /// <summary>Leaves no seal, but the file, as some sync tools bring back what is deleted.</summary>
    public void Clear() =>
        SafeFile.Insist(() =>
        {
            SafeFile.Replace(FilePath, []);
            return true;
        });

    /// <summary>A sound seal that this run neither found at its start nor wrote last. Damage is none.</summary>
    /// <param name="sequence">This run's last. An earlier one comes from a backup that has been copied back.</param>
    /// <param name="looksAtStart">
    /// The start alone tells this run's record from others, and there is always a next look. Without, this may be the last
    /// before the file is replaced, so it waits for a program that holds it.
    /// </param>
    public SaveSeal? FindOther(long run, long? sequence, bool looksAtStart = true)
    {
        try
        {
            if (looksAtStart && HasOwnStart())
                return null;
            return
                SaveRecord.Decode(SafeFile.ReadFromDisk(FilePath, looksAtStart ? 1 : SafeFile.Attempts))?.Seal
                    is { } seal
                && (seal.Run != run || seal.Sequence < sequence)
                && (seal.Sequence, seal.Time) != (_former?.Sequence, _former?.Time)
                && !seal.IsSameAs(_late)
                ? seal
                : null;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            return null;
        }
    }

    private bool HasOwnStart()
    {
        using var file = Disk.Current.Open(FilePath, FileMode.Open, FileAccess.Read);
        Span<byte> start = stackalloc byte[StartLength];
        return file.ReadAtLeast(start, StartLength, throwOnEndOfStream: false) == StartLength
            && start.SequenceEqual(_start);
    }
}
