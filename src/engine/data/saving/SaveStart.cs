namespace Hexhold.Engine;

/// <summary>Reads the data directory, and decides what the game goes on from. It changes nothing.</summary>
internal sealed class SaveStart
{
    /// <summary>Stands for a file that is there, but could not be read. No save looks like it, so it fits no seal.</summary>
    private static readonly byte[] Held = [0];

    // Only its folder tells reliably, and cheaply, that a file does not exist.
    private readonly HashSet<string?> _present = [];

    public SaveStart(IEnumerable<string> names)
    {
        Attempt(() =>
            _present.UnionWith(Directory.GetFileSystemEntries(Application.DataDirectory).Select(Path.GetFileName))
        );
        OnDisk = names.ToDictionary(name => name, Read);
        var legible = OnDisk.ToDictionary(file => file.Key, file => file.Value == Held ? null : file.Value);
        Spare = SaveRecord.Salvage(Read(SaveVault.SpareName), OnDisk.Keys);
        var journal = SaveRecord.Decode(Read(SaveVault.JournalName));
        var seal = SaveRecord.Decode(Read(SaveVault.SealName));
        var earlier = EarlierSaves.Recover(legible, Read(EarlierSaves.JournalName), Read(EarlierSaves.SealName));
        HasEarlierSaves = earlier.Seal is not null || _present.Contains(EarlierSaves.JournalName);
        (Journal, LastSeal) = (journal?.Seal, seal?.Seal);

        // The latest seal may be that of saves which are lost or still coming, so the others are tried as well.
        List<(Dictionary<string, byte[]?> Contents, SaveSeal? Seal)> states =
        [
            .. new[] { journal, seal }
                .OfType<SaveRecord>()
                .OrderByDescending(record => record.Seal.Sequence)
                .Select(record => (record.ApplyTo(OnDisk), record.Seal)),
            earlier,
        ];
        var latest = states[0];
        if (states.Find(state => IsSound(state.Contents, state.Seal)) is { Seal: { } origin } sound)
            (Contents, Condition, Origin) = (sound.Contents, origin.Untold, origin);
        else if (Spare is not null)
        {
            (Contents, IsRestoring, Origin) = (Spare.ApplyTo(legible), true, Spare.Seal);
            if (!Spare.IsWhole && latest.Seal is not null)
                KeepSound(latest.Contents, latest.Seal);
            Condition = JudgeRestored(Spare.Seal, latest.Seal);
        }
        else
        {
            // Version 1.0 kept no seal, so its files are taken as they are.
            Contents = earlier.Contents;
            if (Failure is not null)
                Condition = SaveCondition.Unavailable;
            else if (latest.Seal is not null || _present.Contains(SaveVault.SpareName))
                Condition = SaveCondition.Incomplete;
        }
    }

    public Dictionary<string, byte[]?> OnDisk { get; }

    public Dictionary<string, byte[]?> Contents { get; }

    public SaveRecord? Spare { get; }

    public SaveCondition Condition { get; }

    /// <summary>The contents come from the spare copy.</summary>
    public bool IsRestoring { get; }

    /// <summary>Why the first file that stayed unreadable did.</summary>
    public Exception? Failure { get; private set; }

    public bool HasEarlierSaves { get; }

    /// <summary>The journal's seal, and the one that stands by itself.</summary>
    public SaveSeal? Journal { get; }
    public SaveSeal? LastSeal { get; }

    /// <summary>The seal that the contents fit, if one is known.</summary>
    public SaveSeal? Origin { get; }

    /// <summary>The files are what the last run wrote, and did not lose writes that the spare copy has.</summary>
    private bool IsSound(Dictionary<string, byte[]?> contents, SaveSeal? seal) =>
        seal is not null
        && (Spare is null || seal.Sequence > Spare.Seal.Sequence || seal.IsSameAs(Spare.Seal))
        && seal.Matches(contents);

    /// <summary>A copy that is damaged too serves only for the files that need it, as the rest would not fit its gaps.</summary>
    private void KeepSound(Dictionary<string, byte[]?> latest, SaveSeal seal)
    {
        foreach (var (name, sum) in seal.Files)
        {
            if (FileSum.Of(latest.GetValueOrDefault(name)) == sum)
                Contents[name] = latest.GetValueOrDefault(name);
        }
    }

    private SaveCondition JudgeRestored(SaveSeal spare, SaveSeal? last)
    {
        // Files of different ages have come together, or one is sound nowhere.
        foreach (var (name, sum) in spare.Files)
        {
            if (FileSum.Of(Contents.GetValueOrDefault(name)) != sum)
                return Contents.GetValueOrDefault(name) is null && Failure is not null
                    ? SaveCondition.Unavailable
                    : SaveCondition.Incomplete;
        }

        // A game that was closed left its last state in the copy, so nothing is lost.
        return last?.Sequence == spare.Sequence || (last is null && spare.Matches(OnDisk))
            ? SaveCondition.Sound
            : SaveCondition.Restored;
    }

    private byte[]? Read(string name)
    {
        if (!_present.Contains(name))
            return null;
        var content = Held;
        var attempts = Failure is null ? SafeFile.Attempts : 1;
        Attempt(() => content = SafeFile.ReadFromDisk(Path.Combine(Application.DataDirectory, name), attempts));
        return content;
    }

    // An error is no damage: if the file is needed, the game waits for a start that can read it.
    private void Attempt(Action read)
    {
        try
        {
            read();
        }
        catch (DirectoryNotFoundException) when (IsYetToBeMade(Application.DataDirectory)) { }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            Failure ??= e;
        }
    }

    /// <summary>Whether there is just no such folder. Behind a file or a link to an absent drive it is out of reach.</summary>
    private static bool IsYetToBeMade(string? folder)
    {
        while (folder is not null && !Path.Exists(folder))
            folder = Path.GetDirectoryName(folder);
        return Directory.Exists(folder);
    }
}
