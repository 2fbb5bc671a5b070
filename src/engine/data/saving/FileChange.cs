using System.Buffers.Binary;

namespace Hexhold.Engine;

/// <summary>A run of a file's bytes and the length of the whole file. It is stored behind its size and its checksum.</summary>
internal sealed record FileChange(string FileName, long FileLength, long Offset, byte[] Bytes)
{
    /// <summary>The length of a file that does not exist.</summary>
    public const long Absent = -1;

    private const int HeaderSize = 8;

    private static readonly MemoryStream Buffer = new();
    private static readonly BinaryWriter Writer = new(Buffer);

    /// <summary>Takes the next change off some stored ones. Null at their end, and for one that is cut short or damaged.</summary>
    public static FileChange? ReadNext(ref ReadOnlySpan<byte> stored)
    {
        if (stored.Length < HeaderSize)
            return null;
        var size = BinaryPrimitives.ReadUInt32LittleEndian(stored);
        if (size > stored.Length - HeaderSize)
            return null;
        var body = stored.Slice(HeaderSize, (int)size);
        if (Crc.Of(body) != BinaryPrimitives.ReadUInt32LittleEndian(stored[4..]))
            return null;
        stored = stored[(HeaderSize + body.Length)..];
        return Read(body);
    }

    /// <summary>A change as it is stored, valid until the next call. Caravans save all the time, so this makes no garbage.</summary>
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

    /// <summary>The file's content with this change made; null for no file. The given content may be changed as well.</summary>
    public byte[]? ApplyTo(byte[]? content)
    {
        if (FileLength == Absent)
            return null;
        Array.Resize(ref content, (int)FileLength);
        Bytes.CopyTo(content, Offset);
        return content;
    }

    private static FileChange? Read(ReadOnlySpan<byte> body)
    {
        using var reader = new BinaryReader(new MemoryStream(body.ToArray()));
        try
        {
            var change = new FileChange(
                reader.ReadString(),
                reader.ReadInt64(),
                reader.ReadInt64(),
                reader.ReadBytes(body.Length)
            );
            return
                change.Bytes.Length == 0
                || (change.Offset >= 0 && change.Offset + change.Bytes.Length <= change.FileLength)
                ? change
                : null;
        }
        catch (Exception e) when (e is IOException or FormatException)
        {
            return null;
        }
    }
}
