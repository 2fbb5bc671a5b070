namespace Hexhold.Storage;

/// <summary>The state of a slot in the chunk table. Only <see cref="Busy"/> is in use; the others are reserved.</summary>
[Flags]
internal enum ChunkFlags : short
{
    Busy = 1,
    Encrypted = 2,
    CRC32 = 4,
}
