/*
 * Gives equal content equal sums, whether it lies in memory or is read from disk in pieces.
 */
namespace Hexhold.Engine;

/// <summary>A file's length and checksum.</summary>
internal readonly record struct FileSum(long Length, uint Checksum)
{
    /// <summary>
    /// Shared between calls, so only one file may be summed at a time.
    /// </summary>
    private static readonly byte[] Buffer = new byte[64 * 1024];

    public static FileSum Absent { get; } = new(FileChange.Absent, 0);

    public static FileSum Of(ReadOnlySpan<byte> content) => new(content.Length, Crc.Of(content));

    public static FileSum Of(byte[]? content) => content is null ? Absent : Of(content.AsSpan());

    /// <summary>Reads a file of the disk.</summary>
    public static FileSum Of(FileStream file)
    {
        // No bytes give the seed, uint.MaxValue, so an empty file matches an empty array.
        var sum = new FileSum(0, Crc.Of([]));
        for (int count; (count = file.Read(Buffer)) > 0; )
            sum = new FileSum(sum.Length + count, Crc.Of(Buffer.AsSpan(0, count), sum.Checksum));
        return sum;
    }
}
