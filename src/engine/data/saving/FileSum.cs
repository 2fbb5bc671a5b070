namespace Hexhold.Engine;

/// <summary>A file's length and checksum.</summary>
internal readonly record struct FileSum(long Length, uint Checksum)
{
    private static readonly FileSum Absent = new(JournalEntry.Absent, 0);
    private static readonly byte[] Buffer = new byte[64 * 1024];

    /// <summary>Reads a file, also one that is open for writing.</summary>
    public static FileSum Of(string path)
    {
        if (!File.Exists(path))
            return Absent;
        using var file = File.OpenHandle(path, share: FileShare.ReadWrite);
        var sum = new FileSum(0, Crc.Of([]));
        for (int count; (count = RandomAccess.Read(file, Buffer, sum.Length)) > 0; )
            sum = new FileSum(sum.Length + count, Crc.Of(Buffer.AsSpan(0, count), sum.Checksum));
        return sum;
    }

    public static FileSum Of(JournalEntry wholeFile) =>
        wholeFile.FileLength == JournalEntry.Absent ? Absent : new(wholeFile.FileLength, Crc.Of(wholeFile.Bytes));
}
