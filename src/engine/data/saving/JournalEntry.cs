using System.Buffers.Binary;

namespace Hexhold.Engine;

/// <summary>A file's length and a run of its bytes before a change. It is stored behind its size and its checksum.</summary>
internal sealed record JournalEntry(string FileName, long FileLength, long Offset, byte[] Bytes)
{
    /// <summary>The length of a file that did not exist.</summary>
    public const long Absent = -1;

    private const int HeaderSize = 8;

    private static readonly MemoryStream Buffer = new();
    private static readonly BinaryWriter Writer = new(Buffer);

    /// <summary>The entries up to the first bad one. A last one that is cut short is no damage: its change never began.</summary>
    public static List<JournalEntry> ReadAll(ReadOnlySpan<byte> journal, out bool isDamaged)
    {
        List<JournalEntry> entries = [];
        for (isDamaged = false; journal.Length >= HeaderSize && !isDamaged; )
        {
            var size = BinaryPrimitives.ReadUInt32LittleEndian(journal);
            if (size > journal.Length - HeaderSize)
                break;
            var body = journal.Slice(HeaderSize, (int)size);
            if (Crc.Of(body) == BinaryPrimitives.ReadUInt32LittleEndian(journal[4..]) && Read(body) is { } entry)
                entries.Add(entry);
            else
                isDamaged = true;
            journal = journal[(HeaderSize + body.Length)..];
        }
        return entries;
    }

    /// <summary>An entry as it is stored, valid until the next call. Caravans save all the time, so this makes no garbage.</summary>
    public static ReadOnlySpan<byte> Encode(string fileName, long fileLength, long offset, ReadOnlySpan<byte> bytes)
    {
        Buffer.Position = HeaderSize;
        Writer.Write(fileName);
        Writer.Write(fileLength);
        Writer.Write(offset);
        Writer.Write(bytes);
        var stored = Buffer.GetBuffer().AsSpan(0, (int)Buffer.Position);
        BinaryPrimitives.WriteInt32LittleEndian(stored, stored.Length - HeaderSize);
        BinaryPrimitives.WriteUInt32LittleEndian(stored[4..], Crc.Of(stored[HeaderSize..]));
        return stored;
    }

    public void Undo(string directory)
    {
        var path = Path.Combine(directory, FileName);
        if (FileLength == Absent)
        {
            File.Delete(path);
            return;
        }
        using var file = SafeFile.Open(path, FileMode.OpenOrCreate);
        file.Position = Offset;
        file.Write(Bytes);
        file.SetLength(FileLength);
    }

    // Null also for an entry that points outside the data directory.
    private static JournalEntry? Read(ReadOnlySpan<byte> body)
    {
        using var reader = new BinaryReader(new MemoryStream(body.ToArray()));
        try
        {
            var entry = new JournalEntry(
                reader.ReadString(),
                reader.ReadInt64(),
                reader.ReadInt64(),
                reader.ReadBytes(body.Length)
            );
            return
                entry is { FileLength: >= Absent, Offset: >= 0 } && entry.FileName == Path.GetFileName(entry.FileName)
                ? entry
                : null;
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            return null;
        }
    }
}
