namespace Hexhold.Engine;

/// <summary>Reads the data directory, and decides what the game goes on from. It changes nothing.</summary>
internal sealed class SaveStart
{
    private bool _hasGuard;

    public SaveStart(IEnumerable<string> names, string[] journalNames, string spareName)
    {
        OnDisk = names.ToDictionary(name => name, Read);
        Spare = SaveRecord.Decode(ReadGuard(spareName));
        if (Spare?.Seal is { Time.Ticks: 0 } earlierSpare)
            earlierSpare.Time = File.GetLastWriteTimeUtc(Path.Combine(Application.DataDirectory, spareName));
        var journals = Array.ConvertAll(journalNames, name => SaveRecord.Decode(ReadGuard(name)));
        var latest = journals.MaxBy(journal => journal?.Seal.Sequence);
        var earlier = EarlierSaves.Recover(OnDisk, Read(EarlierSaves.JournalName), ReadGuard(EarlierSaves.SealName));
        HasEarlierSaves =
            earlier.Seal is not null || File.Exists(Path.Combine(Application.DataDirectory, EarlierSaves.JournalName));
        FreeJournal = latest is not null && latest == journals[0] ? 1 : 0;
        LastSequence = new[] { latest?.Seal, earlier.Seal, Spare?.Seal }.Max(seal => seal?.Sequence ?? 0);

        if (latest?.ApplyTo(OnDisk) is { } complete && IsSound(complete, latest.Seal))
            Contents = complete;
        else if (IsSound(earlier.Contents, earlier.Seal))
            Contents = earlier.Contents;
        else if (Spare is not null)
        {
            Contents = Spare.ApplyTo(OnDisk);
            if (LastSequence > Spare.Seal.Sequence || !Spare.Seal.Matches(OnDisk))
                Condition = SaveCondition.Restored;
        }
        else
        {
            // Version 1.0 kept no seal, so its files are taken as they are.
            Contents = earlier.Contents;
            if (Failure is not null)
                Condition = SaveCondition.Unavailable;
            else if (_hasGuard)
                Condition = SaveCondition.Incomplete;
        }
    }

    public Dictionary<string, byte[]?> OnDisk { get; }

    public Dictionary<string, byte[]?> Contents { get; }

    public SaveRecord? Spare { get; }

    public SaveCondition Condition { get; }

    /// <summary>Why the first file that stayed unreadable did.</summary>
    public Exception? Failure { get; private set; }

    public bool HasEarlierSaves { get; }

    /// <summary>The highest sequence number that has been used.</summary>
    public long LastSequence { get; }

    /// <summary>The journal that may be overwritten.</summary>
    public int FreeJournal { get; }

    /// <summary>The files are what the last run wrote, and did not lose writes that the spare copy has.</summary>
    private bool IsSound(Dictionary<string, byte[]?> contents, SaveSeal? seal) =>
        seal is not null && seal.Sequence >= (Spare?.Seal.Sequence ?? 0) && seal.Matches(contents);

    private byte[]? ReadGuard(string name)
    {
        var content = Read(name);
        _hasGuard |= content is { Length: > 0 };
        return content;
    }

    // An error is no damage: if the file is needed, the game waits for a start that can read it.
    private byte[]? Read(string name)
    {
        try
        {
            return SafeFile.ReadFromDisk(Path.Combine(Application.DataDirectory, name));
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Failure ??= e;
            return null;
        }
    }
}
