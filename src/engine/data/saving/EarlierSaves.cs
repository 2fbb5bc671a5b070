namespace Hexhold.Engine;

/// <summary>
/// What versions 1.0 and 1.1 left beside the saves: a journal with the old bytes of a frame that was cut short and, from
/// 1.1, a seal.
/// </summary>
internal static class EarlierSaves
{
    public const string JournalName = "save.journal";
    public const string SealName = "save.seal";

    /// <summary>Undoes the frame in which such a version died, if it did.</summary>
    /// <returns>The contents and the seal that they then have, if any.</returns>
    public static (Dictionary<string, byte[]?> Contents, SaveSeal? Seal) Recover(
        IReadOnlyDictionary<string, byte[]?> onDisk,
        byte[]? journal,
        byte[]? seal
    )
    {
        Stack<FileChange> changes = [];
        for (ReadOnlySpan<byte> rest = journal; FileChange.ReadNext(ref rest) is { } change; )
            changes.Push(change);

        // The journal covers the seal like any other file.
        var contents = onDisk.ToDictionary();
        contents[SealName] = seal;
        foreach (var change in changes)
            contents[change.FileName] = change.ApplyTo(contents.GetValueOrDefault(change.FileName)?.ToArray());
        return (contents, contents[SealName] is { } bytes ? SaveSeal.Decode(bytes, isEarlier: true) : null);
    }

    /// <summary>Whether there is a sound seal of version 1.1.</summary>
    public static bool HaveSeal(string directory)
    {
        var path = Path.Combine(directory, SealName);
        try
        {
            return File.Exists(path)
                && SafeFile.ReadFromDisk(path, attempts: 1) is { } bytes
                && SaveSeal.Decode(bytes, isEarlier: true) is not null;
        }
        catch (Exception e) when (SafeFile.IsDiskFailure(e))
        {
            return false;
        }
    }

    /// <summary>Puts both out of force, once this version vouches for the saves.</summary>
    public static void Retire(string directory)
    {
        Disk.Current.Delete(Path.Combine(directory, JournalName));
        ClearSeal(directory);
    }

    /// <summary>Leaves no seal, but the file, as some sync tools bring back what is deleted.</summary>
    public static void ClearSeal(string directory)
    {
        var path = Path.Combine(directory, SealName);
        if (File.Exists(path))
            SafeFile.Replace(path, []);
    }
}
