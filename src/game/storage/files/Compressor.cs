using System.Buffers.Binary;
using System.IO.Compression;
using System.IO.Hashing;

namespace Hexhold.Storage;

/// <summary>The compressed record format: the uncompressed length in four bytes, then one gzip member.</summary>
public static class Compressor
{
    public const int DefaultLevel = 6;

    private const int LengthSize = 4;

    public static byte[] Compress(byte[] data, int level = DefaultLevel)
    {
        var record = new MemoryStream();
        using var writer = new BinaryWriter(record);
        writer.Write(data.Length);

        // The framework's gzip header has no time and names the operating system, so ours is written by hand.
        writer.Write([0x1F, 0x8B, 8, 0]);
        writer.Write((uint)(Clock.Now - DateTime.UnixEpoch).TotalSeconds);
        writer.Write([0, 0xFF]);
        using (
            var deflate = new DeflateStream(
                record,
                new ZLibCompressionOptions { CompressionLevel = level },
                leaveOpen: true
            )
        )
            deflate.Write(data);
        writer.Write(Crc32.HashToUInt32(data));
        writer.Write(data.Length);
        return record.ToArray();
    }

    /// <summary>Inflates a record whose stated length is within the limit: a damaged one could ask for gigabytes.</summary>
    public static byte[] Decompress(byte[] data, int limit)
    {
        if (!BinaryPrimitives.TryReadInt32LittleEndian(data, out var length) || length < 0)
            throw new InvalidDataException("The compressed record has no valid length");
        if (length > limit)
            throw new InvalidDataException($"Decompressed data size={length} exceeded allowed limit={limit}");
        var result = new byte[length];
        using var gzip = new GZipStream(
            new MemoryStream(data, LengthSize, data.Length - LengthSize),
            CompressionMode.Decompress
        );
        gzip.ReadAtLeast(result, length, throwOnEndOfStream: false);
        return result;
    }
}
