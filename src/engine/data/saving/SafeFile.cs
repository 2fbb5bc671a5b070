namespace Hexhold.Engine;

/// <summary>File operations that never leave half a file behind and never destroy a damaged one.</summary>
public static class SafeFile
{
    /// <summary>
    /// Opens a saved file for writing: unbuffered, so that a write fails where it is made and not at some later flush.
    /// A host may replace it to watch or to break the writes.
    /// </summary>
    public static Func<string, FileMode, Stream> Open { get; set; } =
        (path, mode) => new FileStream(path, mode, FileAccess.ReadWrite, FileShare.ReadWrite, bufferSize: 0);

    /// <summary>Whether an exception means that the disk refused, as a full or read-only one does.</summary>
    public static bool IsDiskFailure(Exception exception) => exception is IOException or UnauthorizedAccessException;

    /// <summary>Replaces a file in one step. When this throws, the old content is intact.</summary>
    public static void Write(string path, ReadOnlySpan<byte> content)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        string temporary = path + ".tmp";
        using (var file = Open(temporary, FileMode.Create))
            file.Write(content);
        SaveJournal.Protect(path);
        File.Move(temporary, path, overwrite: true);
    }

    /// <summary>Waits until what was written to a file would outlast a power cut.</summary>
    internal static void FlushToDisk(Stream file) => (file as FileStream)?.Flush(flushToDisk: true);

    /// <summary>Renames a damaged file out of the way, or copies one that stays in use, and logs why.</summary>
    /// <returns>Whether that was done.</returns>
    public static bool SetAside(string path, string reason, bool keepOriginal = false)
    {
        if (!File.Exists(path))
            return false;
        string aside = path + ".damaged";
        for (int copy = 2; File.Exists(aside); copy++)
            aside = $"{path}.damaged{copy}";
        try
        {
            // What the journal holds for this file must not be undone on its successor.
            SaveJournal.Commit();
            if (keepOriginal)
                File.Copy(path, aside);
            else
                File.Move(path, aside);
            SpareCopy.NoteDamage(Path.GetFileName(path));
            Log.Error($"Damaged file set aside as {Path.GetFileName(aside)}: {reason}");
            return true;
        }
        catch (Exception e) when (IsDiskFailure(e))
        {
            Log.Error($"Damaged file {Path.GetFileName(path)} ({reason}) could not be set aside: {e.Message}");
            return false;
        }
    }
}
