namespace Hexhold.Engine;

/// <summary>The content of the spare copy: whole files in the journal's form, and last the seal that they had.</summary>
internal sealed record SpareFile(List<JournalEntry> Files, SaveSeal Seal)
{
    /// <summary>Null when there is none; one that is damaged is set aside.</summary>
    public static SpareFile? Read(string path)
    {
        if (!File.Exists(path))
            return null;
        var entries = JournalEntry.ReadAll(File.ReadAllBytes(path), out _);
        if (entries is [.., { FileName: SaveSeal.FileName } last] && SaveSeal.Decode(last.Bytes) is { } seal)
            return new SpareFile(entries[..^1], seal);
        SafeFile.SetAside(path, "the spare copy is unreadable");
        return null;
    }

    /// <summary>The old copy stays until the new one has reached the disk.</summary>
    public static void Write(string path, IEnumerable<string> paths, SaveSeal seal)
    {
        var temporary = path + ".tmp";
        using (var file = SafeFile.Open(temporary, FileMode.Create))
        {
            foreach (var source in paths)
            {
                var bytes = File.Exists(source) ? ReadShared(source) : null;
                file.Write(
                    JournalEntry.Encode(Path.GetFileName(source), bytes?.Length ?? JournalEntry.Absent, 0, bytes)
                );
            }
            var last = seal.Encode();
            file.Write(JournalEntry.Encode(SaveSeal.FileName, last.Length, 0, last));
            SafeFile.FlushToDisk(file);
        }
        File.Move(temporary, path, overwrite: true);
    }

    private static byte[] ReadShared(string path)
    {
        using var file = new FileStream(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite);
        var bytes = new byte[file.Length];
        file.ReadExactly(bytes);
        return bytes;
    }
}
