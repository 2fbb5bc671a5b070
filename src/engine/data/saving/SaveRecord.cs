namespace Hexhold.Engine;

/// <summary>
/// Changes to files and, behind them, the seal that fits all files once they are made. The journal holds what a frame
/// changed, the spare copy every file as a whole.
/// </summary>
internal sealed record SaveRecord(List<FileChange> Changes, SaveSeal Seal)
{
    private const string SealName = "seal";

    private static readonly MemoryStream Buffer = new();

    /// <summary>Every file of the seal is among the changes.</summary>
    public bool IsWhole => Seal.Files.Count > 0 && !Seal.Files.Keys.Except(Changes.Select(file => file.FileName)).Any();

    /// <summary>Null for bytes that are no whole record. A shorter record may have been written over a longer one.</summary>
    public static SaveRecord? Decode(byte[]? bytes) => Read(bytes, salvaged: null);

    /// <summary>What is sound of a record whose changes do not depend on each other; null if nothing is.</summary>
    /// <param name="names">The files that it should have, in case that its seal is lost.</param>
    public static SaveRecord? Salvage(byte[]? bytes, IEnumerable<string> names) => Read(bytes, names);

    /// <summary>A record as it is stored, valid until the next call.</summary>
    public static ReadOnlySpan<byte> Encode(IEnumerable<SavedFile> files, SaveSeal seal, bool areWhole)
    {
        Buffer.SetLength(0);
        foreach (var file in files)
        {
            if (areWhole || file.IsChanged)
                file.Describe(Buffer, areWhole);
        }
        var last = seal.Encode();
        Buffer.Write(FileChange.Encode(SealName, last.Length, 0, last));
        return Buffer.GetBuffer().AsSpan(0, (int)Buffer.Length);
    }

    /// <summary>The given contents with the changes made.</summary>
    public Dictionary<string, byte[]?> ApplyTo(IReadOnlyDictionary<string, byte[]?> contents)
    {
        var changed = contents.ToDictionary();
        foreach (var file in Changes.GroupBy(change => change.FileName))
            changed[file.Key] = file.Aggregate(
                contents.GetValueOrDefault(file.Key)?.ToArray(),
                (content, change) => change.ApplyTo(content)
            );
        return changed;
    }

    /// <summary>The seal without the files whose changes are lost.</summary>
    public SaveSeal SealOfChanges()
    {
        var seal = new SaveSeal(Seal);
        foreach (var lost in seal.Files.Keys.Except(Changes.Select(file => file.FileName)).ToList())
            seal.Files.Remove(lost);
        return seal;
    }

    private static SaveRecord? Read(ReadOnlySpan<byte> rest, IEnumerable<string>? salvaged)
    {
        List<FileChange> changes = [];
        SaveSeal? seal = null;
        while (seal is null && !rest.IsEmpty)
        {
            var change = FileChange.ReadNext(ref rest);
            if (change is null && salvaged is null)
                return null;
            if (change is null)
                rest = rest[1..];
            // In the spare copy of version 1.1, the seal has the name of its file.
            else if (change.FileName is SealName or EarlierSaves.SealName)
                seal = SaveSeal.Decode(change.Bytes, isEarlier: change.FileName != SealName);
            else
                changes.Add(change);
        }
        if (seal is null && (salvaged is null || changes.Count == 0))
            return null;

        // Version 1.1 left the backend's file out of the seal.
        var whole = seal ?? new SaveSeal();
        foreach (var file in changes)
            whole.Files.TryAdd(file.FileName, FileSum.Of(file.ApplyTo(null)));

        // No content has the sum of a lost one.
        foreach (var lost in seal is null ? salvaged! : [])
            whole.Files.TryAdd(lost, default);
        return new SaveRecord(changes, whole);
    }
}
