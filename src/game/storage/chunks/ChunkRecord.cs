using System.Buffers.Binary;

namespace Hexhold.Storage;

/// <summary>A slot of the chunk table: whose bytes, how many, and where their chain of pages starts.</summary>
internal readonly record struct ChunkRecord(ChunkFlags flags, int groupID, int chunkID, int dataSize, int firstPage)
{
    /// <summary>Two bytes after the flags and the last four (a checksum) are reserved and written as zeros.</summary>
    public const int Size = 24;

    public bool IsBusy => (flags & ChunkFlags.Busy) != 0;

    public static ChunkRecord Read(ReadOnlySpan<byte> bytes) =>
        new(
            (ChunkFlags)BinaryPrimitives.ReadInt16LittleEndian(bytes),
            BinaryPrimitives.ReadInt32LittleEndian(bytes[4..]),
            BinaryPrimitives.ReadInt32LittleEndian(bytes[8..]),
            BinaryPrimitives.ReadInt32LittleEndian(bytes[12..]),
            BinaryPrimitives.ReadInt32LittleEndian(bytes[16..])
        );

    public void Write(Span<byte> bytes)
    {
        bytes.Clear();
        BinaryPrimitives.WriteInt16LittleEndian(bytes, (short)flags);
        BinaryPrimitives.WriteInt32LittleEndian(bytes[4..], groupID);
        BinaryPrimitives.WriteInt32LittleEndian(bytes[8..], chunkID);
        BinaryPrimitives.WriteInt32LittleEndian(bytes[12..], dataSize);
        BinaryPrimitives.WriteInt32LittleEndian(bytes[16..], firstPage);
    }
}
