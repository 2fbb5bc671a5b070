namespace Hexhold.Engine;

/// <summary>
/// Changes to files and, behind them, the seal that fits all files once they are made. A journal holds what a frame
/// changed, the spare copy every file as a whole.
/// </summary>
internal sealed record SaveRecord(List<FileChange> Changes, SaveSeal Seal)
{
    private const string SealName = "seal";

    private static readonly MemoryStream Buffer = new();

    /// <summary>Null for bytes that are no whole record. A shorter record may have been written over a longer one.</summary>
    public static SaveRecord? Decode(byte[]? bytes)
    {
        List<FileChange> changes = [];
        for (ReadOnlySpan<byte> rest = bytes; FileChange.ReadNext(ref rest) is { } change; changes.Add(change))
        {
            var isEarlier = change.FileName == EarlierSaves.SealName;
            if (!isEarlier && change.FileName != SealName)
                continue;
            if (SaveSeal.Decode(change.Bytes, isEarlier) is not { } seal)
                return null;

            // Version 1.1 left the backend's file out of the seal.
            foreach (var file in changes)
                seal.Files.TryAdd(file.FileName, FileSum.Of(file.ApplyTo(null)));
            return new SaveRecord(changes, seal);
        }
        return null;
    }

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
}
